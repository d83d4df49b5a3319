/*
 * Finds out who plays on this device and keeps the saved record, the service and the pages in
 * step. OnCreated takes a known player from the record, or has LookUp ask the service by device:
 * that ends in GetPlayerFromDB for a known device, and otherwise in BecomeUser and
 * AddNewPlayerToDB. IsFetchingPlayerInfo is set during the exchanges that can bring the player,
 * and OpenOnceKnown waits for it to clear. The manager's own fields are mostly copies of the
 * record, renewed by UpdateUI, so the record has to be filled before UpdateUI is called.
 */
#include "social/QMUserProfileManager.h"

#include "engine/Chance.h"
#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Picture.h"
#include "engine/TextField.h"
#include "platform/Device.h"
#include "platform/GameAccount.h"
#include "platform/PushMessages.h"
#include "social/chat/ChatManager.h"
#include "social/profiles/QMUserProfileData.h"
#include "social/profiles/QMUserProfileImages.h"
#include "social/webservice/DatabaseLink.h"
#include "social/webservice/QMPushManager.h"
#include "social/webservice/Rows.h"
#include "social/webservice/WebExchange.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::QMUserProfileManager)

using engine::ToText;
using engine::Log::Info;
using QM_Common::Bind;
using QM_Common::SetShown;
using QM_Common::Write;

