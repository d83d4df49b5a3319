/*
 * Plays the marble stages from within, following a letter for every row a marble passes, while the
 * tests outside wait for the panels and count the stars. A test sets "ways of marbles"; the
 * watcher finger then looks for the lowest resting marble, presses its wheel and after that an
 * arrow, at most one step in a call. An empty text makes it stop. The last two tests press and
 * look by themselves.
 */
#include <sstream>

#include "engine/Body.h"
#include "engine/Camera.h"
#include "engine/Chance.h"
#include "engine/Json.h"
#include "engine/Pointer.h"
#include "engine/Scenes.h"
#include "engine/Time.h"
#include "minigames/marble-run/Ball.h"
#include "minigames/marble-run/Manager.h"
#include "minigames/marble-run/Wheel.h"
#include "tests/PlayedGame.h"
#include "tests/minigames/MiniGame.h"

using engine::Pointer;
using engine::Vector2;
using QM_Common::QM_Extra_3::Ball;
using QM_Common::QM_Extra_3::Manager;
using QM_Common::QM_Extra_3::Wheel;

namespace {

// Somebody calm who plays the stage from within: always the lowest marble that waits, and never before having thought
// for one and a half seconds. For each marble there is a word with its way: "LRL". Without thinking, "?", it goes left
// or right by chance.
std::vector<std::string> ways;

const Surrounding player("ways of marbles", [](const engine::Json& text) {
  ways.clear();
  std::istringstream words(text.Text());
  for (std::string way; words >> way;) ways.push_back(way);
});

struct Waiting {
  Ref<Wheel> wheel;
  bool goesLeft = false;
};

bool GoesLeft(int ball, int row) {
  if (ways[0] == "?") return engine::Chance::Below(0, 2) == 0;
  // With "LLRR RRLR" marble 1 goes left at row 2, both counted from zero. A way that is too short
  // throws here.
  return ways.at(static_cast<size_t>(ball)).at(static_cast<size_t>(row)) == 'L';
}

// Wheels stand row by row.
Waiting FindLowest(const Manager& stage) {
  Waiting lowest;
  int row = 0, inRow = 0;
  // Row 0 has one wheel, row 1 two, and so on. A later match replaces an earlier one, so the
  // lowest wins as long as the wheels are listed from top to bottom.
  for (const Ref<Wheel>& wheel : stage.allWheels) {
    for (int i = 0; i < stage.allBalls.Count(); ++i) {
      const Object& ball = stage.allBalls[i]->Owner();
      const Vector2 way = (ball.Position() - wheel->Owner().Position()).Flat();
      const bool rests = ball.IsActive() && ball.Get<engine::Body>()->Velocity().Length() < 0.1f;
      if (rests && std::abs(way.x) < 0.6f && way.y > 0 && way.y < 1) lowest = {wheel, GoesLeft(i, row)};
    }
    if (++inRow > row) ++row, inRow = 0;
  }
  return lowest;
}

void Press(Vector2 world) { Pointer::Press(0, engine::Scenes::Find<engine::Camera>()->WorldToScreen(world)); }

const Watcher finger([] {
  static bool isPressed = false;
  static double decided = 0;  // when the wheel that is wanted will be touched
  static Waiting next;
  // A press is let go in the next call, before anything else is decided.
  if (std::exchange(isPressed, false)) return Pointer::Release(0, Pointer::At());
  const auto* stage = ways.empty() ? nullptr : engine::Scenes::Find<Manager>();
  if (!stage || !stage->canPlay) return;
  if (!stage->SelectedWheel) {
    const Waiting lowest = FindLowest(*stage);
    // The time to think begins anew when another wheel is wanted; until it is over nothing is
    // pressed.
    if (lowest.wheel != next.wheel) decided = engine::Time::Now() + 1.5;
    next = lowest;
    if (!next.wheel || engine::Time::Now() < decided) return;
    Press(next.wheel->Owner().Position().Flat());
  } else if (!stage->isMoving) {
    Press({next.goesLeft ? -8.75f : 8.75f, -2.03f});
    // Forgotten, so that the next marble gets its full pause even at the same wheel.
    next = {};
  } else {
    return;
  }
  isPressed = true;
});

}  // namespace

