#pragma once
#include "engine/Sprite.h"

namespace QM::ExtraPuzzle_2 {

class Manager;
class Point;

// A stone in the box, or a block: that falls like a stone, but stays.
class Colors : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  int ColorCode = 0;  // from 1 on; a block has -1, so that it is like no stone
  bool isBlock = false;
  bool isMoving = false;              // it falls or fades
  Ref<Point> targetPoint;             // where it falls to
  Ref<Colors> up, left, right, down;  // beside it, as the last search found them
  engine::Vector2 startPos;
  Ref<Object> Effect;  // what it leaves when it vanishes
  Ref<engine::Sprite> spriteRenderer;
  Ref<Manager> manager;

  engine::Routine move();
  engine::Routine FadeOut();
  void getNeighbours();
  void Reset();  // where the level began

  void OnEnabled() override;

  FIELDS(ColorCode, isBlock, isMoving, targetPoint, up, left, right, down, startPos, Effect, spriteRenderer, manager)
  OPTIONAL(targetPoint, up, left, right, down, Effect)

 private:
  Ref<Colors> Beside(engine::Vector2 way) const;
  bool hasStarted = false;
};

}  // namespace QM::ExtraPuzzle_2
