#include "nodes/names.h"

#include "core/parts.h"
#include "core/text.h"

namespace vorantis {
namespace {

bool IsDot(const TSourceToken* token) { return token->TokenCode == '.'; }
bool IsJoint(const TSourceToken* token) { return IsDot(token) || IsDoubleColon(token->GetText()); }

}  // namespace

NameExtras& TLz_Attr::MakeRare() {
  if (!rare_) rare_ = MakeRecord<NameExtras>();
  return *rare_;
}

void TLz_Attr::SetDbLink(TSourceToken* at, TLz_Attr* link) {
  MakeRare().atToken = at;
  rare_->dbLink = link;
}

void TLz_Attr::SetTrailingToken(TSourceToken* token) {
  if (token || rare_) MakeRare().trailingToken = token;
}

void TLz_Attr::parts(Parts& p) {
  p.kw(FirstPartToken);
  for (int i = 0; i < NodeTokens().Count(); ++i) {
    if (i || FirstPartToken) p.glue();  // but FROM ..t
    p.kw(NodeToken(i));
  }
  if (DbLink()) p.glue().kw(AtToken(), u"@").glue().child(DbLink());
  p.kw(TrailingToken());
}

TSourceToken* TLz_Attr::GetNameToken() const {
  for (int i = NodeTokens().Count() - 1; i >= 0; --i) {
    TSourceToken* token = NodeToken(i);
    if (!IsJoint(token)) return token;
  }
  return FirstPartToken;
}

std::u16string TLz_Attr::GetQualifierText() const {
  int lastDot = -1;
  for (int i = 0; i < NodeTokens().Count(); ++i) {
    if (IsDot(NodeToken(i))) lastDot = i;
  }
  std::u16string text;
  if (lastDot < 0) return text;
  if (FirstPartToken) text = FirstPartToken->GetText();
  for (int i = 0; i < lastDot; ++i) text += NodeToken(i)->GetText();
  return text;
}

NameRoles TLz_Attr::Roles(bool isColumn) const {
  const int rest = NodeTokens().Count();
  if (rest == 0) return {FirstPartToken};
  if (rest == 2 && IsDot(NodeTokens()[0])) {  // a.b
    return isColumn ? NameRoles{NodeTokens()[1], FirstPartToken} : NameRoles{NodeTokens()[1], nullptr, FirstPartToken};
  }
  // From the right: each dot moves one role on, and a part fills the role that stands.
  TSourceToken* found[5] = {};
  int role = 0;
  for (int i = NodeTokens().Count() - 1; i >= -1 && role < 5; --i) {
    TSourceToken* token = i < 0 ? FirstPartToken : NodeToken(i);
    if (!token) break;
    if (IsDoubleColon(token->GetText())) break;  // what stands before it is a class of objects, no part
    if (IsDot(token)) {
      ++role;
    } else {
      found[role] = token;
    }
  }
  if (isColumn) return {found[0], found[1], found[2], found[3], found[4]};
  return {found[0], nullptr, found[1], found[2], found[3]};
}

void TLz_Attr::SetObjectKind(uint8_t kind) {
  ObjectKind = kind;
  if (TSourceToken* name = GetNameToken()) name->ObjectKind = kind;
}

void TLz_AttrList::SetObjectKind(uint8_t kind) {
  for (TLzItem item : *this) item.as<TLz_Attr>()->SetObjectKind(kind);
}

}  // namespace vorantis
