#include <benchmark/benchmark.h>

#include <filesystem>

#include "engine/Cipher.h"
#include "engine/Files.h"
#include "engine/Record.h"

// The player's record in its usual size: what is saved after every step must not cost a frame.

namespace {

struct LevelTime {
  std::string name;
  int level = 0, bestTime = 0, lastTime = 0;
  bool completed = false;
  float shareSolved = 0;
  FIELDS(name, level, bestTime, lastTime, completed, shareSolved)
};

// Long lists of small numbers and flags, one for each level of a minigame, and a few hundred records.
struct Profile {
  std::string playerName = "Ein Spieler aus Köln";
  int coins = 1250, keys = 3;
  List<int> boltTimes = List<int>::Sized(10000), tileTimes = List<int>::Sized(5000), dotTimes = List<int>::Sized(3000);
  List<bool> achievements = List<bool>::Sized(5000);
  List<LevelTime> levels;
  FIELDS(playerName, coins, keys, boltTimes, tileTimes, dotTimes, achievements, levels)
};

Profile LongPlayed() {
  Profile profile;
  for (int i = 0; i < 3000; ++i) profile.boltTimes[i] = profile.tileTimes[i] = 30 + i * 7 % 500;
  for (int i = 0; i < 5000; i += 9) profile.achievements[i] = true;
  for (int i = 0; i < 700; ++i)
    profile.levels.Add({"Level_" + std::to_string(i), i, i * 31 % 3600, i * 57 % 3600, i % 5 != 0, i / 700.0f});
  return profile;
}

const std::string key = "0123456789abcdef", start = "fedcba9876543210";

void ToText(benchmark::State& state) {
  const Profile profile = LongPlayed();
  for (auto _ : state) benchmark::DoNotOptimize(engine::ToText(profile));
}
BENCHMARK(ToText)->Name("write the player's record as text, ms")->Unit(benchmark::kMillisecond);

void Save(benchmark::State& state) {
  const auto folder = std::filesystem::temp_directory_path() / ("game-bench-" + std::to_string(getpid()));
  engine::Files::SetFolder(folder);
  const Profile profile = LongPlayed();
  for (auto _ : state)
    if (!engine::Files::Write("player", engine::Encrypt(engine::ToText(profile), key, start))) state.SkipWithError("");
  std::filesystem::remove_all(folder);
  state.counters["at most"] = 1;
}
BENCHMARK(Save)->Name("save the player's record, ms")->Unit(benchmark::kMillisecond);

void Load(benchmark::State& state) {
  const std::string saved = engine::Encrypt(engine::ToText(LongPlayed()), key, start);
  for (auto _ : state) {
    Profile profile;
    if (!engine::FromText(engine::Decrypt(saved, key, start), profile)) state.SkipWithError("");
  }
}
BENCHMARK(Load)->Name("load the player's record, ms")->Unit(benchmark::kMillisecond);

}  // namespace
