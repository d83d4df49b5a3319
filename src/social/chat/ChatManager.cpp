/*
 * Takes what friends write out of a cloud mailbox into a history for each chat, and tells the
 * screen what changed. Initialize turns the fetched friends into places in the parallel lists, and
 * AddFriend starts a listener that hands documents to Hear. Hear saves the new messages first,
 * then counts them as received, unseen or unmarked and raises the events. MarkMessagesAsSeen
 * writes the player's mark, and a later Hear that finds both marks removes the document. Places
 * shift when a friend goes, so whatever must last is held by friend id.
 */
#include "social/chat/ChatManager.h"

#include <algorithm>
#include <stdexcept>

#include "engine/Class.h"
#include "engine/Fonts.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "platform/UniqueId.h"
#include "social/chat/ChatHistory.h"
#include "social/profiles/QMUserProfileData.h"
#include "state/DataManager.h"

COMPONENT(ZARN_QOX::ChatManager)

namespace ZARN_QOX {

namespace Documents = platform::Documents;

namespace {

// A time that can't be must not hide the messages behind it.
std::string TimeOf(const Documents::Document& message) {
  try {
    // Hear stores this text as SendTime, and AddFriend reads it back at the next start.
    return engine::DateTime::Local(message.fields["timestamp"].Long()).Write();
  } catch (const std::out_of_range&) {
    return engine::DateTime::Now().Write();
  }
}

// As much as the field takes. A changed copy of the game sends what it likes, and drawing that would take minutes.
std::string TextOf(const Documents::Document& message) {
  // What is cut here is also missing from the saved history, as Hear stores this text.
  return std::string(engine::Fonts::Fitting(message.fields["message"].Text(), 500));
}

// A sent message starts with an empty seenBy, so the sender has to mark their own message too
// before it can be removed.
bool HasSeen(const Documents::Document& message, const std::string& player) {
  return message.fields["seenBy"][player].Flag();
}

// What can't be written now is written when the chat is looked at again.
engine::Task<> Try(engine::Task<> change) {
  // Callers start this task without waiting for it, so a failure has to end here.
  try {
    co_await change;
  } catch (const std::exception& error) {
    engine::Log::Warning(std::string("a message stays in the cloud: ") + error.what());
  }
}

}  // namespace

// Puts the smaller id first, so that both devices arrive at the same chat: "b7" with "a3" and "a3"
// with "b7" both give "a3_b7". The cloud path, the file name and the key of chatListeners rest on
// this.
std::string ChatManager::ChatOf(const std::string& one, const std::string& other) {
  const auto& [first, second] = std::minmax(one, other);
  return first + "_" + second;
}

// May run again at any time: friends who are known already only get their name and avatar
// refreshed.
void ChatManager::Initialize() {
  const std::string& player = DataManager::Instance->userData.PlayerID;
  // Forget clears userId as well, so the new id can only be set after it.
  if (player != userId) Forget();
  userId = player;
  if (userId.empty()) return;
  List<std::string> ids, names;
  List<int> avatars;
  DataManager::Instance->GetFriendsData(ids, names, avatars);
  engine::Log::Info("Lennn :" + engine::ToText(ids.Count()));
  // Only a longer list raises FriendsChanged below. A friend's new name alone does not.
  const int before = otherUserIds.Count();
  for (int i = 0; i < ids.Count(); ++i)
    if (platform::IsPlainId(ids[i]))
      AddFriend(ids[i], names[i], avatars[i]);
    else
      engine::Log::Warning("a friend has no chat: their id names no file");
  if (otherUserIds.Count() != before) FriendsChanged.Raise();
}

// Removes those who are gone, then lets Initialize add the new ones. When both happen,
// FriendsChanged is raised twice, each time with lists that fit together.
void ChatManager::FollowFriends() {
  const int before = otherUserIds.Count();
  // Runs backwards because RemoveFriend closes the gap: when place 1 of 4 goes, places 2 and 3
  // move down, and both have been checked by then.
  for (int i = before - 1; i >= 0; --i)
    if (!QMUserProfileData::PlayerFriends.Find(otherUserIds[i])) RemoveFriend(i);
  if (otherUserIds.Count() != before) {
    // The place is looked up again by id: with C chosen at place 2 of A, B, C, the loss of A makes
    // it 1. When the chosen friend is the one who left, it is no valid place, so users of
    // selectedId must check it.
    selectedId = otherUserIds.IndexOf(selectedUserId);
    FriendsChanged.Raise();
    UpdateUnseenMessages.Raise();
  }
  Initialize();
}
// Takes the friend out of all places and maps at once, as one list left behind would give the
// later friends a wrong name or history. The ids in receivedMessages stay.
void ChatManager::RemoveFriend(int index) {
  // A copy, because the list entry is gone before the id is last used.
  const std::string friendId = otherUserIds[index];
  // AddFriend takes an entry here as proof that the friend has a place. Left behind, it would make
  // a returning friend look known and lead to a place that doesn't exist.
  chatListeners.erase(ChatOf(userId, friendId));
  messages.erase(messages.begin() + index);
  otherUserIds.RemoveAt(index);
  playerNames.RemoveAt(index);
  playerAvator.RemoveAt(index);
  unseenMessageIds.erase(friendId);
  unmarked.erase(friendId);
  lastMessageTime.erase(friendId);
  formerFriends.insert(friendId);
}

// Appends one entry to each parallel list, so the new friend's place is the same in all of them.
void ChatManager::AddFriend(const std::string& friendId, const std::string& name, int avatar) {
  const std::string chat = ChatOf(userId, friendId);
  if (chatListeners.contains(chat)) {
    const int known = otherUserIds.IndexOf(friendId);  // perhaps by another name
    playerNames[known] = name;
    playerAvator[known] = avatar;
    return;
  }
  otherUserIds.Add(friendId);
  formerFriends.erase(friendId);
  playerNames.Add(name);
  playerAvator.Add(avatar);
  NewContainer& history = *messages.emplace_back(std::make_shared<NewContainer>(chat));
  // An empty history or an unreadable time leaves the friend without an entry, and then no time is
  // shown for them.
  if (engine::DateTime last;
      !history.messages.IsEmpty() && engine::DateTime::Read(history.messages.Last().SendTime, last))
    lastMessageTime[friendId] = last;
  // Listening comes last, since Hear needs the friend's place in otherUserIds and messages. The
  // callback keeps the id and not the place, which may shift.
  chatListeners[chat] = Documents::Listen(this, MessagesOf(chat), "timestamp",
                                          [this, friendId](const auto& documents) { Hear(friendId, documents); });
}

// Gets the documents of one chat, among them ones it has had before. A friend's message m1 is
// first saved, put among the unseen and listed for marking. When it comes again with both marks,
// it is not saved twice but removed from the cloud.
void ChatManager::Hear(const std::string& friendId, const List<Documents::Document>& documents) {
  const int index = otherUserIds.IndexOf(friendId);
  List<Message> fresh;
  for (const Documents::Document& document : documents) {
    // Known messages are skipped only for saving. The second loop still looks at their marks.
    if (receivedMessages.contains(document.id)) continue;
    Message& message = fresh.Add(Message());
    message.MessageId = document.id;
    message.Sender = document.fields["senderId"].Text();
    message.Content = TextOf(document);
    message.SendTime = TimeOf(document);
  }
  // Saving comes before everything else: after a failure no id is in receivedMessages and nothing
  // new is listed for marking, so the next call tries the same messages again.
  if (!messages[static_cast<size_t>(index)]->AddMessages(fresh)) return;  // there is no room: they stay in the cloud

  List<std::string>& unseen = unseenMessageIds[friendId];
  List<std::string>& toMark = unmarked[friendId];
  // Built anew from the marks in the cloud, so a mark that failed to be written is listed again.
  toMark.Clear();
  for (const Documents::Document& document : documents) {
    // The insertion succeeds only the first time an id is met, which keeps a message that was read
    // here from being counted as unseen again.
    const bool isNew = receivedMessages.insert(document.id).second, isSeen = HasSeen(document, userId);
    if (!isSeen) toMark.Add(document.id);
    // The player's own messages need the mark but are never unseen.
    if (isNew && !isSeen && document.fields["senderId"].Text() != userId) unseen.AddOnce(document.id);
    if (isSeen && HasSeen(document, friendId))
      Try(Documents::Remove(MessagesOf(ChatOf(userId, friendId)) + "/" + document.id));
  }
  // Events come after the lists are complete, because their listeners read the counts and the
  // history straight away.
  if (!fresh.IsEmpty()) {
    engine::DateTime& last = lastMessageTime[friendId];
    engine::DateTime::Read(fresh.Last().SendTime, last);
    OnLastMessageTimeUpdated.Raise(friendId, last);
    AddRecentFriends.Raise(friendId);
    // Redraws the chosen chat, whoever has written. The check is needed as selectedId may be no
    // place after a friend was removed.
    if (otherUserIds.IsIndex(selectedId)) LoadCurrentUserMessages.Raise(ChatOf(userId, otherUserIds[selectedId]));
    if (selectedUserId == friendId) MarkMessagesAsSeen(friendId);
  }
  UpdateUnseenMessages.Raise();
}

void ChatManager::MarkMessagesAsSeen(std::string friendId) {
  // selectedUserId outlives the chat screen, so without this check messages would be marked as
  // seen while nobody looks at them.
  if (!InsideChat) return;
  // The list isn't cleared here: the next Hear builds it anew, and a mark written twice is the
  // same mark.
  for (const std::string& id : unmarked[friendId])
    Try(Documents::Update(MessagesOf(ChatOf(userId, friendId)) + "/" + id, "seenBy/" + userId, true));
  unseenMessageIds[friendId].Clear();
  UpdateUnseenMessages.Raise();
}

void ChatManager::AddLastSeen() {
  if (const auto last = lastMessageTime.find(selectedUserId); last != lastMessageTime.end())
    OnLastMessageTimeUpdated.Raise(selectedUserId, last->second);
}

// Moves the friend to the front without a double: a, b, c with c gives c, a, b. The id is taken as
// a copy, so it stays valid even if it came from this very list.
void ChatManager::AddRecentFriendsInChat(std::string friendId) {
  List<std::string>& recent = DataManager::Instance->chatData.RecentFriends;
  recent.Remove(friendId);
  recent.Insert(0, friendId);
  DataManager::Instance->SaveChatData();
}

List<std::string> ChatManager::GetUnseenMessages(const std::string& friendId) {
  // A lookup with find, since the index operator would add an empty entry for every friend asked
  // about.
  const auto unseen = unseenMessageIds.find(friendId);
  return unseen == unseenMessageIds.end() ? List<std::string>() : unseen->second;
}
int ChatManager::GetUnseenMessageCount(const std::string& friendId) { return GetUnseenMessages(friendId).Count(); }
// Counts friends and not messages: lists of 3, 0 and 1 ids give 2. Lists that were read stay as
// empty entries, hence the test.
int ChatManager::GetTotalUnseenMessages() {
  return static_cast<int>(
      std::ranges::count_if(unseenMessageIds, [](auto& unseen) { return !unseen.second.IsEmpty(); }));
}
void ChatManager::AddUnseenMessage(const std::string& friendId, std::string messageId) {
  unseenMessageIds[friendId].Add(std::move(messageId));
}

// A place outside the list gives an empty name, and below avatar 0, as selectedId may point to
// nobody.
std::string ChatManager::GetPlayerName(int index) { return playerNames.IsIndex(index) ? playerNames[index] : ""; }
int ChatManager::GetPlayerAvator(int index) { return playerAvator.IsIndex(index) ? playerAvator[index] : 0; }

void ChatManager::OnDisabled() { chatListeners.clear(); }

void ChatManager::BeginAnew() {
  Forget();
  DataManager::Instance->InitializeChatData();
}
// Also drops the player's id, so the next Initialize starts from nothing. It raises no event
// itself; Initialize does once it has added friends.
void ChatManager::Forget() {
  chatListeners.clear();
  userId.clear();
  selectedUserId.clear();
  selectedId = 0;
  receivedMessages.clear();
  messages.clear();
  otherUserIds.Clear();
  playerNames.Clear();
  playerAvator.Clear();
  unseenMessageIds.clear();
  unmarked.clear();
  lastMessageTime.clear();
  formerFriends.clear();
}

}  // namespace ZARN_QOX
