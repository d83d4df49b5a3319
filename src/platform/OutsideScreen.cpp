/*
 * Shows one screen at a time over the halted game and hands its closing word to the waiting
 * caller. Show copies the screen and waits on a shared value, which End fills, or OnDestroyed if
 * End was never called.
 */
#include "platform/OutsideScreen.h"

#include <stdexcept>

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Pointer.h"

COMPONENT(platform::OutsideScreen)

namespace platform {

namespace {
Ref<OutsideScreen> shown;
}

engine::Task<std::string> OutsideScreen::Show(std::string name, std::function<void(Object&)> prepare) {
  if (IsUp()) throw std::runtime_error("another screen is up");
  Object& screen = Object::Copy("outside/" + name);
  screen.KeepForever();
  shown = screen.Get<OutsideScreen>();
  shown->hold.emplace();
  // The screen is destroyed before the wait is over, so the coroutine keeps its own share of the
  // result.
  const auto ended = shown->ended;
  if (prepare) prepare(screen);
  co_await engine::Until([ended] { return ended->has_value(); });
  co_return **ended;
}

bool OutsideScreen::IsUp() { return shown != nullptr; }

// The game goes on before anybody hears of it: not every caller resumes it.
void OutsideScreen::End(std::string word) {
  // The first word counts; a second press changes nothing.
  if (*ended) return;
  *ended = std::move(word);
  hold.reset();
  shown = nullptr;
  Owner().Destroy();
}

void OutsideScreen::OnFrame() {
  if (!engine::Pointer::TakeBackPress()) return;
  for (const Ref<engine::Button>& button : wayOut)
    if (button->IsLive() && button->IsClickable()) return button->Press();
}

void OutsideScreen::OnDestroyed() {
  // Without a value here, Show would wait forever.
  if (!*ended) *ended = "";  // the program ends
}

}  // namespace platform
