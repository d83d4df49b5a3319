#include <benchmark/benchmark.h>

#include <algorithm>
#include <array>

#include "bench/Clock.h"
#include "bench/LongPlayed.h"
#include "engine/Loop.h"
#include "services/GooglePlaySaveManager.h"

// Progress is sent to the player's account while a level opens and while the page after a level plays its effects.

namespace {

namespace Cloud = ZARN_QOX::GooglePlaySaveManager;

// Of each frame counts the quickest of several pushes: what the system does meanwhile, and memory that is used for the
// first time, cost more than the work on some machines.
void Push(benchmark::State& state) {
  const LongPlayed player;
  ZARN_QOX::DataManager::Instance = player.manager;
  player.manager.SetNewLevelData();
  std::array<double, 60> quickest;
  double longest = 0;
  for (auto _ : state)
    for (const bool joins : {true, false}) {  // device and account, or sends what has changed
      quickest.fill(1e9);
      for (int push = 0; push < 20; ++push) {
        if (joins) player.manager.gameData.SavedBy = player.manager.levelData.SavedBy = "";
        Cloud::SaveGame();
        for (double& frame : quickest) {
          const double begin = MillisecondsOfThisThread();
          engine::Loop::Frame(1.0 / 60);
          frame = std::min(frame, MillisecondsOfThisThread() - begin);
        }
        if (Cloud::isSaving) state.SkipWithError("the push did not end");
      }
      longest = std::max(longest, *std::max_element(quickest.begin(), quickest.end()));
    }
  state.counters["at most"] = 2;
  state.counters["measured"] = longest;
}
BENCHMARK(Push)->Name("longest frame of a push to the account, ms")->Iterations(1);

}  // namespace
