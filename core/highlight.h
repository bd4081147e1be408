// Colours and styles of the HTML and RTF output.
#pragma once

#include <array>
#include <cstdint>
#include <functional>
#include <string>

#include "core/lzbasetype.h"

namespace vorantis {

class TSourceToken;

/// How one group of tokens looks. Colours are 0x00RRGGBB.
class TLzHighlighterAttributes {
 public:
  void SetForeground(uint32_t colour);
  void SetBackground(uint32_t colour);
  void SetStyleBold(uint8_t on) { Bold = on; }
  void SetStyleItalic(uint8_t on) { Italic = on; }
  void SetStyleUnderline(uint8_t on) { Underline = on; }
  void SetStyleStrikeout(uint8_t on) { Strikeout = on; }

  uint32_t Foreground = 0x000000;
  uint32_t Background = 0xFFFFFF;
  std::u16string FontName = u"Courier New";
  int FontSize = 10;  ///< in points
  uint8_t Bold = 0, Italic = 0, Underline = 0, Strikeout = 0;
  std::function<void(TLzHighlighterAttributes&)> OnChange;  ///< after a setter changed a colour

 private:
  void SetColour(uint32_t& field, uint32_t colour);
};

/// One for each TLzHighlightingElement.
using THighlighting = std::array<TLzHighlighterAttributes, sfkOther + 1>;
THighlighting DefaultHighlighting();

/// The element by which a token is coloured.
TLzHighlightingElement HighlightElementOf(const TSourceToken& token);

}  // namespace vorantis
