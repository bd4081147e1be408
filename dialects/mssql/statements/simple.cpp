#include "dialects/mssql/statements/simple.h"

#include <charconv>

#include "core/parts.h"
#include "core/text.h"
#include "driver/analysis/analysis.h"
#include "driver/model/samename.h"

namespace vorantis {

void TMssqlUse::AnalyzeElement() {
  if (TSourceToken* name = DatabaseName()) {
    name->OwnerLocation = elmssqluse;
    AddDatabaseToken(this, name);
  }
}

void TMssqlUse::modelParts(Parts& p) { p.tokens(*RootNode).kw(DatabaseName()); }

namespace {

/// 1 without a number, as in GO $(times).
int32_t NumberIn(const TSourceToken* token) {
  int32_t number = 1;
  const std::string digits = ToUtf8(SourceText(token));
  std::from_chars(digits.data(), digits.data() + digits.size(), number);
  return number;
}

}  // namespace

void TMssqlGo::AnalyzeElement() {
  // The count is no part of the grammar: the splitter leaves it behind GO and the parser passes over it.
  TSourceToken* next = RootNode->NodeToken(0)->NextSolidToken(1);
  CountToken = next && next->TokenCode == TC_INTEGER_NUMBER && next->SkipMark ? next : nullptr;
  RepeatCount = NumberIn(CountToken);
}

void TMssqlGo::modelParts(Parts& p) {
  const bool isNew = p.writesText() && RepeatCount != NumberIn(CountToken);
  p.tokens(*RootNode).kw(isNew ? nullptr : CountToken, isNew ? FromUtf8(std::to_string(RepeatCount)) : u"");
}

void TMssqlPrint::modelParts(Parts& p) {
  p.phrase(Arguments(), [&] { p.tokens(*RootNode).list(Arguments()); });
}

}  // namespace vorantis
