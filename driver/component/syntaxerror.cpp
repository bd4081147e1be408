#include "driver/component/syntaxerror.h"

#include "core/text.h"

namespace vorantis {

std::u16string TSyntaxError::Message() const {
  if (Kind == ekLayout || Kind == ekPrettyPrint) return u"pretty print error(" + Hint + u")";
  return TokenText + FromUtf8("(" + std::to_string(Line) + "," + std::to_string(Column) + ")") + u" expected token:" +
         Hint;
}

void TSyntaxErrorArray::Add(TSyntaxError error) {
  if (errors_.size() >= kLimit) errors_.pop_back();
  errors_.push_back(std::move(error));
}

}  // namespace vorantis
