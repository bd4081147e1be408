#include "dialects/oracle/script/statementend.h"

#include <algorithm>
#include <utility>

#include "core/text.h"
#include "dialects/oracle/tokencodes.h"

namespace vorantis::oracle {
namespace {

/// CREATE [OR REPLACE] [EDITIONABLE] [AND COMPILE] [NOFORCE] [JAVA] before the word that tells.
bool GoesOnWithCreate(int code, std::u16string_view text) {
  constexpr std::u16string_view kWords[] = {u"editionable", u"noneditionable", u"compile", u"resolve"};
  return code == TC_OR || code == TC_REPLACE || code == TC_AND || code == TC_ORACLE_NOFORCE || code == TC_ORACLE_JAVA ||
         IsAnyOf(text, kWords);
}

bool StartsUnit(int code, bool behindCreate) {
  if (code == TC_PROCEDURE || code == TC_FUNCTION || code == TC_PACKAGE) return true;
  return behindCreate ? code == TC_ORACLE_TRIGGER || code == TC_ORACLE_TYPE
                      : code == TC_DECLARE || code == TC_BEGIN || code == TC_DOUBLE_LESS;
}

}  // namespace

bool StatementEnd::Read(int code, std::u16string_view text) {
  if (language_ == Language::kNotKnown) ReadFirstWords(code, text);
  if (IsWrapped(code, text)) language_ = Language::kText;
  if ((before_ == '.' || before_ == '%') && code >= FirstKeywordCode) code = TC_IDENTIFIER;  // r.end, c%type
  if (language_ == Language::kPlsql && IsExternal(code, text)) {                             // it has no body
    open_.back() = open_.size() == 1 ? Open::kHead : Open::kSubprogram;
  }
  const bool ends = language_ == Language::kPlsql ? ReadUnit(code) : language_ == Language::kSql && code == ';';
  beforeThat_ = std::exchange(before_, code);
  return ends;
}

bool StatementEnd::IsComplete() const {
  if (language_ != Language::kPlsql || parentheses_) return false;
  if (before_ == TC_END) return open_.size() == 1 && !IsIn(Open::kCase);
  return beforeThat_ == TC_END && open_.empty();
}

void StatementEnd::ReadFirstWords(int code, std::u16string_view text) {
  const bool behindCreate = before_ != 0;
  if (before_ == TC_ORACLE_JAVA) {
    language_ = SameTextIgnoreCase(text, u"source") ? Language::kText : Language::kSql;
  } else if (StartsUnit(code, behindCreate)) {
    language_ = Language::kPlsql;
    kind_ = code;
    open_.push_back(Open::kHead);
  } else if (behindCreate ? !GoesOnWithCreate(code, text) : code != TC_CREATE) {
    language_ = Language::kSql;
    kind_ = code;
  }
}

bool StatementEnd::ReadUnit(int code) {
  if (before_ == TC_END) ReadBehindEnd(code);
  switch (code) {
    case '(':
      ++parentheses_;
      break;
    case ')':
      parentheses_ -= parentheses_ > 0;
      break;
    case ';':  // never stands in parentheses: p(1; but the head CREATE PROCEDURE p (a int; b int) goes on
      if (parentheses_ && holdsIs_ && IsIn(Open::kSubprogram)) open_.back() = Open::kDeclarations;  // p(a int IS b int;
      if (!IsIn(Open::kHead) || kind_ == TC_ORACLE_TYPE) parentheses_ = 0;
      if (parentheses_) break;
      if (open_.empty() || IsIn(Open::kHead)) return true;  // a type or an external routine has no END
      if (IsIn(Open::kSubprogram)) open_.pop_back();
      break;
    case TC_BODY:
      if (IsIn(Open::kHead) && before_ == kind_) kind_ = TC_BODY;
      break;
    case TC_ORACLE_TRIGGER:
      if (IsIn(Open::kHead) && before_ == TC_ORACLE_COMPOUND) open_.back() = Open::kMembers;
      break;
    case TC_PROCEDURE:
    case TC_FUNCTION:
      if (!parentheses_ && (IsIn(Open::kDeclarations) || IsIn(Open::kMembers))) open_.push_back(Open::kSubprogram);
      holdsIs_ = false;
      break;
    case TC_IS:
    case TC_AS:
      holdsIs_ = parentheses_ > 0;
      if (!parentheses_) ReadIs();
      break;
    case TC_DECLARE:
      if (IsIn(Open::kHead)) open_.pop_back();
      open_.push_back(Open::kDeclarations);
      break;
    case TC_BEGIN:
      if (IsIn(Open::kHead) || IsIn(Open::kDeclarations) || IsIn(Open::kMembers)) open_.pop_back();
      open_.push_back(Open::kBlock);
      break;
    case TC_CASE:
      if (before_ != TC_END) open_.push_back(Open::kCase);
      break;
    default:
      break;
  }
  return false;
}

/// IS LANGUAGE JAVA NAME 'a.b', IS EXTERNAL;: behind IS both words may also be variables that are declared.
bool StatementEnd::IsExternal(int code, std::u16string_view text) const {
  if (!IsIn(Open::kDeclarations) || (beforeThat_ != TC_IS && beforeThat_ != TC_AS)) return false;
  if (before_ == TC_ORACLE_LANGUAGE) return code == TC_ORACLE_JAVA || SameTextIgnoreCase(text, u"c");
  return before_ == TC_ORACLE_EXTERNAL && (code == ';' || code == TC_ORACLE_LANGUAGE ||
                                           SameTextIgnoreCase(text, u"name") || SameTextIgnoreCase(text, u"library"));
}

/// PACKAGE BODY s.p WRAPPED
bool StatementEnd::IsWrapped(int code, std::u16string_view text) const {
  const bool isBehindName = beforeThat_ == '.' || (beforeThat_ != 0 && beforeThat_ == kind_);
  return code == TC_IDENTIFIER && isBehindName && open_.size() == 1 && IsIn(Open::kHead) &&
         SameTextIgnoreCase(text, u"wrapped");
}

/// IS or AS
void StatementEnd::ReadIs() {
  if (IsIn(Open::kSubprogram) || (IsIn(Open::kHead) && (kind_ == TC_PROCEDURE || kind_ == TC_FUNCTION))) {
    open_.back() = Open::kDeclarations;
  } else if (IsIn(Open::kHead) && (kind_ == TC_PACKAGE || kind_ == TC_BODY)) {
    open_.back() = Open::kMembers;
  } else if (IsIn(Open::kMembers) && kind_ == TC_ORACLE_TRIGGER &&
             (before_ == TC_ORACLE_STATEMENT || before_ == TC_ORACLE_ROW)) {  // BEFORE EACH ROW IS
    open_.push_back(Open::kDeclarations);
  }
}

/// IF and LOOP are not counted, so their END closes nothing. But in FOR i IN 1 .. CASE .. END LOOP the loop begins.
void StatementEnd::ReadBehindEnd(int code) {
  const bool endsValue = IsIn(Open::kCase) && beforeThat_ != ';';
  if (code == TC_IF || (code == TC_LOOP && !endsValue)) return;
  if (!open_.empty()) open_.pop_back();
}

}  // namespace vorantis::oracle
