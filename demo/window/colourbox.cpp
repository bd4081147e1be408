#include "demo/window/colourbox.h"

#include <QColorDialog>

namespace vorantis::demo {
namespace {

constexpr int kCustom = 0;

}  // namespace

ColourBox::ColourBox() {
  QStringList names = {"black",  "maroon", "green", "olive",  "navy", "purple",  "teal", "gray",
                       "silver", "red",    "lime",  "yellow", "blue", "fuchsia", "aqua", "white"};
  names += QColor::colorNames();
  names.removeDuplicates();
  names.removeOne("transparent");
  addItem("Custom...");
  SetEntry(kCustom, Qt::black);
  for (const QString& name : names) {
    addItem(name);
    SetEntry(count() - 1, QColor(name));
  }
  setSizeAdjustPolicy(AdjustToMinimumContentsLengthWithIcon);
  setMinimumContentsLength(6);
  setStyleSheet("combobox-popup: 0");  // a list that scrolls, not a menu as high as the screen

  // Connected first, so that whoever else hears of the choice finds the new colour.
  connect(this, &QComboBox::activated, this, [this](int index) {
    if (index != kCustom) return SetEntry(kCustom, QColor(Colour()));  // where the dialog will begin
    const QColor chosen = QColorDialog::getColor(QColor(Colour()), this);
    SetColour(chosen.isValid() ? chosen.rgb() & RGB_MASK : Colour());
  });
}

void ColourBox::SetColour(uint32_t colour) {
  SetEntry(kCustom, QColor(colour));
  int index = kCustom + 1;
  while (index < count() && itemData(index).toUInt() != colour) ++index;
  setCurrentIndex(index < count() ? index : kCustom);
}

void ColourBox::SetEntry(int index, QColor colour) {
  QPixmap swatch(12, 12);
  swatch.fill(colour);
  setItemIcon(index, swatch);
  setItemData(index, colour.rgb() & RGB_MASK);
}

}  // namespace vorantis::demo
