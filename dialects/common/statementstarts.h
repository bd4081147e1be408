// Where statements start when no ";" needs to stand between them: the words around tell.
#pragma once

#include <initializer_list>

#include "driver/lzlexlib.h"

namespace vorantis {

/// Reads the tokens of a script that tell its structure, one after another, and marks those that start a statement.
/// Inside parentheses nothing does. It knows queries, DML and DDL; a dialect adds what it has beyond them.
class StatementStarts {
 public:
  explicit StatementStarts(TDbVendor vendor) : vendor_(vendor) {}
  virtual ~StatementStarts() = default;
  /// The codes of the tokens that have to be read, with those that the dialect wants to see.
  static TokenCodes CodesToRead(TDbVendor vendor, std::initializer_list<int> more);
  void Read(TSourceToken& token);
  /// No statement is open any more.
  virtual void Close();

 protected:
  /// What a statement still needs: the word that brings it starts none.
  enum class Needs : uint8_t {
    kNothing,
    kMainWord,  ///< WITH c AS (..): SELECT, INSERT, UPDATE, DELETE or MERGE
    kSource,    ///< INSERT INTO t: SELECT or EXEC
    kQuery,     ///< INSERT ALL, which has VALUES before its SELECT
    kSet,       ///< UPDATE t: SET
  };

  /// A word outside parentheses.
  virtual void ReadWord(TSourceToken& token);
  /// Whether the word starts a statement rather than going on with the open one.
  virtual bool Starts(const TSourceToken& token, const TSourceToken* before) const;
  /// The statement that is being read goes on as one that begins with this word.
  virtual void Open(const TSourceToken& token);

  /// A WITH that opens a list before the main word. It starts a statement unless the open one takes a query here.
  void ReadWith(TSourceToken& with);
  bool HasRow(const TSourceToken& token) const;
  /// Does only ALTER kind [schema.]name stand before what follows `last`? Then the word after it says what to alter.
  static bool EndsAlteredName(const TSourceToken* last);

  void LeaveParentheses() {
    if (depth_) Close();
  }

  int open_ = 0;  // code of the word that the statement being read begins with
  Needs needs_ = Needs::kNothing;
  bool inMerge_ = false;  // which has an UPDATE and an INSERT of its own

 private:
  bool MayGoOnWith(const TSourceToken& word) const;
  bool OpensWhatIsNeeded(const TSourceToken& parenthesis) const;
  bool BringsWhatIsNeeded(int code) const;

  const TDbVendor vendor_;
  int depth_ = 0;
};

/// What StatementStarts has marked.
inline bool StartsStatement(const TSourceToken& token) { return token.Marks & StartsStatementMark; }
/// Behind an empty line a verb begins a statement, whatever stands above it.
bool BeginsParagraph(const TSourceToken& word);
/// The word begins a statement, but for a slip: udpate, slect; not so ste, fro and wiht, which may begin a clause, too.
bool IsMistypedVerb(const TSourceToken& word);
/// The word begins a statement below a GRANT that is still to be typed, and is none of its privileges: SELECT a FROM t,
/// unlike GRANT SELECT, INSERT (a), UPDATE ON t
bool StartsBelowGrant(const TSourceToken& word);
/// A ";" that parts no arguments.
inline bool EndsStatement(const TSourceToken& token) {
  return token.TokenCode == ';' && token.TokenKind != tkIdleSemicolon;
}
/// Finds the last token of statements that hold no others: their ";", or the one before the next statement.
class SimpleEnds {
 public:
  /// For statements in source order. Of a text that is cut into paragraphs each one has the same end.
  const TSourceToken& Of(const TSourceToken& first);

 private:
  const TSourceToken* last_ = nullptr;
};

}  // namespace vorantis
