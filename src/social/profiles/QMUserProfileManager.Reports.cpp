/*
 * Reports the player's stars, levels, coins and location to the service and keeps the manager's
 * fields, the saved record and the texts in step with them. Counts are compared with the manager's
 * field first, so an unchanged one causes no work. AskForPlayer checks whether the service still
 * knows the player and the device, and signs the player up anew if not; DeletePlayer ends the
 * account. Both go through ForgetOthers, so friends and requests gathered under the old ID don't
 * carry over to the next.
 */
#include "social/QMUserProfileManager.h"

#include "engine/Json.h"
#include "engine/Scenes.h"
#include "engine/Toggle.h"
#include "platform/Device.h"
#include "social/chat/ChatManager.h"
#include "social/profiles/QMUserProfileData.h"
#include "social/profiles/QMWorldFlags.h"
#include "social/webservice/DatabaseLink.h"
#include "social/webservice/QMPushManager.h"
#include "social/webservice/Rows.h"
#include "social/webservice/WebExchange.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"
#include "state/UtilityData.h"

using engine::ToText;
using QM_Common::SetShown;
using QM_Common::Write;

namespace ZARN_QOX {

namespace {

// A reference into DataManager's data: assigning to it changes the record in memory, and Save has
// to follow for it to last.
UserData& Record() { return DataManager::Instance->userData; }
void Save() { DataManager::Instance->SaveUserData(); }

}  // namespace

// Stars, levels, coins

void QMUserProfileManager::UpdatePlayerStarCount() {
  // Assigned from right to left: the game's total goes into the record, then into the field that
  // CheckUpdateStarCount compares.
  PlayerStarCount = Record().PlayerStarCount = DataManager::Instance->gameData.TotalStarCount;
  Save();
}
void QMUserProfileManager::UpdatePlayerLevelCount() {
  PlayerLevelCount = Record().PlayerLevelCount = DataManager::Instance->GetTotalLevelsCompleted();
  Save();
}
void QMUserProfileManager::CheckUpdateStarCount() {
  // Compared with the count last taken over, so repeated calls without a change neither save nor
  // post.
  if (DataManager::Instance->gameData.TotalStarCount == PlayerStarCount) return;
  UpdatePlayerStarCount();
  UpdatePlayerInDB();
  Write({MainMenuUserStarCountText, ProfileUserStarCountText}, PlayerStarCount);
}
void QMUserProfileManager::CheckUpdateLevelCount() {
  // The same order as for the stars: take the count over, post, then write it, here as completed
  // of all.
  if (DataManager::Instance->GetTotalLevelsCompleted() == PlayerLevelCount) return;
  UpdatePlayerLevelCount();
  UpdatePlayerInDB();
  const std::string levels = LevelsOfAll(PlayerLevelCount);
  Write(MainMenuUserLevelCompletedText, levels);
  Write(ProfileUserLevelCompletedText, levels);
}

void QMUserProfileManager::UpdatePlayerGoldCoinCount() {
  const int coins = DataManager::Instance->gameData.GoldCoinCount;
  if (PlayerID.empty() || coins == PlayerGoldCoinCount) return;
  // Remembered so that the next call with the same count posts nothing. Unlike stars and levels,
  // coins aren't copied into the record here.
  PlayerGoldCoinCount = coins;
  WebExchange::Post(DatabaseLink::URLUpdatePlayerGoldCoinCountInDBLink,
                    {{"PlayerID", PlayerID}, {"PlayerGoldCoinCount", ToText(coins)}},
                    {"UPDATING PLAYER GOLD COIN COUNT IN DB"});
}

// Where the player is, and who may know it

void QMUserProfileManager::UpdatePlayerLocation() {
  if (PlayerID.empty()) return;
  // Has to come first: it fills in the place and the visibility that PostLocation sends and the
  // page shows.
  TakeLocation();
  // Also when it is the old one: the service may not have heard yet whether others may know it.
  if (!PlayerCountry.empty()) PostLocation();
  UpdatePlayerCountryText();
}

void QMUserProfileManager::TakeLocation() {
  UserData& record = Record();
  PlayerCountryVisibility = record.PlayerCountryVisibility;
  const std::string& answer = UTF::UtilityData::jsonResponseIpApi;
  const engine::Json place = answer.empty() ? engine::Json() : engine::Json::Parse(answer);
  bool isNew = false;
  // Each entry joins a key of the answer with the manager's field and the record's. If the record
  // has Lyon and the answer says Paris, the field gets Paris, isNew is set and the record follows.
  // If the answer has no city, the field gets Lyon and nothing is new.
  for (const auto& [part, own, kept] : {std::tuple{"country", &PlayerCountry, &record.PlayerCountry},
                                        std::tuple{"regionName", &PlayerState, &record.PlayerState},
                                        std::tuple{"city", &PlayerCity, &record.PlayerCity}}) {
    // A place that the answer leaves out, or all while there is none, is the one that is known.
    *own = place[part].IsText() ? WebExchange::AsField(place[part].Text()) : *kept;
    // Compared before the record is overwritten, after which both are equal. Once set it stays
    // set, so one changed part is enough to save.
    isNew |= *own != *kept;
    *kept = *own;
  }
  if (isNew) Save();
}

void QMUserProfileManager::PostLocation() {
  WebExchange::Post(DatabaseLink::URLUpdatePlayerLocationInDBLink,
                    {{"PlayerID", PlayerID},
                     {"PlayerCountry", PlayerCountry},
                     {"PlayerState", PlayerState},
                     {"PlayerCity", PlayerCity},
                     {"PlayerCountryVisibility", ToText(PlayerCountryVisibility)}},
                    {});
}

void QMUserProfileManager::UpdatePlayerCountryVisibility(bool bIsOn) {
  // Any value but 0 counts as visible. A toggle that UpdatePlayerCountryText turns to the known
  // value therefore changes nothing here.
  if ((PlayerCountryVisibility != 0) == bIsOn) return;  // the page shows what is known
  PlayerCountryVisibility = Record().PlayerCountryVisibility = bIsOn;
  Save();
  UpdatePlayerCountryText();
  if (!PlayerID.empty()) PostLocation();
}

void QMUserProfileManager::UpdatePlayerCountryText() {
  const bool isSeen = PlayerCountryVisibility != 0;
  // A country that others may not see reads as a dash, while the flag below is chosen without
  // regard to visibility.
  Write(ProfileUserCountryText, PlayerCountry.empty() || !isSeen ? "-" : PlayerCountry);
  QMWorldFlags::Show(ProfileUserCountryImage, PlayerCountry);
  // With no country known, the toggle and the other two flags stay as they are.
  if (PlayerCountry.empty()) return;
  if (ProfileUserCountryVisibilityToggle) ProfileUserCountryVisibilityToggle->Turn(isSeen);
  QMWorldFlags::Show(MainMenuUserCountryImage, PlayerCountry);
  QMWorldFlags::Show(RankPagePlayerCountryImage, PlayerCountry);
}

void QMUserProfileManager::UpdatePlayerADBlockUser() {
  // At -1 nothing is posted; other values go out as they are.
  if (UTF::UtilityData::bADBlockDetected == -1) return;
  WebExchange::Post(DatabaseLink::URLUpdateADBlockUserInDB,
                    {{"PlayerID", PlayerID}, {"AdBlockUser", ToText(UTF::UtilityData::bADBlockDetected)}},
                    {"UPDATING PLAYER AD BLOCKER USER IN DB"});
}

// Whether the service still knows the player, and as what

void QMUserProfileManager::GetPlayerIsAdmin() { Start(AskForPlayer()); }
engine::Routine QMUserProfileManager::AskForPlayer() {
  // Copied to notice after the waits whether PlayerID has changed: an answer about an old ID
  // mustn't reset a new one.
  const std::string asked = PlayerID;
  const WebExchange::Reply reply =
      co_await WebExchange::Post(DatabaseLink::URLGetPlayerFromDBLink, {{"PlayerID", asked}}, {});
  UserData& record = Record();
  if (const auto player = ReadPlayer(reply.text)) {
    UTF::UtilityData::bIsAdmin = player->IsAdmin;
    // What was changed or won without a network
    if (player->PlayerUserName != record.PlayerUserName || player->PlayerAvatar != record.PlayerUserImage ||
        player->PlayerStarCount != record.PlayerStarCount || player->PlayerLevelCount != record.PlayerLevelCount)
      UpdatePlayerInDB();
  }
  // Lost takes a definite answer, either about the player or about the device. The device is asked
  // about only if the first exchange went well, the player is known and the record says that the
  // device was registered.
  bool isLost = reply.text == nobody;
  if (reply.IsGood() && !isLost && record.IsPlayerDeviceRegistered) {
    const WebExchange::Reply own =
        co_await WebExchange::Post(DatabaseLink::URLCheckPlayerDeviceIDIsInDBLink,
                                   {{"DeviceID", platform::Device::Id()}}, {"CHECKING DEVICE ID IN DB", "HTTP"});
    isLost = own.text == "ID Does Not Exist";
  }
  if (!isLost || asked.empty() || asked != PlayerID) co_return;
  // The service has lost its players, or the device its key, without which nothing can be done in the player's name:
  // they come back under the same name.
  PlayerID.clear();
  record.PlayerID.clear();
  record.IsPlayerDeviceRegistered = record.IsPlayerAddedToDB = false;
  // Saved before signing up, so that a stop in between leaves no record with the lost ID.
  Save();
  ForgetOthers();
  Start(AddNewPlayerToDB());
}

// The end of the account. Levels and money stay.

void QMUserProfileManager::DeletePlayerAccount() { Start(DeletePlayer()); }
engine::Routine QMUserProfileManager::DeletePlayer() {
  SetShown(DeletingSign, true);
  const WebExchange::Reply reply = co_await WebExchange::Post(DatabaseLink::URLDeletePlayerInDBLink,
                                                              {{"PlayerID", PlayerID}}, {"DELETING PLAYER DATA IN DB"});
  // Nothing local is wiped unless the service answers Successful. Without a good reply the popup
  // is raised and the animation scene loads; after a different answer the sign goes and the player
  // stays where they were.
  if (!reply.IsGood()) {
    DataManager::Instance->NoInternetPopUp.Raise();
    CallLater(&QMUserProfileManager::LoadQOXAnimation, 1);
  } else if (reply.text == "Successful") {
    PlayerID.clear();
    DataManager::Instance->DeleteUserData();
    ForgetOthers();
    CallLater(&QMUserProfileManager::LoadQOXAnimation, 2);
  } else {
    SetShown(DeletingSign, false);
  }
}
void QMUserProfileManager::LoadQOXAnimation() { engine::Scenes::Load(UTF::UtilityData::QoxAnimationPage); }

// Shared by the lost and the deleted account, which both clear PlayerID first. The chat and push
// managers may not exist, hence the checks.
void QMUserProfileManager::ForgetOthers() {
  QMUserProfileData::Forget();
  UserFriendIDs.Clear();
  OurRequestIDs.Clear();
  if (ChatManager::Instance) ChatManager::Instance->BeginAnew();
  if (QMPushManager::Instance) QMPushManager::Instance->BeginAnew();
}

}  // namespace ZARN_QOX
