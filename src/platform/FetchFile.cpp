/*
 * Loads a file from its addresses in turn into an unfinished file, and moves it into place once it
 * has passed the caller's test. Calls for the same path meet in the map of arrivals: the first one
 * loads, the others follow its share and take over its result.
 */
#include "platform/FetchFile.h"

#include <map>
#include <memory>

#include "engine/Files.h"
#include "engine/Guard.h"
#include "engine/Numbers.h"
#include "engine/Web.h"
#include "engine/Zip.h"

namespace platform {

namespace {

using engine::Guarded;
namespace Files = engine::Files;

struct Arrival {
  float share = 0;
  bool isDone = false, isGood = false;
};
std::map<std::string, std::shared_ptr<Arrival>> arriving;  // by path

void Tell(const WantedFile& wanted, float share) {
  if (wanted.progress) Guarded(nullptr, "progress of a file", [&] { wanted.progress(share); });
}

constexpr const char* unkept = "it cannot be kept";

// Puts what has come where it belongs. Answers why not, or nothing, and leaves nothing else of it.
std::string Accept(const WantedFile& wanted, const std::string& file, int address) {
  bool isGood = !wanted.isGood;
  // Without a test everything is good. With one, isGood starts as false and stays so if the test
  // throws.
  if (!isGood) Guarded(nullptr, "test of a file", [&] { isGood = wanted.isGood(file, address); });
  const bool isKept = isGood && (wanted.path.empty() || Files::Move(file, wanted.path));
  if (!isKept || wanted.path.empty()) Files::Delete(file);
  return isKept ? "" : isGood ? unkept : "it is damaged";
}

}  // namespace

engine::Task<bool> FetchFile(WantedFile wanted) {
  static int unnamed = 0;
  // A number of its own keeps a file without a path from being taken for another one's arrival.
  const std::string name = wanted.path.empty() ? "unnamed" + engine::ToText(++unnamed) : wanted.path;
  if (const auto found = arriving.find(name); found != arriving.end()) {
    // A pointer of its own, as the entry is erased from the map before the waiting calls look at
    // the result.
    const std::shared_ptr<Arrival> arrival = found->second;
    while (!arrival->isDone) {
      co_await engine::NextFrame();
      Tell(wanted, arrival->share);
    }
    co_return arrival->isGood;
  }

  const auto arrival = arriving[name] = std::make_shared<Arrival>();
  constexpr float patience = 20;
  const std::string file = Files::Unfinished(name);
  std::string error;
  // A file that could not be moved into place ends the loop, since another address would not
  // change that.
  for (int i = 0; i < static_cast<int>(wanted.addresses.size()) && !arrival->isGood && error != unkept; ++i) {
    const engine::WebRequest request = engine::Web::Download(wanted.addresses[i], file, patience, wanted.most);
    while (!request.IsDone()) {
      co_await engine::NextFrame();
      Tell(wanted, arrival->share = request.Share());
    }
    error = request.Answer().IsGood() ? Accept(wanted, file, i) : request.Answer().error;
    arrival->isGood = request.Answer().IsGood() && error.empty();
    if (!arrival->isGood && wanted.failed) Guarded(nullptr, "failure of a file", [&] { wanted.failed(i, error); });
  }
  arrival->isDone = true;
  arriving.erase(name);
  co_return arrival->isGood;
}

bool IsBundle(const std::string& file, int) { return engine::Zip::IsWhole(file); }

}  // namespace platform
