#include "bench/Level.h"

#include <cstdlib>
#include <string>
#include <vector>

#include "engine/App.h"
#include "engine/Loop.h"
#include "engine/Renderer.h"
#include "engine/Scenes.h"
#include "level/hunts/HiddenGameManager.h"
#include "level/puzzles/PuzzleManager.h"
#include "platform/Start.h"

using engine::Scenes;

namespace {

// Whatever fills the screen, or a part of it, alone.
std::vector<Ref<Object>> Views() {
  std::vector<Ref<Object>> views;
  for (const char* layer : {"rooms", "closeUps/hall", "closeUps/lobby", "panels", "cutscenes"})
    for (const Ref<Object>& view : Scenes::FindPath(layer)->Children()) views.push_back(view);
  return views;
}

void Draw() { engine::Loop::Frame(0.01); }

void SeeAll() {
  const std::vector<Ref<Object>> views = Views();
  for (const Ref<Object>& shown : views) {
    for (const Ref<Object>& view : views) view->Activate(view == shown);
    shown->Parent()->Activate(true);
    Draw();
  }
  views.back()->Activate(false);
  Scenes::Find<QM_Common::HiddenGameManager>()->HiddenGameOpen();
  Draw();
  Scenes::Find<QM_Common::HiddenGameManager>()->HiddenGameClose();
  Scenes::Find<QM_Common::PuzzleManager>()->PuzzleOpen();
  Draw();
}

}  // namespace

int Level::Play(int argc, char** argv) {
  if (argc < 3) return 1;
  const bool seesAll = argc > 3;
  engine::App::Steer([seesAll] {
    if (Scenes::Active().name == scene) {
      engine::Renderer::OpenPicture();
      Draw();
      if (seesAll) SeeAll();
      std::_Exit(0);  // the way out is not measured
    }
    Draw();
    return true;
  });
  std::string data = std::string("--data=") + argv[2], shared = std::string("--shared=") + argv[2] + "/shared.sqlite";
  std::string name = scene;
  char* arguments[] = {argv[0], data.data(), shared.data(), name.data(), nullptr};
  return platform::Start(4, arguments);
}
