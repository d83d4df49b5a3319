/*
 * Runs the game itself with one scene, lets it show what it has, writes its memory to a file and
 * ends the process. Play leaves a function with App::Steer before it starts the platform. That
 * function draws frames until the wanted scene is active, then walks through the views, and with
 * "on" through the later levels and home, too. It never returns after that: the process ends
 * inside it.
 */
#include "bench/Level.h"

#include <cstdlib>
#include <fstream>
#include <string>
#include <vector>

#include "engine/Animator.h"
#include "engine/App.h"
#include "engine/Log.h"
#include "engine/Loop.h"
#include "engine/Numbers.h"
#include "engine/Renderer.h"
#include "engine/Resources.h"
#include "engine/Scenes.h"
#include "level/BaseLevelManager.h"
#include "level/hunts/HiddenGameManager.h"
#include "level/puzzles/PuzzleManager.h"
#include "level/story/BaseCutsceneManager.h"
#include "level/views/InnerPanelManager.h"
#include "level/views/ZoomShotManager.h"
#include "platform/Start.h"

using engine::Scenes;
using namespace Level;

namespace {

// Whatever fills the screen, or a part of it, alone.
std::vector<Ref<Object>> Views() {
  const auto& level = *Scenes::Find<QM_Common::BaseLevelManager>();
  std::vector<Ref<Object>> views;
  for (const Ref<Object>& room : level.BGs) views.push_back(room);
  for (const auto& closeUp : level.ZoomShotManager->ZoomShots) views.push_back(closeUp.ZoomShotObject);
  for (const auto& panel : level.InnerPanelManager->InnerPanels) views.push_back(panel.InnerPanel);
  for (const auto& cutscene : Scenes::Find<QM_Common::BaseCutsceneManager>()->CutsceneAnimator)
    views.push_back(cutscene->Owner());
  return views;
}

void Draw() { engine::Loop::Frame(0.01); }

void SeeAll() {
  if (!Scenes::Find<QM_Common::BaseLevelManager>()) return;  // a mini-game
  const std::vector<Ref<Object>> views = Views();
  for (const Ref<Object>& shown : views) {
    for (const Ref<Object>& view : views) view->Activate(view == shown);
    // After the loop above, because a parent can be a view itself and has just been switched off;
    // under an inactive parent the view would not be seen.
    for (Object* around = shown->Parent(); around; around = around->Parent()) around->Activate(true);
    Draw();
  }
  views.back()->Activate(false);
  for (const auto& hunt : Scenes::FindAll<QM_Common::HiddenGameManager>()) {
    hunt->HiddenGameOpen();
    Draw();
    hunt->HiddenGameClose();
  }
  for (const auto& puzzle : Scenes::FindAll<QM_Common::PuzzleManager>()) {
    puzzle->PuzzleOpen();
    Draw();
    puzzle->PuzzleClose(false);
  }
}

// Its own count: what the system tells the parent holds the parent's memory, too.
void TellMemory(const std::string& folder, const std::string& kind) {
  // A line such as "VmHWM:   204800 kB" loses its label; number and unit go to the file.
  std::ifstream status("/proc/self/status");
  for (std::string line; std::getline(status, line);)
    if (line.starts_with(kind)) std::ofstream(folder + "/" + memoryFile) << line.substr(kind.size());
}

void Open(const std::string& name) {
  const engine::SceneLoad load = Scenes::Load(name);
  while (!load.IsDone()) Draw();
  // Once more, since the loop draws nothing if the load is done at once.
  Draw();
}

}  // namespace

int Level::Play(int argc, char** argv) {
  if (argc < 4) return 1;
  engine::Log::Quiet();
  const std::string how = argc > 4 ? argv[4] : "";
  // Set before the start, since the steering function compares the active scene with it.
  scene = argv[2];
  engine::App::Steer([how, folder = std::string(argv[3])] {
    if (Scenes::Active().name == scene) {
      engine::Renderer::OpenPicture();
      Draw();
      if (how == seeAll) SeeAll();
      if (how == playOn) {
        SeeAll();
        for (int next = 902; next <= 920; ++next) {
          const std::string name = "QM_" + engine::ToText(next);
          // Numbers without a scene file are passed over.
          if (!engine::Resources::Exists("scenes/" + name + ".json")) continue;
          Open(name);
          SeeAll();
        }
        Open("NewMainMenu");
      }
      // VmHWM is the peak, VmRSS what is held now. At home the peak would still tell of the
      // largest level before it.
      TellMemory(folder, how == playOn ? "VmRSS:" : "VmHWM:");
      std::_Exit(0);  // the way out is not measured
    }
    Draw();
    return true;
  });
  // Strings of their own, because the arguments must be writable characters; they live until Start
  // returns.
  std::string data = std::string("--data=") + argv[3], shared = std::string("--shared=") + argv[3] + "/shared.sqlite";
  std::string name = scene;
  char* arguments[] = {argv[0], data.data(), shared.data(), name.data(), nullptr};
  return platform::Start(4, arguments);
}
