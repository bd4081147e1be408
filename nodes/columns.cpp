#include "nodes/columns.h"

#include "core/lzfmtopt.h"
#include "nodes/phrases.h"

namespace vorantis {
namespace {

/// What a constraint of a kind consists of.
struct KindParts {
  enum : uint8_t { kValue = 1, kColumns = 2, kReference = 4, kIndex = 8 };
  std::u16string_view words[3];
  uint8_t holds = 0;
};

constexpr KindParts kKinds[] = {
    {},
    {{u"not", u"null"}},
    {{u"null"}},
    {{u"unique"}, KindParts::kColumns | KindParts::kIndex},
    {{u"primary", u"key"}, KindParts::kColumns | KindParts::kIndex},
    {{u"foreign", u"key"}, KindParts::kColumns | KindParts::kReference},
    {{u"check", u"("}, KindParts::kValue},
    {{u"default"}, KindParts::kValue},
    {{}, KindParts::kReference},
    {{u"key"}, KindParts::kColumns},
    {{u"auto_increment"}},
    {{u"index"}, KindParts::kColumns},
    {{u"comment"}},
    {{u"fulltext"}, KindParts::kColumns},
    {{u"spatial"}, KindParts::kColumns},
    {{u"identity"}, KindParts::kColumns},
    {{u"collate"}},
    {{u"rowguidcol"}},
    {{u"not", u"for", u"replication"}},
};
static_assert(std::size(kKinds) == ctNotForReplication + 1);
constexpr KindParts kColumnOption = {{}, KindParts::kValue};

}  // namespace

std::u16string TLzConstraint::ConstraintName() const {
  return ConstraintNameToken ? std::u16string(ConstraintNameToken->GetText()) : std::u16string();
}

void TLzConstraint::parts(Parts& p) {
  const KindParts& kind = ConstraintKind < std::size(kKinds) ? kKinds[ConstraintKind] : kColumnOption;
  p.kw(ConstraintToken).kw(ConstraintNameToken);
  int named = 0;
  for (std::u16string_view word : kind.words) {
    if (!word.empty()) p.kw(NodeToken(named++), word);
  }
  if (kind.holds & KindParts::kValue) p.child(Expression);
  if (ConstraintKind == ctCheck) p.kw(NodeToken(named++), u")");
  if (kind.holds & KindParts::kIndex) p.kw(ClusteredToken);
  p.tokens(*this, named);
  if (kind.holds & KindParts::kColumns) {
    p.kw(IndexNameToken).child(IndexTypeNode);
    EnclosedList(p, KeyColumns);
  }
  if (kind.holds & KindParts::kReference) p.child(RefClause);
  if (IndexOptions) p.space().child(IndexOptions);
  if (ConstraintKind == ctUnique || ConstraintKind == ctPrimaryKey) p.child(OnFileGroup);
  if (ConstraintState && p.isPretty()) p.line(11);  // under the name behind CONSTRAINT
  p.child(ConstraintState);
}

void TLzConstraintRefClause::parts(Parts& p) {
  p.kw(ReferencesToken, u"references").child(RefTable);
  EnclosedList(p, RefColumns);
  p.tokens(*this);
}

void TLzColumnDef::parts(Parts& p) {
  p.clauseWord(ColumnNameToken, {}, p.shiftOf(*this), GlobalFmtOpt.ColumnNameAlign);
  if (ComputedExpr) p.kw(AsToken, u"as").child(ComputedExpr);
  p.child(DataType).tokens(*this);
  for (TLzItem constraint : ItemsOf(Constraints)) p.child(constraint.node());
}

}  // namespace vorantis
