// The sections of a block: declarations, statements, exception handlers.
#pragma once

#include "dialects/common/bodies.h"
#include "dialects/oracle/plsql/elements/node.h"
#include "dialects/oracle/plsql/statements/statement.h"

namespace vorantis {

/// Statements or declarations in order. To add or remove one, change the list that they stand in.
class PlsqlStatements {
 public:
  explicit PlsqlStatements(const TLz_List* items) : items_(items) {}
  int Count() const { return CountOf(items_); }
  TLzPlsql_Stmt* Items(int i) const;  ///< throws std::out_of_range outside the list
  void Analyze(TCustomSqlStatement* parent, PlsqlPlace place) const;

 private:
  const TLz_List* items_;
};

/// [<<label>>] [DECLARE declarations]: what stands before the BEGIN of a block, even when that is nothing. A further
/// DECLARE is the separator of the declaration behind it.
class TLzPlsql_Decl : public TLzPlsql_Node {
 public:
  static constexpr uint16_t kNodeType = 243;
  explicit TLzPlsql_Decl(Owner owner = {}) : TLzPlsql_Node(owner, kNodeType) {}
  void parts(Parts& p) override;
  void AnalyzeNode(TCustomSqlStatement* statement) override;

  bool IsEmpty() const { return !LabelNode && !DeclareToken && !CountOf(DeclarationNodes); }
  TSourceToken* LabelToken() const { return LabelNode ? LabelNode->Token1 : nullptr; }
  PlsqlStatements Declarations() const { return PlsqlStatements(DeclarationNodes); }

  TLz_DummyNode* LabelNode = nullptr;  ///< Token1 the name, own tokens "<<" and ">>"
  TSourceToken* DeclareToken = nullptr;
  TLz_List* DeclarationNodes = nullptr;
};

/// The statements of a body, a branch or a loop.
class TlzPlsql_ProcSect : public TLzPlsql_Node {
 public:
  static constexpr uint16_t kNodeType = 245;
  explicit TlzPlsql_ProcSect(Owner owner = {}) : TLzPlsql_Node(owner, kNodeType) {}
  void parts(Parts& p) override;
  void AnalyzeNode(TCustomSqlStatement* statement) override;

  PlsqlStatements Statements() const { return PlsqlStatements(StatementNodes); }

  TLz_List* StatementNodes = nullptr;
};

/// The statements of a section that may be missing.
inline TLz_List* StatementNodesOf(const TlzPlsql_ProcSect* section) {
  return section ? section->StatementNodes : nullptr;
}

enum TLzPlsqlHandlerKind : uint8_t { hkOthers = 1, hkNames };

/// WHEN OTHERS THEN statements, WHEN name [OR name] THEN statements. The keywords are its own tokens.
class TLzPlsql_Exceptionhandler : public TLzPlsql_Node {
 public:
  static constexpr uint16_t kNodeType = 275;
  explicit TLzPlsql_Exceptionhandler(Owner owner = {}) : TLzPlsql_Node(owner, kNodeType) {}
  void parts(Parts& p) override;
  void AnalyzeNode(TCustomSqlStatement* statement) override;

  TLzPlsqlHandlerKind HandlerKind() const { return ExceptionNames ? hkNames : hkOthers; }
  TLz_List* StatementNodes() const { return StatementNodesOf(Body); }

  TLz_Node* ExceptionNames = nullptr;  ///< a name, or a chain of OR
  TlzPlsql_ProcSect* Body = nullptr;

 private:
  void writtenParts(Parts& p);
};

namespace plsql {

/// What stands in a body of which a caller has emptied every statement.
inline constexpr std::u16string_view kNoAction = u"null;";
/// Statements from the next line on.
void SectionParts(Parts& p, TlzPlsql_ProcSect* section, int indent, std::u16string_view emptied = kNoAction);
/// The same behind a THEN or an ELSE that stands in the column `from`.
void BranchParts(Parts& p, TlzPlsql_ProcSect* section, int from = 0, std::u16string_view emptied = kNoAction);
/// A word that starts a line between two sections: BEGIN, ELSE, WHEN. Comments before it go with the section above,
/// `inner` columns further right, when the source has them further right than the word.
Parts& DividingLine(Parts& p, const TSourceToken* word, int inner, int indent = 0);

/// Where declarations stand.
enum class Scope : uint8_t { kBlock, kSubprogram, kPackage, kTypeBody };
/// Each from the start of a line. What follows the names of variables stands in one column.
void DeclareSectionParts(Parts& p, TLz_List* declarations, int indent, Scope scope);

}  // namespace plsql
}  // namespace vorantis
