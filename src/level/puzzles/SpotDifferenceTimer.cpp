/*
 * Runs a countdown of 21 seconds that shows whole seconds and reports to the manager once, at
 * zero.
 */
#include "level/puzzles/SpotDifferenceTimer.h"

#include <algorithm>

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Text.h"
#include "engine/Time.h"
#include "level/puzzles/SpotDifferenceManager.h"
#include "state/TextManager.h"

COMPONENT(QM_Common::SpotDifferenceTimer)

namespace QM_Common {

static constexpr float allowedSeconds = 21;
static constexpr engine::Color plain{1, 1, 1, 1}, hurried{1, 0, 0, 1};

void SpotDifferenceTimer::StartTimer() {
  IsStopTimer = false;
  ResetTimer();
}
void SpotDifferenceTimer::ResetTimer() {
  Timer = allowedSeconds;
  SetTextValue();
}
void SpotDifferenceTimer::SetTextValue() {
  // The cast cuts the fraction off: 20.9 is shown as 20.
  TimerText->SetTextValue(engine::ToText(static_cast<int>(Timer)));
  // Red starts below 5, so the first red number is 4.
  if (TimerText->TextUI) TimerText->TextUI->SetColor(Timer < 5 ? hurried : plain);
}
void SpotDifferenceTimer::OnFrame() {
  if (IsStopTimer) return;
  Timer = std::max(0.0f, Timer - engine::Time::Delta());
  SetTextValue();
  if (Timer > 0) return;
  // Stopped before the call, so that a StartTimer made from OnTimerComplete is not undone.
  StopTimer();
  SpotDifferenceManager->OnTimerComplete();
}

}  // namespace QM_Common
