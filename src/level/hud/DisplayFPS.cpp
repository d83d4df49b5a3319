/*
 * Counts frames over periods of half a second and writes the rate when a period ends.
 */
#include "level/hud/DisplayFPS.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Text.h"
#include "engine/Time.h"

COMPONENT(QM_Common::DisplayFPS)

namespace QM_Common {

void DisplayFPS::OnFirstFrame() { m_FpsNextPeriod = engine::Time::Real() + fpsMeasurePeriod; }

void DisplayFPS::OnFrame() {
  ++m_FpsAccumulator;
  if (engine::Time::Real() <= m_FpsNextPeriod) return;
  // 30 frames in a period of 0.5 give 60.
  m_CurrentFps = static_cast<int>(m_FpsAccumulator / fpsMeasurePeriod);
  m_FpsAccumulator = 0;
  m_FpsNextPeriod += fpsMeasurePeriod;
  FPSText->Write(engine::ToText(m_CurrentFps) + " FPS");
}

}  // namespace QM_Common
