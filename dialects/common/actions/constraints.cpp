/*
 * Builds constraints and the REFERENCES clause. SpellConstraint sorts the words of a constraint
 * into fields or own tokens, and further functions add columns, a name or a reference to the same
 * node. MakeReference sets the table and columns itself and leaves the words behind them to
 * ReferenceReader, which moves one cursor through the source. Column lists pass through
 * AsColumnNames, so that later code finds names and not bare tokens.
 */
#include "dialects/common/actions/constraints.h"

#include "nodes/phrases.h"

namespace vorantis::actions {
namespace {

/// The field that the n-th word of a constraint goes to, nullptr for one that has none.
TSourceToken** FieldOf(TLzConstraint& constraint, const TSourceToken& word, int n) {
  // The first word is the keyword of the constraint and stays an own token.
  if (n == 0) return nullptr;
  switch (constraint.ConstraintKind) {
    case ctCollate:
      return &constraint.CollationNameToken;
    case ctComment:
      return &constraint.CommentValueToken;
    case ctDefault:
      // Depends on the fields filled so far, so each word must be stored before the next is asked
      // about. DEFAULT 0 FOR c WITH VALUES: FOR fills ForToken, c ForColumnToken, WITH WithToken
      // and VALUES ValuesToken. The column is tested first, so even one spelled "for" gets there.
      if (constraint.ForToken && !constraint.ForColumnToken) return &constraint.ForColumnToken;
      if (IsWord(&word, u"for")) return &constraint.ForToken;
      return constraint.WithToken ? &constraint.ValuesToken : &constraint.WithToken;
    default:
      return nullptr;
  }
}

/// Reads what follows the columns of a reference.
class ReferenceReader {
 public:
  ReferenceReader(Parser& p, TLzConstraintRefClause& clause, TokenSpan words)
      : p_(p), clause_(clause), words_(words), next_(words.First) {}

  // MATCH may stand before or behind the actions. NOT FOR REPLICATION takes all words that are
  // left; whatever is not recognized becomes own tokens of the clause, so that no word gets lost.
  void Read() {
    if (IsWord(next_, u"match")) ReadMatch();
    while (IsWord(next_, u"on")) ReadAction();
    if (IsWord(next_, u"match")) ReadMatch();
    if (IsWord(next_, u"not") && IsWord(words_.After(next_), u"for")) {
      while (next_) Take(clause_.NotForReplication);
    }
    for (; next_; next_ = words_.After(next_)) clause_.AddNodeToken(next_);
    // Copied last, when all kinds have been read from the source.
    clause_.Source = {clause_.ActionClauseKind, clause_.OnDeleteAction, clause_.OnUpdateAction, clause_.MatchType};
  }

 private:
  // Moves the cursor on and returns the word it stood at. The holder is made with its first word,
  // so a part that is not written leaves its field null.
  TSourceToken* Take(TLz_DummyNode*& holder) {
    if (!holder) holder = p_.MakeHolder();
    holder->AddNodeToken(next_);
    return std::exchange(next_, words_.After(next_));
  }

  /// ON DELETE SET NULL
  void ReadAction() {
    TLz_DummyNode*& holder = clause_.ActionNode;
    Take(holder);
    const bool isDelete = IsWord(Take(holder), u"delete");
    const TSourceToken* word = Take(holder);
    // SET and NO are only the first half of an action; the word behind them decides. ON DELETE SET
    // NULL ends in NULL and gives raSetNull, ON UPDATE NO ACTION ends in ACTION and gives
    // raNoAction.
    if (IsWord(word, u"set") || IsWord(word, u"no")) word = Take(holder);
    clause_.ActionClauseKind |= isDelete ? acOnDelete : acOnUpdate;
    (isDelete ? clause_.OnDeleteAction : clause_.OnUpdateAction) = ActionEndingIn(word);
  }

