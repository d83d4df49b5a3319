#include <benchmark/benchmark.h>

#include <cstdio>
#include <string>
#include <string_view>
#include <utility>

#include "bench/Level.h"
#include "engine/Log.h"
#include "engine/Loop.h"

// Prints what everything costs on this machine beside what it may cost on an ordinary one:
//   cmake --preset release && cmake --build build/release && build/release/bench [QM_902]
// Without a name, the first level is measured and the largest one after it. A mini-game has a name, too:
// QM_EarnedCoins_P1. What seems too much is measured again, up to four times: others may have slowed the machine down.

namespace {

class Table : public benchmark::BenchmarkReporter {
 public:
  // Those whose names match, and then what was too much.
  void Measure(std::string names) {
    for (int again = 0; again < 5 && !names.empty(); ++again) {
      if (again > 0) std::printf("once more:\n");
      benchmark::RunSpecifiedBenchmarks(this, names);
      names = std::exchange(tooMuch, "");
    }
  }

 private:
  bool ReportContext(const Context&) override {
    std::printf("%-48s %10s %10s\n", "", "at most", "measured");
    return true;
  }
  void ReportRuns(const std::vector<Run>& runs) override {
    for (const Run& run : runs) {
      const auto atMost = run.counters.find("at most"), counted = run.counters.find("measured");
      const bool isLimited = atMost != run.counters.end();
      const double measured = counted == run.counters.end() ? run.GetAdjustedRealTime() : counted->second.value;
      std::printf("%-48s ", run.run_name.function_name.c_str());
      if (isLimited)
        std::printf("%10g ", atMost->second.value);
      else
        std::printf("%10s ", "");
      std::printf("%10.3f", measured);
      if (run.error_occurred) std::printf("  failed: %s", run.error_message.c_str());
      if (isLimited && measured > atMost->second.value) {
        std::printf("  too much");
        tooMuch += (tooMuch.empty() ? "^" : "|^") + run.run_name.function_name;
      }
      std::printf("\n");
    }
  }

  std::string tooMuch;  // their names
};

}  // namespace

int main(int argc, char** argv) {
  if (argc > 1 && std::string_view(argv[1]) == Level::playOption) return Level::Play(argc, argv);
  benchmark::Initialize(&argc, argv);
  const bool isNamed = argc > 1;
  if (isNamed) Level::scene = argv[1];
  engine::Log::Quiet();
  Table table;
  if (Level::scene.starts_with("QM_EarnedCoins_"))
    table.Measure("^(load a level's scene|one frame without|draw the scene|start the program|memory in a level)");
  else
    table.Measure(benchmark::GetBenchmarkFilter().empty() ? "." : benchmark::GetBenchmarkFilter());
  if (!isNamed && benchmark::GetBenchmarkFilter().empty()) {
    Level::scene = "QM_905";
    std::printf("\n%s\n", Level::scene.c_str());
    table.Measure("^(load a level|one frame without|longest frame of a close-up|start the program|memory in a level)");
  }
  engine::Loop::Close();
  return 0;
}
