#include "platform/InstallReferrer.h"

#include "platform/Links.h"
#include "platform/Outside.h"
#include "platform/SocialService.h"

namespace platform::InstallReferrer {

namespace {

// Here an invitation opens the game itself: the store has passed on what stood in it.
std::string Token() { return Links::ValueIn(Links::OpenedAtStart(), "referrer"); }

// The same for devices whose store tells nothing: the service has noted who opened which invitation.
const SocialService::Script getReferral("get_referral", nullptr, [](const SocialService::Post&) {
  engine::Json answer = engine::Json::MakeMembers();
  answer.Set("invite", Token());
  return answer.Write();
});

}  // namespace

engine::Task<std::string> Ask() {
  co_await Answer("InstallReferrer.Ask");
  const std::string token = Token();
  co_return token.empty() ? organic : token;
}

}  // namespace platform::InstallReferrer
