#pragma once
#include "engine/Object.h"

namespace QM_Common::Earned_Coins::P11 {

// How large a level's board is. Its tiles lie below it, counted from its upper left corner.
class Board : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  engine::Vector2 mapSize;   // columns and rows
  engine::Vector2 tileSize;  // in pixels
  int pixelsToUnits = 100;

  FIELDS(mapSize, tileSize, pixelsToUnits)
};

}  // namespace QM_Common::Earned_Coins::P11
