#pragma once
#include "engine/Object.h"

namespace QM_Common::QM_Level_905_puzzle {

class MP05PuzzleManager;

// A column of tiles. Only the direction of a drag counts, so that linked columns never come apart.
class Scroll : public engine::Component {
 public:
  engine::Vector2 LimitY{-7.25f, 7.25f};               // its world height at 0 and at 1
  float _t = 0, skip_t = 0;                            // its place between them, now and when solved
  List<Ref<Scroll>> positiveScrolls, negativeScrolls;  // move with it, and against it
  Ref<MP05PuzzleManager> manager;

  void Restart() { Place(start_t); }
  void Skip() { Place(skip_t); }

  void OnCreated() override;
  void OnPressed(const engine::PointerEvent& event) override;
  void OnHeld(const engine::PointerEvent& event) override;
  void OnReleased(const engine::PointerEvent& event) override;

  FIELDS(LimitY, _t, skip_t, positiveScrolls, negativeScrolls, manager)

 private:
  bool CanMove(float step) const { return _t + step > 0 && _t + step < 1; }
  void Place(float t);
  engine::Vector2 mouseDown;  // where the pointer was at the last step
  float start_t = 0;
};

}  // namespace QM_Common::QM_Level_905_puzzle
