/*
 * Tells whether consent is needed and remembers the player's answer in the preferences. A stored
 * answer makes Current say Obtained; until then the state comes from SetState or, failing that,
 * from the consentRequired setting.
 */
#include "platform/Consent.h"

#include <optional>
#include <utility>

#include "engine/Preferences.h"
#include "platform/Outside.h"
#include "platform/OutsideScreen.h"
#include "platform/Settings.h"

namespace platform::Consent {

namespace {

constexpr const char* answer = "consent";
std::optional<std::pair<State, bool>> wanted;

std::pair<State, bool> BeforeAnswer() {
  if (wanted) return *wanted;
  return Settings::Flag("consentRequired") ? std::pair(State::Required, true) : std::pair(State::NotRequired, false);
}

}  // namespace

engine::Task<> Update(Request) { co_await Answer("Consent.Update"); }
// Doesn't look at the stored answer, so the form can still be offered after one was given.
bool HasForm() { return BeforeAnswer().second; }
State Current() { return engine::Preferences::Has(answer) ? State::Obtained : BeforeAnswer().first; }
engine::Task<> LoadForm() { co_await Answer("Consent.LoadForm"); }
engine::Task<> ShowForm() {
  co_await Answer("Consent.ShowForm");
  const std::string word = co_await OutsideScreen::Show("consent");
  // An empty word stores nothing, and Current stays as it was.
  if (!word.empty()) engine::Preferences::Set(answer, word);
}

void SetState(State state, bool hasForm) { wanted = {state, hasForm}; }

}  // namespace platform::Consent
