#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

class LoadingPage;

// The page that the game opens with, and returns to: one button leads into the level that the player left.
class StartPage : public engine::Component {
 public:
  Ref<engine::Button> playButton;
  Ref<ZARN_QOX::LoadingPage> loadingPage;

  void Play();

  void OnFirstFrame() override;

  FIELDS(playButton, loadingPage)
  OPERATIONS(Play)

 private:
  engine::Routine LoadTexts();
};

}  // namespace ZARN_QOX
