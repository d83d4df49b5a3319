/*
 * Fills the page once, on its first frame, from the player's record: the counters and the home
 * button first, then time, score and stars of the last finished level. The stars are lit by a
 * routine whose handle is kept, so a second call of updateStars stops the first run instead of
 * mixing with it.
 */
#include "minigames/hub/MiniGameCongratulationPage.h"

#include "engine/Class.h"
#include "engine/Scenes.h"
#include "engine/Tween.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::MiniGameCongratulationPage)

namespace ZARN_QOX {

using QM_Common::Write;

void MiniGameCongratulationPage::OnFirstFrame() {
  const GameData& player = DataManager::Instance->gameData;
  Write(goldCoinCountText, player.GoldCoinCount);
  Write(KeyCountText, player.KeyCount);
  Write(starCountText, player.TotalStarCount);
  QM_Common::Bind(this, HomePageButton, &MiniGameCongratulationPage::GoHome);
  currrentData = player.LastCompletedMinigame;
  // The counters and the way home are ready by now, so the page can be left without a result too.
  if (!currrentData) return;  // the page was opened alone
  Write(timerText, UTF::UtilityClass::SecondsToHoursFormat(currrentData->Timing));
  Write(scoreText, currrentData->score);
  updateStars();
}

void MiniGameCongratulationPage::updateStars() {
  showing.Stop();
  if (currrentData) showing = Start(ShowStars());
}
engine::Routine MiniGameCongratulationPage::ShowStars() {
  // A run that was stopped midway may have left stars lit or half scaled, so all of them go back
  // to the same start.
  for (const Ref<Object>& star : stars) {
    engine::Tweens::KillAll(*star);
    star->Activate(false);
    star->SetLocalScale(1);
  }
  // Both limits count: 3 stars on a page with two objects light two. With three objects they come
  // at 0, 0.5 and 1 second.
  for (int i = 0; i < currrentData->star && i < stars.Count(); ++i) {
    stars[i]->Activate(true);
    engine::Tweens::Scale(*stars[i], 0.5f, 0.3f);
    co_await engine::Seconds(0.5f);
  }
}

void MiniGameCongratulationPage::GoHome() { engine::Scenes::Load(UTF::UtilityData::newMainMenuSceneName); }

}  // namespace ZARN_QOX
