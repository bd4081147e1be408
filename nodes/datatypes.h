// Datatypes.
#pragma once

#include <optional>
#include <vector>

#include "nodes/names.h"
#include "nodes/rare.h"
#include "nodes/tokenspan.h"

namespace vorantis {

/// What a datatype is, in one numbering for all dialects. The values are those of TLz_TypeName::DataTypeKind.
// clang-format off
enum TLzDatatypeKind : uint8_t {
  dtUser = 2,  ///< a name that is none of the others
  dtFloat, dtFloat4, dtFloat8, dtIeeeDouble, dtDoublePrecision, dtDecimal, dtDec, dtNumeric, dtNumber,
  dtInteger = 13,
  dtInteger1 = 18, dtInteger2, dtInteger4, dtBit, dtBoolean, dtLogical, dtLogical1, dtYesNo, dtCurrency, dtMoney,
  dtSmallMoney, dtSingle, dtIeeeSingle, dtShort, dtVarBinary, dtBinary, dtLongBinary, dtMemo, dtGeneral, dtOleObject,
  dtGuid, dtInt, dtSmallInt, dtReal, dtTinyInt, dtMediumInt, dtBigInt, dtCharacter, dtChar, dtVarChar, dtVarChar2,
  dtNVarChar2, dtNationalCharacter, dtNVarChar, dtCharVarying, dtCharacterVarying, dtBinaryVarying, dtLongVarChar,
  dtLongVarBinary, dtSet, dtYear, dtDouble, dtNationalChar, dtNChar, dtDate, dtTimestamp, dtTimestampWithZone,
  dtTimestampWithLocalZone, dtDateFormat, dtTime, dtDateTime,
  dtIntervalYearToMonth = 70, dtIntervalDayToSecond, dtLong, dtRaw, dtLongRaw, dtBlob, dtClob, dtNClob, dtBFile,
  dtDbClob, dtTinyBlob, dtMediumBlob, dtLongBlob, dtTinyText, dtText, dtNText, dtImage, dtMediumText, dtLongText,
  dtURowId, dtEnum,
  dtOfColumn,  ///< name%TYPE
  dtOfRow,     ///< name%ROWTYPE
  dtRef, dtNatural, dtNaturalN, dtPositive, dtPositiveN, dtSignType,
  dtPlsInteger = 99,  ///< BINARY_INTEGER too
  dtQualified,        ///< schema.type
  dtBinaryLargeObject, dtGraphic, dtVarGraphic, dtLongVarGraphic, dtDatalink, dtXml, dtGeometry, dtGeography,
};
// clang-format on
static_assert(dtNumber == 11 && dtGuid == 38 && dtDateTime == 68 && dtEnum == 90 && dtGeography == 108);

/// varchar(10), DECIMAL(10, 2), emp.name%TYPE, INTERVAL DAY(2) TO SECOND, ENUM('a', 'b'). A grammar records the name
/// and its kind; all else is read from the source when somebody asks. What a caller sets takes its place in the text.
/// Own tokens are written last.
class TLz_TypeName : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 343;
  explicit TLz_TypeName(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  ~TLz_TypeName() override { changes_.Free(*this); }
  void parts(Parts& p) override;
  std::u16string XmlTag() const override { return u"typename"; }
  XmlContent XmlHolds() const override { return xcText; }

  uint8_t DataTypeKind = 0;           ///< TLzDatatypeKind; tells what the name means, and SetName changes both
  TSourceToken* NameToken = nullptr;  ///< the word that names the type
  /// The name, and the kind that it means.
  void SetName(TSourceToken* token, uint8_t kind);
  void SetNameToken(TSourceToken* token) { SetName(token, DataTypeKind); }
  /// DOUBLE PRECISION, BINARY LARGE OBJECT
  TSourceToken* SecondNameToken() { return changes_->SecondName.value_or(SourceNameWord(1)); }
  TSourceToken* ThirdNameToken() { return changes_->ThirdName.value_or(SourceNameWord(2)); }
  void SetSecondNameToken(TSourceToken* token);
  void SetThirdNameToken(TSourceToken* token);

  /// schema.type, what stands before %TYPE and behind REF, the schema collection of XML (..).
  TLz_Attr* QualifiedName();
  void SetQualifiedName(TLz_Attr* name);

  /// The length or precision, also MAX and "*". Of an interval that of its leading field.
  TSourceToken* PrecisionToken() { return GetSize().Precision; }
  /// Of an interval the precision of its seconds.
  TSourceToken* ScaleToken() { return GetSize().Scale; }
  TSourceToken* LengthUnitToken() { return GetSize().Unit; }  ///< K, M, G; BYTE, CHAR
  TSourceToken* LengthSemanticsToken();                       ///< BYTE, CHAR
  /// Without both the parentheses go.
  void SetPrecision(TSourceToken* precision, TSourceToken* scale = nullptr);

  // nullptr where the source has none.
  TSourceToken* NationalToken() { return FindWord(u"national"); }
  TSourceToken* VaryingToken() { return FindWord(u"varying"); }
  TSourceToken* UnsignedToken() { return FindWord(u"unsigned"); }
  TSourceToken* ZerofillToken() { return FindWord(u"zerofill"); }
  TSourceToken* CharsetNameToken();  ///< CHARACTER SET name
  /// MySQL, as the source has them: BINARY, ASCII, UNICODE, or CHARACTER SET name [COLLATE name].
  std::vector<TSourceToken*> CharsetAttributes();
  TSourceToken* IntervalLeadingFieldToken();
  TSourceToken* IntervalTrailingFieldToken();
  bool IsForBitData() { return FindWord(u"for") != nullptr; }
  std::vector<TSourceToken*> EnumValues();   ///< the strings of ENUM and SET
  std::vector<TSourceToken*> ArrayBounds();  ///< one for each "[..]", nullptr for one without a number

  // nullptr or an empty list takes away what the source has.
  void SetCharsetName(TSourceToken* name) { changes_.Make(*this).CharsetName = name; }
  void SetEnumValues(std::vector<TSourceToken*> values) { changes_.Make(*this).EnumValues = std::move(values); }
  void SetArrayBounds(std::vector<TSourceToken*> bounds) { changes_.Make(*this).ArrayBounds = std::move(bounds); }

 private:
  struct Size {
    TSourceToken *Open, *Precision, *Unit, *Comma, *Scale, *Close;
  };
  struct Changes {
    TLz_Attr* QualifiedName = nullptr;
    std::optional<Size> NewSize;
    std::optional<TSourceToken*> SecondName, ThirdName, CharsetName;
    std::optional<std::vector<TSourceToken*>> EnumValues, ArrayBounds;
  };

  TokenSpan Source();
  TokenSpan SourceOfQualifiedName();
  TokenSpan SourceOfEnumValues();
  TokenSpan SourceOfCharset();
  TSourceToken* SourceNameWord(int n);
  TSourceToken* FindWord(std::u16string_view word);
  bool IsInterval() const { return DataTypeKind == dtIntervalYearToMonth || DataTypeKind == dtIntervalDayToSecond; }
  Size SourceSize();
  Size GetSize() { return changes_->NewSize ? *changes_->NewSize : SourceSize(); }
  void sourceParts(Parts& p);
  void wordParts(Parts& p, TSourceToken* token);
  void builtParts(Parts& p);
  void intervalParts(Parts& p);
  void enumParts(Parts& p);
  void charsetParts(Parts& p);
  void boundParts(Parts& p);
  static void SizeParts(Parts& p, const Size& size);

  TSourceToken* sourceName_ = nullptr;  // the name as it was parsed
  Rare<Changes> changes_;
};

}  // namespace vorantis
