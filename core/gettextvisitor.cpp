#include "core/gettextvisitor.h"

#include "core/composer.h"

namespace vorantis {

void TLzAsTextVisitor::Execute(TLz_Node& node) {
  Text = Composer(Composer::kPlain).composeAsInSource(node, withComments_);
  Text.resize(Text.find_last_not_of(u" \t\r\n") + 1);
}

}  // namespace vorantis
