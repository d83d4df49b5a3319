/*
 * Traces the beam anew in each frame and switches off the seals that it meets, so the progress
 * lies in which balls are still active. A tap on a mirror ends in WinCheck, which looks at the
 * balls a moment later, when the new path has been traced. Restart and Skip set the mirrors first
 * and the balls after them.
 */
#include "levels/902/MP2PuzzleManager.h"

#include <cmath>
#include <numbers>

#include "engine/Class.h"
#include "engine/Line.h"
#include "engine/Scenes.h"
#include "level/AudioManager.h"
#include "levels/902/Reflector.h"

COMPONENT(QM_Common::QM_Level_902::MP2PuzzleManager)

namespace QM_Common::QM_Level_902 {

using engine::Vector2;

void MP2PuzzleManager::OnCreated() {
  // A line that was set beforehand is kept; otherwise the one on the emitter itself is used.
  if (!line) line = Owner().Get<engine::Line>();
  // A reflected beam begins on its mirror.
  Owner().GetScene().raysSeeTheirStart = false;
}

void MP2PuzzleManager::OnFrame() { RayShoot(); }

void MP2PuzzleManager::RayShoot() {
  Vector2 from = Owner().Position().Flat(), direction{1, 0};
  std::vector<Vector2> points{from};
  // Passing a seal uses up a round as well: with maxRayBounce 10, a beam that puts out two seals
  // has eight rounds left for mirrors.
  for (int i = 0; i < maxRayBounce; ++i) {
    const auto hits = engine::Collider::Along(from, direction, engine::endless, rayMask.Bits());
    if (hits.empty()) {
      points.push_back(from + direction * maxRayDistance);
      break;
    }
    const engine::RayHit& hit = hits[0];
    Object& met = hit.collider->Owner();
    if (met.Tag() == "Player") {  // a seal: the beam passes where it was
      met.Activate(false);
      PlaySound(audioManager, 1);
      // Start and direction stay the same. As the seal is now inactive, the next cast goes on
      // through its place.
      continue;
    }
    points.push_back(hit.point);
    if (met.Tag() == "Respawn") break;  // a wall
    // The part of the direction along the normal is turned round: {1, 0} on a normal of {-1, 0}
    // gives into = -1 and leaves as {-1, 0}. Snapping then keeps small errors from growing from
    // mirror to mirror.
    const float into = direction.x * hit.normal.x + direction.y * hit.normal.y;
    direction = SnapDirection(direction - hit.normal * (2 * into), RotateAmount);
    from = hit.point;
  }
  line->SetPoints(points);
}

Vector2 MP2PuzzleManager::SnapDirection(Vector2 dir, float snapStep) {
  if (dir.Length() < 1e-5f) return {};
  constexpr float degree = std::numbers::pi_v<float> / 180;
  const float angle = std::atan2(dir.y, dir.x) / degree;
  // With a step of 10, an angle of -93 becomes 267, then 26.7 steps, then 27, so the beam leaves
  // at 270 degrees. The step must not be 0, since it divides the angle.
  const float steps = std::nearbyint((angle < 0 ? angle + 360 : angle) / snapStep);  // a half goes to the even one
  return {std::cos(steps * snapStep * degree), std::sin(steps * snapStep * degree)};
}

// A little later than the tap, so that the turned beam has met what it meets.
void MP2PuzzleManager::WinCheck() { CallLater(&MP2PuzzleManager::TestForWin, 0.1f); }
void MP2PuzzleManager::TestForWin() {
  for (const Ref<Object>& ball : balls)
    if (ball->IsSetActive()) return;
  Win();
}
void MP2PuzzleManager::Win() {
  CanPlay = false;
  End(puzzleManager, {"AfterPuzzle", 0.5f});
}

void MP2PuzzleManager::Restart() {
  for (const Ref<Reflector>& reflector : reflectors) reflector->Restart();
  // The seals return after the mirrors, so that the beam has time to leave its old path before it
  // can meet them.
  CallLater(&MP2PuzzleManager::ShowBalls, 0.1f);
  BeginAgain();
}
void MP2PuzzleManager::ShowBalls() {
  for (const Ref<Object>& ball : balls) ball->Activate(true);
}

void MP2PuzzleManager::Skip() {
  for (const Ref<Reflector>& reflector : reflectors) reflector->Skip();
  for (const Ref<Object>& ball : balls) ball->Activate(false);
  Win();
}

}  // namespace QM_Common::QM_Level_902
