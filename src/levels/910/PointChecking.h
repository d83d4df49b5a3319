#pragma once
#include "engine/Object.h"

namespace QM_Common::QM_Level_910::SG1 {

class Slider_moving;

// A piece of the brass picture. Pressed, it moves over to the free place beside it.
class PointChecking : public engine::Component {
 public:
  Ref<Object> piece1, piece2;  // where it looks for one
  Ref<Slider_moving> sliderMoving;

  void CheckPoint();

  FIELDS(piece1, piece2, sliderMoving)
  OPERATIONS(CheckPoint)
};

}  // namespace QM_Common::QM_Level_910::SG1
