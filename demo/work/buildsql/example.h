// What the examples have in common: making the small parts, and comparing what comes out.
#pragma once

#include "demo/work/buildsql.h"
#include "driver/lzexpression.h"
#include "driver/model/selectstatement.h"
#include "nodes/columns.h"

namespace vorantis::demo {

using TextList = std::initializer_list<TextView>;
inline constexpr bool kWithAs = true;

/// Makes the objects of one example, and frees them all at its end.
class Example {
 public:
  explicit Example(TDbVendor vendor = DbVMssql) : vendor_(vendor) {}

  // --- parts ---------------------------------------------------------------------------------------------------------

  template <class T>
  T* New() {
    return new T(&owner_);
  }
  /// Any node can be given a text in place of its parts.
  template <class T>
  T* WithText(TextView text) {
    T* node = New<T>();
    node->SetAsText(text);
    return node;
  }
  /// A field, a table or a join, with an alias.
  template <class T>
  T* Aliased(T* node, TextView alias, bool hasAs = false) {
    node->AliasClause = New<TLz_AliasClause>();
    node->AliasClause->AliasNameToken = Token(alias);
    node->AliasClause->HasAs = hasAs;
    return node;
  }
  /// Keywords that have no node of their own: ON DELETE CASCADE.
  template <class... Texts>
  TLz_DummyNode* Words(Texts... words) {
    auto* holder = New<TLz_DummyNode>();
    holder->SetTokens(Token(words)...);
    return holder;
  }
  TSourceToken* Token(TextView text) { return owner_.MakeToken(text); }
  TLzCustomExpression* Expression(TextView text) { return WithText<TLzCustomExpression>(text); }
  TLz_Attr* Name(TextView text);

  TLzField* Field(TextView name, TextView prefix = {});
  TLzField* Field(TSelectSqlStatement* subquery);
  TLzTable* Table(TextView name, TextView prefix = {});
  TLzTable* Table(TSelectSqlStatement* subquery);
  /// An item of a FROM list.
  TLzJoin* From(TLzTable* table);

  /// SELECT fields [FROM table]
  TSelectSqlStatement* Query(TextList fields = {}, TextView table = {});
  /// The same in parentheses.
  TSelectSqlStatement* Subquery(TextList fields, TextView table);

  /// The definition of a column.
  TLzField* Column(TextView name, TextView type = {});
  TLzConstraint* ColumnConstraint(TLzConstraintKind kind);
  TLzConstraint* TableConstraint(TLzConstraintKind kind, TextView columns);
  /// REFERENCES table [(columns)]
  TLzConstraintRefClause* References(TextView table, TextList columns = {});

  // --- results -------------------------------------------------------------------------------------------------------

  /// Notes the text that something has now, and the one that it should have. Blanks and case do not count.
  void Expect(TextView text, TextView expected);
  void Expect(TLz_Node* node, TextView expected) { Expect(node->AsText(), expected); }
  void Expect(TCustomSqlStatement* statement, TextView expected) { Expect(statement->AsText() + u";", expected); }

  /// What was built. When it is not as expected: `alarm`, that text, `complaint` and the expected one.
  Built Result(TextView complaint, TextView alarm = {}) const;
  /// The same of the formatted statements.
  Built FormattedResult(TextView complaint = u"\r\n***build sql error:");

 private:
  const TDbVendor vendor_;
  TLz_Node owner_;
  Text built_;
  Lines expected_;
};

}  // namespace vorantis::demo
