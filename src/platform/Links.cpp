#include "platform/Links.h"

#include "engine/Scenes.h"
#include "engine/Task.h"

namespace platform::Links {

namespace {

std::string atStart;

engine::Task<> TellWhenRunning(std::string address) {
  // The kept objects may come in a scene of their own, before the one that is to be opened.
  co_await engine::Until([] { return !engine::Scenes::Loaded().empty() && !engine::Scenes::IsLoaded("kept-objects"); });
  OnOpened.Raise(address);
}

}  // namespace

void OpenAtStart(std::string address) {
  atStart = address;
  TellWhenRunning(std::move(address));
}
const std::string& OpenedAtStart() { return atStart; }

std::string ValueIn(const std::string& address, const std::string& key) {
  const size_t found = address.find(key + "=");
  if (found == address.npos) return "";
  const size_t begin = found + key.size() + 1;
  return address.substr(begin, address.find('&', begin) - begin);
}

}  // namespace platform::Links
