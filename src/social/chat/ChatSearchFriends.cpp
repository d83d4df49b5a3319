/*
 * Chooses which of the chat screen's rows are visible by switching them on and off; it neither
 * makes nor removes any. Typing filters by name, while the two tabs list either the recent friends
 * in their saved order or everybody. AddRecentFriends keeps the recent list up to date while
 * messages come in.
 */
#include "social/chat/ChatSearchFriends.h"

#include <unicode/unistr.h>

#include "engine/Class.h"
#include "engine/Picture.h"
#include "engine/ScrollView.h"
#include "engine/TextField.h"
#include "social/chat/ChatManager.h"
#include "social/chat/ChatScreenManager.h"
#include "social/chat/FriendsButtonCreator.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::ChatSearchFriends)

using QM_Common::Bind;
using QM_Common::SetShown;

namespace ZARN_QOX {

namespace {
// Works on whole Unicode letters, so "É" matches "é", which lowering single bytes of UTF-8 would
// miss.
icu::UnicodeString InSmallLetters(const std::string& text) { return icu::UnicodeString::fromUTF8(text).toLower(); }
}  // namespace

void ChatSearchFriends::OnFirstFrame() {
  using Search = ChatSearchFriends;
  if (inputField) inputField->change.Add(this, &Search::SearchLevelFriendsCompletedList);
  Bind(this, clearButton, &Search::RemoveSearchLevelFriendsCompletedList);
  Bind(this, RecentBtn, &Search::RecentChatPerson);
  Bind(this, AllPeople, &Search::AllFriends);
}

void ChatSearchFriends::SearchLevelFriendsCompletedList(std::string typed) {
  if (!IsRefreshing) Start(Search(std::move(typed)));
}
engine::Routine ChatSearchFriends::Search(std::string typed) {
  co_await engine::Seconds(0.01f);
  SetShown(clearButtonObj, !typed.empty());
  // Both sides are lowered and the text may stand anywhere in the name: "an" finds "Anna" and
  // "Ivan". All rows are searched, whichever tab is chosen.
  const icu::UnicodeString wanted = InSmallLetters(typed);
  for (const Ref<FriendsButtonCreator>& some : chatScreenManager->FriendsButtonCreators)
    some->Owner().Activate(wanted.isEmpty() || InSmallLetters(some->playerName).indexOf(wanted) >= 0);
  if (!typed.empty() && scrollRect) scrollRect->SetVerticalPosition(1);
}
// To write is a change, which shows everybody again.
void ChatSearchFriends::RemoveSearchLevelFriendsCompletedList() { inputField->Write(""); }

// Hides every row, then shows the recent ones in turn. As each moves to the end, a list of C, A
// leaves C before A.
void ChatSearchFriends::RecentChatPerson() {
  const auto& all = chatScreenManager->FriendsButtonCreators;
  for (const Ref<FriendsButtonCreator>& some : all) some->Owner().Activate(false);
  for (const std::string& id : DataManager::Instance->chatData.RecentFriends) {
    const int place = all.IndexWhere([&](const Ref<FriendsButtonCreator>& some) { return some->playerID == id; });
    // The saved list can still name somebody who is no friend now and has no row.
    if (place < 0) continue;
    all[place]->Owner().Activate(true);
    all[place]->Owner().MoveLast();
  }
  ShowTab(0);
}
// Shows every row but doesn't sort them, so an order made by the recent tab remains.
void ChatSearchFriends::AllFriends() {
  for (const Ref<FriendsButtonCreator>& some : chatScreenManager->FriendsButtonCreators) some->Owner().Activate(true);
  ShowTab(1);
}
void ChatSearchFriends::ShowTab(int tab) {
  selectedTab = tab;
  if (recentImg) recentImg->Show(tab == 0 ? selectedSprite : defaultSprite);
  if (allPeopleImg) allPeopleImg->Show(tab == 1 ? selectedSprite : defaultSprite);
}

// Whoever writes is one of them at once, also while they are listed.
void ChatSearchFriends::AddRecentFriends(std::string friendId) {
  // A running search decides alone what is visible, so a new message must not add a row to its
  // results.
  const bool isSearching = inputField && !inputField->Typed().empty();
  for (const Ref<FriendsButtonCreator>& some : chatScreenManager->FriendsButtonCreators)
    if (some->playerID == friendId && selectedTab == 0 && !isSearching) some->Owner().Activate(true);
  // Saved whichever tab is open; the row itself takes its new position when the recent tab is next
  // built.
  ChatManager::Instance->AddRecentFriendsInChat(std::move(friendId));
}

}  // namespace ZARN_QOX
