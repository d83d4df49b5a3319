#pragma once
#include <string>
#include <string_view>
#include <vector>

// The log of what happened, for developers and tests: on the console and in log.txt in the data folder. Keys, codes and
// tokens never enter it.
namespace engine::Log {

enum class Level { Info, Warning, Error };
struct Line {
  Level level;
  std::string text;
};

void Info(std::string_view text);
void Warning(std::string_view text);
// The same error at the same place is written once per second at most, so that a fault in a frame call does not fill
// the disk.
void Error(std::string_view text);
// What the log shows of a text that came from outside: its first line, at most 200 bytes.
std::string FirstLine(std::string_view text);

const std::vector<Line>& Lines();    // every line of this run
void Clear();                        // as if nothing had been written yet: the next test in the same process
void Open(const std::string& file);  // further lines go there, too; the last run's file is kept beside
void Quiet();                        // the console shows errors only

}  // namespace engine::Log
