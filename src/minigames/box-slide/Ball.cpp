/*
 * Rolls the ball along the waypoints that GameManager collects, once move is set. OnFrame leads it
 * from one to the next and turns it towards each new one; the last leads to Arrive, which ends the
 * level. Stars touched before that are hidden and counted in the manager.
 */
#include "minigames/box-slide/Ball.h"

#include "engine/Class.h"
#include "engine/Collider.h"
#include "engine/Numbers.h"
#include "engine/Time.h"
#include "minigames/box-slide/GameManager.h"
#include "minigames/box-slide/SoundManager.h"

COMPONENT(QM_Common::Earned_Coins::P11::Ball)

namespace QM_Common::Earned_Coins::P11 {

void Ball::OnFrame() {
  if (!move) return;
  GameManager::Instance->isWin = true;
  if (!targetWaypoint) targetWaypoint = waypoints[targetWaypointNum];
  const engine::Vector3 target = targetWaypoint->Position();
  Owner().SetPosition(engine::Towards(Owner().Position(), target, movSpeed * engine::Time::Delta()));
  // The comparison is exact, so Towards has to end on the target itself.
  if (Owner().Position() != target) return;
  if (targetWaypointNum == waypoints.Count() - 1) return Arrive();
  targetWaypoint = waypoints[++targetWaypointNum];
  direction = (targetWaypoint->Position() - target).Flat();
  Face();
}

void Ball::Face() {
  constexpr float tiny = 1e-5f;
  const float length = direction.Length();
  // Two waypoints in one place give no direction, and their distance of 0 can't be divided by.
  if (length < tiny) return;
  const engine::Vector3 way = direction * (1 / length);
  // A direction of (0, -2) becomes (0, -1) and gives -90; slanting ones keep the last angle.
  constexpr std::pair<engine::Vector3, float> faces[] = {{{1, 0}, 0}, {{-1, 0}, 180}, {{0, 1}, 90}, {{0, -1}, -90}};
  for (const auto& [towards, angle] : faces)
    if ((way - towards).Length() < tiny) Owner().SetLocalAngles({0, 0, angle});
}

void Ball::Arrive() {
  GameManager& manager = *GameManager::Instance;
  if (!manager.goalAchieved) PlaySound(&SoundManager::goalSound);
  manager.goalAchieved = true;
  move = false;
  manager.FinishLevel();
}

void Ball::OnTouched(engine::Collider&, engine::Collider& other) {
  GameManager& manager = *GameManager::Instance;
  if (other.Owner().Tag() != "star-collectable" || manager.goalAchieved) return;
  other.Owner().Activate(false);
  ++manager.stars;
  PlaySound(&SoundManager::scoreSound);
}

}  // namespace QM_Common::Earned_Coins::P11
