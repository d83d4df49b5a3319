/*
 * Tests the lantern shooter at three depths: the rules of flying and popping, called directly,
 * then the endless game 8, then the levels of game 4. In the endless game a Watcher can play from
 * within: it reads the lanterns of the running BallShooterManager, lets Choose pick a shot and
 * sends the press and the release. Tests turn it on and off through the setting "lantern player",
 * which changes the shared variable skill. The other tests click from outside, at screen points
 * worked out from world coordinates.
 */
#include <sstream>

#include "engine/Camera.h"
#include "engine/Chance.h"
#include "engine/Json.h"
#include "engine/Numbers.h"
#include "engine/Pointer.h"
#include "engine/Scenes.h"
#include "minigames/shooters/8/BallShooterManager.h"
#include "minigames/shooters/BallHolder.h"
#include "minigames/shooters/CannonController.h"
#include "minigames/shooters/ExchangeBall.h"
#include "tests/PlayedGame.h"
#include "tests/minigames/MiniGame.h"
#include "tests/state/Saved.h"
#include "tools/Lanterns.h"

using engine::Pointer;
using engine::Vector2;
using lanterns::Sky;
using QM_Common::QM_Extra_9::BallShooterManager;

// How lanterns fly and hang

TEST(LanternRules, EndEachFlightInAFreeCellBesideAnother) {
  const Sky sky = lanterns::Hang({"1111111111111", "11  1111  11", "1    11    1", "     11     "});
  for (const float way : {0.05f, 10 / 60.0f, 3.3f, 40.0f})  // of one frame: the last is far longer than the sky is high
    for (float angle = 30; angle <= 150; angle += 0.5f) {
      lanterns::Flight flight{lanterns::Along(angle, lanterns::holder), angle - 90};
      // Go is called once a frame until it reports the end of the flight. The limit turns a flight
      // that finds no end into a failure: at 0.05 a frame, 1000 frames are already a way of 50.
      int frames = 0;
      while (!flight.Go(way, lanterns::room, sky.places)) ASSERT_LT(++frames, 1000);
      const Vector2 cell = lanterns::HexGrid().CentreAt(flight.at);
      // Starts larger than the distances that matter. A taken cell would bring it down to about 0,
      // and a cell that touches nothing would leave it too large, so the bounds 0.5 and 0.7 reject
      // both.
      float nearest = 10;
      for (const Vector2& place : sky.places) nearest = std::min(nearest, (place - cell).Length());
      EXPECT_GT(nearest, 0.5f) << angle << ", " << way;
      EXPECT_LT(nearest, 0.7f) << angle << ", " << way;
    }
}

TEST(LanternRules, PopGroupsAndWhatNoLongerHangs) {
  // The number includes the shot lantern: two 2s and the shot make 3, while a single 2 and the
  // shot are too few and give 0. What loses its hold counts too: in the last sky the group of 3,
  // three 3s and a 1 make 7.
  const struct {
    std::vector<std::string> rows;
    int popped;  // by another 2 that is shot straight up
  } skies[] = {{{"1111111111111", "     2      "}, 0},
               {{"1111111111111", "     22     "}, 3},
               {{"1111112111111", "     2      "}, 3},
               {{"1111111111111", "     32     "}, 0},
               {{"1111111111111", "     22     ", "     3      "}, 4},
               {{"1111111111111", "     22     ", "   333", "   1"}, 7}};
  for (const auto& [rows, popped] : skies)
    EXPECT_EQ(lanterns::Try(lanterns::Hang(rows), lanterns::room, 90, 2).popped, popped)
        << testing::PrintToString(rows);
}

// The endless game

