#pragma once
#include "engine/Object.h"

namespace VANTORI::LEVEL6::Puzzle1 {

// A place for one sign. It bears the name of the sign that belongs there.
class PointScript : public engine::Component {
 public:
  List<Ref<PointScript>> Neibours;  // where a sign that lies here may slide to

  FIELDS(Neibours)
};

}  // namespace VANTORI::LEVEL6::Puzzle1
