/*
 * Asks for the variables of a script while it is parsed, and edits or tests the WHERE clauses of a
 * first statement by names. FindVariables hangs the methods of one Questions object on the
 * parser's events, parses, and then lists what each statement collected. The other three make a
 * parser of their own, take the first statement and let a visitor walk it; the two that remove
 * write the statement's text afterwards.
 */
#include "demo/work/variables.h"

#include <map>

#include "demo/work/visitors.h"
#include "driver/model/whereclausevisitor.h"

namespace vorantis::demo {
namespace {

/// What the user hears of variables, and says of them: once for each name.
class Questions {
 public:
  explicit Questions(Dialogs& user) : boxes_(user) {}

  /// Oracle's &name
  void DoAskSubstitutionValues(TSubstitutionVarList& list) {
    for (int i = 0; i < list.Count(); ++i) {
      const Text prompt = u"Input value for substitution variable: " + list.Items(i).GetName();
      list.Items(i).SetValue(boxes_.AskForText(u"Input Box", prompt));
    }
  }
  /// :name
  void DoBindVariable(TLzComponent*, TextView name, Text& value) {
    // The key is in upper case, so :id and :ID share one entry: the first opens the dialog, the
    // second gets the stored answer.
    const auto [entry, isNew] = values_.try_emplace(ToUpperCase(name));
    const Text prompt = Concat(u"Input value for bind variable: ", name);
    if (isNew) entry->second = boxes_.AskForText(u"Input Box for bind variable", prompt);
    value = entry->second;
  }
  /// @name
  void DoVariableFound(TLzComponent*, TextView name, Text&) {
    // The entry stays empty and only marks the name as seen; try_emplace reports true just for the
    // first time.
    if (values_.try_emplace(ToUpperCase(name)).second) boxes_.ShowMessage(Concat(u"Variable ", name, u" is found"));
  }

 private:
  BoxRow boxes_;
  std::map<Text, Text> values_;
};

void ListVariables(const TCustomSqlStatement& statement, Lines& out) {
  out.Add(statement.BindVariables.empty() ? u"" : u"Bind variables:");
  for (const auto& variable : statement.BindVariables) out.Add(u"Name: ", variable->Name, u" Value:", variable->Value);
  if (!statement.SqlVariables.empty()) out.Add(LineBreak, u"sql variables:");
  for (const auto& variable : statement.SqlVariables) out.Add(variable->Token->GetText());
}

TCustomSqlStatement* ParseFirstStatement(TVorantisParser& parser, TextView sql, Lines& errors) {
  parser.SqlText().SetText(sql);
  Parse(parser, errors);
  // The statement belongs to the parser, so the caller owns the parser and keeps it alive while
  // using the result.
  return FirstStatement(parser);
}

}  // namespace

void FindVariables(Session& session, TextView sql, Lines& out) {
  TVorantisParser& parser = session.ParserFor(sql);
  // The handlers set below point at a local object and must not outlast this call on the session's
  // parser, so the guard comes before them.
  const RestoreSettings restore(parser);
  Questions questions(session.User);
  parser.OnSubstitutionVariable = std::bind_front(&Questions::DoAskSubstitutionValues, &questions);
  parser.Events().OnBindVariable = std::bind_front(&Questions::DoBindVariable, &questions);
  parser.Events().OnVariableFound = std::bind_front(&Questions::DoVariableFound, &questions);

  Parse(parser, out);
  for (const auto& statement : parser.SqlStatements) ListVariables(*statement, out);
}

void RemoveVariables(TextView sql, TextView names, Lines& out) {
  TVorantisParser parser(DbVMssql);
  TCustomSqlStatement* statement = ParseFirstStatement(parser, sql, out);
  if (!statement) return;
  TLzWhereClauseVisitor visitor;
  visitor.Statement = statement;
  visitor.NamesText = names;
  visitor.Execute();
  out.Add(statement->AsText());
}

void RemoveFields(TextView sql, TextView names, Lines& out) {
  TVorantisParser parser(DbVMssql);
  TCustomSqlStatement* statement = ParseFirstStatement(parser, sql, out);
  if (!statement) return;
  TLzRemoveTokenVisitor visitor;
  // Without a WHERE clause the root is null, nothing is walked and the text comes out unchanged.
  visitor.Root = statement->WhereClause;
  visitor.NamesText = names;
  visitor.Execute();
  out.Add(statement->AsText());
}

void CheckFields(TextView sql, TextView names, Lines& out) {
  TVorantisParser parser(DbVMssql);
  const TCustomSqlStatement* statement = ParseFirstStatement(parser, sql, out);
  // Without a clause there is no answer at all, not even "Not Found".
  if (!statement || !statement->WhereClause) return;
  TLzCheckFieldVisitor visitor;
  visitor.Root = statement->WhereClause;
  visitor.NamesText = names;
  out.Add(visitor.Execute() ? u"Found" : u"Not Found");
}

}  // namespace vorantis::demo
