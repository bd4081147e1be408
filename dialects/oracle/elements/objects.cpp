#include "dialects/oracle/elements/objects.h"

#include "core/lzfmtopt.h"
#include "core/parts.h"

namespace vorantis {

void _TOracleCommentOnSqlStmt::parts(Parts& p) {
  p.kw(KwComment).kw(KwOn);
  p.kw(KwTable).child(TableName).kw(KwColumn).child(ColumnName);
  p.kw(KwOperator).child(OperatorName).kw(KwIndextype).child(IndextypeName);
  p.kw(KwMaterialized).kw(KwView).child(MaterializedViewName).kw(KwMining).kw(KwModel).child(MiningModelName);
  p.kw(KwIs).kw(CommentLiteral);
}

void _TOracleCreateSequenceStmt::parts(Parts& p) {
  p.kw(KwCreate).kw(KwSequence).child(SequenceName);
  p.line(GlobalFmtOpt.IndentSize).within(OptionList, [&] {
    for (TLzItem option : *OptionList) {
      p.line(GlobalFmtOpt.IndentSize).within(option.node(), [&] { option.node()->parts(p); });
    }
  });
}

void _TOracleCreateSynonymStmt::parts(Parts& p) {
  p.kw(KwCreate).kw(KwOr).kw(KwReplace).kw(KwPublic).kw(KwSynonym).child(SynonymName).kw(KwFor).child(TargetName);
}

}  // namespace vorantis
