#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "state/GameData.h"

namespace ZARN_QOX {

// The end of a visit to a mini-game: how fast the last level was won, and the way home.
class MiniGameCongratulationPage : public engine::Component {
 public:
  Ref<engine::Text> timerText, scoreText, goldCoinCountText, starCountText, KeyCountText;
  Shared<MiniGamesData> currrentData;
  Ref<engine::Button> HomePageButton;
  List<Ref<Object>> stars;

  void GoHome();
  void updateStars();  // they come one by one, and again whenever it is called

  void OnFirstFrame() override;

  FIELDS(timerText, scoreText, goldCoinCountText, starCountText, KeyCountText, HomePageButton, stars)
  OPERATIONS(GoHome, updateStars)

 private:
  engine::Routine ShowStars();

  engine::RoutineHandle showing;
};

}  // namespace ZARN_QOX
