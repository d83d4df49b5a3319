#pragma once
#include "engine/Text.h"
#include "minigames/shooters/BallBoard.h"

namespace QM_Common::QM_Extra_4 {

// What hangs in the sky, and what the player gets to clear it. A digit is a ball, by its colour's number.
struct Level {
  int maxBall = 0;         // shots
  std::string balls;       // the loaded one, the second one, and those that come after them; then from the first again
  List<std::string> rows;  // from the top, one cell after the other; a blank is an empty one
  FIELDS(maxBall, balls, rows)
};

// One level in play: it is won with an empty sky, and lost with the last shot or when a ball reaches the limit line.
class BallManager : public Shooters::BallBoard {
 public:
  static constexpr bool onlyFullName = true;
  static constexpr float loadsIn = 0.7f, winPanelAfter = 0.5f;  // seconds: the last sparks are worth a look

  int ballCount = 0;  // shots left
  Ref<engine::Text> ballLeftNumtext;
  Ref<Object> topRow;  // its first cell
  Ref<Object> limitRay;
  List<Ref<Object>> templates;  // a ball of each colour

  void Play(const Shared<Level>& next);
  void RestartBalls();
  void Clear();
  bool IsReady() const;  // for the next shot
  void BallShot() override;
  void CheckBall(Shooters::BallColor& landed) override;

  FIELDS(ballLeftNumtext, topRow, limitRay, templates)

 private:
  void HangLevel();
  Object& NewBall(char digit, Object& into) const;
  Object& NextBall(Object& into);
  engine::Routine SpawnBall();
  engine::Routine RemoveClosestBall(Ref<Shooters::BallColor> landed);
  void WinLogic();
  void Lose();
  void Pop(const List<Ref<Shooters::BallColor>>& balls);
  void ShowBallCount() const;

  Shared<Level> level;
  int ballIndex = 0;
  int ballsInFlight = 0;
};

}  // namespace QM_Common::QM_Extra_4
