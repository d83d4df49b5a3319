/*
 * Declares the countdown, which loses time in OnFrame while IsStopTimer is false.
 */
#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// Its clock, which runs backwards.
class SpotDifferenceTimer : public engine::Component {
 public:
  Ref<ZARN_QOX::TextManager> TimerText;
  float Timer = 21;
  // True at first, so no time runs off before StartTimer.
  bool IsStopTimer = true;
  Ref<QM_Common::SpotDifferenceManager> SpotDifferenceManager;

  void StartTimer();
  void ResetTimer();
  void StopTimer() { IsStopTimer = true; }
  void SetTextValue();

  void OnFrame() override;

  FIELDS(TimerText, SpotDifferenceManager)
};

}  // namespace QM_Common
