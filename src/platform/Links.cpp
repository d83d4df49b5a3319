#include "platform/Links.h"

#include "engine/Scenes.h"
#include "engine/Task.h"

namespace platform::Links {

namespace {

engine::Task<> TellWhenRunning(std::string address) {
  // The kept objects may come in a scene of their own, before the one that is to be opened.
  co_await engine::Until([] { return !engine::Scenes::Loaded().empty() && !engine::Scenes::IsLoaded("kept-objects"); });
  OnOpened.Raise(address);
}

}  // namespace

void OpenAtStart(std::string address) { TellWhenRunning(std::move(address)); }

}  // namespace platform::Links
