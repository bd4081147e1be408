#include "core/gettextvisitor.h"

#include "core/composer.h"
#include "core/text.h"

namespace vorantis {

void TLzAsTextVisitor::Execute(TLz_Node& node) {
  Text = Composer(Composer::kPlain).composeAsInSource(node, withComments_);
  Text.resize(TrimRight(Text).size());
}

}  // namespace vorantis
