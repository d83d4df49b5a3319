/*
 * Times game frames while a hundred marbles fall between two walls onto a floor. The 600 frames
 * are ten seconds of the game, so the mean covers the fall, the rolling and the rest alike.
 */
#include <benchmark/benchmark.h>

#include "engine/Body.h"
#include "engine/Class.h"
#include "engine/Collider.h"
#include "engine/Loop.h"
#include "engine/Scenes.h"

// Games with marbles keep the budget of a level's frame.

namespace {

class Marble : public engine::Component {
 public:
  // Gives the marbles somebody who listens, so that telling of touches is part of the cost.
  void OnTouched(engine::Collider&, engine::Collider&) override { ++touches; }
  int touches = 0;
};

// A hundred marbles fall into a box, roll about and come to rest.
void Marbles(benchmark::State& state) {
  engine::Scenes::Active().gravity = {0, -9.8f};
  Object& yard = Object::Make("yard");
  const auto box = [&](engine::Vector2 at, engine::Vector2 size) {
    Object& wall = Object::Make("wall", &yard);
    wall.SetPosition(at);
    wall.Add<engine::Collider>().SetSize(size);
  };
  box({0, -5}, {14, 1});
  box({-7, 0}, {1, 30});
  box({7, 0}, {1, 30});
  for (int i = 0; i < 100; ++i) {
    Object& marble = Object::Make("marble", &yard);
    // Marble 57 has column 7 and row 5 and starts at (2.15, 2). Neighbours are about 1 apart with
    // a radius of 0.25, so none touch at first; the shift of 0.03 per row keeps them from falling
    // exactly onto each other.
    marble.SetPosition({-5.0f + static_cast<float>(i % 10) + 0.03f * static_cast<float>(i / 10), -3.0f + i / 10, 0});
    auto& disc = marble.Add<engine::Collider>();
    disc.SetRadius(0.25f);
    marble.Add<engine::Body>();
    marble.Add<Marble>();
  }
  for (auto _ : state) engine::Loop::Frame(1.0 / 60);
  yard.Destroy();
  engine::Loop::Frame(0);
  state.counters["at most"] = 0.2;
}
BENCHMARK(Marbles)->Name("a frame with a hundred marbles, ms")->Unit(benchmark::kMillisecond)->Iterations(600);

}  // namespace

COMPONENT(Marble)
