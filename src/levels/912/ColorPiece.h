#pragma once
#include "engine/Picture.h"

namespace QM_Common::QM_Level_912 {

// A pane of the colour wheel: bare, yellow or blue.
class ColorPiece : public engine::Component {
 public:
  std::string Yellow, Blue, InitImage;
  bool isBlue = false;
  bool MustBlue = false;    // for those of BluePieces: blue, else yellow
  bool MustYellow = false;  // for those of yellowPiece: yellow, else blue

  void ChangeSprite(bool isB);
  void ResetMe();

  FIELDS(Yellow, Blue, InitImage, MustBlue, MustYellow)

 private:
  void Show(const std::string& picture) { Owner().Get<engine::Picture>()->Show(picture); }
};

}  // namespace QM_Common::QM_Level_912
