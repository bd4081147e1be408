/*
 * Describes MS Access and MDX to the driver in two constant records. Each ties together the
 * commands, the statement classes with their codes, the factories for lexer and parser, and the
 * functions that split a script, make a statement and look for missing ends. Access makes its
 * statements with the common function and adds phrases and landmark codes; MDX brings its own
 * function and sets neither of those.
 */
#include "dialects/access_mdx/access_mdx.h"

#include "dialects/access_mdx/accesssqlstatement.h"
#include "dialects/access_mdx/lzlexmdx.h"
#include "dialects/access_mdx/lzlexmsaccess.h"
#include "dialects/access_mdx/lzyaccmdx.h"
#include "dialects/access_mdx/lzyaccmsaccesssql.h"
#include "dialects/access_mdx/mdxsqlstatement.h"
#include "dialects/access_mdx/script/script.h"
#include "dialects/common/splitting.h"
#include "dialects/common/statementtable.h"
#include "dialects/mssql/statements/drop.h"
#include "driver/model/phrases.h"
#include "statements/concretepp.h"

namespace vorantis {
namespace {

// Each row pairs a class with its code. DROP TABLE and DROP INDEX borrow the classes of SQL
// Server, and only the last two rows are classes of Access alone.
constexpr StatementRow kAccessStatements[] = {
    Row<TSelectSqlStatement>(scSelectSqlStatement),
    Row<TInsertSqlStatement>(scInsertSqlStatement),
    Row<TUpdateSqlStatement>(scUpdateSqlStatement),
    Row<TDeleteSqlStatement>(scDeleteSqlStatement),
    Row<TCreateTableSqlStatement>(scCreateTableSqlStatement),
    Row<TAlterTableStatement>(scAlterTableStatement),
    Row<TCreateIndexSqlStatement>(scCreateIndexSqlStatement),
    Row<TMssqlDropTable>(scMssqlDropTable),
    Row<TMssqlDropIndex>(scMssqlDropIndex),
    Row<TAccessTransform>(scAccessTransform),
    Row<TAccessParameters>(scAccessParameters),
};

// Nothing is shared with the table above: even a SELECT has a class of its own here.
constexpr StatementRow kMdxStatements[] = {
    Row<TMdxSelect>(scMdxSelect),
    Row<TMdxDrillthrough>(scMdxDrillthrough),
    Row<TMdxCreateSubCube>(scMdxCreateSubCube),
    Row<TMdxCreateMember>(scMdxCreateMember),
    Row<TMdxCreateSessionCube>(scMdxCreateSessionCube),
    Row<TMdxScope>(scMdxScope),
    Row<TMdxExpression>(scMdxExpression),
    Row<TMdxCall>(scMdxCall),
    Row<TMdxCase>(scMdxCase),
    Row<TMdxCalculate>(scMdxCalculate),
    Row<TMdxFreeze>(scMdxFreeze),
    Row<TMdxUpdate>(scMdxUpdate),
    Row<TMdxClearCalculations>(scMdxClearCalculations),
    Row<TMdxCreateAction>(scMdxCreateAction),
    Row<TMdxCreateCellCalculation>(scMdxCreateCellCalculation),
    Row<TMdxCreateGlobalCube>(scMdxCreateGlobalCube),
    Row<TMdxCreateSet>(scMdxCreateSet),
    Row<TMdxDropAction>(scMdxDropAction),
    Row<TMdxDropCellCalculation>(scMdxDropCellCalculation),
    Row<TMdxDropMember>(scMdxDropMember),
    Row<TMdxDropSet>(scMdxDropSet),
    Row<TMdxDropSubcube>(scMdxDropSubcube),
};

/// The keywords of statements that the grammar does not read.
constexpr StatementPhrases kAccessPhrases[] = {
    {u"", u""},
    {u"add user *", u"to *"},
    {u"{create drop} {group user} *", u"from *"},
    {u"alter user *", u"password"},
    {u"alter database", u"password"},
};
// The dialect record keeps the address of this table, so it has to live as long as the program, as
// a constant at namespace scope does.
constexpr PhraseTable kAccessPhraseTable = {kAccessPhrases};

}  // namespace

// constinit makes the compiler reject an initialiser that would have to run at startup, so the
// record is complete before any dynamic initialisation reads it. The members have to be named in
// the order in which TLzDialect declares them.
constinit const TLzDialect AccessDialect = {
    .Commands = &AccessCmds,
    .Phrases = &kAccessPhraseTable,
    .Statements = kAccessStatements,
    .CreateLexer = NewLexer<TLzLexerMsaccess>,
    .CreateParser = NewParser<TLzParserMsaccessSql>,
    .LandmarkCodes = msaccess::LandmarkCodes,
    .Split = msaccess::Split,
    .NewStatement = NewCommonStatement,
    .FindMissingEnds = msaccess::FindMissingEnds,
};

// Phrases and LandmarkCodes are not named and so keep their defaults; the compiler need not
// complain about a member left out.
constinit const TLzDialect MdxDialect = {
    .Commands = &MdxCmds,
    .Statements = kMdxStatements,
    .CreateLexer = NewLexer<TLzLexerMdx>,
    .CreateParser = NewParser<TLzParserMdx>,
    .Split = mdx::Split,
    .NewStatement = mdx::NewStatement,
    .FindMissingEnds = mdx::FindMissingEnds,
};

}  // namespace vorantis
