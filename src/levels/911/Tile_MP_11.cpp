/*
 * Links a tile to its neighbours by a ray in each of four directions, and shows through its sprite
 * whether it is filled. The engine follows these links when it moves.
 */
#include "levels/911/Tile_MP_11.h"

#include "engine/Class.h"
#include "engine/Collider.h"
#include "engine/Scenes.h"
#include "engine/Sprite.h"
#include "levels/911/Manager_MP_11.h"

COMPONENT(QM_Common::QM_Level_911::Tile_MP_11)

namespace QM_Common::QM_Level_911 {

void Tile_MP_11::OnCreated() {
  Owner().GetScene().raysSeeTheirStart = false;  // each looks for its neighbours from its own middle
  // This ray reaches farther than the other three, 1 against 0.7.
  DownNode = Neighbour({0, -1}, 1);
  UpNode = Neighbour({0, 1}, 0.7f);
  RightNode = Neighbour({1, 0}, 0.7f);
  LeftNode = Neighbour({-1, 0}, 0.7f);
  // Must be stored before Restart, which fills the tile from it.
  stFilled = isFilled;
  Restart();
}
Ref<Tile_MP_11> Tile_MP_11::Neighbour(engine::Vector2 direction, float length) const {
  const auto hits = engine::Collider::Along(Owner().Position().Flat(), direction, length, manager->tileMask.Bits());
  return hits.empty() ? nullptr : hits[0].collider->Owner().Get<Tile_MP_11>();
}

void Tile_MP_11::Fill(bool state) {
  isFilled = state;
  Owner().Get<engine::Sprite>()->Switch(state);
}

}  // namespace QM_Common::QM_Level_911
