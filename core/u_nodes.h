// Tokens, the nodes of a parse tree, and how a node says its parts.
#pragma once

#include "core/node.h"
#include "core/parts.h"
#include "core/token.h"
