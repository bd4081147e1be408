// Choosing a colour.
#pragma once

#include <QComboBox>

namespace vorantis::demo {

/// The colours that have names, each with a swatch. The first entry takes any other. Colours are 0x00RRGGBB.
class ColourBox : public QComboBox {
 public:
  ColourBox();
  uint32_t Colour() const { return currentData().toUInt(); }
  void SetColour(uint32_t colour);

 private:
  void SetEntry(int index, QColor colour);
};

}  // namespace vorantis::demo
