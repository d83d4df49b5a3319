/*
 * Turns links that open the game into friendships, and encrypts and reads the tokens such links
 * carry. A link yields a code, and the code is decrypted into a record with the sender's id. That
 * id goes to OpenSteps if the player already has an id, or else into the saved game data. A code
 * that is missing or cannot be read ends the matter without an error for the caller.
 */
#include "state/DataManager.h"

#include "engine/Cipher.h"
#include "engine/Json.h"
#include "engine/Log.h"
#include "engine/Record.h"
#include "platform/Device.h"
#include "platform/Links.h"
#include "platform/UniqueId.h"
#include "social/OpenSteps.h"
#include "social/referral/ReferralData.h"
#include "state/UtilityData.h"

using engine::Log::Info;
using engine::Log::Warning;
using platform::Links::ValueIn;

namespace ZARN_QOX {

namespace {

// Without what it carries, which belongs to its sender.
std::string PageOf(const std::string& address) { return engine::Log::FirstLine(address.substr(0, address.find('?'))); }

// Three tests must pass before a record is accepted: decryption, JSON with members, and conversion
// into the record's type. A token that decrypts to 12 fails at the second. A failed test gives an
// empty Shared, which callers must check for.
template <class Record>
Shared<Record> Decode(const std::string& token) {
  const auto text = DataManager::DecryptString(token, UTF::UtilityData::key, UTF::UtilityData::iv);
  try {
    Record record;
    if (text && engine::Json::Parse(*text).IsMembers() && engine::FromText(*text, record))
      return Shared<Record>::New(std::move(record));
  } catch (const std::exception&) {
    // bytes that the key fitted by chance
  }
  Warning("Failed to decrypt the token.");
  return {};
}

}  // namespace

// Links that open the game

void DataManager::Instance_LinkActivated(std::string link) {
  Info("DeepLink Activated: " + PageOf(link));
  const std::string code = ExtractReferralCodeAddFriends(link);
  if (code.empty()) return;
  const Shared<AddFriendsShareData> sender = DecryptTokenAddFriends(code);
  if (!sender) return;
  if (!userData.PlayerID.empty()) return AddFriendInDB(sender->playerId);
  // The very first start: the friendship is made as soon as the player has an id.
  if (!platform::IsPlainId(sender->playerId)) return;
  // Only one id is kept: a second link opened before the player has an id replaces the first.
  gameData.referredPlayerId = sender->playerId;
  gameData.submited = false;
  SaveGameData();
}

// Tried again at each start, and before friends are listed, until the service has answered.
void DataManager::AddFriendInDB(std::string otherPlayerId) {
  const std::string& own = userData.PlayerID;
  if (own.empty()) return;
  // The id may come straight from a link, so its form is checked before a step is noted, and
  // players who open their own link add nobody.
  if (!platform::IsPlainId(otherPlayerId) || otherPlayerId == own) return Info("the invitation leads to nobody else");
  OpenSteps::NoteAndDo({OpenStepKind::AddFriend, otherPlayerId, ""});
}

void DataManager::ReferralIOSCheck() {
  const std::string& link = platform::Links::OpenedAtStart();
  if (platform::Device::Kind() != "iPhone") return;
  Info("App opened with URL: " + PageOf(link));
  if (!ValueIn(link, "referral").empty()) Info("Referral code detected");
}

std::string DataManager::ExtractReferralCode(const std::string& url) { return ValueIn(url, "referrer"); }
std::string DataManager::ExtractReferralCodeAddFriends(const std::string& url) { return ValueIn(url, "addfriends"); }

// What they carry

std::string DataManager::EncryptString(const std::string& text, const std::string& key, const std::string& iv) {
  // Encrypted bytes can have any value; Base32 turns them into plain characters that can stand in
  // a link.
  return engine::ToBase32(engine::Encrypt(text, key, iv));
}
std::optional<std::string> DataManager::DecryptString(const std::string& token, const std::string& key,
                                                      const std::string& iv) {
  try {
    // A std::exception from either call becomes an empty optional, which differs from a decrypted
    // text of length zero.
    return engine::Decrypt(engine::FromBase32(token), key, iv);
  } catch (const std::exception& error) {
    Info(std::string("Decrypt error: ") + error.what());
    return {};
  }
}
Shared<ReferralData> DataManager::DecryptToken(const std::string& token) { return Decode<ReferralData>(token); }
Shared<AddFriendsShareData> DataManager::DecryptTokenAddFriends(const std::string& token) {
  return Decode<AddFriendsShareData>(token);
}

}  // namespace ZARN_QOX
