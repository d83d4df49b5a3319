/*
 * Adds up frame times and writes them out as minutes and seconds in each frame.
 */
#include "level/views/TimerScript.h"

#include "engine/Class.h"
#include "engine/DateTime.h"
#include "engine/Numbers.h"
#include "engine/Text.h"
#include "engine/Time.h"

COMPONENT(QM_Common::TimerScript)

namespace QM_Common {

void TimerScript::OnFrame() {
  timer += engine::Time::Delta();
  // Whole seconds count, the fraction is dropped: 75.9 shows as 01:15.
  const engine::TimeSpan time{static_cast<int>(timer)};
  timerText->Write(engine::Format("{0:00}:{1:00}", {engine::ToText(time.Minutes()), engine::ToText(time.Seconds())}));
}

}  // namespace QM_Common
