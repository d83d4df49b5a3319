#pragma once
#include "levels/912/ColorSolvingManager.h"

namespace QM_Common::QM_Level_912 {

// Gives some panes of the colour wheel one colour.
class ColorButton : public engine::Component {
 public:
  Ref<engine::Button> button;
  bool isBlueButton = false;
  List<Ref<ColorPiece>> colorPieces;
  Ref<ColorSolvingManager> manager;

  void OnFirstFrame() override;

  FIELDS(button, isBlueButton, colorPieces, manager)
};

}  // namespace QM_Common::QM_Level_912
