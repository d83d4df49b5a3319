/*
 * Links the groove ends of tiles: a point learns its own tile on creation and, when asked, the
 * tile whose point touches it.
 */
#include "minigames/box-slide/ConnectionPoint.h"

#include "engine/Class.h"
#include "engine/Collider.h"
#include "minigames/box-slide/Tile.h"

COMPONENT(QM_Common::Earned_Coins::P11::ConnectionPoint)

namespace QM_Common::Earned_Coins::P11 {

void ConnectionPoint::OnCreated() { parentTile = Owner().GetInParents<Tile>(); }

void ConnectionPoint::FindConnectedTile(const List<Ref<ConnectionPoint>>& points) {
  const engine::Collider& own = *Owner().Get<engine::Collider>();
  // Without a touch the link stays null, so a tile that moved away is forgotten.
  connectedTile = nullptr;
  for (const Ref<ConnectionPoint>& other : points)
    if (other->parentTile != parentTile && own.Touches(*other->Owner().Get<engine::Collider>()))
      connectedTile = other->parentTile;
}

}  // namespace QM_Common::Earned_Coins::P11
