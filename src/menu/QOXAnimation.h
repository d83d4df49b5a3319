#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// The start of the program: signs the player in, counts the start, loads the texts, while the opening plays.
class QOXAnimation : public engine::Component {
 public:
  Ref<engine::Text> versionText;

  void StartSignIn();
  void UpdateUi();
  void SetPromotion();
  void BrightnessCheck();
  void LoadMainScene();
  void ChangeLang();

  void OnFirstFrame() override;

  FIELDS(versionText)
  OPTIONAL(versionText)
  OPERATIONS(LoadMainScene, ChangeLang)
};

}  // namespace ZARN_QOX
