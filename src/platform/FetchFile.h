#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/Task.h"

namespace platform {

struct WantedFile {
  static constexpr long ofText = 4 << 20;

  std::vector<std::string> addresses;                                   // asked one after another
  std::string path{};                                                   // in the data folder; empty: nothing is kept
  std::function<bool(const std::string& file, int address)> isGood{};   // what has arrived, and from which address
  std::function<void(int address, const std::string& error)> failed{};  // for a log line; then the next is asked
  std::function<void(float share)> progress{};                          // once a frame
  long most = 64 << 20;                                                 // bytes: who sends more sends something else
};

// Fetches a file from the first address that has a good one. Until it has come, what had its name stays; a failure
// leaves nothing. Who wants a file that is already on its way waits for that one.
engine::Task<bool> FetchFile(WantedFile wanted);
bool IsBundle(const std::string& file, int address);  // for isGood: it opens, and all that is in it reads well

}  // namespace platform
