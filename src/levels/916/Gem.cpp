/*
 * Moves gems and their trains between nodes. A release looks up the collider under the pointer and
 * accepts only an empty neighbour of the current node. holdingNode changes as soon as a glide
 * starts, so emptiness is judged by where gems are going, not by where they are seen. All gems
 * share the manager's MoveCount, and the last glide to end calls for the win check.
 */
#include "levels/916/Gem.h"

#include "engine/Camera.h"
#include "engine/Class.h"
#include "engine/Collider.h"
#include "engine/Pointer.h"
#include "level/AudioManager.h"
#include "levels/916/MP16PuzzleManager.h"
#include "levels/916/NodePoint.h"
#include "levels/PickTwo.h"

COMPONENT(QM_Common::QM_Level_916::Gem)

namespace QM_Common::QM_Level_916 {

void Gem::OnCreated() {
  // Kept because holdingNode changes with each move and Restart needs the first node.
  startNode = holdingNode;
  Put(startNode->Owner());
}

void Gem::Put(const Object& place) {
  // A glide under way would otherwise go on moving the gem.
  moving.Kill();
  Owner().SetPosition(place.Position());
}
void Gem::Restart() {
  holdingNode = startNode;
  Put(startNode->Owner());
}
void Gem::Skip() { Put(*winPoints[0]); }

bool Gem::IsPlaced() const {
  constexpr float near = 0.2f;
  return winPoints.IndexWhere([this](const Ref<Object>& point) {
    // Depth doesn't count: a gem 0.1 off in the plane is placed, one 0.3 off isn't.
    return (point->Position().Flat() - Owner().Position().Flat()).Length() < near;
  }) >= 0;
}

void Gem::OnPressed(const engine::PointerEvent&) {
  if (CanClick && manager->CanPlay) Pulse(*this, Owner(), 1.12f, 0.25f);
}
void Gem::OnReleased(const engine::PointerEvent& event) {
  if (!CanClick || !manager->CanPlay) return;
  // The lambda copies the event, since the reference may be gone by the time it runs.
  if (manager->MustWait(manager->MoveCount > 0, [this, event] { OnReleased(event); })) return;
  const engine::Collider* there = engine::Collider::At(manager->puzzleCam->ScreenToWorld(event.at).Flat());
  auto* node = there ? there->Owner().Get<NodePoint>() : nullptr;
  if (!node || !holdingNode->neighbours.Has(*node) || !manager->IsEmpty(*node)) return;
  PlaySound(manager->audioManager, 1);
  MoveStart(*node);
}

void Gem::MoveStart(NodePoint& target) {
  // Must be read before Glide overwrites holdingNode.
  Ref<NodePoint> free = holdingNode;
  Glide(target, 0.7f, 0);
  float after = 0;
  for (const Ref<Gem>& follower : body) {
    const Ref<NodePoint> left = follower->holdingNode;
    // If the gem leaves A and its followers lie on B and C, the first goes to A at once and the
    // second to B 0.07 seconds later.
    follower->Glide(free, 1, after);
    free = left;
    after += 0.07f;
  }
}
void Gem::Glide(Ref<NodePoint> node, float seconds, float after) {
  holdingNode = node;
  // Counted before the delay, so the count can't reach zero while a follower still waits to start.
  ++manager->MoveCount;
  moving = engine::Tweens::Move(Owner(), node->Owner().Position(), seconds).After(after).Then(this, [this] {
    if (--manager->MoveCount == 0) manager->WinCheck();
  });
}

}  // namespace QM_Common::QM_Level_916
