/*
 * Draws the friends and the chosen chat from ChatManager's lists and the saved history, and sends
 * what is typed. OnEnabled subscribes to ChatManager's events, and OnFirstFrame builds the rows
 * and selects a friend. Select sets the choice in ChatManager, which the other methods read. A
 * sent text is not drawn directly: Deliver puts it in the cloud, ChatManager hears and saves it,
 * and its event makes this screen read the file again. Row i belongs to friend i, so a change of
 * friends rebuilds all rows.
 */
#include "social/chat/ChatScreenManager.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Scenes.h"
#include "engine/ScrollView.h"
#include "engine/TextField.h"
#include "platform/Documents.h"
#include "services/BannerAdsManager.h"
#include "social/QMUserProfileManager.h"
#include "social/chat/ChatHistory.h"
#include "social/chat/ChatManager.h"
#include "social/chat/ChatNotificationManager.h"
#include "social/chat/ChatSearchFriends.h"
#include "social/chat/ChatUIManager.h"
#include "social/chat/FriendsButtonCreator.h"
#include "social/chat/MessageContainer.h"
#include "social/profiles/QMUserProfileData.h"
#include "social/webservice/QMPushManager.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"

COMPONENT(ZARN_QOX::ChatScreenManager)

using QM_Common::SetShown;

