/*
 * Lists the player's friends so that one can be picked to give to or to ask. Enabling, SetFriends
 * and FetchFriends meet in Begin, which turns down a second run and hands over to Fill; rows come
 * from the shared PlayerFriends, fetched first where needed. A picked row goes to the value panel,
 * and a search reorders the rows that are there.
 */
#include "social/gifting/FriendsListForSharing.h"

#include <algorithm>

#include "engine/Class.h"
#include "engine/ScrollView.h"
#include "engine/TextField.h"
#include "social/ListPage.h"
#include "social/NameOrder.h"
#include "social/gifting/FriendItemForSharing.h"
#include "social/gifting/ValuePanel.h"
#include "social/profiles/QMUserProfileData.h"
#include "social/webservice/Rows.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::FriendsListForSharing)

using QM_Common::SetShown;

namespace ZARN_QOX {

// The rows stay as they are while they are the player's friends.
void FriendsListForSharing::OnEnabled() {
  const auto isFriend = [](const Ref<Object>& row) {
    return QMUserProfileData::PlayerFriends.Find(row->Get<FriendItemForSharing>()->userId) != nullptr;
  };
  // Equal counts alone aren't enough: after one friend left and another came, 3 rows still face 3
  // friends, but one row's ID isn't found and the list is filled anew.
  const int rows = FriendItemParent->ChildCount();
  const bool areAll = rows == QMUserProfileData::PlayerFriends.Count();
  if (rows == 0 || !areAll || !std::ranges::all_of(FriendItemParent->Children(), isFriend)) return SetFriends();
  SetShown(LoadingStatus, false);
}

// Fetches only when no friends are held yet; FetchFriends does so regardless.
void FriendsListForSharing::SetFriends() { Begin(QMUserProfileData::PlayerFriends.IsEmpty()); }
void FriendsListForSharing::FetchFriends() { Begin(true); }
void FriendsListForSharing::Begin(bool anew) {
  if (isRefreshing) return;
  // Without a player's ID there is nobody to fetch friends for, so just the status is shown.
  if (DataManager::Instance->userData.PlayerID.empty()) return SetShown(LoadingStatus, true);
  Start(Fill(anew));
}
engine::Routine FriendsListForSharing::Fill(bool anew) {
  ListPage page({FriendItemParent, &FriendItemForSharingPrefap->Owner(), LoadingAnimation, LoadingStatus},
                isRefreshing);
  if (anew) co_await QMUserProfileData::FetchFriends(DataManager::Instance->userData.PlayerID);
  // A record that can't be read as a FriendRow gets no row.
  for (const auto& [id, record] : QMUserProfileData::PlayerFriends)
    if (const auto row = ReadRow<FriendRow>(record)) page.Add<FriendItemForSharing>().Show(*row, this);
}

void FriendsListForSharing::selectFriend(Ref<ZARN_QOX::FriendItemForSharing> row, bool forRequest) {
  if (!valuePanel) return;
  forRequest ? valuePanel->OpenForRequestItems(row->userId, row->username)
             : valuePanel->OpenForShareItems(row->userId, row->username);
}

void FriendsListForSharing::searchFriends(std::string) {
  if (!isRefreshing && IsLive()) Start(Search());
}
engine::Routine FriendsListForSharing::Search() {
  // After this short wait the text is taken from the field itself, not from the argument of
  // searchFriends, so the latest typing counts.
  co_await engine::Seconds(0.01f);
  const std::string typed = searchField ? searchField->Typed() : "";
  SetShown(SearchfieldClearButton, !typed.empty());
  OrderByName(*FriendItemParent, typed, [](const Object& row) { return row.Get<FriendItemForSharing>()->username; });
  // An emptied search leaves the scroll position alone.
  if (!typed.empty() && scrollView) scrollView->SetVerticalPosition(1);
}
void FriendsListForSharing::removeField() {
  if (searchField) searchField->Write("");
}

}  // namespace ZARN_QOX
