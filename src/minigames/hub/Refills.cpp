/*
 * Runs two countdowns for a page, one for lives and one for play time. The routines run on the
 * page, and Refills keeps just their handles: Restart stops the old pair before it starts a new
 * one, while Forget drops handles whose routines are over.
 */
#include "minigames/hub/Refills.h"

#include "engine/Numbers.h"
#include "engine/Text.h"
#include "engine/Time.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"

namespace ZARN_QOX {

namespace UtilityClass = UTF::UtilityClass;

// Label and callbacks are taken by value, because the routine lives on over many frames after its
// caller has returned. With 0 seconds or fewer the loop is skipped, and `ended` is called without
// waiting for a frame.
engine::Routine CountDown(engine::Component& page, Ref<engine::Text> label, float seconds, std::function<void()> ended,
                          std::function<void(int left)> ticked) {
  for (float passed = 0; passed < seconds; passed += engine::Time::Delta()) {
    // Rounded down: of 90 seconds, 90 shows in the first frame, 89 right after it, and 0 during
    // the last second.
    const int left = engine::FloorToInt(seconds - passed);
    if (label) label->Write(UtilityClass::SecondsToHoursFormat(left));
    if (ticked) ticked(left);
    co_await engine::NextFrame();
  }
  QM_Common::Write(label, 0);
  if (ended) ended();
}

void Refills::Restart(engine::Component& page, const Ref<engine::Text>& livesLabel, const Ref<engine::Text>& timeLabel,
                      std::function<void()> ended) {
  const GameData& player = DataManager::Instance->gameData;
  const auto restart = [&](engine::RoutineHandle& countdown, const Ref<engine::Text>& label, int seconds) {
    countdown.Stop();
    countdown = page.Start(CountDown(page, label, static_cast<float>(seconds), ended));
  };
  restart(lives, livesLabel, UtilityClass::CalculateTimeLeftRetSeconds(player.lifeLeftBallShooterGame));
  restart(playTime, timeLabel, UtilityClass::CalculateTimeLeftRetSeconds(player.easyMemoryGameTimeData));
}

void Refills::Forget() { lives = playTime = {}; }

}  // namespace ZARN_QOX
