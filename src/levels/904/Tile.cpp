/*
 * Lets a tile be pressed only if nothing of a higher layer lies within its area. The layer is read
 * from the object's name each time.
 */
#include "levels/904/Tile.h"

#include <charconv>

#include "engine/Class.h"
#include "engine/Collider.h"
#include "levels/904/MP4PuzzleManager.h"

COMPONENT(QM_Common::QM_Level_904::Tile)

namespace QM_Common::QM_Level_904 {

namespace {

// What is no tile lies below all of them.
int LayerOf(const Object& object) {
  // from_chars leaves the value alone when the name starts with no number: "3" gives 3, "glow"
  // stays at INT_MIN.
  int layer = INT_MIN;
  const std::string& name = object.Name();
  std::from_chars(name.data(), name.data() + name.size(), layer);
  return layer;
}

}  // namespace

void Tile::OnFirstFrame() { colliderSize = Owner().Get<engine::Collider>()->WorldBox().size; }

void Tile::OnPressed(const engine::PointerEvent&) {
  if (manager->CanPlay && !IsCovered()) manager->Click(Owner());
}

bool Tile::IsCovered() const {
  // Box takes a corner and a size: a tile of size 2 by 2 at (4, 2) searches from (3, 1). The tile
  // itself and others of its layer may be found too, but do not cover it.
  const engine::Box place{Owner().Position().Flat() - colliderSize * 0.5f, colliderSize};
  for (const Ref<engine::Collider>& there : engine::Collider::In(place))
    if (LayerOf(there->Owner()) > LayerOf(Owner())) return true;
  return false;
}

}  // namespace QM_Common::QM_Level_904
