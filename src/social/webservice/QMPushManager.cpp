/*
 * Registers this device's push token with the players' service, sends notices to other players and
 * handles those that arrive. The token and the player's id come at times of their own, so several
 * events lead to SetUpUserData, which passes both to Store once they are there. An outgoing notice
 * first needs the receiver's token from the service. An incoming one clears the lists it makes
 * stale, then plays a sound and may show a banner and a local notification. Banners wait in a
 * queue and are shown one at a time.
 */
#include "social/webservice/QMPushManager.h"

#include <algorithm>
#include <array>

#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Preferences.h"
#include "engine/Text.h"
#include "level/AudioManager.h"
#include "platform/Notices.h"
#include "social/chat/ChatManager.h"
#include "social/profiles/QMUserProfileData.h"
#include "social/webservice/DatabaseLink.h"
#include "social/webservice/WebExchange.h"
#include "state/DataManager.h"
#include "state/LocalizationManager.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::QMPushManager)

namespace ZARN_QOX {

namespace {

constexpr const char* stored = "storedPushToken";  // the preference that keeps what the service was told

// What others are told, with the sender's name, the amount and the currency; and the banner that they see in the game.
struct Notice {
  const char *body, *banner;
};
// The number of a NotificationRequestType is the index here, so a new kind needs its entry at the
// same place in both lists. FriendRequest, for example, is 11 and finds "QM_C_B362".
constexpr std::array<Notice, 14> notices{{
    {"Your friend {0} requests {1} {2}. Please check it now!.", "QM_C_B351"},
    {"Your friend {0} sent {1} {2}. Please claim it now!.", "QM_C_B352"},
    {"Your friend {0} has claimed your gift!! Thank you for sending {1} {2}, You are Great!!!", "QM_C_B353"},
    {"Your friend {0} sent a challenge. Lets beat them!.", "QM_C_B354"},
    {"Your friend {0} has accepted your challenge!.", "QM_C_B355"},
    {"Your friend {0} has declined your challenge!.", "QM_C_B356"},
    {"Your friend {0} is trying the challenge again!.", "QM_C_B357"},
    {"Your friend {0} has won the challenge!.", "QM_C_B358"},
    {"Your friend {0} has lost the challenge!.", "QM_C_B359"},
    {"Your friend {0} has lost the challenge!.", "QM_C_B360"},
    {"{0} has added you as a friend!.", "QM_C_B361"},
    {"{0} has sent you a friend request!.", "QM_C_B362"},
    {"", "QM_C_B398"},  // the chat sends its own
    {"", ""},           // who is removed reads nothing: their game only lists its friends anew
}};
// Stands in for a type name that the enum doesn't know. AskForToken also waits for this key, as a
// sign that the texts are loaded.
constexpr const char* otherBanner = "QM_C_B363";

const engine::Type& Kinds() { return engine::TypeOf<NotificationRequestType>(); }

engine::Task<> Send(NotificationData data) {
  if (data.ReceiverPlayerID.empty()) co_return;
  const auto token =
      co_await WebExchange::Post(DatabaseLink::URLGetPlayerTokenIDLink, {{"PlayerID", data.ReceiverPlayerID}}, {});
  // Without a token there is no device to address, and the notice is dropped.
  if (token.text.empty()) co_return;
  const int kind = static_cast<int>(data.RequestType);
  engine::Web::Form form{{"TokenID", token.text}};
  // A Donate from "Sam" with the amount 5 and the key "Gold" becomes "Your friend Sam sent 5 Gold.
  // Please claim it now!."
  const std::string body = engine::Format(notices.at(static_cast<size_t>(kind)).body,
                                          {data.SenderPlayerName, engine::ToText(data.Amount), data.RequestCoinKey});
  if (!body.empty()) form.emplace_back("Body", body);
  // The receiver compares this name with its own enum, so renaming a kind breaks the exchange with
  // games that still use the old name.
  form.emplace_back("Type", Kinds().NameOf(kind));
  WebExchange::Post(DatabaseLink::URLGetFCMManagerLink, form, {});
}

// Both strings are taken by value, because the coroutine goes on after its caller has returned and
// the originals may change meanwhile.
engine::Task<> Store(std::string player, std::string token) {
  const auto reply = co_await WebExchange::Post(DatabaseLink::URLAddPlayerTokenIDLink,
                                                {{"PlayerID", player}, {"TokenID", token}}, {"ADDING USER TO DB"});
  DataManager& manager = *DataManager::Instance;
  // The account may have changed during the request; the reply then says nothing about the present
  // player and mustn't mark them as added.
  if (!reply.IsGood() || manager.userData.PlayerID != player) co_return;
  engine::Log::Info("TQ : USER ADDED TO DB");
  // AskForToken compares the device's token with this one at the next start.
  engine::Preferences::Set(stored, token);
  manager.userData.IsPlayerAddedToDB = true;
  manager.SaveUserData();
}

}  // namespace

void QMPushManager::OnEnabled() {
  DataManager::Instance->OnUIUpdate.Add(this, &QMPushManager::UpdateUI);
  DataManager::Instance->PlayerFound.Add(this, &QMPushManager::UpdateUI);
}
void QMPushManager::OnDisabled() {
  // DataManager may be gone before this component when the game closes.
  if (!DataManager::Instance) return;
  DataManager::Instance->OnUIUpdate.Remove(this, &QMPushManager::UpdateUI);
  DataManager::Instance->PlayerFound.Remove(this, &QMPushManager::UpdateUI);
}
void QMPushManager::OnFirstFrame() {
  // The handlers are joined before the token is asked for, as the first messages come with it.
  platform::PushMessages::OnNewToken.Add(this, &QMPushManager::OnTokenReceived);
  platform::PushMessages::OnReceived.Add(this, &QMPushManager::OnMessageReceived);
  UTF::UtilityData::NotificationType = platform::PushMessages::Opener();  // for home, which may come before it
  UpdateUI();
  Start(AskForToken());
  platform::Notices::ClearDisplay();
}

// The device's token

engine::Routine QMPushManager::AskForToken() {
  // With the token come the first messages, and banners need their texts.
  co_await engine::Until([] { return LocalizationManager::DictionaryList.contains(otherBanner); });
  // On failure bOnDeviceTokenSet stays down, so nothing is registered unless OnTokenReceived
  // brings a token later.
  try {
    TokenID = co_await platform::PushMessages::Token();
  } catch (const std::exception& error) {
    engine::Log::Warning(std::string("others can't reach this device: ") + error.what());
    co_return;
  }
  bOnDeviceTokenSet = true;
  DataManager& manager = *DataManager::Instance;
  // If "A" was stored and the device now has "B", the mark is taken back, and UpdateUI below
  // registers "B" as for a new player. With equal tokens nothing is sent.
  if (manager.userData.IsPlayerAddedToDB && engine::Preferences::Text(stored) != TokenID) {
    manager.userData.IsPlayerAddedToDB = false;  // the service knows an older one
    manager.SaveUserData();
  }
  UpdateUI();
}
void QMPushManager::OnTokenReceived(std::string token) {
  bOnDeviceTokenSet = true;
  TokenID = std::move(token);
  // This sends nothing until OnSignInCompleted has raised bLoggedIn.
  SetUpUserData();
}

void QMPushManager::UpdateUI() {
  // This runs at each update of the interface, so both conditions are needed to keep it from
  // posting again and again.
  if (!bIsInProcess && !DataManager::Instance->userData.IsPlayerAddedToDB) CheckUserIsInDB();
}
void QMPushManager::CheckUserIsInDB() {
  if (!DataManager::Instance->userData.PlayerID.empty() && !TokenID.empty()) OnSignInCompleted();
}
void QMPushManager::OnSignInCompleted() {
  engine::Log::Info("TQ : SIGN IN COMPLETED");
  bLoggedIn = true;
  SetUpUserData();
}
void QMPushManager::SetUpUserData() {
  const std::string& player = DataManager::Instance->userData.PlayerID;
  if (!bLoggedIn || !bOnDeviceTokenSet || bIsInProcess || TokenID.empty() || player.empty()) return;
  // It stays up after the reply, whether good or not, and in this file only BeginAnew lowers it.
  // After a failure IsPlayerAddedToDB is still false, so the next run tries again.
  bIsInProcess = true;
  Store(player, TokenID);
}
void QMPushManager::BeginAnew() { bLoggedIn = bIsInProcess = false; }

// Notices to others

void QMPushManager::SendNotification(NotificationData data) {
  currentNotificationData = data;
  Send(std::move(data));
}

// Notices from others

void QMPushManager::OnMessageReceived(platform::PushMessages::Message message) {
  const auto fail = [](const char* why) {
    engine::Log::Warning(std::string("TQ : On Message Received Error : ") + why);
  };
  if (message.type.empty()) return fail("it has no type");
  engine::Log::Info("TQ : Received a new message from: " + message.sender +
                    " TYPE : " + engine::Log::FirstLine(message.type));
  const auto is = [&message](NotificationRequestType kind) {
    return message.type == Kinds().NameOf(static_cast<int>(kind));
  };
  const bool isRemoval = is(NotificationRequestType::FriendRemoved);
  if (isRemoval || is(NotificationRequestType::FriendAdded))
    QMUserProfileData::PlayerFriends.Clear();  // there is one less, or one more
  if (isRemoval) return;
  // Searching for a part of the name catches all seven kinds of challenge, from the first call to
  // ChallengeFriendsQuit.
  if (message.type.find("ChallengeFriends") != std::string::npos)
    QMUserProfileData::PlayerChallengeHistory.Clear();  // one of them goes on
  const bool isChat = is(NotificationRequestType::Chat);
  // A message from somebody who is no longer a friend ends here, before any sound or banner.
  if (isChat && ChatManager::Instance && ChatManager::Instance->formerFriends.contains(message.sender)) return;
  QM_Common::PlaySound(Sounds, isChat ? 1 : 0);
  // Whoever looks at their chats sees the message there.
  if (!isChat || !ChatManager::Instance || !ChatManager::Instance->InsideChat) {
    if (!message.isOpened) UTF::UtilityData::NotificationType = message.type;
    SendInGameNotification(message.type);
  }
  // A message that the player has opened needs no local notification with the same text.
  if (message.isOpened) return;
  if (message.body.empty()) return fail("it has no text");
  SendLocalNotification(message.title, message.body);
}

void QMPushManager::SendInGameNotification(std::string typeName) {
  int kind = 0;
  const bool isKnown = Kinds().ValueOf(typeName, kind);
  SendCustomInGameNotification(isKnown ? notices.at(static_cast<size_t>(kind)).banner : otherBanner);
}
// Only waiting texts are compared. The one on screen has left the queue, so the same text can wait
// once more behind it.
void QMPushManager::SendCustomInGameNotification(std::string text) {
  // Ten messages are told once: ten banners would take a minute.
  if (!std::ranges::count(InGameNotifications, text)) InGameNotifications.push_back(std::move(text));
  ShowInGameNotification();
}

void QMPushManager::ShowInGameNotification() {
  constexpr float seconds = 6;
  // Show and Hide call each other until the queue is empty. Three texts that come at once appear
  // after about 0, 6 and 12 seconds, and the last goes at 18.
  if (InGameNotifications.empty() || IsShowingInGameNotifications) return;
  IsShowingInGameNotifications = true;
  onScreen = std::move(InGameNotifications.front());
  InGameNotifications.pop_front();
  // The key is translated only here, because the queue and HideNoticeOfMessages compare keys, not
  // translated texts.
  if (InGameNotificationText) InGameNotificationText->Write(LocalizationManager::Localize(onScreen));
  if (InGameNotificationObject) InGameNotificationObject->Activate(true);
  CallLater(&QMPushManager::HideInGameNotification, seconds);
}
void QMPushManager::HideInGameNotification() {
  IsShowingInGameNotifications = false;
  if (InGameNotificationObject) InGameNotificationObject->Activate(false);
  ShowInGameNotification();
}
void QMPushManager::HideNoticeOfMessages() {
  const char* const text = notices.at(static_cast<size_t>(NotificationRequestType::Chat)).banner;
  std::erase(InGameNotifications, text);
  // onScreen keeps its key after the banner has gone, so the key alone doesn't prove that it is
  // still visible.
  if (!IsShowingInGameNotifications || onScreen != text) return;
  // The old timer would otherwise hide the next banner before its six seconds are over.
  CancelCalls(&QMPushManager::HideInGameNotification);
  HideInGameNotification();
}

void QMPushManager::SendLocalNotification(std::string title, std::string text) {
  constexpr const char* channel = "channel_id";
  // Android shows a notice only on a registered channel, so this comes before Schedule.
  platform::Notices::Register({channel, "Channel Name", "Channel Description"});
  platform::Notices::Schedule({.title = std::move(title),
                               .text = std::move(text),
                               .time = engine::DateTime::Now().AddSeconds(1),
                               .channel = channel});
}

}  // namespace ZARN_QOX
