/*
 * Holds a test to the errors that it declared. Declarations and the errors of played games gather
 * in two lists while it runs; at its end Watch adds the errors from this process's log, compares
 * both lists and leaves them empty for the next test.
 */
#include "tests/Errors.h"

#include <gtest/gtest.h>

#include <utility>
#include <vector>

#include "engine/Log.h"

namespace {

struct Expected {
  std::string part;
  bool came = false;
};
std::vector<Expected> expected;
std::vector<std::string> noted;

class Watch : public testing::EmptyTestEventListener {
  void OnTestEnd(const testing::TestInfo&) override {
    for (const engine::Log::Line& line : engine::Log::Lines())
      if (line.level == engine::Log::Level::Error) noted.push_back(line.text);
    engine::Log::Clear();
    for (const std::string& error : std::exchange(noted, {})) {
      bool isExpected = false;
      // The search goes on after a match, so one error can fulfil several declarations.
      for (Expected& some : expected)
        if (error.find(some.part) != error.npos) isExpected = some.came = true;
      if (!isExpected) ADD_FAILURE() << "an error was logged: " << error;
    }
    for (const Expected& some : std::exchange(expected, {}))
      if (!some.came) ADD_FAILURE() << "this error was never logged: " << some.part;
  }
};

}  // namespace

void ExpectError(std::string part) { expected.push_back({std::move(part)}); }
// It counts as come from the start, so its absence isn't reported.
void MayLog(std::string part) { expected.push_back({std::move(part), true}); }
void NoteError(std::string text) { noted.push_back(std::move(text)); }
// googletest takes ownership of the listener and deletes it.
void WatchErrors() { testing::UnitTest::GetInstance()->listeners().Append(new Watch); }
