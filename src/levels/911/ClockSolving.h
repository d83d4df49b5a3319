#pragma once
#include "levels/FingerTurn.h"

namespace QM_Common::QM_Level_911 {

class CS3Manager;

// The dial of the station's clockwork: the finger turns the big hand, and the small one follows.
class ClockSolving : public engine::Component {
 public:
  Ref<Object> bigmullu, smallmullu;  // the big hand and the small one
  Ref<CS3Manager> manager;

  void ResetClockPuzzle();
  void LetGo() { isDragging = false; }

  void OnPressed(const engine::PointerEvent& event) override;
  void OnHeld(const engine::PointerEvent& event) override;
  void OnReleased(const engine::PointerEvent& event) override;
  void OnDisabled() override;

  FIELDS(bigmullu, smallmullu, manager)
  OPERATIONS(ResetClockPuzzle, LetGo)

 private:
  void Show(float degrees);
  FingerTurn finger;
  bool isDragging = false;
  float turned = 0;  // degrees of the big hand, over all its rounds
};

}  // namespace QM_Common::QM_Level_911
