#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// A plain clock on a wall: it shows the time since the scene began.
class TimerScript : public engine::Component {
 public:
  Ref<engine::Text> timerText;
  float timer = 0;

  void resetTime() { timer = 0; }

  void OnFirstFrame() override { resetTime(); }
  void OnFrame() override;

  FIELDS(timerText, timer)
  OPERATIONS(resetTime)
};

}  // namespace QM_Common
