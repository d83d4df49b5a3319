#include "platform/GameAccount.h"

#include <stdexcept>

#include "platform/Outside.h"

namespace platform::GameAccount {

void Activate() {}
engine::Task<SignInStatus> SignIn(bool) {
  co_await Answer("GameAccount.SignIn");
  co_return SignInStatus::Canceled;
}
bool IsSignedIn() { return false; }
std::string Name() { return ""; }
std::string Id() { return ""; }
engine::Task<std::string> AccessCode() {
  co_await Answer("GameAccount.AccessCode");
  throw std::runtime_error("NotAuthenticated");
}

engine::Task<std::vector<Person>> People(std::vector<std::string>) {
  co_await Answer("GameAccount.People");
  co_return std::vector<Person>();
}

}  // namespace platform::GameAccount
