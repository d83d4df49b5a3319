/*
 * Changes a pane's picture and keeps isBlue in step; a bare pane counts as not blue.
 */
#include "levels/912/ColorPiece.h"

#include "engine/Class.h"

COMPONENT(QM_Common::QM_Level_912::ColorPiece)

namespace QM_Common::QM_Level_912 {

void ColorPiece::ChangeSprite(bool isB) {
  isBlue = isB;
  Show(isB ? Blue : Yellow);
}

void ColorPiece::ResetMe() {
  isBlue = false;
  Show(InitImage);
}

}  // namespace QM_Common::QM_Level_912
