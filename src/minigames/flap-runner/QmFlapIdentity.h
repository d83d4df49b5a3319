#pragma once
#include "engine/Body.h"

namespace QM_Common::Earn_Coins_P6 {

ENUM(QmFlapEnum, player, coin, obstacle)

// What something is to the bird. A stretch of the way with all that stands on it is one thing, which also moves; a star
// on it is another.
class QmFlapIdentity : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;
  static constexpr float startingDistance = 45;

  QmFlapEnum objIdentity = QmFlapEnum::obstacle;
  Ref<engine::Body> rb;
  float distance = startingDistance;  // how many times its speed it moves: it grows on the way
  float endPos = -13;                 // where it has left the screen

  void CanMove(float speed);

  void OnTouched(engine::Collider& own, engine::Collider& other) override;

  FIELDS(objIdentity, rb, distance, endPos)
  OPTIONAL(rb)

 private:
  engine::Routine ObjMoveX(float speed);
};

}  // namespace QM_Common::Earn_Coins_P6
