#include "dialects/db2/db2.h"

#include "dialects/common/missingends.h"
#include "dialects/common/statementtable.h"
#include "dialects/db2/db2concretepp.h"
#include "dialects/db2/lzlexdb2.h"
#include "dialects/db2/lzyaccdb2sql.h"
#include "dialects/db2/script/script.h"
#include "driver/analysis/analysis.h"
#include "driver/model/smallstatements.h"

namespace vorantis {
namespace {

/// One of DB2's own that only bodies hold.
template <class T>
constexpr StatementRow BodyRow() {
  return NestedRow<T>(T::kRootType);
}
/// One of DB2's own that can stand alone, too.
template <class T>
constexpr StatementRow OwnRow(StatementClass made) {
  return Row<T>(made, T::kRootType);
}

constexpr StatementRow WithoutPrinter(StatementRow row) {
  row.Printer = [](TLz_Node&) -> TCustomPP* { return nullptr; };
  return row;
}

/// It stays as it is written, like any unknown statement. What a caller edits is a MERGE nested over the same root.
class MergeInBody : public TUnknownSqlStatement {
 public:
  using TUnknownSqlStatement::TUnknownSqlStatement;
  std::u16string ClassName() const override { return ClassNameOf(typeid(TUnknownSqlStatement)); }
  int Analyze(TCustomSqlStatement* parent) override {
    TUnknownSqlStatement::Analyze(parent);
    merge_ = Make<TMergeSqlStatement>(Vendor());
    return AdoptStatement(this, merge_, RootNode);
  }
  void modelParts(Parts& p) override { p.isAsInSource() ? void(p.child(merge_)) : TUnknownSqlStatement::modelParts(p); }

 private:
  TMergeSqlStatement* merge_ = nullptr;
};

constexpr StatementRow kStatements[] = {
    Row<TSelectSqlStatement>(scSelectSqlStatement, TLz_SelectStmt::kNodeType),
    Row<TInsertSqlStatement>(scInsertSqlStatement, TLz_InsertStmt::kNodeType),
    Row<TUpdateSqlStatement>(scUpdateSqlStatement, TLz_UpdateStmt::kNodeType),
    Row<TDeleteSqlStatement>(scDeleteSqlStatement, TLz_DeleteStmt::kNodeType),
    Row<TMergeSqlStatement>(scMergeSqlStatement),
    NestedRow<MergeInBody>(TLz_MergeStmt::kNodeType),
    Row<TTruncateTable>(scTruncateTable),
    Row<TCreateTableSqlStatement>(scCreateTableSqlStatement),
    Row<TAlterTableStatement>(scAlterTableStatement),
    Row<TCreateViewSqlStatement>(scCreateViewSqlStatement),
    Row<TCreateIndexSqlStatement>(scCreateIndexSqlStatement),
    Row<TDropTableSqlStatement>(scDropTableSqlStatement),
    Row<TDropViewSqlStatement>(scDropViewSqlStatement),
    Row<TDropIndexSqlStatement>(scDropIndexSqlStatement),

    Row<TDb2CreateProcedure>(scDb2CreateProcedure),
    Row<TDb2CreateFunction>(scDb2CreateFunction),
    Row<TDb2CreateTrigger>(scDb2CreateTrigger),
    OwnRow<TDb2ProcedureCompoundStatement>(scDb2ProcedureCompoundStatement),
    OwnRow<TDb2StatementDeclaration>(scDb2StatementDeclaration),
    OwnRow<TDb2DeclareCursorStatement>(scDb2DeclareCursorStatement),
    OwnRow<TDb2SetVariableStatement>(scDb2SetVariableStatement),
    OwnRow<TDb2CallStmt>(scDb2CallStmt),
    OwnRow<TDb2ReturnStmt>(scDb2ReturnStmt),
    OwnRow<TDb2DummyStmt>(scDb2DummyStmt),

    BodyRow<TDb2SqlProcedureStatement>(),
    BodyRow<TDb2DynamicCompoundStatement>(),
    BodyRow<TDb2SqlVariableDeclaration>(),
    BodyRow<TDb2ConditionDeclaration>(),
    BodyRow<TDb2ReturnCodesDeclaration>(),
    BodyRow<TDb2HandlerDeclaration>(),
    BodyRow<TDb2IfStmt>(),
    BodyRow<TDb2CaseStmt>(),
    BodyRow<TDb2ForStmt>(),
    BodyRow<TDb2WhileStmt>(),
    BodyRow<TDb2RepeatStmt>(),
    BodyRow<TDb2LoopStmt>(),
    BodyRow<TDb2IterateStmt>(),
    BodyRow<TDb2LeaveStmt>(),
    BodyRow<TDb2GotoStmt>(),
    BodyRow<TDb2SignalStatement>(),
    BodyRow<TDb2OpenCursorStmt>(),
    BodyRow<TDb2FetchCursorStmt>(),
    BodyRow<TDb2CloseCursorStmt>(),
    WithoutPrinter(BodyRow<TDb2ValuesIntoStmt>()),
};

}  // namespace

constinit const TLzDialect Db2Dialect = {
    .Commands = &Db2Cmds,
    .Phrases = &Db2Phrases,
    .Statements = kStatements,
    .StatementDelimiter = u'@',
    .CreateLexer = NewLexer<TLzLexerdb2>,
    .IsReserved = TLzLexerdb2::IsReserved,
    .CreateParser = NewParser<TLzParserdb2Sql>,
    .LandmarkCodes = db2::LandmarkCodes,
    .BuildTokens = db2::BuildTokens,
    .Split = db2::Split,
    .NewStatement = db2::NewStatement,
    .FindMissingEnds = FindMissingEnds,
};

}  // namespace vorantis
