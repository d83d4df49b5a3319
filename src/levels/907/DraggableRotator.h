#pragma once
#include "levels/FingerTurn.h"

namespace QM_Common::QM_Level_907 {

class RotateAndCheckManager;

// A pointer that follows the finger around its own middle.
class DraggableRotator : public engine::Component {
 public:
  float rotationMultiplier = 1;  // of the finger's turn
  Ref<RotateAndCheckManager> checkManager;
  bool isDragging = false;

  void Stop();
  void Continue() { isPaused = false; }

  void OnPressed(const engine::PointerEvent& event) override;
  void OnHeld(const engine::PointerEvent& event) override;
  void OnReleased(const engine::PointerEvent& event) override;

  FIELDS(rotationMultiplier, checkManager)
  OPERATIONS(Stop, Continue)

 private:
  FingerTurn finger;
  bool isPaused = false;
};

}  // namespace QM_Common::QM_Level_907