TEST(MarbleRun, CanBeWonOnEveryStage) {
  MiniGame game(3);
  game.WinAll("frame", [&](const std::string& solution) {
    game.Set("ways of marbles", solution);
    game.WaitFor("won/paper/collect", 120);
    // The finger has done the playing, so there is nothing left to drag.
    return MiniGame::Moves();
  });
  EXPECT_EQ(game.Level(), 1);
  EXPECT_EQ(game.Read("stars/number: Text.text"), "240");  // twenty times three, each four times
}

TEST(MarbleRun, PaysLessForEachLostTry) {
  MiniGame game(3);
  // Counted from zero: this opens stage19.
  game.GoTo(18);
  const auto play = [&](const std::string& solution, const std::string& end) {
    game.Set("ways of marbles", solution);
    game.WaitFor(end, 120);
    // Ended here, so the finger doesn't touch the stage while the panel is looked at.
    game.Set("ways of marbles", "");
  };
  const std::string solution = "LLRR RRLR LLLL LLLR RRRR";
  game.Set("ways of marbles", "LLLL LLLL LLLL LLLL LLLL");
  game.WaitUntil([&] { return game.Read("stage19: QM_Common::QM_Extra_3::Manager.canPlay") == "false"; }, 120);
  game.Wait(0.5f);
  EXPECT_FALSE(game.IsActive("lost/paper/again")) << "nothing covers yet where the marble has ended";
  play("", "lost/paper/again");
  game.Picture("lost");
  game.Click("lost/paper/again");
  play(solution, "won/paper/collect");
  game.Picture("won");
  game.Kill();  // the stars were won, if not collected
  game.WaitFor("stage20/wheel");
  EXPECT_EQ(game.Level(), 20);
  // One lost try leaves two of the three stars, paid four times.
  EXPECT_EQ(game.Read("stars/number: Text.text"), "8");
}

// A marble that hangs somewhere for good would end the game: nobody can begin the stage anew.
TEST(MarbleRun, ComesToAnEndHoweverItIsPlayed) {
  MiniGame game(3);
  for (int stage = 0; stage < 20; ++stage) {
    SCOPED_TRACE(stage + 1);
    // A fixed start for chance, another one for each stage, so a failure can be repeated.
    game.SetChance(stage);
    game.GoTo(stage);
    game.Set("ways of marbles", "?");
    // Either end will do; what fails is neither panel within 200 seconds.
    game.WaitUntil([&] { return game.IsActive("lost/paper/again") || game.IsActive("won/paper/collect"); }, 200);
  }
}

TEST(MarbleRun, OpensOneGateAtATimeAndNoLockedOne) {
  MiniGame game(3);
  game.GoTo(8);
  game.WaitFor("stage9/wheel[1]");
  const auto isOpen = [&] { return game.Read("stage9: QM_Common::QM_Extra_3::Manager.isMoving") == "true"; };
  const auto chosen = [&] { return game.Read("stage9: QM_Common::QM_Extra_3::Manager.SelectedWheel"); };
  game.Click("stage9/arrows/right");
  EXPECT_FALSE(isOpen()) << "no wheel is chosen";
  game.Click("stage9/wheel[1]");
  game.Click("stage9/arrows/right");
  EXPECT_FALSE(isOpen()) << "it is locked";
  // The same wheel opens to the left, so the lock holds for one side.
  game.Click("stage9/wheel[1]");
  game.Click("stage9/arrows/left");
  EXPECT_TRUE(isOpen());
  EXPECT_EQ(chosen(), "");
  game.Click("stage9/wheel[2]");
  game.Click("stage9/arrows/left");
  EXPECT_NE(chosen(), "") << "another gate is open";
  game.WaitUntil([&] { return !isOpen(); });
  // The second wheel has stayed chosen, so the arrow works now without another press on it.
  game.Click("stage9/arrows/left");
  EXPECT_TRUE(isOpen());
}

TEST(MarbleRun, HasWheelsAndBucketsThatSlide) {
  Player game("sliding");
  const auto placeOf = [&](const std::string& object) { return (game.Where(object).x - 640) / 64; };
  game.WaitUntil([&] { return placeOf("wheel/hub") > 1.99f; });
  game.Wait(1.5f);  // it rests for a moment, and needs two seconds
  // Half of the two seconds leads from 2 to 0, and the pause at the end takes up what is left of
  // the 1.5.
  EXPECT_NEAR(placeOf("wheel/hub"), 0, 0.2f);
  for (const float end : {1.99f, -1.99f, 1.99f})
    game.WaitUntil([&] { return end > 0 ? placeOf("bucket/front") > end : placeOf("bucket/front") < end; });
}
