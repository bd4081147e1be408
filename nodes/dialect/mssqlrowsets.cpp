/*
 * Writes the SQL Server rowset functions OPENROWSET, OPENXML and CHANGETABLE, token by token in
 * source order. OPENXML works in two passes: it measures its column declarations and stores the
 * widths in each item, then writes the list, whose items pad themselves by those widths.
 * OPENROWSET breaks lines only outside text output, and in XML shows the statement held in its
 * query string.
 */
#include "nodes/dialect/mssqlrowsets.h"

#include <algorithm>

#include "core/lzfmtopt.h"
#include "core/parts.h"

namespace vorantis {

void TMssqlOpenRowSet::parts(Parts& p) {
  if (p.writesXml()) {  // the tokens of the statement are no part of this script: only XML shows it
    p.textTag(u"text", this).child(QueryStatement);
    return;
  }
  const auto line = [&](bool starts, int indent = 0) {  // text has it on one line
    if (starts && !p.writesText()) p.line(indent);
  };
  // No branch chooses between the provider form and the BULK form. The tokens of both are passed
  // on in order, and a line break is made only where the part that would start the line is
  // present.
  const auto source = [&] {
    p.kw(ProviderNameToken).kw(ProviderCommaToken);
    line(DataSourceToken);
    p.kw(DataSourceToken).kw(FirstSemicolon).kw(UserIdToken).kw(SecondSemicolon).kw(PasswordToken);
    p.kw(CredentialsCommaToken);
    line(ProviderStringToken);
    p.kw(ProviderStringToken).kw(ProviderStringComma);
    line(ObjectNode || QueryToken);
    p.child(ObjectNode).kw(QueryToken);

    p.kw(BulkToken).kw(DataFileToken).kw(BulkCommaToken);
    line(FormatFileToken);
    p.kw(FormatFileToken).kw(EqualsToken).kw(FormatFilePathToken);
    for (TLzItem option : ItemsOf(BulkOptionList)) {
      p.phrase(option.node(), [&] {
        line(true, GlobalFmtOpt.IndentSize);
        p.kw(option.SeparatorToken(), u",").child(option.node());
      });
    }
    p.kw(SingleOptionToken);
  };
  p.kw(OpenRowSetToken).glue().kw(LeftParen).hang(source).kw(RightParen);
}

void _TMssqlSchemaDeclarationItem::parts(Parts& p) {
  // NameWidth and TypeWidth must have been set by TMssqlOpenXml::parts before this runs; at their
  // default of 0 nothing is lined up.
  p.clauseWord(ColumnNameToken, {}, NameWidth, GlobalFmtOpt.ColumnNameAlign).child(DataTypeNode);
  if (ColumnPatternToken) {
    const int type = p.widthOf(DataTypeNode);
    // With TypeWidth 11 and a type 3 wide, the pattern follows after 8 + 1 = 9 spaces. A negative
    // width means that the type could not be measured, and one space is used.
    p.space(type < 0 ? 1 : std::max(TypeWidth - type, 0) + 1).kw(ColumnPatternToken);
  }
}

void TMssqlOpenXml::parts(Parts& p) {
  p.kw(OpenXmlToken).kw(LeftParen).kw(DocHandleToken).kw(FirstComma).kw(RowPatternToken);
  p.kw(SecondComma).kw(FlagsToken).kw(RightParen);
  if (!WithToken) return;

  uint16_t names = 0, types = 0;
  if (ListStyle::Generic().isStacked()) {
    for (TLzItem item : ItemsOf(SchemaDeclarationList)) {
      const auto* column = item.as<_TMssqlSchemaDeclarationItem>();
      names = std::max<uint16_t>(names, column->ColumnNameToken->GetText().size());
      // Compared as int because widthOf can be negative: -1 leaves the maximum as it is, whereas
      // as uint16_t it would count as 65535.
      types = std::max<int>(types, p.widthOf(column->DataTypeNode));
    }
  }
  // Runs for lists that are not stacked too, so that widths left by an earlier run are set back to
  // 0.
  for (TLzItem item : ItemsOf(SchemaDeclarationList)) {
    item.as<_TMssqlSchemaDeclarationItem>()->NameWidth = names;
    item.as<_TMssqlSchemaDeclarationItem>()->TypeWidth = types;
  }
  p.phrase(SchemaDeclarationList ? SchemaDeclarationList : TableNameNode, [&] {
    p.line(3).kw(WithToken).kw(SchemaLeftParen).list(SchemaDeclarationList, ListStyle::Generic()).child(TableNameNode);
    p.kw(SchemaRightParen);
  });
}

void TMssqlChangeTable::parts(Parts& p) {
  p.kw(ChangeTableToken).glue().kw(LeftParen).kw(ChangesToken).child(TableNameNode);
  p.kw(CommaToken).child(ArgumentNode).kw(RightParen);
}

}  // namespace vorantis
