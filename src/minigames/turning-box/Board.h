#pragma once
#include "engine/Component.h"

namespace QM::ExtraPuzzle_2 {

class Manager;

// The box with all its stones. It turns by quarters, and over.
class Board : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  bool isFlipped = false;  // its back is seen
  Ref<Manager> manager;

  void RotateByAngle(float angle);  // as it is seen, to the left
  void flipTheBoard();              // what was above is below then
  void resetBoard();                // at once

  FIELDS(isFlipped, manager)

 private:
  engine::Vector3 Target() const;
  engine::Routine RotateOverTime(engine::Vector3 target);

  int quarters = 0;  // in the plane of the box; angles read back could be those of another way to the same place
};

}  // namespace QM::ExtraPuzzle_2
