/*
 * Times four ways of the same large record: to text, from text, through SaveGameData and through
 * LoadGameData. A LongPlayed in each benchmark makes the record before the timed loop and removes
 * its folder afterwards.
 */
#include <benchmark/benchmark.h>

#include "bench/LongPlayed.h"
#include "engine/Record.h"

// The player's record is saved after every step and must not cost a frame.

namespace {

void ToText(benchmark::State& state) {
  const LongPlayed player;
  for (auto _ : state) benchmark::DoNotOptimize(engine::ToText(player.manager.gameData));
}
BENCHMARK(ToText)->Name("write the player's record as text, ms")->Unit(benchmark::kMillisecond);

void FromText(benchmark::State& state) {
  const LongPlayed player;
  // Written once outside the loop, so that only reading is timed; the passes all read into the
  // same object.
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
  // The constructor of LongPlayed has saved already, so there is a record to load.
  for (auto _ : state) player.manager.LoadGameData();
}
BENCHMARK(Load)->Name("load the player's record, ms")->Unit(benchmark::kMillisecond);

}  // namespace
