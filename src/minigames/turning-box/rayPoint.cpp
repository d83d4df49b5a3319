/*
 * Looks straight up a column twice, once for pieces and once for places, and pairs the hits in
 * order to give each piece its target.
 */
#include "minigames/turning-box/rayPoint.h"

#include "engine/Class.h"
#include "minigames/turning-box/Colors.h"
#include "minigames/turning-box/Manager.h"
#include "minigames/turning-box/Point.h"

COMPONENT(QM::ExtraPuzzle_2::rayPoint)

namespace QM::ExtraPuzzle_2 {

int rayPoint::getData(List<Ref<Colors>>& falling) const {
  constexpr float height = 15;
  const auto above = [this](const engine::LayerMask& mask) {
    return engine::Collider::Along(Owner().Position().Flat(), {0, 1}, height, mask.Bits());
  };
  const std::vector<engine::RayHit> pieces = above(manager->colorMask), places = above(manager->PointMask);
  int stones = 0;
  // With two pieces over five places, the first two places are taken. The shorter list ends the
  // pairing.
  for (size_t i = 0; i < pieces.size() && i < places.size(); ++i) {
    const Ref<Colors> piece = pieces[i].collider->Owner().Get<Colors>();
    piece->targetPoint = places[i].collider->Owner().Get<Point>();
    falling.Add(piece);
    // Adds 1 for a stone and 0 for a block.
    stones += !piece->isBlock;
  }
  return stones;
}

}  // namespace QM::ExtraPuzzle_2
