#pragma once
#include "engine/Object.h"

namespace QM_Common::Earned_Coins::P11 {

class Tile;

// The end of a tile's groove. Where two of them touch, the ball can roll from tile to tile.
class ConnectionPoint : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  Ref<Tile> connectedTile, parentTile;

  void FindConnectedTile(const List<Ref<ConnectionPoint>>& points);

  void OnCreated() override;

  FIELDS(connectedTile, parentTile)
  OPTIONAL(connectedTile, parentTile)
};

}  // namespace QM_Common::Earned_Coins::P11
