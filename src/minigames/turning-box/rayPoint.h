#pragma once
#include "engine/Component.h"

namespace QM::ExtraPuzzle_2 {

class Colors;
class Manager;

// Stands below a column of the screen and says what falls in it, and how far. It doesn't turn with the box.
class rayPoint : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  Ref<Manager> manager;

  // Adds all that lies in the column, each with the lowest place that is left for it. Answers how many are stones.
  int getData(List<Ref<Colors>>& falling) const;

  FIELDS(manager)
};

}  // namespace QM::ExtraPuzzle_2
