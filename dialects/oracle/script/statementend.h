// Where a statement of an Oracle script ends.
#pragma once

#include <cstdint>
#include <string_view>
#include <vector>

namespace vorantis::oracle {

/// Is given the solid tokens of one statement and tells which ";" ends it: of SQL the first one, of a PL/SQL unit the
/// one behind its last END, of text none. It never looks ahead, so that the scanner can ask it.
class StatementEnd {
 public:
  enum class Language : uint8_t {
    kNotKnown,  ///< CREATE OR REPLACE ..
    kSql,
    kPlsql,
    kText,  ///< Java source, and what a wrapped unit has for a body
  };

  /// True when the statement ends with the token.
  bool Read(int code, std::u16string_view text);
  Language language() const { return language_; }
  /// The code of the word that says what it is: SELECT, PACKAGE, TRIGGER, BEGIN ..; BODY of a body.
  int kind() const { return kind_; }
  /// The last END of a unit has been read, or the name behind it, and no more than a ";" can follow.
  bool IsComplete() const;

 private:
  /// What an END is still to come for.
  enum class Open : uint8_t {
    kHead,          ///< of the unit, up to its IS, DECLARE or BEGIN
    kSubprogram,    ///< the heading of a procedure or function inside it
    kDeclarations,  ///< up to BEGIN
    kMembers,       ///< of a package, a type body or a compound trigger
    kBlock,
    kCase,
  };

  void ReadFirstWords(int code, std::u16string_view text);
  bool ReadUnit(int code);
  bool IsExternal(int code, std::u16string_view text) const;
  bool IsWrapped(int code, std::u16string_view text) const;
  void ReadIs();
  void ReadBehindEnd(int code);
  bool IsIn(Open open) const { return !open_.empty() && open_.back() == open; }

  Language language_ = Language::kNotKnown;
  int kind_ = 0;
  std::vector<Open> open_;
  int parentheses_ = 0;
  bool holdsIs_ = false;             // the last IS or AS stands in parentheses, or behind one that lacks its ")"
  int before_ = 0, beforeThat_ = 0;  // the codes of the last two tokens
};

}  // namespace vorantis::oracle
