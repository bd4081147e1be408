// Printers: formatted text of a single node, without a script around it.
#pragma once

#include <functional>

#include "core/parts.h"

namespace vorantis {

/// The printed text of some parts.
std::u16string PrintedText(const std::function<void(Parts& p)>& parts);
/// A text that a caller has set, else the printed text of the clause, which may be missing.
std::u16string PrintedText(const std::u16string& text, TLz_Node* clause);

/// Writes its owner with everything below it, as the options say.
class TCustomPP : public TLzComponent {
 public:
  explicit TCustomPP(TLz_Node* owner) : TLzComponent(owner) {}
  virtual std::u16string PrettyText();

  int32_t AlignColumn = 0;  ///< of a declaration: its name is filled up to this width, to stand in line with others

 protected:
  std::u16string Print(TLz_Node& node) const;
  std::u16string WrongOwner(const std::type_info& expected) const;
  virtual TextBreaks Breaks() const { return TextBreaks::Current(); }
};

/// Of expressions: their lines break as the options said when the printer was made, whatever becomes of the options.
class TFmtOptPP : public TCustomPP {
 public:
  using TCustomPP::TCustomPP;
  void SaveOptions() { saved_ = Options; }
  void RestoreOptions() { Options = saved_; }

  TextBreaks Options = TextBreaks::Current();

 protected:
  TextBreaks Breaks() const override { return Options; }

 private:
  TextBreaks saved_ = Options;
};

}  // namespace vorantis
