/*
 * Times the redrawing of a scene that does not change. The scene is built once, with a camera, a
 * canvas, a room and what lies in it, and is drawn once before the timed loop. Each pass then
 * calls DrawAgain and runs one frame of the renderer alone, without the game loop.
 */
#include <benchmark/benchmark.h>

#include "engine/Canvas.h"
#include "engine/Numbers.h"
#include "engine/Picture.h"
#include "engine/Renderer.h"
#include "engine/Text.h"

namespace {

Object& MakeWidget(std::string name, Object& parent, const std::string& picture, engine::Vector2 at) {
  Object& object = Object::Make(std::move(name), &parent);
  auto& shown = object.Add<engine::Picture>();
  shown.Show(picture);
  shown.TakeOwnSize();
  object.SetAnchoredPosition(at);
  return object;
}

// A room with 30 things in it and 10 texts, by the software renderer.
void DrawnFrame(benchmark::State& state) {
  engine::Renderer::OpenPicture();
  Object::Make("camera").Add<engine::Camera>();
  Object& canvas = Object::Make("canvas");
  canvas.Add<engine::Canvas>();
  Object& room = MakeWidget("room", canvas, "art/playroom/room.png", {});
  static const char* const things[] = {"art/playroom/map-small.png", "art/playroom/chest.png",  "art/playroom/door.png",
                                       "art/playroom/radio.png",     "art/901/hunt/guitar.png", "art/901/item-kit.png"};
  // Six columns and five rows: thing 8 is in column 2 and row 1, so it stands at (-100, -120).
  for (int i = 0; i < 30; ++i)
    MakeWidget("thing", room, things[i % 6], {-500.0f + 200.0f * (i % 6), -240.0f + 120.0f * (i / 6)});
  for (int i = 0; i < 10; ++i) {
    Object& line = Object::Make("text", &room);
    line.SetSize({400, 40});
    line.SetAnchoredPosition({i % 2 ? -300.0f : 300.0f, -200.0f + 40.0f * i});
    line.Add<engine::Text>().Write("Look for the key in drawer " + engine::ToText(i));
  }
  engine::Renderer::Frame();
  for (auto _ : state) {
    engine::Renderer::DrawAgain();
    engine::Renderer::Frame();
  }
  // Behind the loop, so that writing the file is not timed.
  if (const char* file = std::getenv("BENCH_PICTURE")) engine::Renderer::Save(file);
  engine::Renderer::Close();
  canvas.Destroy();
  state.counters["at most"] = 11;
}
BENCHMARK(DrawnFrame)->Name("draw a frame of 1280 x 720, ms")->Unit(benchmark::kMillisecond);

}  // namespace
