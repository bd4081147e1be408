#include "dialects/mssql/statements/simple.h"

#include <charconv>

#include "core/parts.h"
#include "core/text.h"
#include "driver/analysis/analysis.h"

namespace vorantis {

void TMssqlUse::AnalyzeElement() {
  if (TSourceToken* name = DatabaseName()) {
    name->OwnerLocation = elmssqluse;
    AddDatabaseToken(this, name);
  }
}

void TMssqlUse::modelParts(Parts& p) { p.tokens(*RootNode).kw(DatabaseName()); }

void TMssqlGo::AnalyzeElement() {
  // The count is no part of the grammar: the splitter leaves it behind GO and the parser passes over it.
  TSourceToken* next = RootNode->NodeToken(0)->NextSolidToken(1);
  CountToken = next && next->TokenCode == TC_INTEGER_NUMBER && next->SkipMark ? next : nullptr;
  RepeatCount = 1;
  if (CountToken) {
    const std::string digits = ToUtf8(CountToken->GetText());
    std::from_chars(digits.data(), digits.data() + digits.size(), RepeatCount);
  }
}

void TMssqlGo::modelParts(Parts& p) { p.tokens(*RootNode).kw(CountToken); }

void TMssqlPrint::modelParts(Parts& p) { p.tokens(*RootNode).list(Arguments()); }

}  // namespace vorantis