namespace ZARN_QOX {

namespace {
ChatManager& Chats() { return *ChatManager::Instance; }
}  // namespace

void ChatScreenManager::OnEnabled() {
  ChatManager& chats = Chats();
  // From here on MarkMessagesAsSeen does its work; before, it returns at once.
  chats.InsideChat = true;
  if (QMPushManager::Instance) QMPushManager::Instance->HideNoticeOfMessages();
  chats.LoadCurrentUserMessages.Add(this, &ChatScreenManager::LoadTheCurrentMessages);
  chats.UpdateUnseenMessages.Add(this, &ChatScreenManager::UpdateUnseenMessagesUI);
  chats.OnLastMessageTimeUpdated.Add(this, &ChatScreenManager::UpdateLastMessageTimeUI);
  chats.AddRecentFriends.Add(this, &ChatScreenManager::AddRecentTimeFriends);
}
void ChatScreenManager::OnDisabled() {
  // When everything is torn down, ChatManager may be gone before this screen.
  if (!ChatManager::Instance) return;
  ChatManager& chats = Chats();
  chats.InsideChat = false;
  chats.LoadCurrentUserMessages.Remove(this);
  chats.UpdateUnseenMessages.Remove(this);
  chats.OnLastMessageTimeUpdated.Remove(this);
  chats.AddRecentFriends.Remove(this);
  chats.FriendsChanged.Remove(this);
}
void ChatScreenManager::OnDestroyed() {
  if (BannerAdsManager::Instance) BannerAdsManager::Instance->HideBannerAd();
}
void ChatScreenManager::UnloadChat() { engine::Scenes::Unload(Owner().GetScene().name); }

void ChatScreenManager::OnFirstFrame() {
  QM_Common::Bind(this, sendButton, &ChatScreenManager::Send);
  if (InputField) InputField->submit.Add(this, [this] { Send(); });
  Chats().Initialize();
  // With nobody chosen, ListFriends treats the friend of the last visit like the others. Otherwise
  // their waiting messages would neither show a count nor bring them among the recent ones.
  Chats().selectedUserId.clear();
  ListFriends();
  // Needs the rows and the tab that ListFriends has set up, as only visible rows count.
  if (const int first = FirstInSight(); first >= 0) Select(first);
  // Subscribed after Initialize, whose own FriendsChanged would otherwise build the rows a second
  // time.
  Chats().FriendsChanged.Add(this, &ChatScreenManager::FollowFriends);
  // Others may have gone, or have removed the player.
  if (!Chats().userId.empty() && UTF::UtilityClass::IsConnectedToInternet())
    QMUserProfileData::FetchFriends(Chats().userId);
}

// Friends

void ChatScreenManager::ListFriends() {
  // Rows are made anew and not moved, since the click of each one holds its friend's place.
  for (const Ref<FriendsButtonCreator>& row : FriendsButtonCreators) row->Owner().Destroy();
  FriendsButtonCreators.Clear();
  const int count = Chats().otherUserIds.Count();
  engine::Log::Info("Length : " + engine::ToText(count));
  for (int i = 0; i < count; ++i) AddFriend(i);
  UpdateUnseenMessagesUI();  // whoever has written is a recent friend, also the one whose chat is opened now
  if (!chatSearchFriends) return;
  // Some of the recent ones may be no friends any more.
  const List<std::string>& recent = DataManager::Instance->chatData.RecentFriends;
  // The recent tab opens only if it has somebody to show; otherwise all friends are listed.
  if (recent.IndexWhere([](const std::string& id) { return Chats().otherUserIds.Has(id); }) >= 0)
    chatSearchFriends->RecentChatPerson();
  else
    chatSearchFriends->AllFriends();
}

// What was typed for somebody who is no friend any more must not reach the next one.
void ChatScreenManager::FollowFriends() {
  // Runs first because the old rows no longer fit the places, and FirstInSight below looks at the
  // new ones.
  ListFriends();
  // If the chosen friend is still there, the choice and the half-typed text stay untouched.
  if (Chats().otherUserIds.Has(Chats().selectedUserId)) return;
  if (InputField) InputField->Write("");
  if (const int first = FirstInSight(); first >= 0) return Select(first);
  // Who has nobody to write to is shown where friends are found, as at the chat's entrance.
  UnloadChat();
  if (auto* people = engine::Scenes::Find<QMUserProfileManager>()) people->ShowUserFriendsPage();
}

// Whoever answers at once means somebody whom they see: the first one, but before all others one who has written.
int ChatScreenManager::FirstInSight() const {
  // Goes through the rows in the order of the holder, which the tabs change, and not in the order
  // of friends. With P, Q and R visible and two unseen messages from R, it gives R's place; with
  // none unseen, P's.
  std::string first;
  for (const Ref<Object>& row : friendsButtonCreatorObj->Children()) {
    const auto* const some = row->Get<FriendsButtonCreator>();
    // Rows that the current tab hides are passed over, even if their friend has written.
    if (!some || !row->IsSetActive()) continue;
    if (Chats().GetUnseenMessageCount(some->playerID) > 0) return Chats().otherUserIds.IndexOf(some->playerID);
    if (first.empty()) first = some->playerID;
  }
  // When no row is visible there is no place to give, so callers check for a negative result.
  return Chats().otherUserIds.IndexOf(first);
}

void ChatScreenManager::AddFriend(int index) {
  const std::string& id = Chats().otherUserIds[index];
  Object& row = Object::Copy(friendsButtonCreator->Owner(), friendsButtonCreatorObj.Get());
  auto& button = *row.Get<FriendsButtonCreator>();
  // Has to come before the time is shown below, because UpdateLastMessageTimeUI finds the row in
  // this list.
  FriendsButtonCreators.Add(&button);
  QM_Common::Write(button.FriendName, GetPlayerName(index));
  button.playerName = GetPlayerName(index);
  button.playerID = id;
  button.playerAvatarId = GetPlayerAvator(index);
  button.SetProfileImg();
  QM_Common::Bind(this, button.currentButton, [this, index] { Select(index); });
  row.Activate(true);
  // Reverses the view only: friends A, B, C stand as C, B, A in the holder, while
  // FriendsButtonCreators keeps A, B, C.
  row.MoveFirst();
  if (const auto last = Chats().lastMessageTime.find(id); last != Chats().lastMessageTime.end())
    UpdateLastMessageTimeUI(id, last->second);
}

// Expects a valid place. The choice is set first, because loading, marking and SetUI all work from
// it.
void ChatScreenManager::Select(int index) {
  ChatManager& chats = Chats();
  chats.selectedId = index;
  chats.selectedUserId = chats.otherUserIds[index];
  chats.selectedAvator = chats.GetPlayerAvator(index);
  LoadTheCurrentMessages(ChatManager::ChatOf(chats.userId, chats.selectedUserId));
  ShowNewest();
  // Comes before the counts are drawn, so the chosen friend's count is already zero.
  chats.MarkMessagesAsSeen(chats.selectedUserId);
  UpdateUnseenMessagesUI();
  chats.AddLastSeen();
  if (chatUIManager) chatUIManager->SetUI();
}

void ChatScreenManager::UpdateUnseenMessagesUI() {
  ChatManager& chats = Chats();
  for (int i = 0; i < FriendsButtonCreators.Count(); ++i) {
    FriendsButtonCreator& button = *FriendsButtonCreators[i];
    const int count = chats.GetUnseenMessageCount(button.playerID);
    // Two cases change the count. For the chosen friend with messages still unseen, neither
    // applies and the row keeps what it shows.
    if (count == 0) {
      button.DisableMessageCount();
    } else if (button.playerID != chats.selectedUserId) {
      button.EnableMessageCount(count);
      // Each call moves a friend to the front, so a later row ends up ahead: if A and then C have
      // unseen messages, the recent list begins C, A.
      chats.AddRecentFriendsInChat(button.playerID);
    }
    i == chats.selectedId ? button.SetSelected() : button.SetDefault();
  }
}

void ChatScreenManager::UpdateLastMessageTimeUI(std::string friendId, engine::DateTime time) {
  const int index = Chats().otherUserIds.IndexOf(friendId);
  // A time can arrive before the rows exist, as the events are subscribed in OnEnabled and the
  // rows come with the first frame.
  if (FriendsButtonCreators.IsIndex(index)) FriendsButtonCreators[index]->UpdateLastMessageTime(time.Write("hh:mm tt"));
}
void ChatScreenManager::AddRecentTimeFriends(std::string friendId) {
  if (friendId != Chats().userId && chatSearchFriends) chatSearchFriends->AddRecentFriends(std::move(friendId));
}

std::string ChatScreenManager::GetPlayerName(int index) { return Chats().GetPlayerName(index); }
int ChatScreenManager::GetPlayerAvator(int index) { return Chats().GetPlayerAvator(index); }

// Messages

void ChatScreenManager::LoadTheCurrentMessages(std::string chatId) {
  // Draws the whole chat again from its file and not from ChatManager's memory, so a message must
  // be saved before the event that leads here.
  messageContainer->ClearMessages();
  for (const Message& message : ReadHistory(NewContainer::PathOf(chatId)))
    messageContainer->AddMessageUI(message, Chats().userId);
  SetShown(NoMessages, messageContainer->_presenters.IsEmpty());
}

void ChatScreenManager::ShowNewest() {
  if (messageContainer->ScrollView) messageContainer->ScrollView->SetVerticalPosition(0);
}

void ChatScreenManager::Send() {
  const std::string text = InputField->Typed();
  if (text.empty() || Chats().selectedUserId.empty()) return;
  // Cleared before the result is known, so that the next message can be typed; Deliver puts the
  // text back if sending fails.
  InputField->Write("");
  InputField->Focus();  // there may be more to say
  ShowNewest();
  // Deliver gets the ids and the text as copies, since the choice may change while it waits.
  Deliver(this, Chats().userId, Chats().selectedUserId, text);
}

// Also when the screen is closed meanwhile. The message comes back from the cloud into the history, and so into view.
engine::Task<> ChatScreenManager::Deliver(Ref<ChatScreenManager> screen, std::string from, std::string to,
                                          std::string text) {
  // Carries no id of its own: the document's id becomes the MessageId when Hear takes it in.
  engine::Json message = engine::Json::MakeMembers();
  message.Set("message", text);
  message.Set("senderId", from);
  message.Set("receiverId", to);
  message.Set("timestamp", platform::Documents::now);
  message.Set("seenBy", engine::Json::MakeMembers());
  try {
    co_await platform::Documents::Add(ChatManager::MessagesOf(ChatManager::ChatOf(from, to)), message);
  } catch (const std::exception& error) {
    engine::Log::Warning(std::string("a message was not sent: ") + error.what());
    // Without the screen there is no field to put the text back into.
    if (!screen) co_return;
    // The text returns only if the receiver is still a friend and nothing new was typed, which it
    // would overwrite.
    if (const int place = Chats().otherUserIds.IndexOf(to); place >= 0 && screen->InputField->Typed().empty()) {
      // Beside whom it is for: somebody else may have been chosen meanwhile.
      if (Chats().selectedUserId != to) screen->Select(place);
      screen->InputField->Write(text);
    }
    SetShown(screen->NoInternetPopUp, true);
    co_return;
  }
  const ChatNotificationData news{
      .ReceiverPlayerID = to, .SenderPlayerName = DataManager::Instance->userData.PlayerUserName, .message = text};
  // Either way the same notice goes out; the component merely keeps a copy of the data.
  if (screen && screen->chatNotificationManager)
    screen->chatNotificationManager->SendNotification(news);
  else
    ChatNotificationManager::Tell(news);
  // Reached only after a successful send, so a failed one leaves the recent list as it was.
  Chats().AddRecentFriendsInChat(to);
}

}  // namespace ZARN_QOX
