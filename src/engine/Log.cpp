/*
 * Keeps written lines in memory until Clear, and copies them to the console and, once Open has
 * succeeded, to a file. Info, Warning and Error all end in Write, which feeds these outputs; Error
 * first drops quick repeats. Clear leaves the file and the quiet setting as they are.
 */
#include "engine/Log.h"

#include <unicode/utf8.h>

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <map>
#include <memory>

namespace engine::Log {

namespace {

std::vector<Line> lines;
bool isQuiet = false;
using Clock = std::chrono::steady_clock;
std::map<std::string, Clock::time_point, std::less<>> lastErrors;
std::unique_ptr<FILE, int (*)(FILE*)> file(nullptr, &fclose);

void Print(FILE* to, const Line& line) {
  // Indexed by Level, so the marks keep the order of that enum.
  static const char* const marks[] = {"", "warning: ", "error: "};
  if (!to) return;
  fprintf(to, "%s%s\n", marks[static_cast<int>(line.level)], line.text.c_str());
  fflush(to);
}

void Write(Level level, std::string_view text) {
  const Line line{level, std::string(text)};
  lines.push_back(line);
  if (!isQuiet || level == Level::Error) Print(stderr, line);
  Print(file.get(), line);
}

}  // namespace

void Info(std::string_view text) { Write(Level::Info, text); }
void Warning(std::string_view text) { Write(Level::Warning, text); }

void Error(std::string_view text) {
  const auto now = Clock::now();
  // A dropped repeat leaves the stored time alone: of the same error at 0, 0.4, 0.9 and 1.1
  // seconds, the first and the last are written.
  if (auto found = lastErrors.find(text); found != lastErrors.end() && now - found->second < std::chrono::seconds(1))
    return;
  lastErrors.insert_or_assign(std::string(text), now);
  Write(Level::Error, text);
}

std::string FirstLine(std::string_view text) {
  constexpr size_t longest = 200;
  // Unsigned, or the bytes of letters beyond ASCII would be negative where char is signed, and end
  // the line.
  const auto isEnd = [](unsigned char c) { return c < 0x20 && c != '\t'; };  // no control characters for the console
  const std::string_view line = text.substr(0, std::find_if(text.begin(), text.end(), isEnd) - text.begin());
  if (line.size() <= longest) return std::string(line);
  // line[200] exists here. If a two-byte letter fills bytes 199 and 200, the cut moves back to 199
  // and drops it whole.
  size_t end = longest;
  while (end > 0 && U8_IS_TRAIL(line[end])) --end;  // not within a letter
  return std::string(line.substr(0, end)) + "…";
}

const std::vector<Line>& Lines() { return lines; }

void Clear() {
  lines.clear();
  lastErrors.clear();
}

void Quiet() { isQuiet = true; }

void Open(const std::string& path) {
  // Closed first, since some platforms refuse to rename an open file.
  file.reset();
  std::rename(path.c_str(), (path + ".before").c_str());
  std::remove(path.c_str());  // what can't be kept may be a link to another file
  file.reset(fopen(path.c_str(), "w"));
  for (const Line& line : lines) Print(file.get(), line);  // of the start, before there was a data folder
}

}  // namespace engine::Log
