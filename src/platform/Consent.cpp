#include "platform/Consent.h"

#include "platform/Outside.h"

namespace platform::Consent {

engine::Task<> Update(Request) { co_await Answer("Consent.Update"); }
bool HasForm() { return false; }
State Current() { return State::NotRequired; }
engine::Task<> LoadForm() { co_await Answer("Consent.LoadForm"); }
engine::Task<> ShowForm() { co_await Answer("Consent.ShowForm"); }

}  // namespace platform::Consent
