/*
 * Hands the words of storage clauses to Parts in the order in which they stand in SQL. The clauses
 * nest: segment attributes hold items, an item can hold physical attributes, and one of those can
 * hold STORAGE with its options.
 */
#include "dialects/oracle/elements/storage.h"

#include "nodes/holders.h"
#include "nodes/phrases.h"

namespace vorantis {

void _TOracleStorageClause::parts(Parts& p) {
  p.phrase(Options, [&] {
    p.kw(StorageToken).kw(LeftParen);
    EachOf<TLz_DummyNode>(p, Options, ListStyle::Lines(), [&](const TLz_DummyNode& option) {
      p.kw(option.Token1).kw(option.Token2);
      // A size such as 64K comes as the number 64 and the word K, so glue goes before K is added.
      // Token2 is read whenever Token3 is set, so an option with a third word needs a second.
      if (option.Token3 && option.Token2->TokenKind == tkNumber) p.glue();  // 64K
      p.kw(option.Token3);
    });
    p.kw(RightParen);
  });
}

void _TOraclePhysical_attributes_clause_item::parts(Parts& p) {
  p.kw(KeywordToken).kw(ValueToken).child(StorageClause);
}

void _TOraclePhysical_attributes_clause::parts(Parts& p) { LineByLine(p, Items); }

void _TOracleLoggingClause::parts(Parts& p) { p.kw(LoggingToken); }

void _TOracleKey_table_compression::parts(Parts& p) {
  p.kw(CompressToken).kw(PrefixLengthToken).kw(ForToken).kw(AllToken).kw(DirectLoadToken).kw(OperationsToken);
}

void _TOracleParallel_clause::parts(Parts& p) { p.kw(ParallelToken).kw(DegreeToken); }

void _TOracleSegment_attributes_clause_item::parts(Parts& p) {
  p.kw(TablespaceToken).kw(TablespaceName).child(PhysicalAttributes).child(LoggingClause).child(TableCompression);
}

void _TOracleSegment_attributes_clause::parts(Parts& p) { LineByLine(p, Items); }

}  // namespace vorantis
