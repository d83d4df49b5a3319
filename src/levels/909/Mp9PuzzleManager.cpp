/*
 * Moves the tiles around a pressed one along a ring and ends the board when no wrong tile covers a
 * winning place. No table of tiles is kept: colliders tell which tile lies where, so the places
 * are read only while nothing moves.
 */
#include "levels/909/Mp9PuzzleManager.h"

#include <vector>

#include "engine/Class.h"
#include "engine/Collider.h"
#include "engine/Object.h"
#include "level/puzzles/PuzzleManager.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::QM_Level_909::Mp9PuzzleManager)

namespace QM_Common::QM_Level_909 {

namespace {
constexpr float moveSeconds = 0.5f, winSeconds = 1;

Object* TileAt(const Object& place) {
  engine::Collider* const tile = engine::Collider::At(place.Position().Flat());
  return tile ? &tile->Owner() : nullptr;
}
}  // namespace

void Mp9PuzzleManager::Click(Object& clickPoint) {
  if (!CanPlay || MustWait(IsMoveing, [this, &clickPoint] { Click(clickPoint); })) return;
  // The children of hand move along with it, so this must happen before their positions are
  // searched for tiles.
  hand->SetPosition(clickPoint.Position());
  struct Step {
    Ref<Object> tile;
    engine::Vector3 from, to{};
  };
  std::vector<Step> ring;  // at the edge of the floor some places are empty: tiles pass over them
  for (int place = 0; place < hand->ChildCount(); ++place)
    if (Object* const tile = TileAt(hand->Child(place))) ring.push_back({tile, tile->Position()});
  // With tiles on places 0, 1 and 3 and place 2 empty, 0 goes to 1, 1 goes to 3 and 3 goes to 0.
  for (size_t i = 0; i < ring.size(); ++i) ring[i].to = ring[(i + 1) % ring.size()].from;

  IsMoveing = true;
  // The ring is captured by value, because the local one is gone while the tween runs.
  move = engine::Tweens::Value(*this, 0, 1, moveSeconds, [ring](float way) {
           for (const Step& step : ring)
             if (step.tile) step.tile->SetPosition(step.from + (step.to - step.from) * way);
         }).Then(this, &Mp9PuzzleManager::Arrived);
}
void Mp9PuzzleManager::Arrived() {
  IsMoveing = false;
  WinCheck();
}

void Mp9PuzzleManager::WinCheck() {
  for (const Ref<Object>& place : winTiles)
    if (const Object* const tile = TileAt(*place); tile && tile->Tag() != "Player") return;
  End(puzzleManager, {"PuzzleCompleted", winSeconds});
}

void Mp9PuzzleManager::Restart() {
  // Stopped before ResetAction, or the tween would pull tiles away from the places they return to.
  move.Kill();
  IsMoveing = false;
  BeginAgain();
  ResetAction.Raise();
}

void Mp9PuzzleManager::Skip() {
  Owner().Activate(false);
  skipOBj->Activate(true);
  End(puzzleManager, {"PuzzleCompleted", winSeconds});
}

}  // namespace QM_Common::QM_Level_909
