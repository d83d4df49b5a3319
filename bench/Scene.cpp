#include <benchmark/benchmark.h>
#include <spawn.h>
#include <sys/resource.h>
#include <sys/wait.h>

#include <filesystem>
#include <string>

#include "bench/Level.h"
#include "engine/Loop.h"
#include "engine/Resources.h"
#include "engine/Scenes.h"

extern char** environ;

// A level from the start of the program to its frames.

namespace {

const std::string& Folder() {
  static const struct Made {
    const std::string folder = Level::Write();
    Made() { engine::Resources::AddFolder(folder); }
    ~Made() { std::filesystem::remove_all(folder); }
  } made;
  return made.folder;
}

void LoadScene() {
  const engine::SceneLoad load = engine::Scenes::Load("bench");
  while (!load.IsDone()) engine::Loop::Frame(0);
}

void LoadLevel(benchmark::State& state) {
  Folder();
  for (auto _ : state) LoadScene();
  state.counters["at most"] = 50;
}
BENCHMARK(LoadLevel)->Name("load a level's scene, ms")->Unit(benchmark::kMillisecond);

void Frame(benchmark::State& state) {
  Folder();
  LoadScene();
  for (auto _ : state) engine::Loop::Frame(1.0 / 60);
  state.counters["at most"] = 0.2;
}
BENCHMARK(Frame)->Name("one frame without a window, ms")->Unit(benchmark::kMillisecond);

// Plays the level in a process of its own; answers its peak of memory in MB.
double Play(const char* rooms) {
  std::string program = std::filesystem::read_symlink("/proc/self/exe"), option = Level::playOption, folder = Folder(),
              count = rooms;
  char* arguments[] = {program.data(), option.data(), folder.data(), count.data(), nullptr};
  pid_t process;
  if (posix_spawn(&process, program.c_str(), nullptr, nullptr, arguments, environ) != 0) return 0;
  int status;
  rusage used;
  wait4(process, &status, 0, &used);
  return status == 0 ? static_cast<double>(used.ru_maxrss) / 1024 : 0;
}

void Start(benchmark::State& state) {
  Folder();
  for (auto _ : state)
    if (Play("1") == 0) state.SkipWithError("the game did not run");
  state.counters["at most"] = 500;
}
BENCHMARK(Start)->Name("start the program, to its first picture, ms")->Unit(benchmark::kMillisecond)->UseRealTime();

void Memory(benchmark::State& state) {
  double most = 0;
  for (auto _ : state) most = Play("10");
  if (most == 0) state.SkipWithError("the game did not run");
  state.counters["at most"] = 200;
  state.counters["measured"] = most;
}
BENCHMARK(Memory)->Name("memory in a level, all rooms seen, MB")->Iterations(1);

}  // namespace