namespace {

// The order matters, as tests send the value as a whole number: 0 is None, 1 Blind, 2 Good. As a
// global it starts with 0, so nobody plays from within until a test asks for it.
enum class Skill { None, Blind, Good } skill;  // of who plays it from within, shot after shot

const Surrounding player("lantern player", [](const engine::Json& how) { skill = static_cast<Skill>(how.Whole()); });

// The colour belongs to the first child of the place, so a lantern has to lie there. The watcher
// makes sure that the holder is loaded before it gets here.
int ColorIn(const Object& place) {
  return static_cast<int>(place.Child(0).Get<QM_Common::Shooters::BallColor>()->Color);
}

// Copies the running game into a Sky, whose three lists belong together by index, and checks it
// before it decides. A sky that breaks a rule throws, so a long run also tests the rules after
// every shot it survives.
lanterns::Shot Choose(const BallShooterManager& game) {
  Sky sky;
  for (const auto& ball : game.Balls()) {
    sky.places.push_back(ball->Owner().Position().Flat());
    sky.colors.push_back(static_cast<int>(ball->Color));
    sky.isTop.push_back(ball->isTopConnected);
  }
  if (!sky.Loose().empty()) throw std::logic_error("a lantern hangs on nothing");
  for (size_t i = 0; i < sky.places.size(); ++i)
    for (size_t other = 0; other < i; ++other)
      if ((sky.places[i] - sky.places[other]).Length() < 0.5f) throw std::logic_error("two lanterns share a cell");
  // Looks at the number of lanterns and at no colour: 39 of them give 39 * 37 = 1443, which leaves
  // 3 after division by 60, so the angle is 63. The result stays between 60 and 119 and is the
  // same for the same number.
  if (skill == Skill::Blind) return {.angle = 60.0f + static_cast<float>(sky.places.size() * 37 % 60)};
  lanterns::Shot shot =
      lanterns::Best(sky, {-6.5f, 6.5f, 6}, ColorIn(game.ballHolder->Owner()), ColorIn(game.exchangeBall->Owner()));
  // If the choice is to exchange, the angle isn't used and this changes nothing.
  shot.angle += engine::Chance::Between(-1.5f, 1.5f);  // nobody aims better
  return shot;
}

// Press and release come in two separate calls, with isPressed remembering the step between them.
// The release is handled first, before skill is looked at, so a finger that is down is lifted even
// if a test has just turned the player off.
const Watcher shooter([] {
  static bool isPressed = false;
  if (std::exchange(isPressed, false)) return Pointer::Release(0, Pointer::At());
  const auto* game = skill == Skill::None ? nullptr : engine::Scenes::Find<BallShooterManager>();
  if (!game || !game->ballHolder->isballSpawned || !game->cannonController->isPlayable) return;
  const lanterns::Shot shot = Choose(*game);
  // An exchange is a press on the spare lantern. It shoots nothing, so a later call looks at the
  // sky again and chooses with the two lanterns swapped.
  const Vector2 place = shot.isSpare ? game->exchangeBall->Owner().Position().Flat() : lanterns::Along(shot.angle, 4);
  Pointer::Press(0, game->cannonController->cameraMain->WorldToScreen(place));
  isPressed = true;
});

// One unit is 64 pixels and the world's origin lies at (640, 360). The spare at (2.2, -4.65) is
// therefore clicked at (780.8, 62.4). This holds only as long as the camera stands still there;
// the watcher asks the camera itself.
Vector2 OnScreen(Vector2 world) { return world * 64 + Vector2{640, 360}; }
const MiniGame::Spot spare(OnScreen({2.2f, -4.65f}));
MiniGame::Spot Aim(float angle) { return OnScreen(lanterns::Along(angle, 4)); }

}  // namespace

TEST(LanternNight, IsLostAndBegunAgain) {
  MiniGame game(8);
  game.Picture("start");
  game.Click("start/go");
  int stars = 0;
  for (const Skill how : {Skill::Blind, Skill::Good}) {
    game.Set("lantern player", static_cast<int>(how));
    game.WaitFor("over/paper/again", 1800);
    // Turned off before anything is read or clicked, so that no shot of the next run can change
    // the "0" expected below.
    game.Set("lantern player", 0);
    game.Picture(how == Skill::Good ? "good" : "blind");
    const int run = std::stoi(game.Read("frame/run/number: Text.text"));
    EXPECT_EQ(run > 10, how == Skill::Good) << run;
    stars += run;
    game.Click("over/paper/again");
    EXPECT_EQ(game.Read("frame/run/number: Text.text"), "0");
  }
  // The total is waited for rather than read once, as it may still be counting up to the sum of
  // both runs.
  game.WaitUntil([&] { return game.Read("stars/number: Text.text") == engine::ToText(stars); });
}

