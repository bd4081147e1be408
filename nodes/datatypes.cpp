/*
 * Answers questions about a datatype by scanning its source tokens on demand, and writes the type
 * back as text. What callers set is kept in changes_, which the readers consult before the source.
 * For writing, an interval with a new size is rebuilt, other types with a source are walked token
 * by token with the changed stretches replaced, and a type without a source is put together from
 * its fields. The walk needs sourceName_ to stay the word that was parsed, as it is the anchor for
 * renaming and for placing a new size.
 */
#include "nodes/datatypes.h"

#include "core/lzbasetype.h"
#include "core/parts.h"

namespace vorantis {
namespace {

TSourceToken* FindSign(const TokenSpan& span, std::u16string_view signs) {
  for (TSourceToken* token : span) {
    if (IsSign(token, signs)) return token;
  }
  return nullptr;
}

TSourceToken* AsDatatype(TSourceToken* word) {
  if (word) word->ObjectKind = lokDatatype;
  return word;
}

}  // namespace

// --- What the source says --------------------------------------------------------------------------------------------

TokenSpan TLz_TypeName::Source() { return SourceOf(*this); }

TSourceToken* TLz_TypeName::FindWord(std::u16string_view word) {
  // Part of a qualified name could look like a keyword, so types that have one are not searched at
  // all.
  if (SourceOfQualifiedName().First) return nullptr;
  for (TSourceToken* token : Source()) {
    if (IsWord(token, word)) return token;
  }
  return nullptr;
}

/// The n-th word behind the name, as far as they name the type together.
TSourceToken* TLz_TypeName::SourceNameWord(int n) {
  const TokenSpan source = Source();
  // In name%TYPE the second word is the one behind "%", wherever the name ends; there is no third.
  if (DataTypeKind == dtOfColumn || DataTypeKind == dtOfRow) {
    return n == 1 ? source.After(FindSign(source, u"%")) : nullptr;
  }
  TSourceToken* word = source.First ? sourceName_ : nullptr;
  if (DataTypeKind == dtRef) return n == 1 ? source.After(word) : nullptr;
  // Each step must land on a word that can continue a type name. For BINARY LARGE OBJECT and n = 2
  // it passes LARGE and returns OBJECT; for DECIMAL(10) the first step meets "(" and gives
  // nullptr.
  for (; n > 0; --n) {
    word = source.After(word);
    if (!IsWord(word, u"precision", u"large", u"object", u"raw", u"format", u"varchar", u"varbinary", u"vargraphic")) {
      return nullptr;
    }
  }
  return word;
}

// The name starts behind "(" for XML and behind REF for a reference. For other kinds it is the
// first token, and only if ".", "%" or "@" follows; a plain type such as INTEGER yields an empty
// span.
TokenSpan TLz_TypeName::SourceOfQualifiedName() {
  const TokenSpan source = Source();
  TSourceToken* first = source.First;
  if (DataTypeKind == dtXml) {
    first = source.After(FindSign(source, u"("));
  } else if (DataTypeKind == dtRef) {
    first = source.After(first);
  } else if (!IsSign(source.After(first), u".%@")) {
    return {};
  }
  // Extends over tokens that are joined by "." or "@". In s.t.c%TYPE it moves from s to c and
  // stops there, because neither c nor the "%" behind it is a joint.
  TSourceToken* last = first;
  while (source.After(last) && (IsSign(last, u".@") || IsSign(source.After(last), u".@"))) last = source.After(last);
  return {first, last};
}

TLz_TypeName::Size TLz_TypeName::SourceSize() {
  const TokenSpan source = Source();
  Size size{};
  // An interval can have two separate pairs of parentheses: DAY(2) TO SECOND(3) gives Precision 2
  // and Scale 3. Open and Close stay null, since intervalParts() writes its own parentheses.
  if (IsInterval()) {
    const auto numberBehind = [&](const TSourceToken* field) {
      return IsSign(source.After(field), u"(") ? source.After(source.After(field)) : nullptr;
    };
    size.Precision = numberBehind(IntervalLeadingFieldToken());
    size.Scale = numberBehind(IntervalTrailingFieldToken());
    return size;
  }
  // The parentheses of these kinds hold values or a schema collection, not a size.
  if (DataTypeKind == dtEnum || DataTypeKind == dtSet || DataTypeKind == dtXml) return size;
  TSourceToken* open = FindSign(source, u"(");
  TSourceToken* token = source.After(open);
  if (!token || IsSign(token, u")")) return size;  // TIMESTAMP DEFAULT NOW()
  // Hands out the current token and moves on to the next. DECIMAL(10, 2) gives Precision 10, Comma
  // and Scale 2, and leaves ")" for Close; in VARCHAR2(10 CHAR) the token behind 10 is neither ","
  // nor ")", so it becomes the Unit.
  const auto take = [&] { return std::exchange(token, source.After(token)); };
  size.Open = open;
  size.Precision = take();
  if (!IsSign(token, u",)")) size.Unit = take();
  if (IsSign(token, u",")) {
    size.Comma = take();
    size.Scale = take();
  }
  size.Close = token;
  return size;
}

// The node is made at the first call and then kept in changes_. Later calls return the same one,
// and from then on sourceParts() writes this node in place of the source tokens, so edits to it
// show in the text.
TLz_Attr* TLz_TypeName::QualifiedName() {
  if (changes_->QualifiedName) return changes_->QualifiedName;
  const TokenSpan source = SourceOfQualifiedName();
  if (!source.First) return nullptr;
  TLz_Attr* name = MakePartOf<TLz_Attr>(*this);
  // For s.t@link, s becomes the first part of the name, "." and t are added to it, and "@" starts
  // a second node whose first part is link.
  TLz_Attr* part = name;  // then its link
  for (TSourceToken* token : source) {
    if (!part->FirstPartToken) {
      part->FirstPartToken = token;
    } else if (part == name && IsSign(token, u"@")) {
      name->SetDbLink(token, part = MakePartOf<TLz_Attr>(*this));
    } else {
      part->AddNodeToken(token);
    }
  }
  return changes_.Make(*this).QualifiedName = name;
}

TSourceToken* TLz_TypeName::LengthSemanticsToken() {
  // The unit can also be a multiplier such as K, which is no length semantics and gives nullptr.
  TSourceToken* unit = LengthUnitToken();
  return IsWord(unit, u"byte", u"char") ? unit : nullptr;
}

/// CHARACTER SET name, CHARSET name
TokenSpan TLz_TypeName::SourceOfCharset() {
  const TokenSpan source = Source();
  // Starts behind the first token, so that the name of a SET('a', 'b') type is not taken for the
  // SET of CHARACTER SET.
  for (TSourceToken* token : source.Behind(source.First)) {
    if (IsWord(token, u"set")) return {token->NextSolidToken(-1), source.After(token)};
    if (IsWord(token, u"charset")) return {token, source.After(token)};
  }
  return {};
}

// A stored nullptr means that the name was taken away and wins over the source; only an unset
// optional falls back to it.
TSourceToken* TLz_TypeName::CharsetNameToken() { return changes_->CharsetName.value_or(SourceOfCharset().Last); }

std::vector<TSourceToken*> TLz_TypeName::CharsetAttributes() {
  std::vector<TSourceToken*> words;
  if (DbVendor != DbVMysql || DataTypeKind == dtTimestamp) return words;
  const TSourceToken* close = FindSign(Source(), u")");
  // Begins behind the length or, without one, behind the name, so that a type called BINARY does
  // not count as its own attribute.
  for (TSourceToken* token : Source().Behind(close ? close : sourceName_)) {
    // The first matching word opens the list and all tokens after it follow, which is how the name
    // and COLLATE get in behind CHARACTER SET.
    if (!words.empty() || IsWord(token, u"binary", u"ascii", u"unicode", u"character")) words.push_back(token);
  }
  return words;
}

TSourceToken* TLz_TypeName::IntervalLeadingFieldToken() {
  return IsInterval() ? Source().After(FindWord(u"interval")) : nullptr;
}

TSourceToken* TLz_TypeName::IntervalTrailingFieldToken() {
  return IsInterval() ? Source().After(FindWord(u"to")) : nullptr;
}

/// With their parentheses.
TokenSpan TLz_TypeName::SourceOfEnumValues() {
  if (DataTypeKind != dtEnum && DataTypeKind != dtSet) return {};
  return {FindSign(Source(), u"("), FindSign(Source(), u")")};
}

/// A value of several tokens, as -2 is, comes as one that is made for it.
std::vector<TSourceToken*> TLz_TypeName::EnumValues() {
  if (changes_->EnumValues) return *changes_->EnumValues;
  std::vector<TSourceToken*> values;
  // True while inside a value. In (-2, 3) the "-" is pushed, 2 is joined to it as a new token
  // "-2", the comma resets the flag and 3 is pushed by itself. Joined tokens are made anew at each
  // call.
  bool goesOn = false;
  for (TSourceToken* token : SourceOfEnumValues()) {
    if (IsSign(token, u"(,)")) {
      goesOn = false;
    } else if (!std::exchange(goesOn, true)) {
      values.push_back(token);
    } else {
      values.back() = MakeToken(std::u16string(values.back()->GetText()) += token->GetText());
    }
  }
  return values;
}

std::vector<TSourceToken*> TLz_TypeName::ArrayBounds() {
  if (changes_->ArrayBounds) return *changes_->ArrayBounds;
  std::vector<TSourceToken*> bounds;
  const TokenSpan source = Source();
  for (TSourceToken* token : source) {
    if (IsSign(token, u"[")) bounds.push_back(IsSign(source.After(token), u"]") ? nullptr : source.After(token));
  }
  return bounds;
}

// --- Changes ---------------------------------------------------------------------------------------------------------

void TLz_TypeName::SetName(TSourceToken* token, uint8_t kind) {
  // Follows the name only until the node has a range. A later rename changes NameToken alone, and
  // the difference between the two tells sourceParts() that the type was renamed.
  if (!HasRange() || !sourceName_) sourceName_ = token;
  NameToken = AsDatatype(token);
  DataTypeKind = kind;
}

void TLz_TypeName::SetSecondNameToken(TSourceToken* token) { changes_.Make(*this).SecondName = AsDatatype(token); }
void TLz_TypeName::SetThirdNameToken(TSourceToken* token) { changes_.Make(*this).ThirdName = AsDatatype(token); }

void TLz_TypeName::SetQualifiedName(TLz_Attr* name) { changes_.Make(*this).QualifiedName = name; }

void TLz_TypeName::SetPrecision(TSourceToken* precision, TSourceToken* scale) {
  // Starts from the present size to keep its unit and signs: VARCHAR2(10 CHAR) with a new
  // precision of 20 is written as (20 CHAR).
  Size size = GetSize();
  size.Precision = precision;
  size.Scale = scale;
  changes_.Make(*this).NewSize = size;
}

// --- Parts -----------------------------------------------------------------------------------------------------------

void TLz_TypeName::parts(Parts& p) {
  // sourceParts() can replace one pair of parentheses only, but an interval may have two, so a
  // changed size needs the rebuilt form.
  if (IsInterval() && (changes_->NewSize || !Source().First)) {
    intervalParts(p);
  } else if (Source().First) {
    sourceParts(p);
  } else {
    builtParts(p);
  }
  boundParts(p);
  p.tokens(*this);
}

/// The source, "(" directly behind its word, and what a caller has set in the place of what it has there.
void TLz_TypeName::sourceParts(Parts& p) {
  const TokenSpan source = Source();
  // A new name replaces the type word, and a qualified name is then ignored.
  const bool isRenamed = sourceName_ && NameToken != sourceName_;
  TLz_Attr* const qualified = isRenamed ? nullptr : changes_->QualifiedName;
  TokenSpan name = qualified ? SourceOfQualifiedName() : TokenSpan{};
  // The source had a plain word here, so the qualified name takes the place of that word. XML
  // keeps its word and gets the name in parentheses after the walk.
  if (qualified && !name.First && DataTypeKind != dtXml) name = {sourceName_, sourceName_};
  const Size* const newSize = changes_->NewSize ? &*changes_->NewSize : nullptr;
  const Size size = newSize ? SourceSize() : Size{};
  const TSourceToken* beforeSize = nullptr;  // of a size that the source lacks
  if (newSize && !size.Open) {
    // The last word found wins, which puts a new size behind PRECISION in DOUBLE PRECISION and
    // behind VARYING in CHARACTER VARYING.
    for (const TSourceToken* word : {sourceName_, SourceNameWord(1), SourceNameWord(2), VaryingToken()}) {
      if (word) beforeSize = word;
    }
  }

  const TokenSpan values = changes_->EnumValues ? SourceOfEnumValues() : TokenSpan{};
  const TokenSpan charset = changes_->CharsetName ? SourceOfCharset() : TokenSpan{};

  // At the first token of a changed stretch the replacement is written and token jumps to the
  // stretch's last one, so the step goes on behind it. Stretches that are unchanged or absent
  // start with nullptr and match no token.
  for (TSourceToken *token = source.First, *before = nullptr; token; before = token, token = source.After(token)) {
    // boundParts() writes the new bounds, so the old ones must not be copied.
    if (changes_->ArrayBounds && IsSign(token, u"[")) break;
    if (token == name.First) {
      p.child(qualified);
      token = name.Last;
    } else if (token == size.Open) {
      SizeParts(p, *newSize);
      token = size.Close;
    } else if (token == values.First) {
      enumParts(p);
      token = values.Last;
    } else if (token == charset.First) {
      charsetParts(p);
      token = charset.Last;
    } else {
      if (before && (IsSign(token, u"([]%@") || IsSign(before, u"[%@"))) p.glue();
      wordParts(p, token);
    }
    // Checked after the token or its replacement is written, since the size belongs behind it.
    if (token && token == beforeSize) SizeParts(p, *newSize);
  }
  if (qualified && !name.First) p.glue().kw(nullptr, u"(").child(qualified).kw(nullptr, u")");
  // Changes for which the source had no place come last. Both calls write nothing unless a caller
  // has set a value.
  if (!values.First) enumParts(p);
  if (!charset.First) charsetParts(p);
}

/// A token of the source. In the place of a word of the name stands what it is now, and behind the last those that a
/// caller has added.
void TLz_TypeName::wordParts(Parts& p, TSourceToken* token) {
  if (!changes_->SecondName && !changes_->ThirdName) {
    p.kw(token == sourceName_ ? NameToken : token);
    return;
  }
  // The two arrays run in parallel: the index of a source word in the first is the index of its
  // present form in the second. A token that is not part of the name gets index 3 and is written
  // as it is.
  const TSourceToken* const written[] = {sourceName_, SourceNameWord(1), SourceNameWord(2)};
  TSourceToken* const words[] = {NameToken, SecondNameToken(), ThirdNameToken()};
  size_t n = std::ranges::find(written, token) - written;
  // With DOUBLE in the source and PRECISION added by a caller, index 0 writes the name; the source
  // lacks words 1 and 2, so the loop writes the added ones right behind it.
  p.kw(n < std::size(words) ? words[n] : token);
  while (++n < std::size(words) && !written[n]) p.kw(words[n]);
}

void TLz_TypeName::builtParts(Parts& p) {
  TLz_Attr* const qualified = changes_->QualifiedName;
  switch (DataTypeKind) {
    case dtOfColumn:
    case dtOfRow:
      p.child(qualified).glue().kw(nullptr, DataTypeKind == dtOfRow ? u"%rowtype" : u"%type");
      break;
    case dtRef:
      p.kw(NameToken, u"ref").child(qualified);
      break;
    case dtXml:
      p.kw(NameToken, u"xml");
      if (qualified) p.glue().kw(nullptr, u"(").child(qualified).kw(nullptr, u")");
      break;
    default:
      // A qualified name stands instead of NameToken, never beside it. Size, values and character
      // set are written for this group of kinds only.
      p.kw(qualified ? nullptr : NameToken).child(qualified).kw(SecondNameToken()).kw(ThirdNameToken());
      SizeParts(p, GetSize());
      enumParts(p);
      charsetParts(p);
  }
}

// These three write only what a caller has set.

void TLz_TypeName::enumParts(Parts& p) {
  // An empty list drops the parentheses too.
  if (!changes_->EnumValues || changes_->EnumValues->empty()) return;
  p.glue();
  std::u16string_view sign = u"(";
  // The sign is "(" before the first value and "," before the others, giving ('a','b').
  for (TSourceToken* value : *changes_->EnumValues) p.kw(nullptr, std::exchange(sign, u",")).kw(value);
  p.kw(nullptr, u")");
}

void TLz_TypeName::charsetParts(Parts& p) {
  // Unset and taken away both write nothing here; in the second case sourceParts() has already
  // skipped the clause of the source.
  if (TSourceToken* name = changes_->CharsetName.value_or(nullptr)) p.kw(nullptr, u"character set").kw(name);
}

void TLz_TypeName::boundParts(Parts& p) {
  if (!changes_->ArrayBounds) return;
  for (TSourceToken* bound : *changes_->ArrayBounds)
    p.glue().kw(nullptr, u"[").glue().kw(bound).glue().kw(nullptr, u"]");
}

/// INTERVAL DAY [(precision)] TO SECOND [(scale)]
void TLz_TypeName::intervalParts(Parts& p) {
  const bool ofDays = DataTypeKind == dtIntervalDayToSecond;
  const auto number = [&](TSourceToken* digits) {
    if (digits) p.glue().kw(nullptr, u"(").kw(digits).kw(nullptr, u")");
  };
  // Words found in the source keep their tokens; the literals complete an interval that was built
  // without one.
  p.kw(FindWord(u"interval"), u"interval").kw(IntervalLeadingFieldToken(), ofDays ? u"day" : u"year");
  number(PrecisionToken());
  p.kw(FindWord(u"to"), u"to").kw(IntervalTrailingFieldToken(), ofDays ? u"second" : u"month");
  number(ScaleToken());
}

/// (precision [unit] [, scale])
void TLz_TypeName::SizeParts(Parts& p, const Size& size) {
  if (!size.Precision && !size.Scale) return;
  // A scale without a precision is written with "*", as in (*,2). The comma depends on the scale,
  // so one left over from the source disappears with it.
  p.glue().kw(size.Open, u"(").kw(size.Precision, u"*").kw(size.Unit);
  if (size.Scale) p.kw(size.Comma, u",").kw(size.Scale);
  p.kw(size.Close, u")");
}

}  // namespace vorantis
