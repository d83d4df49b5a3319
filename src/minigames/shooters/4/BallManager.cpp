/*
 * Runs a level of the ball shooter. HangLevel fills the grid and loads the cannon and the place
 * beside it. BallShot counts the ball out and loads the next; when the ball lands, CheckBall hangs
 * it up, tests for a loss and starts RemoveClosestBall, which pops groups and finds the win.
 * Hanging balls are the children of this object, and the win test counts them.
 */
#include "minigames/shooters/4/BallManager.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Tween.h"
#include "minigames/shooters/BallHolder.h"
#include "minigames/shooters/CannonController.h"
#include "minigames/shooters/Clips.h"
#include "minigames/shooters/ExchangeBall.h"

COMPONENT(QM_Common::QM_Extra_4::BallManager)

namespace QM_Common::QM_Extra_4 {

using Shooters::BallColor;

void BallManager::Play(const Shared<Level>& next) {
  level = next;
  RestartBalls();
}

void BallManager::RestartBalls() {
  // A removal or loading still waiting from the last try must not act on the new balls.
  StopRoutines();
  HangLevel();
  cannonController->isPlayable = true;
}

// All balls lie below one object: those in the sky, on the cannon and beside it, in flight and popped ones.
void BallManager::Clear() {
  for (const auto& ball : Owner().Parent()->GetAllInChildren<BallColor>(true)) ball->Owner().Destroy();
  ballCount = 0;
  ShowBallCount();
}

void BallManager::HangLevel() {
  Clear();
  const engine::Vector2 start = topRow->Position().Flat();
  for (int row = 0; row < level->rows.Count(); ++row)
    for (size_t column = 0; column < level->rows[row].size(); ++column) {
      const char digit = level->rows[row][column];
      // A space leaves its cell empty but still counts as a column. Row 1, column 2 lies 2.5 cells
      // to the right of the start and one row below it.
      if (digit == ' ') continue;
      BallColor& ball = *NewBall(digit, Owner()).Get<BallColor>();
      // Cells of odd rows lie half a cell further right.
      ball.Owner().SetPosition(
          start + engine::Vector2{gridHex.cellSize.x * (column + (row % 2 ? 0.5f : 0)), -gridHex.RowHeight() * row});
      ball.isTopConnected = row == 0;
    }
  // Set before NextBall, so each try begins with the first ball of the level.
  ballIndex = ballsInFlight = 0;
  ballCount = level->maxBall;
  ShowBallCount();
  NextBall(ballHolder->Owner());
  NextBall(exchangeBall->Owner());
  // These balls do not grow, so the cannon is ready at once.
  ballHolder->isballSpawned = true;
}

Object& BallManager::NewBall(char digit, Object& into) const {
  // The digit is the index of the template: '3' takes templates[3].
  Object& ball = Object::Copy(*templates[digit - '0'], &into);
  ball.Activate(true);
  return ball;
}

Object& BallManager::NextBall(Object& into) {
  Object& ball = NewBall(level->balls.at(ballIndex), into);
  // Begins again after the last one: "012" gives 0, 1, 2, 0, 1. The string must not be empty, as
  // at() would throw.
  ballIndex = (ballIndex + 1) % static_cast<int>(level->balls.size());
  return ball;
}

void BallManager::ShowBallCount() const { ballLeftNumtext->Write(engine::ToText(ballCount)); }

bool BallManager::IsReady() const { return cannonController->isPlayable && ballHolder->isballSpawned; }

void BallManager::BallShot() {
  PlaySound(audioManager, Shooters::ShotClip);
  // The label still shows the old number until CheckBall writes it on landing.
  --ballCount;
  ++ballsInFlight;
  Start(SpawnBall());
}

// The next ball grows on the cannon.
engine::Routine BallManager::SpawnBall() {
  Object& ball = NextBall(ballHolder->Owner());
  ball.SetLocalScale(0);
  co_await engine::Tweens::Scale(ball, 1, loadsIn);
  // With no shots left this is false, and so is IsReady, although a ball lies on the cannon.
  ballHolder->isballSpawned = ballCount > 0;  // else the last one is still in flight
}

void BallManager::CheckBall(BallColor& landed) {
  // The last shot loses only when nothing else is in flight: with two balls under way, the first
  // landing leaves ballsInFlight at 1 and the second decides.
  if (--ballsInFlight == 0 && ballCount <= 0) Lose();
  ShowBallCount();
  Hang(landed);
  Start(RemoveClosestBall(landed));
  // Asked after Hang, so the landed ball is in its final place when the line is tested.
  if (!OnLine(*limitRay).IsEmpty()) Lose();
}

void BallManager::Lose() {
  cannonController->isPlayable = false;
  earnedCoins->ShowCurrentPuzzleResetPanel();
}

engine::Routine BallManager::RemoveClosestBall(Ref<BallColor> landed) {
  co_await engine::Seconds(popsAfter);
  // During the wait another group may have taken this ball along: Pop gives it a new parent, and
  // later it is destroyed.
  if (!landed || landed->Owner().Parent() != &Owner()) co_return;  // it fell with others
  const auto group = GroupOf(*landed);
  if (group.Count() < leastGroup) co_return;
  PlaySound(audioManager, Shooters::PopClip);
  Pop(group);
  // Loose is asked after the first Pop has moved the group out, so it sees what the group leaves
  // behind.
  Pop(Loose());
  // Popped balls have already left this object, so the count is right although they stay visible
  // for a moment.
  if (Owner().ChildCount() > 0) co_return;
  cannonController->isPlayable = false;
  // Whoever wins with the last shot already reads that it is lost.
  earnedCoins->KeepWin(this, ballCount > 0 ? winPanelAfter : 0, [this] { WinLogic(); });
}

void BallManager::Pop(const List<Ref<BallColor>>& balls) {
  constexpr float particleDuration = 1;
  for (const auto& ball : balls) {
    // Moved out at once and destroyed a second later: until then the ball must not count as
    // hanging.
    ball->Owner().SetParent(Owner().Parent());
    ball->Pop();
    ball->CallLater([ball] { ball->Owner().Destroy(); }, particleDuration);
  }
}

// The level hangs there anew behind the panel.
void BallManager::WinLogic() {
  cannonController->isPlayable = false;
  earnedCoins->ShowCoinCollectEffect(0);
  // Saves the next level, while level keeps the present one until Play brings another.
  earnedCoins->SaveCurrentEarnedCoinsPuzzleState(earnedCoins->GetCurrentEarnedCoinsPuzzleState() + 1);
  // Unlike RestartBalls this leaves isPlayable false, so the new balls cannot be shot at yet.
  HangLevel();
}

}  // namespace QM_Common::QM_Extra_4