TEST(LanternNight, ShootsWithOneFingerAboveTheChimney) {
  MiniGame game(8);
  // Gives the name of the active colour child, or an empty string when no lantern lies in the
  // place.
  const auto colorOf = [&](const std::string& place) {
    for (const std::string color : {"bluish-green", "blue", "green", "brown", "orange", "purple"})
      if (game.IsActive(place + "/" + color)) return color;
    return std::string();
  };
  game.Click(Aim(90));  // it hasn't begun
  game.Click("start/go");
  game.Wait(0.6f);
  const std::string loaded = colorOf("holder"), other = colorOf("spare");
  game.Click(spare);
  // The order of the sum is the point: the holder must now show what the spare had, and the other
  // way round.
  EXPECT_EQ(colorOf("holder") + colorOf("spare"), other + loaded);
  game.Click(OnScreen({0, -3.6f}));  // beside the cannon
  game.Click(OnScreen({-6.6f, 0}));  // behind a mast
  game.Press(Aim(80), 0);
  game.Press(Aim(100), 1);
  game.Release(0);
  game.Release(1);
  game.Wait(2);
  // The wait before this is long enough for a next lantern to load. The colour is still the one
  // exchanged into the holder, so neither the clicks outside the sky nor the two fingers have shot
  // it. A single finger then empties the holder.
  EXPECT_EQ(colorOf("holder"), other);
  game.Click(Aim(90));
  EXPECT_EQ(colorOf("holder"), "");
}

// The levels

// A solution names the angle of each shot, with "x" when the lantern is exchanged before.
static MiniGame::Moves Shots(const std::string& solution) {
  MiniGame::Moves moves;
  std::istringstream shots(solution);
  for (std::string shot; shots >> shot;) {
    // "x35" becomes two moves, a click on the spare and a shot at 35 degrees; "35" is the shot
    // alone. The comparison below serves as the start of the number: 1 skips the "x", 0 keeps the
    // whole text.
    if (shot[0] == 'x') moves.push_back({spare});
    moves.push_back({Aim(std::stof(shot.substr(shot[0] == 'x')))});
  }
  return moves;
}

TEST(Lanterns, CanBeClearedOnEveryLevel) {
  MiniGame game(4);
  game.WinAll("game", Shots);
  EXPECT_EQ(game.Level(), 1);  // after the last one
}

TEST(Lanterns, AreLostWithTheLastShotAndHangAnew) {
  MiniGame game(4);
  const std::string all = game.Read("left/number: Text.text");
  const auto isWhole = [&] { return game.Read("left/number: Text.text") == all && game.Level() == 1; };
  game.Click(Aim(90));
  game.Click("frame/right/again");  // before the next one is loaded
  EXPECT_TRUE(isWhole());
  // As many shots as the level has lanterns, all at 40 degrees, so that they run out before the
  // sky is cleared.
  MiniGame::Moves aside(static_cast<size_t>(std::stoi(all)), {Aim(40)});
  game.Play("game", aside);
  game.WaitFor("lost/paper/again");
  game.Picture("lost");
  game.Click("lost/paper/again");
  EXPECT_TRUE(isWhole());
  game.Click("frame/right/skip");
  EXPECT_EQ(game.Read("left/number: Text.text"), "0");
  game.Click("frame/right/skip");  // one press too many
  game.WaitUntil([&] { return game.Level() == 2; });
  game.Wait(1);
  EXPECT_EQ(game.Level(), 2);
  EXPECT_EQ(game.Read("stars/number: Text.text"), "0");
  // The solution of level 2. Skipping level 1 has paid nothing, so the 20 stars read after the
  // kill come from this win alone.
  game.Play("game", Shots("31 x35 110 x72 97 83 50 x86 31 83 x86 31 x108 104"));
  game.WaitFor("won/paper/collect");
  game.Kill();  // the stars were won, if not collected
  game.WaitFor("frame/home");
  EXPECT_EQ(game.Level(), 3);
  EXPECT_EQ(game.Read("stars/number: Text.text"), "20");

  game.GoTo(0);
  game.WaitFor("frame/home");
  game.Play("game", Shots("81 44 31 109"));
  // The fifth shot is clicked apart from the others, so that the test can leave 1.2 s later
  // without waiting for the panel. Level 1 still counts as won: level 2 is next, and 20 more stars
  // make 40.
  game.Click(Aim(98));
  game.Wait(1.2f);
  game.Click("frame/home");  // the last sparks fly
  game.Quit();
  game.WaitFor("frame/home");
  EXPECT_EQ(game.Level(), 2);
  EXPECT_EQ(game.Read("stars/number: Text.text"), "40");
}

