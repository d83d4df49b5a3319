#include "social/challenges/ChallengeFriendsCongratulationsPage.h"
#include "engine/ScrollView.h"
#include "engine/TextField.h"
#include "pages/OnlineGate.h"
#include "social/ListPage.h"
#include "social/NameOrder.h"
#include "social/Places.h"
#include "social/challenges/ChallengeFriendsItem.h"
#include "social/challenges/Challenges.h"
#include "social/profiles/QMUserProfileData.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"

// Friends who can be dared on the level that was just finished.

using QM_Common::SetShown;

namespace ZARN_QOX {

static PlaceTabs TabsOf(const ChallengeFriendsCongratulationsPage& page) {
  return {page.OpenFriendsWorldTabButton, page.OpenFriendsCountryTabButton, page.OpenFriendsStateTabButton,
          page.OpenFriendsCityTabButton,  page.OpenFriendsCountryTabText,   page.OpenFriendsStateTabText,
          page.OpenFriendsCityTabText};
}

void ChallengeFriendsCongratulationsPage::OpenChallengeFriendsList() {
  SetShown(ChallengeFriendsListPanel, true);
  FriendsTabPageIndex = -1;
  OpenPlace(0);
  TabsOf(*this).Name(Places::OfPlayer());
}
void ChallengeFriendsCongratulationsPage::HideChallengeFriendsList() {
  SetShown(ChallengeFriendsListPanel, false);
  RemoveSearchFriendsList();
  SetShown(SearchOurFriendsSearchClearButton, false);
}

void ChallengeFriendsCongratulationsPage::OpenPlace(int place) {
  if (IsRefreshing || FriendsTabPageIndex == place) return;
  FriendsTabPageIndex = place;
  TabsOf(*this).Mark(place, ButtonTabSprite);
  if (DataManager::Instance->userData.PlayerID.empty())
    SetShown(NoFriendsText, true);
  else
    QMUserProfileData::PlayerFriends.IsEmpty() ? FetchFriends() : ListFriends();
  RemoveSearchFriendsList();
  SetShown(SearchOurFriendsSearchClearButton, false);
}

void ChallengeFriendsCongratulationsPage::ClickRefreshChallengeFriends() {
  WhenOnline(this, [this] { FetchFriends(); });
}
void ChallengeFriendsCongratulationsPage::FetchFriends() {
  const std::string& player = DataManager::Instance->userData.PlayerID;
  if (!IsRefreshing && !player.empty()) Start(GetFriendsListFromDB(player));
}
engine::Routine ChallengeFriendsCongratulationsPage::GetFriendsListFromDB(std::string player) {
  {
    const ListPage list({ChallengeFriendsListContent, {}, LoadingAnimation}, IsRefreshing);
    SetShown(NoFriendsText, false);
    co_await QMUserProfileData::FetchFriends(player);
  }
  ListFriends();
  if (FriendsTabPageIndex == -1) OpenPlace(0);  // closed and opened again meanwhile
}
void ChallengeFriendsCongratulationsPage::ListFriends() {
  const GameData& finished = DataManager::Instance->gameData;
  currentChallenge =
      Shared<ChallengeFriends>::New(Challenges::On(finished.CurrentLevel, finished.lastLevelCompletedTime));
  ListPage list({ChallengeFriendsListContent, &ChallengeFriendsItemTemplate->Owner(), LoadingAnimation, NoFriendsText},
                IsRefreshing);
  const Places here = Places::OfPlayer();
  for (const auto& [id, record] : QMUserProfileData::PlayerFriends)
    if (const auto row = ReadRow<FriendRow>(record); row && here.Has(*row, FriendsTabPageIndex))
      list.Add<ChallengeFriendsItem>().Initialize(this, *row, ChallengedFriendsID.Has(id), FriendsTabPageIndex);
}

// Goes on when the page is left.
engine::Task<> ChallengeFriendsCongratulationsPage::Challenge(std::string friendID) {
  return [](Ref<ChallengeFriendsCongratulationsPage> page, std::string player) -> engine::Task<> {
    if (!page->ChallengedFriendsID.AddOnce(player)) co_return;
    page->ShowSent(player);
    if (co_await Challenges::Send(*page->currentChallenge, player) || !page) co_return;
    page->ChallengedFriendsID.Remove(player);
    page->ShowSent(player);
  }(this, std::move(friendID));
}
void ChallengeFriendsCongratulationsPage::ShowSent(const std::string& player) {
  for (int i = 0; i < ChallengeFriendsListContent->ChildCount(); ++i) {
    const auto row = ChallengeFriendsListContent->Child(i).Get<ChallengeFriendsItem>();
    if (row->player.PlayerID != player) continue;
    row->IsSent = ChallengedFriendsID.Has(player);
    row->SetButtonState();
  }
}

void ChallengeFriendsCongratulationsPage::SearchOurFriendsList(std::string typed) {
  if (!IsRefreshing) Start(OrderFriends(std::move(typed)));
}
engine::Routine ChallengeFriendsCongratulationsPage::OrderFriends(std::string typed) {
  co_await engine::Seconds(0.01f);
  SetShown(SearchOurFriendsSearchClearButton, !typed.empty());
  OrderByName(*ChallengeFriendsListContent, typed,
              [](const Object& row) { return row.Get<ChallengeFriendsItem>()->player.PlayerUserName; });
  if (!typed.empty() && UserFriendsScrollRect) UserFriendsScrollRect->SetVerticalPosition(1);
}
void ChallengeFriendsCongratulationsPage::RemoveSearchFriendsList() {
  if (SearchOurFriendsSearchInputField) SearchOurFriendsSearchInputField->Write("");
}

}  // namespace ZARN_QOX