namespace ZARN_QOX {

namespace GameAccount = platform::GameAccount;

namespace {

UserData& Record() { return DataManager::Instance->userData; }
void Save() { DataManager::Instance->SaveUserData(); }

std::string NameByChance() { return "Player " + ToText(engine::Chance::Below(100000, 999999)); }

}  // namespace

void QMUserProfileManager::OnCreated() {
  if (!DataManager::Instance) return;
  if (Record().IsPlayerUserCreated) {
    PlayerID = Record().PlayerID;
    TakeLocation();  // the list of friends may open at once
    return;
  }
  // Until the others know the player, the badge has a name already, and it is kept.
  if (Record().PlayerUserName.empty()) {
    Record().PlayerUserName = NameByChance();
    Save();
  }
  PlayerUserName = Record().PlayerUserName;
  Write(MainMenuUserNameText, PlayerUserName);
  Write(MainMenuUserStarCountText, DataManager::Instance->gameData.TotalStarCount);
  // Without a connection the player keeps the name from above, and CheckOnPlayerNotCreated can ask
  // again later.
  if (!UTF::UtilityClass::IsConnectedToInternet()) return;
  // An unknown device leads to the page for a name here, while CheckOnPlayerNotCreated makes the
  // player without asking. No callback means that no page waits, so a failed look-up stays silent.
  Start(
      LookUp([this] { GameAccount::IsSignedIn() ? CheckOnSocialUserAuthenticated() : ShowCreateUserPage(); }, nullptr));
}

void QMUserProfileManager::OnFirstFrame() {
  AddButtonListener();
  AddFriendRequestListener();
  // Somebody has accepted, or left: whoever looks at the list, or at their chat, sees it at once.
  platform::PushMessages::OnReceived.Add(this, [this](const platform::PushMessages::Message&) {
    // Messages of whatever kind arrive here; friends that are loaded already spare the exchange.
    if (QMUserProfileData::PlayerFriends.IsEmpty()) GetFriendsList();
  });
  if (!DataManager::Instance) return;
  // The listener set up above may have come before there was an id. PlayerFound is raised once the
  // id is in the record, and the listener is then set up again.
  DataManager::Instance->PlayerFound.Add(this, &QMUserProfileManager::AddFriendRequestListener);
  auto& refresh = DataManager::Instance->OnUIUpdate;
  refresh.Add(this, &QMUserProfileManager::UpdatePlayerGoldCoinCount);
  refresh.Add(this, &QMUserProfileManager::CheckUpdateStarCount);
  refresh.Add(this, &QMUserProfileManager::CheckUpdateLevelCount);
  // Whoever is not created yet gets the same updates later, at the end of GetPlayerFromDB or
  // AddNewPlayerToDB.
  if (!Record().IsPlayerUserCreated) return;
  UpdateUI();
  // BecomeUser saves IsPlayerUserCreated before the service has answered. A game that was closed
  // in between comes back here without an id and asks for it again; a device that was not
  // registered is made up for in the same way.
  if (PlayerID.empty())
    Start(AddNewPlayerToDB());
  else if (!Record().IsPlayerDeviceRegistered)
    Start(AddPlayerDeviceIDToDB());
  GetPlayerRank();
  SetFriendsList();
  GetOurFriendRequest();
  UpdatePlayerGoldCoinCount();
  UpdatePlayerLocation();
  UpdatePlayerADBlockUser();
  GetPlayerChallengeInfo();
  GetPlayerIsAdmin();
  if (ChatManager::Instance) ChatManager::Instance->Initialize();
}

void QMUserProfileManager::AddButtonListener() {
  using Manager = QMUserProfileManager;
  const std::pair<const Ref<engine::Button>&, void (Manager::*)()> tabs[] = {
      {OpenFriendsTabButton, &Manager::OpenFriendsTabPanel},
      {OpenFindFriendsTabButton, &Manager::OpenFindFriendsTabPanel},
      {OpenRequestFriendsTabButton, &Manager::OpenRequestFriendsTabPanel},
      {OpenRankWorldTabButton, &Manager::OpenRankWorldTabPanel},
      {OpenRankCountryTabButton, &Manager::OpenRankCountryTabPanel},
      {OpenRankStateTabButton, &Manager::OpenRankStateTabPanel},
      {OpenRankCityTabButton, &Manager::OpenRankCityTabPanel},
      {OpenRankFriendsTabButton, &Manager::OpenRankFriendsTabPanel},
      {OpenFindFriendsWorldTabButton, &Manager::OpenFindFriendsWorldTabPanel},
      {OpenFindFriendsCountryTabButton, &Manager::OpenFindFriendsCountryTabPanel},
      {OpenFindFriendsStateTabButton, &Manager::OpenFindFriendsStateTabPanel},
      {OpenFindFriendsCityTabButton, &Manager::OpenFindFriendsCityTabPanel},
      {OpenFriendsWorldTabButton, &Manager::OpenFriendsWorldTabPanel},
      {OpenFriendsCountryTabButton, &Manager::OpenFriendsCountryTabPanel},
      {OpenFriendsStateTabButton, &Manager::OpenFriendsStateTabPanel},
      {OpenFriendsCityTabButton, &Manager::OpenFriendsCityTabPanel},
  };
  // A new tab needs only its row in the table above. The two buttons below belong to another
  // player's profile page and are bound one by one.
  for (const auto& [button, open] : tabs) Bind(this, button, open);
  Bind(this, OtherUserAddFriendButton, &Manager::OtherUserProfilePageAddFriend);
  Bind(this, OtherUserRemoveFriendButton, &Manager::OtherUserProfilePageRemoveFriend);
}

// Who plays here: the service knows the device, or makes a new player

void QMUserProfileManager::CheckOnPlayerNotCreated(std::function<void()> callback) {
  // Runs only when the service doesn't know the device. Without a signed-in account the player
  // keeps the name that the manager holds, such as the one by chance from OnCreated.
  const auto create = [this] {
    if (GameAccount::IsSignedIn()) TakeSignedInUser();
    BecomeUser();
  };
  Start(LookUp(create, std::move(callback)));
}

// whenUnknown runs if the service doesn't know the device. The callback belongs to a page that
// waits, and runs after either answer, but not when the reply is empty or another exchange is
// under way. Both are taken by value, as they are needed after the wait.
engine::Routine QMUserProfileManager::LookUp(std::function<void()> whenUnknown, std::function<void()> callback) {
  if (IsFetchingPlayerInfo) {
    Info("TQ : ALREADY FETCHING PLAYER INFO");
    co_return;
  }
  IsFetchingPlayerInfo = true;
  const WebExchange::Reply reply =
      co_await WebExchange::Post(DatabaseLink::URLCheckPlayerDeviceIDIsInDBLink, {{"DeviceID", platform::Device::Id()}},
                                 {"CHECKING DEVICE ID IN DB", "HTTP", "", "CHECK PLAYER DEVICE ID"});
  // Cleared before the next exchange is started below, because that one sets the flag for itself;
  // clearing it later would end the wait in OpenOnceKnown too early.
  IsFetchingPlayerInfo = false;
  if (reply.text.empty()) {
    if (callback) DataManager::Instance->NoInternetPopUp.Raise();  // somebody waits for a page
    co_return;
  }
  if (reply.text == "ID Does Not Exist") {
    whenUnknown();
  } else {
    PlayerID = reply.text;
    Start(GetPlayerFromDB());
  }
  if (callback) callback();
}

engine::Routine QMUserProfileManager::GetPlayerFromDB() {
  IsFetchingPlayerInfo = true;
  const WebExchange::Reply reply =
      co_await WebExchange::Post(DatabaseLink::URLGetPlayerFromDBLink, {{"PlayerID", PlayerID}},
                                 {"FETCHING PLAYER FROM DB", "HTTP", "GET PLAYER FROM BD "});
  IsFetchingPlayerInfo = false;
  const std::optional<PlayerRow> player = ReadPlayer(reply.text);
  if (reply.IsGood()) Info("TQ : GET PLAYER FROM BD RESPONSE TEXT " + (player ? player->PlayerID : "without a player"));
  // Without a readable row the record stays as it was, and none of the updates below run.
  if (!player) co_return;
  UserData& record = Record();
  record.PlayerUserName = player->PlayerUserName;
  record.PlayerUserID = player->PlayerUserID;
  record.PlayerID = PlayerID;
  record.PlayerUserImage = player->PlayerAvatar;
  record.PlayerStarCount = player->PlayerStarCount;
  record.PlayerLevelCount = player->PlayerLevelCount;
  // The service found this player by the device, so the device needs no registration of its own.
  record.IsPlayerUserCreated = record.IsPlayerDeviceRegistered = true;
  UTF::UtilityData::bIsAdmin = player->IsAdmin;
  // The record is complete and saved before PlayerFound is raised, so that its listeners find the
  // id there. UpdateUI also has to wait until now, since it copies the record into the manager.
  Save();
  DataManager::Instance->PlayerFound.Raise();
  MakeFriendOfWhoInvited();
  UpdateUI();
  GetPlayerRank();
  GetFriendsList();
  GetOurFriendRequest();
  UpdatePlayerGoldCoinCount();
  UpdatePlayerLocation();
  UpdatePlayerADBlockUser();
  if (ChatManager::Instance) ChatManager::Instance->Initialize();
}

// PlayerID is not looked at first: started for a player who has an id, this would ask the service
// for another one. On an empty reply nothing changes, and OnFirstFrame of the next run tries
// again.
engine::Routine QMUserProfileManager::AddNewPlayerToDB() {
  IsFetchingPlayerInfo = true;
  const WebExchange::Reply reply = co_await WebExchange::Post(
      DatabaseLink::URLAddNewPlayerToDBLink, {{"PlayerUserID", PlayerUserID}, {"PlayerUserName", PlayerUserName}},
      {"ADDING USER TO DB"});
  IsFetchingPlayerInfo = false;
  if (reply.text.empty()) co_return;
  PlayerID = Record().PlayerID = reply.text;
  Record().IsPlayerUserCreated = true;
  Save();
  DataManager::Instance->PlayerFound.Raise();
  MakeFriendOfWhoInvited();
  UpdateUI();
  // LookUp asks by device, so the new id has to be tied to this one. If that fails,
  // IsPlayerDeviceRegistered stays false and OnFirstFrame tries again.
  Start(AddPlayerDeviceIDToDB());
  // The service has a name so far. What the record holds doesn't count as a change, so all of it is told.
  UpdatePlayerInDB();
  GetPlayerRank();
  UpdatePlayerGoldCoinCount();
  UpdatePlayerLocation();
  UpdatePlayerADBlockUser();
}

engine::Routine QMUserProfileManager::AddPlayerDeviceIDToDB() {
  // A copy, because the record may belong to another player when the reply comes. The flag must
  // then stay as it is, since it would speak for the wrong player.
  const std::string player = Record().PlayerID;
  const WebExchange::Reply reply = co_await WebExchange::Post(
      DatabaseLink::URLAddPlayerDeviceIDInDBLink, {{"PlayerID", player}, {"DeviceID", platform::Device::Id()}},
      {.name = "ADDING DEVICE ID IN DB", .answer = "ADD PLAYER DEVICE ID"});
  if (reply.text != "Successful" || Record().PlayerID != player) co_return;
  Record().IsPlayerDeviceRegistered = true;
  Save();
}

// Pages of friends need the id. Who has none yet gets it now, and then the page.
engine::Routine QMUserProfileManager::OpenOnceKnown(void (QMUserProfileManager::*open)()) {
  // A look-up that is under way is waited for instead of adding a second player. This relies on
  // AddNewPlayerToDB setting the flag before Until looks at it for the first time.
  if (!IsFetchingPlayerInfo) Start(AddNewPlayerToDB());
  co_await engine::Until([this] { return !IsFetchingPlayerInfo; });
  // The flag is cleared after a failure too, so only the id tells whether the page can open.
  if (PlayerID.empty())
    DataManager::Instance->NoInternetPopUp.Raise();
  else
    (this->*open)();
}

void QMUserProfileManager::MakeFriendOfWhoInvited() {
  GameData& game = DataManager::Instance->gameData;
  // Both ways to an id lead here, as a friendship needs the player's own id. submited makes the
  // invitation count once, however often the player is found again.
  if (game.referredPlayerId.empty() || game.submited) return;
  game.submited = true;  // in one save with the open step
  DataManager::Instance->AddFriendInDB(game.referredPlayerId);
  DataManager::Instance->SaveGameData();
}

// A name for whoever is not signed in

void QMUserProfileManager::ShowCreateUserPage() {
  SetShown(CreateUserPage, true);
  if (GameAccount::IsSignedIn()) TakeSignedInUser();
  // Written after TakeSignedInUser, so the field offers the account's name if there is one, and
  // otherwise the name so far.
  if (CreateUserNameInputField) CreateUserNameInputField->Write(PlayerUserName);
  SetShown(CreateUserSignInButton, true);
}
void QMUserProfileManager::CreateNewUser() {
  // An empty field keeps the name that the manager has already.
  if (CreateUserNameInputField && !CreateUserNameInputField->Typed().empty())
    PlayerUserName = WebExchange::AsField(CreateUserNameInputField->Typed());
  SetShown(CreateUserPage, false);
  BecomeUser();
}

void QMUserProfileManager::OnClickUserAuthenticate() { Start(SignIn()); }
engine::Routine QMUserProfileManager::SignIn() {
  // With any other result the page stays open, and the player can still go on with a typed name.
  if (co_await GameAccount::SignIn(true) != GameAccount::SignInStatus::Success) co_return;
  SetShown(CreateUserPage, false);
  CheckOnSocialUserAuthenticated();
}
void QMUserProfileManager::CheckOnSocialUserAuthenticated() {
  TakeSignedInUser();
  BecomeUser();
}

void QMUserProfileManager::TakeSignedInUser() {
  PlayerUserID = GameAccount::Id();
  PlayerUserName = WebExchange::AsField(GameAccount::Name());
}
// Under the manager's name. The service may still have to be told.
void QMUserProfileManager::BecomeUser() {
  // The manager's fields go into the record before UpdateUI, because SetUserData copies them back
  // from there: the other way round, the old name would replace the new one.
  Record().PlayerUserID = PlayerUserID;
  Record().PlayerUserName = PlayerUserName;
  Record().IsPlayerUserCreated = true;
  Save();
  UpdateUI();
  Start(AddNewPlayerToDB());
}

// What the pages show of the player

void QMUserProfileManager::UpdateUI() {
  // Must come first, as the texts and the picture below show the fields that it renews.
  SetUserData();
  const std::string levels = LevelsOfAll(PlayerLevelCount);
  for (const Ref<engine::Text>& text : {MainMenuUserNameText, ProfileUserNameText, FriendsPageUserNameText})
    Write(text, PlayerUserName);
  for (const Ref<engine::Text>& text : {ProfileUserIDText, FriendsPageUserIDText}) Write(text, PlayerID);
  Write({MainMenuUserStarCountText, ProfileUserStarCountText}, PlayerStarCount);
  for (const Ref<engine::Text>& text : {MainMenuUserLevelCompletedText, ProfileUserLevelCompletedText})
    Write(text, levels);
  for (const Ref<engine::Picture>& picture : {MainMenuUserImage, ProfileUserImage})
    if (picture && QMUserProfileImages::Instance) {
      picture->Show(QMUserProfileImages::Instance->GetUserProfileImages(PlayerUserImageIndex));
      // After Show, so that the size is that of the new picture.
      picture->TakeOwnSize();
    }
  UpdatePlayerCountryText();
  UpdatePlayerRankGlobalText();
}

void QMUserProfileManager::SetUserData() {
  UserData& record = Record();
  // Catches up for a player who was created without an account and has signed in since.
  if (record.PlayerUserID.empty() && GameAccount::IsSignedIn()) {
    record.PlayerUserID = GameAccount::Id();
    Save();
  }
  if (record.PlayerUserName.empty()) record.PlayerUserName = NameByChance();
  PlayerID = record.PlayerID;
  PlayerUserName = record.PlayerUserName;
  PlayerUserID = record.PlayerUserID;
  PlayerUserImageIndex = record.PlayerUserImage;
  PlayerStarCount = record.PlayerStarCount;
  PlayerLevelCount = record.PlayerLevelCount;
  DataManager& manager = *DataManager::Instance;
  // What the record holds may lag behind the game on this device: with 40 stars in the record and
  // 45 in gameData, the counts are renewed and the service is told. Equal counts cost no exchange.
  if (manager.gameData.TotalStarCount == PlayerStarCount && manager.GetTotalLevelsCompleted() == PlayerLevelCount)
    return;
  UpdatePlayerLevelCount();
  UpdatePlayerStarCount();
  UpdatePlayerInDB();
}

void QMUserProfileManager::UpdatePlayerInDB() {
  // Between the look-up and its player the manager has an id and no name yet: the service would lose the old one.
  if (PlayerID.empty() || !Record().IsPlayerUserCreated) return;
  // The ranks were fetched with the old stars, so the pages have to ask for them anew.
  QMUserProfileData::ForgetRanks();
  // Nobody waits for the reply, and the pages go on with what the manager holds. The whole profile
  // is sent and not just the change, so all these fields must be filled by now.
  WebExchange::Post(DatabaseLink::URLUpdatePlayerInDBLink,
                    {{"PlayerID", PlayerID},
                     {"PlayerUserID", PlayerUserID},
                     {"PlayerUserName", PlayerUserName},
                     {"PlayerAvatar", ToText(PlayerUserImageIndex)},
                     {"PlayerStarCount", ToText(PlayerStarCount)},
                     {"PlayerLevelCount", ToText(PlayerLevelCount)}},
                    {"UPDATING USER IN DB"});
}

// For the pages of friends

void QMUserProfileManager::SendNotification(std::string ReceiverPlayerID, NotificationRequestType requestType) {
  // Without a push manager the notice is dropped, and the action it tells of stands all the same.
  if (!QMPushManager::Instance) return;
  NotificationData notice;
  notice.ReceiverPlayerID = std::move(ReceiverPlayerID);
  notice.SenderPlayerName = Record().PlayerUserName;
  notice.RequestType = requestType;
  QMPushManager::Instance->SendNotification(std::move(notice));
}
void QMUserProfileManager::ShowLoadingAnimation() { SetShown(FriendsPageLoadingAnimation, true); }
void QMUserProfileManager::HideLoadingAnimation() { SetShown(FriendsPageLoadingAnimation, false); }

}  // namespace ZARN_QOX