  static TLzReferentialAction ActionEndingIn(const TSourceToken* word) {
    if (IsWord(word, u"restrict")) return raRestrict;
    if (IsWord(word, u"cascade")) return raCascade;
    if (IsWord(word, u"null")) return raSetNull;
    return IsWord(word, u"default") ? raSetDefault : raNoAction;
  }

  /// MATCH FULL
  void ReadMatch() {
    // Has to be worked out before any action is read, since it asks whether the holder of the
    // actions exists yet.
    clause_.MatchFirst = !clause_.ActionNode && clause_.DbVendor != DbVMysql;  // there actions come first
    Take(clause_.MatchNode);
    const TSourceToken* type = Take(clause_.MatchNode);
    clause_.MatchType = IsWord(type, u"full") ? mtFull : IsWord(type, u"partial") ? mtPartial : mtSimple;
  }

  Parser& p_;
  TLzConstraintRefClause& clause_;
  const TokenSpan words_;
  TSourceToken* next_;
};

}  // namespace

TLz_List* AsColumnNames(TLz_List* columns) {
  // The first item stands for all: a list holds either tokens or names. One that already holds
  // names comes back untouched, so a second call does no harm.
  if (!CountOf(columns) || !columns->Items(0).token()) return columns;
  // The items are copied because the list is emptied and then filled again. Each name takes over
  // its separator, which keeps the commas.
  const std::vector<TLzItem> tokens(columns->begin(), columns->end());
  columns->Clear();
  for (TLzItem item : tokens) {
    TLz_Attr* name = MakePartOf<TLz_Attr>(*columns);
    name->FirstPartToken = item.token();
    name->SeparatorToken = item.SeparatorToken();
    columns->Add(name);
  }
  return columns;
}

TLzConstraint* SpellConstraint(TLzConstraint* constraint, TLzConstraintKind kind, Words words) {
  constraint->ConstraintKind = constraint->SourceKind = kind;
  int n = 0;
  for (TSourceToken* word : words) {
    if (!word) continue;
    // The count goes up only for words that are there, so an optional word left out does not shift
    // the others.
    if (TSourceToken** field = FieldOf(*constraint, *word, n++)) {
      *field = word;
    } else {
      constraint->AddNodeToken(word);
    }
  }
  return constraint;
}

TLzConstraint* AddKeyColumns(TLzConstraint* constraint, TSourceToken* open, TLz_List* columns, TSourceToken* close) {
  constraint->KeyColumns = Enclose(open, AsColumnNames(columns), close);
  return OfTable(constraint);
}

TLzConstraint* OfTable(TLzConstraint* constraint) {
  constraint->IsTableConstraint = true;
  return constraint;
}

TLzConstraint* NameConstraint(TLz_Node* node, TSourceToken* word, TSourceToken* name) {
  auto* constraint = As<TLzConstraint>(node);
  constraint->ConstraintToken = word;
  constraint->ConstraintNameToken = name;
  return Extend(constraint);
}

TLzConstraintRefClause* MakeReference(Parser& p, TSourceToken* references, TLz_Node* table, TLz_List* columns,
                                      TSourceToken* last) {
  auto* clause = p.Make<TLzConstraintRefClause>();
  clause->ReferencesToken = references;
  clause->RefTable = As<TLz_Attr>(table);
  clause->RefColumns = AsColumnNames(columns);
  if (!last) return clause;
  // Where the words behind the reference begin: after the closing parenthesis, the second own
  // token of an enclosed list, or after the table if no columns are given.
  TSourceToken* const before = columns ? columns->NodeToken(1) : table->EndToken();
  ReferenceReader(p, *clause, TokenSpan{before, last}.Behind(before)).Read();
  return clause;
}

TLzConstraint* AddReference(Parser& p, TLz_Node* node, TSourceToken* references, TLz_Node* table, TLz_List* columns,
                            TSourceToken* last) {
  auto* constraint = As<TLzConstraint>(node);
  constraint->RefClause = MakeReference(p, references, table, columns, last);
  return Extend(constraint);
}

}  // namespace vorantis::actions
