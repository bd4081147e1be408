// SQL Server: functions in a FROM list that give rows.
#pragma once

#include <memory>

#include "nodes/dialect/mssqlclauses.h"

namespace vorantis {

/// OPENROWSET ('provider', 'source'; 'user'; 'password', object)
/// OPENROWSET ('provider', 'connection', 'query')
/// OPENROWSET (BULK 'file', FORMATFILE = 'path', option = value ..)
/// OPENROWSET (BULK 'file', SINGLE_BLOB)
class TMssqlOpenRowSet : public TLz_Node {
 public:
  static constexpr bool kOwnsMemory = true;
  static constexpr uint16_t kNodeType = 339;
  explicit TMssqlOpenRowSet(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;
  std::u16string XmlTag() const override { return u"openrowset"; }

  TSourceToken* OpenRowSetToken = nullptr;
  TSourceToken* LeftParen = nullptr;
  TSourceToken* ProviderNameToken = nullptr;
  TSourceToken* ProviderCommaToken = nullptr;
  TSourceToken* DataSourceToken = nullptr;
  TSourceToken* FirstSemicolon = nullptr;
  TSourceToken* UserIdToken = nullptr;
  TSourceToken* SecondSemicolon = nullptr;
  TSourceToken* PasswordToken = nullptr;
  TSourceToken* CredentialsCommaToken = nullptr;
  TSourceToken* ProviderStringToken = nullptr;
  TSourceToken* ProviderStringComma = nullptr;
  TLz_Node* ObjectNode = nullptr;
  TSourceToken* QueryToken = nullptr;
  TSourceToken* BulkToken = nullptr;
  TSourceToken* DataFileToken = nullptr;
  TSourceToken* BulkCommaToken = nullptr;
  TSourceToken* FormatFileToken = nullptr;
  TSourceToken* EqualsToken = nullptr;
  TSourceToken* FormatFilePathToken = nullptr;
  TLz_List* BulkOptionList = nullptr;  ///< holders: Token1 to Token3; each has the comma before it, the first too
  TSourceToken* SingleOptionToken = nullptr;
  TSourceToken* RightParen = nullptr;

  std::unique_ptr<TLzComponent> InnerParser;  ///< holds the statement that the query string gives
  TLz_Node* QueryStatement = nullptr;
};

/// A column of OPENXML .. WITH (..): name type ['pattern']
class _TMssqlSchemaDeclarationItem : public _TMssqlElement {
 public:
  static constexpr uint16_t kNodeType = 155;
  explicit _TMssqlSchemaDeclarationItem(Owner owner = {}) : _TMssqlElement(owner, kNodeType) {}
  void parts(Parts& p) override;

  uint16_t NameWidth = 0, TypeWidth = 0;  ///< what the names and types of the list fill, while they line up
  TSourceToken* ColumnNameToken = nullptr;
  TLz_Node* DataTypeNode = nullptr;
  TSourceToken* ColumnPatternToken = nullptr;
};

/// OPENXML (@doc, 'row pattern' [, flags]) [WITH (columns)], [WITH (table)]
class TMssqlOpenXml : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 340;
  explicit TMssqlOpenXml(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* OpenXmlToken = nullptr;
  TSourceToken* LeftParen = nullptr;
  TSourceToken* DocHandleToken = nullptr;
  TSourceToken* FirstComma = nullptr;
  TSourceToken* RowPatternToken = nullptr;
  TSourceToken* SecondComma = nullptr;
  TSourceToken* FlagsToken = nullptr;
  TSourceToken* RightParen = nullptr;
  TSourceToken* WithToken = nullptr;
  TSourceToken* SchemaLeftParen = nullptr;
  TLz_List* SchemaDeclarationList = nullptr;  ///< of _TMssqlSchemaDeclarationItem
  TLz_Node* TableNameNode = nullptr;
  TSourceToken* SchemaRightParen = nullptr;
};

/// CHANGETABLE (CHANGES t, @version)
class TMssqlChangeTable : public TLz_Node {
 public:
  static constexpr uint16_t kNodeType = 341;
  explicit TMssqlChangeTable(Owner owner = {}) : TLz_Node(owner, kNodeType) {}
  void parts(Parts& p) override;

  TSourceToken* ChangeTableToken = nullptr;
  TSourceToken* LeftParen = nullptr;
  TSourceToken* ChangesToken = nullptr;
  TLz_Attr* TableNameNode = nullptr;
  TSourceToken* CommaToken = nullptr;
  TLz_Node* ArgumentNode = nullptr;
  TSourceToken* RightParen = nullptr;
};

}  // namespace vorantis
