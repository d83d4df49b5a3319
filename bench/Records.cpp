#include <benchmark/benchmark.h>

#include <filesystem>

#include "engine/Files.h"
#include "engine/Object.h"
#include "engine/Record.h"
#include "platform/Settings.h"
#include "state/DataManager.h"

// The player's record of somebody who has played for long: it is saved after every step and must not cost a frame.

namespace {

using ZARN_QOX::DataManager;

struct LongPlayed {
  LongPlayed() {
    engine::Files::SetFolder(folder);
    ZARN_QOX::GameData& player = manager.gameData;
    for (int i = 0; i < 920; ++i) {
      player.bestTimeCompletions[i] = {true, 200 + i * 31 % 3600, 200 + i * 57 % 3600};
      player.AllCompletedLevels.Add({i + 1, 200 + i * 31 % 3600});
      player.FirstTimeTaskShown[i] = 1;
    }
    for (int i = 0; i < 5000; i += 9) player.achievementData.allAchievements[i] = true;
    for (int i = 0; i < 1000; ++i) player.miniLevelData.dotCount[i] = player.miniLevelData.tileMatchNewData[i] = 1;
    manager.SaveGameData();
  }
  ~LongPlayed() { std::filesystem::remove_all(folder); }

  const std::filesystem::path folder =
      std::filesystem::temp_directory_path() / ("game-bench-" + std::to_string(getpid()));
  DataManager& manager = Make();

 private:
  static DataManager& Make() {
    platform::Settings::Load();
    Object& object = Object::Make("state");
    object.Activate(false);  // without the game's start
    return object.Add<DataManager>();
  }
};

void ToText(benchmark::State& state) {
  const LongPlayed player;
  for (auto _ : state) benchmark::DoNotOptimize(engine::ToText(player.manager.gameData));
}
BENCHMARK(ToText)->Name("write the player's record as text, ms")->Unit(benchmark::kMillisecond);

void FromText(benchmark::State& state) {
  const LongPlayed player;
  const std::string text = engine::ToText(player.manager.gameData);
  ZARN_QOX::GameData read;
  for (auto _ : state) engine::FromText(text, read);
  state.counters["at most"] = 2;
}
BENCHMARK(FromText)->Name("read the player's record from its text, ms")->Unit(benchmark::kMillisecond);

void Save(benchmark::State& state) {
  const LongPlayed player;
  for (auto _ : state) player.manager.SaveGameData();
  state.counters["at most"] = 1;
}
BENCHMARK(Save)->Name("save the player's record, ms")->Unit(benchmark::kMillisecond);

void Load(benchmark::State& state) {
  const LongPlayed player;
  for (auto _ : state) player.manager.LoadGameData();
}
BENCHMARK(Load)->Name("load the player's record, ms")->Unit(benchmark::kMillisecond);

}  // namespace
