/*
 * Parses a script with the session's parser, substitution switched off and the retry count at
 * zero, and gives either its XML or the names in a WHERE clause.
 */
#include "demo/work/xml.h"

#include "driver/lzexpression.h"
#include "driver/model/selectstatement.h"

namespace vorantis::demo {

std::optional<Text> ScriptAsXml(Session& session, TextView sql, Lines& errors) {
  TVorantisParser& parser = session.ParserFor(sql);
  const RestoreSettings restore(parser);
  session.SwitchSubstitutionOff(parser);
  session.RetryCount = 0;
  if (Parse(parser, errors) != 0) return std::nullopt;
  return parser.ScriptXml();
}

void ListInvolvedObjects(Session& session, TextView sql, Lines& out) {
  TVorantisParser& parser = session.ParserFor(sql);
  const RestoreSettings restore(parser);
  session.SwitchSubstitutionOff(parser);
  session.RetryCount = 0;
  Parse(parser, out);
  const TSelectSqlStatement* select = AsSelect(FirstStatement(parser));
  // A first statement of another kind, or a query without a WHERE clause, adds nothing to what
  // Parse wrote.
  if (!select || !select->WhereClause) return;

  TLzCustomExpression& condition = *select->WhereClause;
  // Collects the tokens that the two loops below read, so it has to run first.
  condition.GetDbObjects();
  out.Add(u"Involved Tables:");
  for (const TSourceToken* token : condition.TableTokens()) out.Add(token->GetText());
  out.Add(u"--------------------");
  out.Add(u"Involved Fields:");
  for (const TSourceToken* token : condition.FieldTokens()) out.Add(token->GetText());
}

}  // namespace vorantis::demo
