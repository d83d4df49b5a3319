/*
 * Keeps the count and the deadline that carry the measurement from frame to frame.
 */
#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// Counts frames, for developers.
class DisplayFPS : public engine::Component {
 public:
  Ref<engine::Text> FPSText;
  void OnFirstFrame() override;
  void OnFrame() override;
  FIELDS(FPSText)

 private:
  static constexpr float fpsMeasurePeriod = 0.5f;
  int m_FpsAccumulator = 0;
  // The time at which the current count ends.
  double m_FpsNextPeriod = 0;
  int m_CurrentFps = 0;
};

}  // namespace QM_Common
