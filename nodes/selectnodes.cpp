/*
 * Collects the clauses of a query while it is parsed and writes the clause nodes back out through
 * Parts. SetWith, AttachSelectOptions and SetSelectOptions file clauses in the statement and throw
 * RepeatedClause for repeats they do not accept. The statement's parentheses are kept as own
 * tokens plus two counters, which must change together. The parts methods prefer the tokens of the
 * source and pass a word along where a node may lack one.
 */
#include "nodes/selectnodes.h"

#include "core/tokencodes.h"
#include "nodes/phrases.h"

namespace vorantis {

// An earlier WITH is recognised by its CteList. The check comes before the first assignment, so a
// throw leaves the earlier clause whole.
void TLz_SelectStmt::SetWith(TSourceToken* prefix, TSourceToken* with, TLz_List* items) {
  if (Clauses().CteList) throw RepeatedClause("Multiple WITH clauses not allowed", with);
  QueryClauses& clauses = clauses_.Make(*this);
  clauses.WithPrefixToken = prefix;
  clauses.WithToken = with;
  clauses.CteList = items;
}

void TLz_SelectStmt::AddParens(TSourceToken* open, TSourceToken* close) {
  // The closing token goes in first, while the index still fits. From "( ) SELECT" with one pair,
  // index 2 gives "( ) ) SELECT" and index 0 then "( ( ) ) SELECT". In the other order the index
  // would be one short. SelectToken relies on exactly two tokens per pair.
  GetNodeTokens().Insert(*this, 2 * (ParenCount + InnerParenCount), close);
  GetNodeTokens().Insert(*this, 0, open);
  ++ParenCount;
}

void TLz_SelectStmt::CloseParens() {
  // Only the counts move and the tokens stay, so the sum that SelectToken uses is unchanged. For
  // (SELECT ..) ORDER BY a, counts 1 and 0 become 0 and 1.
  InnerParenCount += ParenCount;
  ParenCount = 0;
}

void AttachSelectOptions(TLz_SelectStmt* select, TLz_DummyNode* orderByClause, TLz_Node* forClause,
                         TLz_SelectLimitClause* limitClause) {
  if (!select) return;
  if (orderByClause) {
    if (select->OrderByClause) {
      throw RepeatedClause("Multiple ORDER BY clauses not allowed", orderByClause->StartToken());
    }
    select->OrderByClause = orderByClause;
  }
  if (forClause) {
    if (select->Clauses().ForUpdateClause) {
      throw RepeatedClause("Multiple FOR UPDATE clauses not allowed", forClause->StartToken());
    }
    if (Is<TLz_for_update_clause>(forClause)) {
      select->SetClause(&QueryClauses::ForUpdateClause, As<TLz_for_update_clause>(forClause));
    } else {
      select->SetClause(&QueryClauses::ForClause, forClause);
    }
  }
  if (limitClause) select->SetClause(&QueryClauses::LimitClause, limitClause);
}

void SetSelectOptions(TLz_SelectStmt* select, TLz_List* options) {
  // An empty list is not stored, so a query without options gets no holder for its rare clauses.
  if (CountOf(options)) select->SetClause(&QueryClauses::Db2OptionList, options);
  int number = 0;
  for (TLzItem item : ItemsOf(options)) {
    TLz_Node* option = item.node();
    option->SetTag(++number);
    // The slot is a pointer to a member of QueryClauses, so one check serves clauses of different
    // types. The error takes the place of the later option.
    const auto set = [&](auto slot, auto* clause) {
      if (select->Clauses().*slot) {
        throw RepeatedClause("Multiple clauses of one kind not allowed", option->StartToken());
      }
      select->SetClause(slot, clause);
    };
    if (Is<TLz_for_update_clause>(option)) {
      set(&QueryClauses::ForUpdateClause, As<TLz_for_update_clause>(option));
    } else {
      const TSourceToken* first = option->StartToken();
      // The code of the first token alone tells WITH UR from OPTIMIZE FOR. An option without a
      // start token counts as the latter.
      const bool isolation = first && first->TokenCode == TC_DB2_WITH_BEFORE_ISOLATION;
      set(isolation ? &QueryClauses::IsolationClause : &QueryClauses::OptimizeForClause, option);
    }
  }
}

void TLz_ResTarget::parts(Parts& p) {
  p.phrase(ResValue, [&] { p.child(ResValue).child(AliasClause); });
}

TLz_Node* TLz_ResTarget::ValueOf(TLz_Node* item) {
  return Is<TLz_ResTarget>(item) ? As<TLz_ResTarget>(item)->ResValue : item;
}

TLz_AliasClause* TLz_ResTarget::AliasOf(TLz_Node* item) {
  return Is<TLz_ResTarget>(item) ? As<TLz_ResTarget>(item)->AliasClause : nullptr;
}

void TLz_SelectDistinct::parts(Parts& p) {
  // Indexed by TLzDistinctKind, so the order must follow that enum. DISTINCT ON shares the word of
  // DISTINCT.
  constexpr std::u16string_view kWords[] = {{}, u"distinct", u"distinct", u"all", u"unique", u"distinctrow"};
  const std::u16string_view word = EntryOf(kWords, DistinctKind);
  const TSourceToken* own = NodeToken(0);
  // MySQL's DISTINCTROW may be filed as dkDistinct. Without this exception the word would look
  // outdated and be rewritten as DISTINCT.
  const bool isSynonym = DistinctKind == dkDistinct && IsWord(own, u"distinctrow") && own->DbVendor() == DbVMysql;
  if (p.writesText() && !isSynonym && IsOutdated(own, word)) {
    p.kw(nullptr, word);
  } else {
    p.tokens(*this);
  }
  // In text the list is written only for DISTINCT ON, so changing the kind to dkDistinct drops it.
  if (!p.writesText() || DistinctKind == dkDistinctOn) EnclosedList(p, OnList);
}

void TLz_SortGroupBy::parts(Parts& p) {
  if (ItemKind == siKey) {
    // The own tokens follow the direction because the operator of USING is one of them.
    p.phrase(SortExpr, [&] { p.child(SortExpr).kw(DirectionToken).tokens(*this).child(NullsClause); });
  } else {
    p.tokens(*this).child(SortExpr);
  }
}

void TLz_for_update_clause::parts(Parts& p) { columnParts(p).child(WaitOption); }

Parts& TLz_for_update_clause::columnParts(Parts& p) {
  const int count = NodeTokens().Count();
  // FOR UPDATE OF has three tokens and gives 2, which leaves OF to the column phrase; without a
  // ColumnList it is not written. Testing count first avoids asking for token -1.
  const int words = count - (count && IsWord(NodeToken(count - 1), u"of"));  // OF goes with its columns
  p.tokens(*this, 0, words);
  return ColumnList ? p.phrase(ColumnList, [&] { p.tokens(*this, words).list(ColumnList); }) : p;
}

void TLz_OffsetFetchClause::parts(Parts& p) {
  const std::u16string_view none = FetchValue ? u"0" : u"";  // FETCH needs the OFFSET
  // Own tokens are read by fixed position: 0 and 1 belong to OFFSET, 2 to 5 to FETCH.
  p.phrase(OffsetValue, [&] { p.kw(NodeToken(0), u"offset").needed(OffsetValue, none).kw(NodeToken(1), u"rows"); });
  if (!FetchValue) return;
  p.phrase(FetchValue, [&] {
    p.kw(NodeToken(2), u"fetch").kw(NodeToken(3), u"next").child(FetchValue);
    p.kw(NodeToken(4), u"rows").kw(NodeToken(5), u"only");
  });
}

void TLz_SelectLimitClause::parts(Parts& p) {
  if (!CountToken) return;  // or the offset would be one
  // LIMIT 10 OFFSET 5 has the count first, LIMIT 5, 10 the offset. Plain LIMIT 10 takes the second
  // branch, with no offset or comma token.
  if (OffsetKeyword) {
    p.kw(CountToken).joined([&] { p.kw(OffsetKeyword); }, [&] { p.kw(OffsetToken); });
  } else {
    p.kw(OffsetToken).joined([&] { p.kw(CommaToken); }, [&] { p.kw(CountToken); });
  }
}

void TLz_hierarchial_query_clause::parts(Parts& p) {
  const auto startWith = [&] {
    if (!StartWithCondition) return;
    p.phrase(StartWithCondition, [&] { p.kw(StartKeyword).kw(WithKeyword).child(StartWithCondition); });
  };
  if (StartWithFirst) startWith();
  if (StartWithFirst && p.isPretty()) p.line();
  p.kw(ConnectKeyword).kw(ByKeyword).kw(NocycleKeyword).condition(ConnectByCondition);
  // Reached with START WITH still to write only if it stands second, so no line is begun for an
  // absent one.
  if (StartWithFirst || !StartWithCondition) return;
  if (p.isPretty()) p.line();
  startWith();
}

void TLz_ValueClause::parts(Parts& p) {
  p.kw(ValuesToken).list(RowList, Stacked(p));
  if (IntoToken) p.phrase(IntoList, [&] { p.line().kw(IntoToken).list(IntoList); });
}

}  // namespace vorantis
