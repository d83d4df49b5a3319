#pragma once
#include "engine/Component.h"

namespace QM_Common::Shooters {

class BallBoard;
class CannonController;

// Where the next ball lies loaded, on the cannon: it turns with it, and is shot when the player lets go of the pointer.
class BallHolder : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  bool isballSpawned = false;  // a ball is loaded and may be shot
  Ref<Object> leftWall, rightWall, topWall;
  Ref<Object> ballExchangeLimit;  // a pointer below this line doesn't shoot
  Ref<CannonController> cannonController;
  Ref<BallBoard> board;

  static void Put(Object& ball, Object& into);

  void OnFrame() override;

  FIELDS(leftWall, rightWall, topWall, ballExchangeLimit, cannonController, board)

 private:
  bool WasAimed();  // with one finger, which was let go now

  int fingerCount = 0;
};

}  // namespace QM_Common::Shooters
