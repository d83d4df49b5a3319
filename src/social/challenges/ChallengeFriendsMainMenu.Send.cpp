/*
 * Lets the player choose a finished level, then a friend to dare on it, and sends the challenge.
 * Choosing a level builds challengeFriends and updates the friend rows; until then those rows are
 * inactive. ChallengedFriendsID remembers who is dared on which level, and both the sending code
 * and the lookup of waiting challenges write to it. Friends come from the cache in
 * QMUserProfileData, which is filled on first need and then filtered by place. Answers that arrive
 * late are checked against the chosen level before they change a row.
 */
#include "social/challenges/ChallengeFriendsMainMenu.h"
#include "engine/Log.h"
#include "engine/ScrollView.h"
#include "engine/TextField.h"
#include "social/ListPage.h"
#include "social/NameOrder.h"
#include "social/Places.h"
#include "social/challenges/ChallengeLevelFriendsItem.h"
#include "social/challenges/ChallengeLevelItem.h"
#include "social/challenges/Challenges.h"
#include "social/profiles/QMUserProfileData.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"
#include "state/UtilityData.h"

using QM_Common::SetShown;

namespace ZARN_QOX {

// The buttons stand in the order of the place numbers 0 to 3. World has a button but no text here,
// so there are four buttons and three texts.
static PlaceTabs TabsOf(const ChallengeFriendsMainMenu& page) {
  return {page.OpenFriendsWorldTabButton, page.OpenFriendsCountryTabButton, page.OpenFriendsStateTabButton,
          page.OpenFriendsCityTabButton,  page.OpenFriendsCountryTabText,   page.OpenFriendsStateTabText,
          page.OpenFriendsCityTabText};
}

void ChallengeFriendsMainMenu::ShowLevelsAndFriends() {
  // Comes before the friends because it clears the chosen level, and the friend rows take their
  // state from that.
  FetchLevelCompletedList();
  if (UTF::UtilityData::bIsAdmin == 1) SetShown(ChallengeFriendsSendAllButton, true);
  // Makes the next call count as a change; if the world tab was open before, OpenFriendsPlace(0)
  // would otherwise return without listing anything.
  FriendsTabPageIndex = -1;
  OpenFriendsWorldTabPanel();
  TabsOf(*this).Name(Places::OfPlayer());
}

// First a level: those that the player has finished, the newest record on top, with the time to beat.

void ChallengeFriendsMainMenu::FetchLevelCompletedList() {
  // A flag of its own, since the levels are read from saved data without a wait. The page-wide
  // IsRefreshing stays as it is, and the friends' list can check it next.
  bool isListing = false;
  ListPage list(
      {ChallengeLevelListContent, &ChallengeLevelItemTemplate->Owner(), {}, ChallengesLevelFriendsNoLevelText},
      isListing);
  // The row it points to belongs to the list that is being replaced. Null also tells ShowState
  // that no level is chosen.
  SelectedChallengeLevelListItem = nullptr;
  List<int> listed;
  const auto add = [&](int level, int seconds) {
    listed.Add(level);
    list.Add<ChallengeLevelItem>().Initialize(level, seconds, this);
  };
  const GameData& player = DataManager::Instance->gameData;
  // Runs backwards because the newest record is the last one.
  for (int i = player.AllCompletedLevels.Count() - 1; i >= 0; --i)
    add(player.AllCompletedLevels[i].LevelNo, player.AllCompletedLevels[i].LevelTime);
  // Adds levels that have a best time but no record above. Index 0 is level 1, so entry 4 stands
  // for level 5 and is skipped if level 5 is already listed.
  for (int i = 0; i < player.bestTimeCompletions.Count(); ++i)
    if (player.bestTimeCompletions[i].initialCheck && !listed.Has(i + 1))
      add(i + 1, player.bestTimeCompletions[i].bestTimeCompletion);
}

void ChallengeFriendsMainMenu::ShowFriendsListForLevelChallenge(int level, EnumLevelCategory, int levelTimer,
                                                                Ref<ChallengeLevelItem> selectedLevel) {
  // Has to be set before the rows are updated, because IsChallenged looks up this level.
  levelNo = level;
  challengeFriends = Shared<ChallengeFriends>::New(Challenges::On(level, levelTimer));
  // The old row is released before the new one is marked. Choosing the same row again sets it to
  // true and then to false, so it stays marked.
  if (SelectedChallengeLevelListItem) SelectedChallengeLevelListItem->ChangeState(true);
  selectedLevel->ChangeState(false);
  SelectedChallengeLevelListItem = std::move(selectedLevel);
  for (const Ref<ChallengeLevelFriendsItem>& row : AllFriends) ShowState(row);
  QM_Common::SetClickable(ChallengeFriendsSendAllButton, true);
}

// Then a friend

void ChallengeFriendsMainMenu::OpenFriendsWorldTabPanel() { OpenFriendsPlace(0); }
void ChallengeFriendsMainMenu::OpenFriendsCountryTabPanel() { OpenFriendsPlace(1); }
void ChallengeFriendsMainMenu::OpenFriendsStateTabPanel() { OpenFriendsPlace(2); }
void ChallengeFriendsMainMenu::OpenFriendsCityTabPanel() { OpenFriendsPlace(3); }
void ChallengeFriendsMainMenu::OpenFriendsPlace(int place) {
  // While a list is loading, the tab does not change; otherwise the marked tab and the listed
  // friends could differ.
  if (IsRefreshing || FriendsTabPageIndex == place) return;
  FriendsTabPageIndex = place;
  SetFriendsPageTab();
}
void ChallengeFriendsMainMenu::SetFriendsPageTab() {
  TabsOf(*this).Mark(FriendsTabPageIndex, ButtonTabSprite);
  SetLevelFriendsList();
  RemoveSearchLevelFriendsCompletedList();
  SetShown(ChallengeLevelFriendsSearchClearButton, false);
}

void ChallengeFriendsMainMenu::SetLevelFriendsList() {
  if (DataManager::Instance->userData.PlayerID.empty()) return SetShown(ChallengesLevelFriendsNoFriendsText, true);
  // Changing tabs normally just filters the cached friends again. With an empty cache, as for a
  // player without friends, each change of tab asks again.
  QMUserProfileData::PlayerFriends.IsEmpty() ? FetchLevelFriendsList() : ListFriends();
}
// Asks even when friends are cached, which is what the refresh button needs.
void ChallengeFriendsMainMenu::FetchLevelFriendsList() {
  const std::string& player = DataManager::Instance->userData.PlayerID;
  if (!IsRefreshing && !player.empty()) Start(GetFriendsListFromDB(player));
}
engine::Routine ChallengeFriendsMainMenu::GetFriendsListFromDB(std::string PlayerID) {
  {
    // The inner block ends this ListPage before ListFriends creates another one on the same
    // content and flag.
    const ListPage list({ChallengeFriendsListContent, {}, LoadingAnimation}, IsRefreshing);
    SetShown(ChallengesLevelFriendsNoFriendsText, false);
    AllFriends.Clear();
    co_await QMUserProfileData::FetchFriends(PlayerID);
  }
  ListFriends();
  // Another page may have been opened during the wait, and it gets its own list now.
  CatchUp();
}
void ChallengeFriendsMainMenu::ListFriends() {
  ListPage list({ChallengeFriendsListContent, &ChallengeLevelFriendsItemTemplate->Owner(), LoadingAnimation,
                 ChallengesLevelFriendsNoFriendsText},
                IsRefreshing);
  AllFriends.Clear();
  const Places here = Places::OfPlayer();
  for (const auto& [id, record] : QMUserProfileData::PlayerFriends)
    if (const auto row = ReadRow<FriendRow>(record); row && here.Has(*row, FriendsTabPageIndex)) {
      auto& item = list.Add<ChallengeLevelFriendsItem>();
      item.Initialize(this, *row, FriendsTabPageIndex);
      AllFriends.Add(item);
      ShowState(item);
    }
}

// Whether a friend can be dared on the chosen level. Another start may have dared them already: then the challenge
// still lies there.

void ChallengeFriendsMainMenu::ShowState(const Ref<ChallengeLevelFriendsItem>& row) {
  if (!row) return;
  // The order of the tests matters: without a chosen level, levelNo may still hold an old number,
  // so the selection is checked before IsChallenged.
  if (!SelectedChallengeLevelListItem) return row->SetInActiveState();
  if (IsChallenged(row->player.PlayerID)) return row->SetSentState();
  row->SetChallengeState();
  // Not awaited: the friend can be dared at once, and the row changes to sent later if a waiting
  // challenge is found.
  CheckIsLevelAlreadyChallengedToFriend(row->player.PlayerID, row);
}
bool ChallengeFriendsMainMenu::IsChallenged(const std::string& UserID) {
  // Uses find, since the index operator would add an empty entry for each friend who is merely
  // looked up.
  const auto known = ChallengedFriendsID.find(UserID);
  return known != ChallengedFriendsID.end() && known->second.Has(levelNo);
}
void ChallengeFriendsMainMenu::AddChallengedFriends(const std::string& userID) {
  ChallengedFriendsID[userID].Add(levelNo);
}
engine::Task<> ChallengeFriendsMainMenu::CheckIsLevelAlreadyChallengedToFriend(
    std::string FriendID, Ref<ChallengeLevelFriendsItem> listItem) {
  return
      [](Ref<ChallengeFriendsMainMenu> page, std::string player, Ref<ChallengeLevelFriendsItem> row) -> engine::Task<> {
        // Remembers the level that was asked about. If the player goes from level 7 to level 9
        // during the wait, the answer for 7 is dropped; choosing 9 has started lookups of its own.
        const int level = page->levelNo;
        const std::string own = DataManager::Instance->userData.PlayerID;
        try {
          const List<ChallengeFriends> waiting = co_await ChallengeFriendsManager::LoadChallenge(player);
          const auto isSame = [&](const ChallengeFriends& other) {
            return other.ChallengerID == own && other.LevelNo == level;
          };
          if (!page || !row || page->levelNo != level || !page->SelectedChallengeLevelListItem ||
              waiting.IndexWhere(isSame) < 0)
            co_return;
          page->AddChallengedFriends(player);
          row->SetSentState();
        } catch (const std::exception& error) {
          engine::Log::Warning(std::string("TQ : Error while Check Is Level Already Challenged To Friend : ") +
                               error.what());
        }
      }(this, std::move(FriendID), std::move(listItem));
}

// Sending

engine::Task<bool> ChallengeFriendsMainMenu::AddNewChallenge(std::string UserID) {
  // Sends a copy, so choosing another level meanwhile can't change it. A level must have been
  // chosen before, or challengeFriends is still null.
  return Send(this, *challengeFriends, std::move(UserID));
}
engine::Task<bool> ChallengeFriendsMainMenu::Send(Ref<ChallengeFriendsMainMenu> page, ChallengeFriends challenge,
                                                  std::string player) {
  const int level = challenge.LevelNo;
  // Marked before the request, so that the row shows as sent at once and the loop that dares all
  // friends skips this one. A failure takes the mark back.
  page->ChallengedFriendsID[player].Add(level);
  // Finds the row by player ID, because the list may have been rebuilt during the wait. On another
  // chosen level the row is left alone.
  const auto show = [&] {
    for (const Ref<ChallengeLevelFriendsItem>& row : page->AllFriends)
      if (row && row->player.PlayerID == player && page->levelNo == level) page->ShowState(row);
  };
  show();
  const bool isSent = co_await Challenges::Send(std::move(challenge), player);
  if (isSent || !page) co_return isSent;
  page->ChallengedFriendsID[player].Remove(level);
  show();
  co_return false;
}

void ChallengeFriendsMainMenu::SendChallengeToAllButton() {
  // Stays off until a level is chosen again, so one choice can't start the round twice.
  QM_Common::SetClickable(ChallengeFriendsSendAllButton, false);
  if (SelectedChallengeLevelListItem) SendChallengeToAllYourFriendsAsync();
}
engine::Task<> ChallengeFriendsMainMenu::SendChallengeToAllYourFriendsAsync() {
  // Taken from the rows on show, so friends outside the open place are not dared.
  List<std::string> friends;
  for (const Ref<ChallengeLevelFriendsItem>& row : AllFriends)
    if (row && !row->IsSent) friends.Add(row->player.PlayerID);
  return
      [](Ref<ChallengeFriendsMainMenu> page, ChallengeFriends challenge, List<std::string> players) -> engine::Task<> {
        for (const std::string& player : players) {
          if (!page) co_return;
          // Checked again just before sending, as a friend may have been dared singly since the
          // names were collected.
          if (page->ChallengedFriendsID[player].Has(challenge.LevelNo)) continue;
          // Sends one after the other and stops at the first failure: if the third of five fails,
          // two stay sent and the last two are not tried.
          if (!co_await Send(page, challenge, player)) co_return;
        }
      }(this, *challengeFriends, std::move(friends));
}

// Both searches bring what fits to the top of its list. The friends' list shows its last child there.

void ChallengeFriendsMainMenu::SearchLevelCompletedList(std::string typed) {
  if (!IsRefreshing) Start(OrderLevels(std::move(typed)));
}
void ChallengeFriendsMainMenu::RemoveSearchLevelCompletedList() {
  if (ChallengeLevelSearchInputField) ChallengeLevelSearchInputField->Write("");
}
engine::Routine ChallengeFriendsMainMenu::OrderLevels(std::string typed) {
  // After the pause the search uses the text it was started with, not what the field holds by
  // then.
  co_await engine::Seconds(0.01f);
  SearchLevels(typed);
}
void ChallengeFriendsMainMenu::SearchLevels(const std::string& search) {
  SetShown(ChallengeLevelSearchClearButton, !search.empty());
  if (search.empty()) return ResetSearchLevelCompletedList();
  OrderByName(
      *ChallengeLevelListContent, search, [](const Object& row) { return row.Get<ChallengeLevelItem>()->ChapterName; },
      Top::First);
  if (ChallengeLevelScrollView) ChallengeLevelScrollView->SetVerticalPosition(1);
}
void ChallengeFriendsMainMenu::ResetSearchLevelCompletedList() {
  // The map sorts by level, and moving its rows to the end one by one leaves them in that order:
  // 7, 2, 5 becomes 2, 5, 7. This is not the order in which the list was filled.
  std::map<int, Object*> rows;
  for (int i = 0; i < ChallengeLevelListContent->ChildCount(); ++i) {
    Object& row = ChallengeLevelListContent->Child(i);
    rows[row.Get<ChallengeLevelItem>()->LevelNo] = &row;
  }
  for (const auto& [level, row] : rows) row->MoveLast();
}

void ChallengeFriendsMainMenu::SearchLevelFriendsCompletedList(std::string typed) {
  if (!IsRefreshing) Start(OrderFriends(std::move(typed)));
}
void ChallengeFriendsMainMenu::RemoveSearchLevelFriendsCompletedList() {
  if (ChallengeLevelFriendsSearchInputField) ChallengeLevelFriendsSearchInputField->Write("");
}
engine::Routine ChallengeFriendsMainMenu::OrderFriends(std::string typed) {
  co_await engine::Seconds(0.01f);
  SearchLevelsFriends(typed);
}
void ChallengeFriendsMainMenu::SearchLevelsFriends(const std::string& search) {
  SetShown(ChallengeLevelFriendsSearchClearButton, !search.empty());
  // An empty search goes through OrderByName too, so the friends need no separate reset like that
  // of the levels.
  OrderByName(*ChallengeFriendsListContent, search,
              [](const Object& row) { return row.Get<ChallengeLevelFriendsItem>()->player.PlayerUserName; });
  if (!search.empty() && ChallengeLevelFriendsScrollView) ChallengeLevelFriendsScrollView->SetVerticalPosition(1);
}
void ChallengeFriendsMainMenu::ResetSearchLevelFriendsCompletedList() { SearchLevelsFriends(""); }

}  // namespace ZARN_QOX
