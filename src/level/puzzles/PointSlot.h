#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// A place on a dial that one piece can take.
class PointSlot : public engine::Component {
 public:
  bool isOccupied = false;
  void MarkOccupied(bool occupied) { isOccupied = occupied; }
  FIELDS(isOccupied)
  OPERATIONS(MarkOccupied)
};

}  // namespace QM_Common
