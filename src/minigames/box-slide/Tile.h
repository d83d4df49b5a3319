#pragma once
#include "engine/Body.h"
#include "engine/Sprite.h"
#include "minigames/box-slide/ConnectionPoint.h"

namespace QM_Common::Earned_Coins::P11 {

// A wooden tile, with a groove or without: it grows out of the board, turns when it is tapped, and is thrown off when
// the ball has come home without it.
class Tile : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  bool isStartTile = false, isGoalTile = false;
  bool isFixed = false;      // doesn't slide
  bool isSolid = false;      // has no groove
  bool isRotatable = false;  // a tap turns it to the right
  bool p1Connected = false, p2Connected = false, connected = false;
  Ref<ConnectionPoint> connectionPoint1, connectionPoint2;
  bool rotating = false;
  float rotation = 0, targetZ = 0;  // degrees
  float rotationSpeed = 900;        // degrees a second
  static constexpr float movSpeed = 15;
  bool scaleAnim = false;           // it grows
  float randomTime = 0, timer = 0;  // seconds until then
  Ref<engine::Body> rb;

  void FindConnections(const List<Ref<ConnectionPoint>>& points);
  bool IsConnected();
  void BeginRotation();
  engine::Vector2 getConnectionPoint1Pos() const;
  bool IsThere() const { return Owner().LocalScale().x >= 1; }  // it has grown

  void OnCreated() override;
  void OnFrame() override;

  FIELDS(isStartTile, isGoalTile, isFixed, isSolid, isRotatable, p1Connected, p2Connected, connected, connectionPoint1,
         connectionPoint2, rotating, rotation, targetZ, rotationSpeed, scaleAnim, randomTime, timer, rb)
  OPTIONAL(connectionPoint1, connectionPoint2, rb)

 private:
  bool IsEnd() const { return isStartTile || isGoalTile; }
  void SetAlpha(float alpha);
  void Turn();
  void Appear();
  void FlyOff();
};

}  // namespace QM_Common::Earned_Coins::P11
