#pragma once
#include "engine/Component.h"

namespace QM_Common::QM_Level_910::SG1 {

class Slider_moving;

// Looks whether anything lies in the way of a part of the brass picture.
class ColliderCheck : public engine::Component {
 public:
  Ref<Slider_moving> slider_Moving;
  Ref<Object> checkerPoint;

  bool canmove() const;

  FIELDS(slider_Moving, checkerPoint)
  OPTIONAL(slider_Moving)
};

}  // namespace QM_Common::QM_Level_910::SG1
