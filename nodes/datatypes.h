// Datatypes.
#pragma once

#include "core/node.h"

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
  dtRef, dtNatural, dtNaturalN, dtPositive, dtPositiveN,
  dtPlsInteger = 99,  ///< BINARY_INTEGER too
  dtQualified,        ///< schema.type
  dtBinaryLargeObject, dtGraphic, dtVarGraphic, dtLongVarGraphic, dtDatalink, dtXml, dtGeometry, dtGeography,
};
// clang-format on
static_assert(dtNumber == 11 && dtGuid == 38 && dtDateTime == 68 && dtEnum == 90 && dtGeography == 108);

/// varchar(10), DECIMAL(10, 2), emp.name%TYPE, INTERVAL DAY(2) TO SECOND, ENUM('a', 'b'): the source from its first
/// token to its last, and its own tokens behind that.
class TLz_TypeName : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 343;
  explicit TLz_TypeName(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;
  std::u16string XmlTag() const override { return u"typename"; }

  /// The word that names the type, and the kind that the word means.
  void SetName(TSourceToken* token, uint8_t kind);

  uint8_t DataTypeKind = 0;  ///< TLzDatatypeKind
  TSourceToken* NameToken = nullptr;
};

}  // namespace vorantis
