// One constraint goes through its kinds. It writes only the members that its kind has a use for.
#include "demo/work/buildsql/example.h"
#include "nodes/ddlnodes.h"
#include "nodes/dialect/mssqlclauses.h"
#include "nodes/dialect/mssqlstorage.h"

namespace vorantis::demo {

Built BuildColumnConstraints() {
  Example e;
  TLzConstraint constraint;
  // Writes the constraint as it stands at the moment. Members set earlier stay set until they are
  // replaced, so a kind may pick up what was meant for another before it.
  const auto expect = [&](TLzConstraintKind kind, TextView text) {
    constraint.ConstraintKind = kind;
    e.Expect(&constraint, text);
  };
  expect(ctNotNull, u"not null");
  expect(ctNull, u"null");
  expect(ctUnique, u"unique");
  expect(ctPrimaryKey, u"primary key");

  // CHECK and DEFAULT share this member. CHECK puts the parentheses around it itself, so the text
  // comes without them; the 30 of DEFAULT is written bare.
  constraint.Expression = e.Expression(u"col1>10");
  expect(ctCheck, u"check (col1>10)");
  constraint.Expression = e.Expression(u"30");
  expect(ctDefault, u"default 30");

  constraint.SetRefClause(e.References(u"ab", {u"col1", u"col2"}));
  expect(ctReferences, u"references ab (col1,col2)");
  // The kind says which actions there are, and the node holds the words to be written; both are
  // set together.
  constraint.RefClause->SetActionClauseKind(acOnDelete);
  constraint.RefClause->ActionNode = e.Words(u"on", u"delete", u"cascade");
  expect(ctReferences, u"references ab (col1,col2) on delete cascade");
  expect(ctAutoIncrement, u"auto_increment");

  constraint.ClusteredToken = e.Token(u"clustered");
  constraint.OnFileGroup = e.WithText<TLz_MssqlOnFileGroupClause>(u"on default");
  expect(ctUnique, u"unique clustered  on default");
  constraint.ClusteredToken = e.Token(u"nonclustered");
  constraint.OnFileGroup = e.WithText<TLz_MssqlOnFileGroupClause>(u"on colname");
  expect(ctPrimaryKey, u"primary key nonclustered on colname");

  constraint.CollationNameToken = e.Token(u"colname");
  expect(ctCollate, u"collate colname");
  // Has to come before the seed and the increment are set, as they would turn the bare keyword
  // into identity (expr1,expr2).
  expect(ctIdentity, u"identity");
  constraint.IdentitySeed = e.Expression(u"expr1");
  constraint.IdentityIncrement = e.Expression(u"expr2");
  expect(ctIdentity, u"identity (expr1,expr2)");

  // Still 30 from the first DEFAULT, and so given a new value.
  constraint.Expression = e.Expression(u"expr1");
  constraint.WithToken = e.Token(u"with");
  constraint.ValuesToken = e.Token(u"values");
  expect(ctDefault, u"default expr1 with values");

  // A new clause, so that the ON DELETE CASCADE of the former one is gone. MATCH is set first but
  // written last: the order of the calls does not decide the order of the text.
  constraint.SetRefClause(e.References(u"scott.emp", {u"col1", u"col2"}));
  constraint.RefClause->SetMatchType(mtPartial);
  constraint.RefClause->MatchNode = e.Words(u"match", u"partial");
  constraint.RefClause->SetActionClauseKind(acBoth);
  constraint.RefClause->ActionNode = e.Words(u"on", u"delete", u"no", u"action", u"on", u"update", u"set", u"null");
  expect(ctReferences, u"references scott.emp (col1,col2) on delete no action on update set null match partial");
  return e.Result(u"build sql error", u"error\r\n");
}

Built BuildTableConstraints() {
  Example e;
  TLzConstraint constraint;
  // Makes the constraint one of the table, which names its columns itself: unique becomes unique
  // (col1,col2).
  constraint.IsTableConstraint = true;
  const auto expect = [&](TLzConstraintKind kind, TextView text) {
    constraint.ConstraintKind = kind;
    e.Expect(&constraint, text);
  };
  constraint.Expression = e.Expression(u"col1=1");
  expect(ctCheck, u"check (col1 = 1)");

  constraint.GetColumns().SetAsText(u"col1,col2");
  expect(ctUnique, u"unique (col1,col2)");
  expect(ctPrimaryKey, u"primary key (col1,col2)");
  expect(ctForeignKey, u"foreign key  (col1,col2)");

  constraint.IndexNameToken = e.Token(u"keyname");
  constraint.SetRefClause(e.References(u"scott.dept", {u"col3", u"col4"}));
  constraint.RefClause->SetMatchType(mtFull);
  constraint.RefClause->MatchNode = e.Words(u"match", u"full");
  constraint.RefClause->SetActionClauseKind(acOnUpdate);
  constraint.RefClause->ActionNode = e.Words(u"on", u"update", u"restrict");
  expect(ctForeignKey,
         u"foreign key keyname (col1,col2) references scott.dept (col3,col4) on update restrict match full");

  // The name keyname was for the foreign key and would otherwise stay for KEY.
  constraint.IndexNameToken = nullptr;
  expect(ctKey, u"key (col1,col2)");
  constraint.IndexNameToken = e.Token(u"indexname");
  expect(ctIndex, u"index indexname (col1,col2)");

  constraint.IndexNameToken = nullptr;
  constraint.ClusteredToken = e.Token(u"clustered");
  constraint.OnFileGroup = e.WithText<TLz_MssqlOnFileGroupClause>(u"on default");
  expect(ctUnique, u"unique clustered (col1,col2) on default");
  constraint.ClusteredToken = e.Token(u"nonclustered");
  constraint.OnFileGroup = e.WithText<TLz_MssqlOnFileGroupClause>(u"on colname");
  expect(ctPrimaryKey, u"primary key nonclustered (col1,col2) on colname");

  // Without columns the reference ends after the table's name. The new clause also drops the
  // former action and match, and the clustered token and file group, though still set, have no
  // place in a foreign key.
  constraint.SetRefClause(e.References(u"scott.emp"));
  expect(ctForeignKey, u"foreign key  (col1,col2) references scott.emp");
  return e.Result(u"\r\n*********build sql error**********");
}

}  // namespace vorantis::demo
