/*
 * Lists players whom the user may ask for a friendship, on the second tab of the friends page.
 * Choosing a place or refreshing runs ListPlayers, which waits for the player's own requests and
 * then for GetPlayersListFromDB; typing a name runs SearchPlayersFromDB instead. Both post a
 * Question and give the reply to ListFound, which fills the list. IsFriendsPageRefreshing is
 * shared with the list of friends and turns new requests away while it is set; CatchUp afterwards
 * makes up for what was refused.
 */
#include "social/QMUserProfileManager.h"
#include "engine/TextField.h"
#include "pages/OnlineGate.h"
#include "social/ListPage.h"
#include "social/Places.h"
#include "social/friends/QMFindFriendProfile.h"
#include "social/webservice/DatabaseLink.h"
#include "social/webservice/WebExchange.h"
#include "state/SceneParts.h"

using QM_Common::SetShown;

namespace ZARN_QOX {

namespace {

PlaceTabs TabsOf(const QMUserProfileManager& page) {
  return {page.OpenFindFriendsWorldTabButton, page.OpenFindFriendsCountryTabButton, page.OpenFindFriendsStateTabButton,
          page.OpenFindFriendsCityTabButton,  page.OpenFindFriendsCountryTabText,   page.OpenFindFriendsStateTabText,
          page.OpenFindFriendsCityTabText};
}

// What both questions for strangers say: whom the player asks for, and where they may be.
engine::Web::Form Question(const QMUserProfileManager& page, const char* field, std::string value) {
  const Places here{page.PlayerCountry, page.PlayerState, page.PlayerCity};
  // 0 is the world, 1 the country, 2 the state and 3 the city.
  const int place = page.FindFriendsTabPageIndex;
  return {{field, std::move(value)},
          {"SearchIndex", engine::ToText(place)},
          {"PlayerCountry", here.Within(1, place)},
          {"PlayerState", here.Within(2, place)},
          {"PlayerCity", here.Within(3, place)}};
}

}  // namespace

void QMUserProfileManager::OpenFindFriendsTabPanel() {
  if (FriendsPageActiveIndex == 1) return;
  TabsOf(*this).Name({PlayerCountry, PlayerState, PlayerCity});
  WhenOnline(this, [this] {
    SetFriendsTab(1);
    // If the world was chosen before, OpenFindFriendsPlace(0) would return at once without this.
    // If a list is still loading it returns anyway, and the -1 that stays tells CatchUp to open
    // the world later.
    FindFriendsTabPageIndex = -1;
    TabsOf(*this).Mark(FindFriendsTabPageIndex, ButtonTabSprite);
    OpenFindFriendsWorldTabPanel();
  });
}
void QMUserProfileManager::OpenFindFriendsWorldTabPanel() { OpenFindFriendsPlace(0); }
void QMUserProfileManager::OpenFindFriendsCountryTabPanel() { OpenFindFriendsPlace(1); }
void QMUserProfileManager::OpenFindFriendsStateTabPanel() { OpenFindFriendsPlace(2); }
void QMUserProfileManager::OpenFindFriendsCityTabPanel() { OpenFindFriendsPlace(3); }
void QMUserProfileManager::OpenFindFriendsPlace(int place) {
  if (IsFriendsPageRefreshing || FindFriendsTabPageIndex == place) return;
  TabsOf(*this).Name({PlayerCountry, PlayerState, PlayerCity});
  WhenOnline(this, [this, place] {
    // Set before the list is asked for, as Question and ListFound read it.
    FindFriendsTabPageIndex = place;
    TabsOf(*this).Mark(place, ButtonTabSprite);
    GetAllPlayerList();
    if (SearchFriendsSearchInputField) SearchFriendsSearchInputField->Write("");
    SetShown(SearchFriendsSearchClearButton, false);
  });
}

// Everybody in the chosen place who is neither a friend nor asked already. Whom the player has asked is fetched first.

void QMUserProfileManager::GetAllPlayerList() {
  if (!PlayerID.empty() && !IsFriendsPageRefreshing) Start(ListPlayers());
}
engine::Routine QMUserProfileManager::ListPlayers() {
  {
    const ListPage list({FindFriendsListContent, {}, FriendsPageLoadingAnimation}, IsFriendsPageRefreshing);
    SetShown({SearchUserNotFoundText, NobodyToFind}, false);
    // A fetch already under way is waited for and not started twice.
    if (!ourRequests.IsRunning()) GetOurFriendRequest();
    co_await ourRequests;
  }
  // The page may have been closed during the wait, and then nobody needs the list.
  if (IsInFriendsPage) co_await GetPlayersListFromDB();
}
engine::Routine QMUserProfileManager::GetPlayersListFromDB() {
  // No name is searched for now, so CatchUp takes whatever was typed during the wait as new.
  searchedName.clear();
  {
    const ListPage list({FindFriendsListContent, {}, FriendsPageLoadingAnimation}, IsFriendsPageRefreshing);
    SetShown({SearchUserNotFoundText, NobodyToFind}, false);
    const WebExchange::Reply reply =
        co_await WebExchange::Post(DatabaseLink::URLGetAllPlayersListFromDBLink, Question(*this, "PlayerID", PlayerID),
                                   {"FETCHING PLAYERS LIST FROM DB"});
    ListFound(reply.text, false);
  }
  // Outside the block, so that the list above, which was given the refreshing flag, has ended:
  // what CatchUp calls returns while that flag is set.
  CatchUp();
}

void QMUserProfileManager::SearchFriends(std::string typed) {
  if (IsFriendsPageRefreshing || !IsInFriendsPage) return;
  SetShown(SearchFriendsSearchClearButton, !typed.empty());
  // An emptied field brings back the whole list.
  Start(typed.empty() ? GetPlayersListFromDB() : SearchPlayersFromDB(std::move(typed)));
}
void QMUserProfileManager::RemoveSearchFriendsField() {
  if (SearchFriendsSearchInputField) SearchFriendsSearchInputField->Write("");
}
engine::Routine QMUserProfileManager::SearchPlayersFromDB(std::string name) {
  // Kept for CatchUp. If "Anna" is typed while "An" is loading, SearchFriends turns it away;
  // CatchUp then sees that the field differs from "An" and searches again.
  searchedName = name;
  {
    const ListPage list({FindFriendsListContent, {}, FriendsPageLoadingAnimation}, IsFriendsPageRefreshing);
    SetShown({SearchUserNotFoundText, NobodyToFind}, false);
    const WebExchange::Reply reply =
        co_await WebExchange::Post(DatabaseLink::URLSearchPlayerInDBLink, Question(*this, "PlayerUserName", name),
                                   {"FETCHING PLAYERS LIST FROM DB"});
    ListFound(reply.text, true);
  }
  CatchUp();
}

void QMUserProfileManager::ListFound(const std::string& reply, bool isSearched) {
  // An empty reply counts as no answer. An error, or the reply that there is nobody, is an answer
  // without players.
  const bool isAnswered = !reply.empty(), isFound = isAnswered && reply != "ERROR" && reply != nobody;
  Ref<Object> emptyNote;  // none for a name that only friends have, and none while the service rests
  if (isSearched && !isFound) emptyNote = SearchUserNotFoundText;
  if (!isSearched && isAnswered) emptyNote = NobodyToFind;
  ListPage list({FindFriendsListContent, &QMFindFriendProfileTemplate->Owner(), {}, emptyNote},
                IsFriendsPageRefreshing);
  if (!isFound) return;
  for (const std::string& record : WebExchange::Records(reply)) {
    const auto row = ReadRow<FriendRow>(record);
    // Leaves out records that cannot be read or lack an id or a name, the player themselves,
    // friends, and those already asked.
    if (!row || row->PlayerID.empty() || row->PlayerUserName.empty() || row->PlayerID == PlayerID ||
        UserFriendIDs.Has(row->PlayerID) || OurRequestIDs.Has(row->PlayerID))
      continue;
    // Who hides their country is found by name alone.
    if (isSearched || !row->PlayerCountry.empty())
      list.Add<QMFindFriendProfile>().InitFindFriendProfile(this, *row, FindFriendsTabPageIndex);
  }
}

engine::Routine QMUserProfileManager::FriendRequestSentShowResultText() {
  SetShown(UserFriendRequestSentResultAlphaObject, true);
  co_await engine::Seconds(2);
  SetShown(UserFriendRequestSentResultAlphaObject, false);
}

}  // namespace ZARN_QOX
