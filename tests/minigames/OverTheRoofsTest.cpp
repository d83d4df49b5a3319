/*
 * Lets a simulated finger fly the bird, and checks stars, taps and the change of night and day.
 * Flight switches the finger on and off through the surrounding "bird player", which sets plays;
 * the watcher reads that, asks HeightOfNext where to aim, and presses or releases the pointer. As
 * long as it is off, a test can tap by itself.
 */
#include "engine/Body.h"
#include "engine/Json.h"
#include "engine/Numbers.h"
#include "engine/Pointer.h"
#include "engine/Scenes.h"
#include "minigames/flap-runner/QmFlapManager.h"
#include "tests/PlayedGame.h"
#include "tests/minigames/MiniGame.h"

using QM_Common::Earn_Coins_P6::QmFlapManager;

namespace {

bool plays = false;  // somebody who looks at the next gap or star, and taps when the bird sinks below it

const Surrounding player("bird player", [](const engine::Json& does) { plays = does.Whole() != 0; });

float HeightOfNext(const QmFlapManager& game) {
  const float from = game.Bird->Position().x - 0.9f;
  float next = 8, height = -3;  // in an empty sky it stays low, so that it soon falls on the roofs
  for (const Ref<Object>& pool : {game.coinPool, game.obstaclePool})
    for (const Ref<Object>& stretch : pool->Children())
      for (const Ref<Object>& thing : stretch->Children()) {
        const engine::Vector3 at = thing->Position();
        if (!thing->IsActive() || at.x < from || at.x > next) continue;
        next = at.x;
        height = at.y;
        if (thing->Name() == "chimney") height += 1.4f;
        if (thing->Name() == "lanterns") height -= 1.4f;
      }
  return height;
}

const Watcher finger([] {
  static bool isPressed = false;
  // A press lasts from one call to the next. The release comes before all other checks, so the
  // pointer doesn't stay down when plays is switched off in between.
  if (std::exchange(isPressed, false)) return engine::Pointer::Release(0, engine::Pointer::At());
  const auto* game = plays ? engine::Scenes::Find<QmFlapManager>() : nullptr;
  if (!game || !game->canClick || game->jump || game->playerRb->Velocity().y > 0) return;
  if (game->Bird->Position().y > HeightOfNext(*game) - 0.55f) return;
  engine::Pointer::Press(0, {640, 200});
  isPressed = true;
});

class Flight : public MiniGame {
 public:
  Flight() : MiniGame(6) {}
  int Stars() { return std::stoi(Read("frame/run/number: Text.text")); }
  // The stars are those of the whole run, not additional ones, so a second call in the same flight
  // needs a higher number.
  void Fly(int stars) {
    if (IsActive("start/tap")) Click("start/tap");
    Set("bird player", 1);
    WaitUntil([&] { return Stars() >= stars; }, 200);
  }
  void Fall() {
    Set("bird player", 0);
    WaitFor("over/paper/again");
  }
  bool IsAnythingOnTheWay() {
    return Read("QM_Common::Earn_Coins_P6::QmFlapManager.canClick") == "true" || IsActive("stars/stretch") ||
           IsActive("chimneys/stretch");
  }
};

}  // namespace

TEST(OverTheRoofs, PaysEachStarAtOnceAndBeginsAgain) {
  Flight game;
  game.Picture("start");
  int total = 0;
  for (const int stars : {4, 12}) {
    game.Fly(stars);
    game.Picture(stars == 4 ? "stars" : "chimneys");
    game.Fall();
    game.Picture("lost");
    game.Wait(20);  // all that was on its way has left
    // The bird may have caught more than was asked for, so the counter itself is added, before
    // "again" sets it to 0.
    total += game.Stars();
    EXPECT_EQ(game.Read("over/paper/stars: Text.text"), engine::ToText(game.Stars())) << "of this run alone";
    EXPECT_FALSE(game.IsAnythingOnTheWay()) << "behind the panel";
    game.Click("over/paper/again");
    EXPECT_EQ(game.Stars(), 0);
    game.WaitUntil([&] { return game.Read("stars/number: Text.text") == engine::ToText(total); });
  }
  game.Wait(10);
  EXPECT_FALSE(game.IsAnythingOnTheWay()) << "before the first tap";
}

TEST(OverTheRoofs, RisesWithEachTapHoweverSoonAfterTheFirst) {
  const auto highest = [](const std::vector<engine::Vector2>& taps) {
    Flight game;
    for (const engine::Vector2 tap : taps) {
      game.Player::Click(tap);
      game.Wait(0.25f);
    }
    float height = 0;
    // The bird may be rising or sinking by now, so the highest of six looks counts.
    for (int look = 0; look < 6; ++look, game.Wait(0.1f))
      height = std::max(height, game.Where(game.Read("QM_Common::Earn_Coins_P6::QmFlapManager.Bird")).y);
    return height;
  };
  const engine::Vector2 sky{640, 360}, counterOfStars{1204, 670};
  const float once = highest({sky});
  EXPECT_GT(highest({sky, sky}), once + 20);
  EXPECT_GT(highest({sky, counterOfStars}), once + 20);
}

TEST(OverTheRoofs, TurnsFromNightToDayAndBackEvenWhenALossCutsIn) {
  Flight game;
  const auto sky = [&] { return game.Read("sky: Sprite.picture"); };
  game.Fly(20);
  EXPECT_EQ(game.Read("QM_Common::Earn_Coins_P6::QmFlapManager.mainParaSpeed"), "0.1");
  game.WaitUntil([&] { return game.IsActive("comingDay"); }, 30);
  EXPECT_NE(sky().find("night"), std::string::npos);
  game.Picture("dawn");
  // The dawn is still under way here; the loss has to leave plain day, without remains of the
  // change.
  game.Fall();
  EXPECT_FALSE(game.IsActive("comingDay"));
  EXPECT_FALSE(game.IsActive("moon"));
  EXPECT_NE(sky().find("day"), std::string::npos);
  game.Click("over/paper/again");
  game.Fly(20);
  game.Picture("day");
  game.WaitUntil([&] { return game.IsActive("moon"); }, 30);
  EXPECT_EQ(game.Read("QM_Common::Earn_Coins_P6::QmFlapManager.mainParaSpeed"), "0.11");
  // Still the same run, which goes on from 20 to 40 stars.
  game.Fly(40);
}
