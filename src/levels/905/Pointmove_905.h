#pragma once
#include "engine/Object.h"
#include "level/Names.h"

namespace QM_Common::QM_Level_905 {

class Movements_905;

// A point of the clock. A swipe that begins on it pushes the hand to the neighbour on that side.
class Pointmove_905 : public engine::Component {
 public:
  Ref<Object> left, right, up, down;  // none at the edges
  float swipeThreshold = 50;          // pixels of 1280 × 720
  Ref<QM_Level_905::Movements_905> Movements_905;
  int pointcount = 0;  // how often the hand still has to leave it
  int originalPointCount = 0;
  Ref<engine::Text> number;

  void SetCount(int count);

  void OnReleased(const engine::PointerEvent& event) override;

  FIELDS(left, right, up, down, swipeThreshold, Movements_905, originalPointCount, number)
  OPTIONAL(left, right, up, down, number)

 private:
  void DetectSwipe(engine::Vector2 way);
  void changenumber();
};

}  // namespace QM_Common::QM_Level_905
