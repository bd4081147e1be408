#include "demo/work/variables.h"

#include "demo/work/visitors.h"
#include "driver/model/whereclausevisitor.h"

namespace vorantis::demo {
namespace {

/// Oracle's &name
void DoAskSubstitutionValues(Dialogs& user, TSubstitutionVarList& list) {
  for (int i = 0; i < list.Count(); ++i) {
    list.Items(i).SetValue(user.AskForText(u"Input Box", u"Input value for substitution variable:"));
  }
}

/// :name
void DoBindVariable(Dialogs& user, TLzComponent*, TextView name, Text& value) {
  value = user.AskForText(u"Input Box for bind variable", Concat(u"Input value for bind variable: ", name));
}

/// @name
void DoVariableFound(Dialogs& user, TLzComponent*, TextView name, Text&) {
  user.ShowMessage(Concat(u"Variable ", name, u" is found"));
}

void ListVariables(const TCustomSqlStatement& statement, Lines& out) {
  out.Add(statement.BindVariables.empty() ? u"" : u"Bind variables:");
  for (const auto& variable : statement.BindVariables) out.Add(u"Name: ", variable->Name, u" Value:", variable->Value);
  if (!statement.SqlVariables.empty()) out.Add(LineBreak, u"sql variables:");
  for (const auto& variable : statement.SqlVariables) out.Add(variable->Token->GetText());
}

TCustomSqlStatement* ParseFirstStatement(TVorantisParser& parser, TextView sql, Lines& errors) {
  parser.SqlText().SetText(sql);
  Parse(parser, errors);
  return FirstStatement(parser);
}

}  // namespace

void FindVariables(Session& session, TextView sql, Lines& out) {
  TVorantisParser& parser = session.ParserFor(sql);
  const RestoreSettings restore(parser);
  parser.OnSubstitutionVariable = std::bind_front(DoAskSubstitutionValues, std::ref(session.User));
  parser.Events().OnBindVariable = std::bind_front(DoBindVariable, std::ref(session.User));
  parser.Events().OnVariableFound = std::bind_front(DoVariableFound, std::ref(session.User));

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
  visitor.Root = statement->WhereClause;
  visitor.NamesText = names;
  visitor.Execute();
  out.Add(statement->AsText());
}

void CheckFields(TextView sql, TextView names, Lines& out) {
  TVorantisParser parser(DbVMssql);
  const TCustomSqlStatement* statement = ParseFirstStatement(parser, sql, out);
  if (!statement || !statement->WhereClause) return;
  TLzCheckFieldVisitor visitor;
  visitor.Root = statement->WhereClause;
  visitor.NamesText = names;
  out.Add(visitor.Execute() ? u"Found" : u"Not Found");
}

}  // namespace vorantis::demo
