#include <sstream>

#include "engine/Camera.h"
#include "engine/Chance.h"
#include "engine/Json.h"
#include "engine/Pointer.h"
#include "engine/Scenes.h"
#include "minigames/shooters/8/BallShooterManager.h"
#include "minigames/shooters/BallHolder.h"
#include "minigames/shooters/CannonController.h"
#include "minigames/shooters/ExchangeBall.h"
#include "tests/PlayedGame.h"
#include "tests/minigames/MiniGame.h"
#include "tools/Lanterns.h"

namespace {

using engine::Pointer;
using QM_Common::QM_Extra_9::BallShooterManager;
using QM_Common::Shooters::BallColor;

// Plays the endless game inside it, one shot after the other: straight up and beside, or the best one there is.
enum class Skill { None, Blind, Good } skill;
bool isPressed = false;

const Surrounding player("lantern player", [](const engine::Json& how) { skill = static_cast<Skill>(how.Whole()); });

int ColorIn(const Object& place) { return static_cast<int>(place.Child(0).Get<BallColor>()->Color); }

lanterns::Shot Choose(const BallShooterManager& game) {
  if (skill == Skill::Blind) return {.angle = 60.0f + static_cast<float>(game.Balls().Count() * 37 % 60)};
  lanterns::Sky sky;
  for (const auto& ball : game.Balls()) {
    sky.places.push_back(ball->Owner().Position().Flat());
    sky.colors.push_back(static_cast<int>(ball->Color));
    sky.isTop.push_back(ball->isTopConnected);
  }
  lanterns::Shot shot =
      lanterns::Best(sky, {-6.5f, 6.5f, 6}, ColorIn(game.ballHolder->Owner()), ColorIn(game.exchangeBall->Owner()));
  shot.angle += engine::Chance::Between(-1.5f, 1.5f);  // nobody aims better
  return shot;
}

const Watcher shooter([] {
  if (skill == Skill::None) return;
  if (std::exchange(isPressed, false)) return Pointer::Release(0, Pointer::At());
  const auto* game = engine::Scenes::Find<BallShooterManager>();
  if (!game || !game->ballHolder->isballSpawned || !game->cannonController->isPlayable) return;
  const lanterns::Shot shot = Choose(*game);
  const engine::Vector2 place = shot.isSpare ? game->exchangeBall->Owner().Position().Flat() : lanterns::Along(shot.angle, 4);
  const engine::Vector2 at = game->cannonController->cameraMain->WorldToScreen(place);
  Pointer::Move(0, at);
  Pointer::Press(0, at);
  isPressed = true;
});

void PlayToTheEnd(MiniGame& game, Skill how) {
  game.Set("lantern player", static_cast<int>(how));
  game.WaitFor("over/paper/again", 1800);
  game.Set("lantern player", 0);
}

}  // namespace

TEST(LanternNight, IsLostAndBegunAgain) {
  MiniGame game(8);
  game.Picture("start");
  game.Click("start/go");
  int stars = 0;
  for (const Skill how : {Skill::Blind, Skill::Good}) {
    PlayToTheEnd(game, how);
    game.Picture(how == Skill::Good ? "good" : "blind");
    const int run = std::stoi(game.Read("frame/run/number: Text.text"));
    std::printf("run: %d\n", run);
    stars += run;
    game.Click("over/paper/again");
    EXPECT_EQ(game.Read("frame/run/number: Text.text"), "0");
  }
  game.Wait(3);
  EXPECT_EQ(game.Read("stars/number: Text.text"), std::to_string(stars));
}

// A solution names the angle of each shot, with "x" when the ball is exchanged before.
TEST(Lanterns, CanBeClearedOnEveryLevel) {
  MiniGame game(4);
  game.Picture("start");
  const auto onScreen = [](engine::Vector2 world) { return world * 64 + engine::Vector2{640, 360}; };
  const MiniGame::Spot spare(onScreen({2.2f, -4.65f}));
  game.WinAll("game", [&](const std::string& solution) {
    MiniGame::Moves moves;
    std::istringstream shots(solution);
    for (std::string shot; shots >> shot;) {
      if (shot[0] == 'x') moves.push_back({spare});
      moves.push_back({onScreen(lanterns::Along(std::stof(shot.substr(shot[0] == 'x')), 4))});
    }
    return moves;
  });
}
