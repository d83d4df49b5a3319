#pragma once
#include "engine/Object.h"

namespace QM_Common::QM_Extra_3 {

// A wheel or a bucket that slides to and fro between two places, if its stage wants it to.
class Slide : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  bool canMoveX = false;
  Ref<Object> rb;  // what slides
  Ref<Object> startPos, endPos;
  float movingSpeed = 1;

  void OnEnabled() override;

  FIELDS(canMoveX, rb, startPos, endPos, movingSpeed)
  OPTIONAL(rb, startPos, endPos)

 private:
  // The place after this frame, on the way from one to another.
  virtual engine::Vector3 Next(engine::Vector3 from, engine::Vector3 to) const = 0;
  virtual bool RestsAtEnd() const = 0;
  engine::Routine WheelMoveX();
  engine::Routine SlideTo(engine::Vector3 target);
};

}  // namespace QM_Common::QM_Extra_3
