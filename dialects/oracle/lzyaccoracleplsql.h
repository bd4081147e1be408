// The parser of PL/SQL. It reads the tokens of the Oracle scanner.
#pragma once

#include "driver/lzyacclib.h"
#include "driver/sqlstatement.h"

namespace vorantis {

class TLzParserOraclePlsql final : public TLzCustomParser {
 public:
  explicit TLzParserOraclePlsql(Owner owner = {});

  bool KeepsRecoveredRoot() const override { return true; }
  /// What the hint of an error calls a token code; "" for one that hints leave out.
  std::u16string_view DisplayName(int code) const;

  // --- for actions ---------------------------------------------------------------------------------------------------

  /// A statement in the memory of the unit, with these own tokens.
  template <class T, class... Words>
  T* NewStatement(Words*... words) {
    T* statement = Statement->Make<T>(Vendor);
    statement->AddNodeTokens(words...);
    return statement;
  }
  /// The statement is the last symbol of the rule, and spans all of that: its label and its ";", too.
  TLz_Node* Complete(TLz_Node* statement);

  /// The SQL statement whose first word is all of the rule. It has the tokens up to its ";", or, inside parentheses, up
  /// to the ")" that closes them, and is parsed when its holder is analysed.
  template <class T>
  T* ConsumeSqlBody() {
    T* statement = NewStatement<T>();
    ConsumeSqlBody(*statement);
    return statement;
  }
  /// The rest of (query) ORDER BY ..
  void ConsumeOrderBy() { ReadSql(true); }
  /// The query reaches from this parenthesis to the end of the rule.
  TLz_Node* Enclose(TLz_Node* query, TSourceToken* open);

 protected:
  bool CanBeName(const TSourceToken& word) const override;
  Recovery Recover() override;
  std::u16string EndOfInputText() override { return {}; }
  int OnOverflow() override;

 private:
  void ConsumeSqlBody(TCustomSqlStatement& statement);
  TSourceToken* ReadSql(bool isEnclosed);
  TLzSymbol* PlaceOfFailed();
  TSourceToken* SkipToSemicolon();

  const TSourceToken* skippedTo_ = nullptr;  // the ";" at which the last recovery has ended
};

}  // namespace vorantis
