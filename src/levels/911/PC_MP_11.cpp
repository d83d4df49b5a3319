/*
 * Turns a swipe into one step of the engine. OnReleased rounds the swipe to a direction,
 * MoveToTarget picks the neighbour and starts the tween, and Arrive fills the tile and asks the
 * manager for a win. The manager's IsMoveing is true from the start of the tween until Arrive.
 */
#include "levels/911/PC_MP_11.h"

#include "engine/Class.h"
#include "engine/Pointer.h"
#include "level/AudioManager.h"
#include "levels/911/Manager_MP_11.h"
#include "levels/911/Tile_MP_11.h"

COMPONENT(QM_Common::QM_Level_911::PC_MP_11)

namespace QM_Common::QM_Level_911 {

void PC_MP_11::OnFirstFrame() {
  stTile = currentTile;
  currentTile->Fill(true);
}

void PC_MP_11::Put(const Object& place) {
  // A tween still running would pull the engine away from this place again.
  moving.Kill();
  Owner().SetPosition(place.Position());
}
void PC_MP_11::Restart() {
  currentTile = stTile;
  Put(stTile->Owner());
  Owner().SetLocalAngles({});
  stTile->Fill(true);
}

void PC_MP_11::OnReleased(const engine::PointerEvent& event) {
  constexpr float shortestSwipe = 100;  // on the screen
  const engine::Vector2 way = event.at - event.pressedAt;
  if (!manager->CanPlay || way.Length() < shortestSwipe) return;
  if (manager->MustWait(manager->IsMoveing, [this, event] { OnReleased(event); })) return;
  // A swipe of (120, 50) is 130 long and gives 0.92 and 0.38, so the step is (1, 0). At least one
  // part rounds to 1 or -1, never both to 0.
  const auto step = [&](float part) { return static_cast<int>(std::nearbyint(part / way.Length())); };
  MoveToTarget(step(way.x), step(way.y));
}

// An oblique way counts as up or down.
void PC_MP_11::MoveToTarget(int x, int y) {
  constexpr float speed = 5;
  PlaySound(manager->audioManager, 0);
  if (y) x = 0;
  const Ref<Tile_MP_11> next = x > 0   ? currentTile->RightNode
                               : x < 0 ? currentTile->LeftNode
                               : y > 0 ? currentTile->UpNode
                                       : currentTile->DownNode;
  if (next && next->isFilled) return;
  // Turns the engine even at the edge, where no move follows: right is -90 degrees, left 90, down
  // 180.
  Owner().SetLocalAngles({0, 0, x ? -90.0f * static_cast<float>(x) : y > 0 ? 0 : 180.0f});
  if (!next) return;
  manager->IsMoveing = true;
  const engine::Vector3 there = next->Owner().Position();
  moving = engine::Tweens::Move(Owner(), there, (there - Owner().Position()).Length() / speed)
               .With(engine::Ease::Linear)
               .Then(this, [this, next] { Arrive(*next); });
}
void PC_MP_11::Arrive(Tile_MP_11& tile) {
  currentTile = tile;
  tile.Fill(true);
  manager->IsMoveing = false;
  manager->WinChecker();
}

}  // namespace QM_Common::QM_Level_911
