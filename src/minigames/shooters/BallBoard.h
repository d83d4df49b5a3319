#pragma once
#include "level/AudioManager.h"
#include "minigames/hub/EarnedCoinsPuzzleManager.h"
#include "minigames/shooters/BallColor.h"
#include "minigames/shooters/Flight.h"

namespace QM_Common::Shooters {

class BallHolder;
class CannonController;
class ExchangeBall;

// The sky with the balls that hang there, its children. What follows when another one comes is each game's own.
class BallBoard : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;
  static constexpr int leastGroup = 3;      // of one colour pop
  static constexpr float popsAfter = 0.2f;  // seconds

  HexGrid gridHex;
  Ref<EarnedCoinsPuzzleManager> earnedCoins;
  Ref<CannonController> cannonController;
  Ref<BallHolder> ballHolder;
  Ref<ExchangeBall> exchangeBall;
  Ref<QM_Common::AudioManager> audioManager;

  virtual void BallShot() = 0;  // the holder is empty
  virtual void CheckBall(BallColor& landed) = 0;

  List<Ref<BallColor>> Balls() const;
  std::vector<engine::Vector2> Places() const;            // of the same, in their order
  List<Ref<BallColor>> OnLine(const Object& line) const;  // those at its height

  FIELDS(gridHex, earnedCoins, cannonController, ballHolder, exchangeBall, audioManager)

 protected:
  void Hang(BallColor& ball);                                 // in the cell where it is
  List<Ref<BallColor>> GroupOf(const BallColor& ball) const;  // it and what is joined with it by its own colour
  List<Ref<BallColor>> Loose() const;                         // joined with nothing that hangs in the top row
};

}  // namespace QM_Common::Shooters
