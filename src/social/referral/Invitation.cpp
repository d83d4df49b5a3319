/*
 * Builds the tokens that name a sender and opens the device's share page with a link. A token is a
 * record written as text and then encrypted; Send puts the localized words before the link and
 * holds back while a page is open.
 */
#include "social/referral/Invitation.h"

#include "engine/Log.h"
#include "engine/Record.h"
#include "platform/Device.h"
#include "social/referral/ReferralData.h"
#include "state/DataManager.h"
#include "state/LocalizationManager.h"
#include "state/UtilityData.h"

namespace ZARN_QOX::Invitation {

namespace {

template <class Record>
std::string Encode(const Record& record) {
  return DataManager::EncryptString(engine::ToText(record), UTF::UtilityData::key, UTF::UtilityData::iv);
}

bool isOpen = false;

engine::Task<> ShowPage(platform::Share::Letter letter) {
  isOpen = true;
  try {
    const std::string result = co_await platform::Share::Show(std::move(letter));
    engine::Log::Info("Share result: " + result);
  } catch (const std::exception& error) {
    // The exception ends here so that isOpen is reset after a failure too; otherwise no later Send
    // would open a page.
    engine::Log::Warning(std::string("Share result: ") + error.what());
  }
  isOpen = false;
}

}  // namespace

std::string DeviceToken() {
  ReferralData sender;
  sender.name = platform::Device::Id();
  return Encode(sender);
}
std::string DeviceTokenForStores() {
  // ProcessReferredTokenIOS expects this bare id, as it checks the code without decrypting it.
  return platform::Device::Kind() == "iPhone" ? platform::Device::Id() : DeviceToken();
}
std::string PlayerToken() {
  const std::string& player = DataManager::Instance->userData.PlayerID;
  return player.empty() ? "" : Encode(AddFriendsShareData{player});
}

void Send(const char* title, const char* words, const std::string& link, std::string picture) {
  if (isOpen) return;
  // With empty words the text is the link itself, without a leading space.
  const std::string text = *words ? LocalizationManager::Localize(words) + " " + link : link;
  ShowPage({LocalizationManager::Localize(title), text, std::move(picture)});
}

void NoteThatPlayerShares(void (*countFirst)(), void (*count)()) {
  DataManager& manager = *DataManager::Instance;
  // The exchange returns the old value, so countFirst runs only if the flag was still false.
  if (!std::exchange(manager.gameData.IsUserShareThroughLink, true) && countFirst) countFirst();
  if (count) count();
  manager.SaveGameData();
}

}  // namespace ZARN_QOX::Invitation
