#pragma once
#include "engine/Object.h"

namespace QM_Common::Earned_Coins::P11 {

// Waits on the start tile until there is a way home, rolls along it and takes the stars that lie there.
class Ball : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  bool move = false;
  List<Ref<Object>> waypoints;
  int targetWaypointNum = 0;
  Ref<Object> targetWaypoint;
  float movSpeed = 3;  // units a second
  engine::Vector3 direction;

  void AddWaypoint(const Ref<Object>& waypoint) { waypoints.Add(waypoint); }
  void ClearWaypoints() { waypoints.Clear(); }

  void OnFrame() override;
  void OnTouched(engine::Collider& own, engine::Collider& other) override;

  FIELDS(move, waypoints, targetWaypointNum, targetWaypoint, movSpeed, direction)
  OPTIONAL(waypoints, targetWaypoint)

 private:
  void Face();
  void Arrive();
};

}  // namespace QM_Common::Earned_Coins::P11