// Whoever skips as a lantern arrives: in one of these frames the game looks at what it has hit.
TEST(Lanterns, CanBeSkippedWheneverOneArrives) {
  MiniGame game(4);
  // The wait grows by a sixtieth of a second each time, from 0.75 s to about 0.93 s, so that the
  // skips fall on twelve successive moments around the arrival.
  for (int frame = 0; frame < 12; ++frame) {
    game.Click(Aim(150));
    game.Wait(0.75f + static_cast<float>(frame) / 60);
    game.Click("frame/right/skip");
    game.Wait(1);
  }
  EXPECT_GT(game.Level(), 1);
}

// Thirteen, however fast they follow each other: the last ones fly longer than the next one takes to load.
TEST(Lanterns, AreNoMoreThanTheirNumber) {
  MiniGame game(4);
  for (int shot = 0; shot < 11; ++shot) {
    // As 4 and 11 have no common divisor, each of the angles 65, 70 up to 115 comes once, but in
    // the order 65, 85, 105, 70 and so on. Neighbouring shots thus go to different parts of the
    // sky.
    game.Click(Aim(65 + 5 * static_cast<float>(shot * 4 % 11)));
    game.Wait(1.5f);
  }
  // Two lanterns are left, but up to six clicks follow in quick turn to both sides. The surplus
  // ones must neither shoot nor take the number below 0.
  for (int shot = 0; shot < 6 && !game.IsActive("lost/paper/again"); ++shot) {
    game.Click(Aim(shot % 2 ? 147 : 33));
    game.Wait(0.68f);
  }
  EXPECT_TRUE(game.IsActive("lost/paper/again"));
  EXPECT_EQ(game.Read("left/number: Text.text"), "0");
}

TEST(Lanterns, AreFetchedAtHomeAndRememberTheirLevel) {
  Player game("NewMainMenu");
  ChangePlayer(game, AnswerHome);
  game.WaitFor("Home/entrances/gifts");
  game.Click("Home/entrances/gifts");
  game.Picture("tray");
  game.Click("giftTray/frame/entrances/earn");
  game.WaitFor("picker/upper/game4");
  game.Picture("picker");
  for (const char* level : {"1", "2"}) {
    game.Click("picker/upper/game4");
    // Compared as a string, since two char pointers would compare addresses. The rules are waited
    // for on the first visit only; the second goes straight to the game, which must open at level
    // 2 after the skip and the reopening.
    if (level == std::string("1")) {
      game.WaitFor("rules/paper/ok");
      game.Picture("rules");
      game.Click("rules/paper/ok");
    }
    game.WaitFor("frame/home");
    game.WaitUntil([&] { return game.Read("frame/level/number: Text.text") == level; });
    game.Click("frame/right/skip");
    game.Wait(1);
    game.Click("frame/home");
    game.WaitFor("Home/entrances/shop");
    game.Reopen();
    game.WaitFor("Home/entrances/shop");
    game.Click("Home/entrances/shop");
    // Leads back to the picker for the second round, this time through the store instead of the
    // gift tray.
    game.Click("store/tabs/earn");
  }
}
