/*
 * Times whole game frames while one lantern flies again and again into a board of 340 others. The
 * setup links board, holder, walls and cannon by hand and fills the grid from the templates'
 * children. FullSky then keeps the shot going: when a ball is to be checked, it hangs it, counts
 * its group and the loose ones, and sends it off again, so the work of a landing recurs during the
 * 600 frames.
 */
#include <benchmark/benchmark.h>

#include "engine/Class.h"
#include "engine/Loop.h"
#include "engine/Renderer.h"
#include "engine/Scenes.h"
#include "minigames/shooters/BallBoard.h"
#include "minigames/shooters/BallController.h"
#include "minigames/shooters/BallHolder.h"
#include "minigames/shooters/CannonController.h"

// The endless game with lanterns, shortly before it is lost.

namespace {

using namespace QM_Common::Shooters;

// Each shot lantern hangs for a moment, while it is looked up what pops and falls, and is shot again.
class FullSky : public BallBoard {
 public:
  void BallShot() override {}
  // The counts are handed to DoNotOptimize, since nobody else reads them and the compiler could
  // drop the search.
  void CheckBall(BallColor& landed) override {
    Hang(landed);
    benchmark::DoNotOptimize(GroupOf(landed).Count() + Loose().Count());
    Shoot(landed);
  }
  // The ball leaves the board for the board's parent before it is placed and flies.
  void Shoot(BallColor& ball) {
    ball.Owner().SetParent(Owner().Parent());
    ball.Owner().SetPosition({0, -4.4f, 0});
    ball.Owner().Get<BallController>()->Fly(*ballHolder);
  }
};

Object& At(const char* name, Object& game, engine::Vector2 place) {
  Object& object = Object::Make(name, &game);
  object.SetPosition(place);
  return object;
}

void Lanterns(benchmark::State& state) {
  engine::Renderer::OpenPicture();
  Object& game = Object::Make("game");
  At("camera", game, {}).Add<engine::Camera>();
  auto& sky = At("sky", game, {}).Add<FullSky>();
  auto& holder = *(sky.ballHolder = At("holder", game, {}).Add<BallHolder>());
  holder.leftWall = At("left", game, {-9.75f, 0});
  holder.rightWall = At("right", game, {9.75f, 0});
  holder.topWall = At("top", game, {0, 5});
  holder.board = sky;
  holder.cannonController = At("cannon", game, {}).Add<CannonController>();
  holder.cannonController->Switch(false);  // nobody aims
  holder.cannonController->isPlayable = true;
  const Object& templates = Object::Copy("minigames/lanterns", &game);
  const auto make = [&](int i) -> BallColor& {
    Object& ball = Object::Copy(templates.Child(i % templates.ChildCount()), &sky.Owner());
    ball.Activate(true);
    // 29 to a row, rows half a unit apart: ball 30 has column 1 and row 1, so the point is (-8.35,
    // 4.5), which CentreAt turns into a place of the grid.
    ball.SetPosition(
        sky.gridHex.CentreAt({0.65f * static_cast<float>(i % 29) - 9, 5 - 0.5f * static_cast<float>(i / 29)}));
    ball.Get<BallColor>()->isTopConnected = i < 29;
    return *ball.Get<BallColor>();
  };
  // Eleven full rows and 21 balls in the twelfth; only the first row counts as connected to the
  // top.
  for (int i = 0; i < 340; ++i) make(i);
  sky.Shoot(make(340));
  for (auto _ : state) engine::Loop::Frame(1.0 / 60);
  if (const char* file = std::getenv("BENCH_PICTURE")) engine::Renderer::Save(file);
  engine::Renderer::Close();
  game.Destroy();
  engine::Loop::Frame(0);
  state.counters["at most"] = 11;
}
BENCHMARK(Lanterns)->Name("draw a shot among 340 lanterns, ms")->Unit(benchmark::kMillisecond)->Iterations(600);

}  // namespace

COMPONENT(FullSky)
