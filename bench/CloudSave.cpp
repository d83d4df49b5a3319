#include <benchmark/benchmark.h>

#include <algorithm>

#include "bench/Clock.h"
#include "bench/LongPlayed.h"
#include "engine/Loop.h"
#include "services/GooglePlaySaveManager.h"

// Progress is sent to the player's account while a level opens and while the page after a level plays its effects.

namespace {

namespace Cloud = ZARN_QOX::GooglePlaySaveManager;

void Push(benchmark::State& state) {
  const LongPlayed player;
  ZARN_QOX::DataManager::Instance = player.manager;
  player.manager.SetNewLevelData();
  double longest = 0;
  for (auto _ : state)
    for (int push = 0; push < 20; ++push) {
      Cloud::SaveGame();
      for (int frame = 0; frame < 30; ++frame) {
        const double begin = MillisecondsOfThisThread();
        engine::Loop::Frame(1.0 / 60);
        // The first one joins the device with the account.
        if (push > 0) longest = std::max(longest, MillisecondsOfThisThread() - begin);
      }
      if (Cloud::isSaving) state.SkipWithError("the push did not end");
    }
  state.counters["at most"] = 2;
  state.counters["measured"] = longest;
}
BENCHMARK(Push)->Name("longest frame of a push to the account, ms")->Iterations(1);

}  // namespace
