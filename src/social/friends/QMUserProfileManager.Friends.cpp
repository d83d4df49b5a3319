/*
 * Runs the friends page, its list of friends and the pop-up that adds a friend by id. Opening the
 * page opens the first tab, which lists the cached PlayerFriends or, if there are none, fetches
 * them first. ListFriends also fills UserFriendIDs, by which the pop-up and the search for
 * strangers recognise friends. While IsFriendsPageRefreshing is set new lists are refused, and
 * CatchUp, called after loading, shows what was chosen or typed meanwhile. Removing a friend
 * empties the cache, so that the list is fetched again.
 */
#include "social/QMUserProfileManager.h"
#include "engine/Log.h"
#include "engine/ScrollView.h"
#include "engine/TextField.h"
#include "pages/OnlineGate.h"
#include "platform/UniqueId.h"
#include "social/ListPage.h"
#include "social/NameOrder.h"
#include "social/Places.h"
#include "social/WhoIs.h"
#include "social/friends/QMFriendUserProfile.h"
#include "social/profiles/QMUserProfileData.h"
#include "social/webservice/DatabaseLink.h"
#include "social/webservice/NotificationData.h"
#include "social/webservice/Rows.h"
#include "social/webservice/WebExchange.h"
#include "state/LocalizationManager.h"
#include "state/SceneParts.h"

using engine::Log::Info;
using QM_Common::SetShown;
using QM_Common::Write;

namespace ZARN_QOX {

namespace {

PlaceTabs TabsOf(const QMUserProfileManager& page) {
  return {page.OpenFriendsWorldTabButton, page.OpenFriendsCountryTabButton, page.OpenFriendsStateTabButton,
          page.OpenFriendsCityTabButton,  page.OpenFriendsCountryTabText,   page.OpenFriendsStateTabText,
          page.OpenFriendsCityTabText};
}

// The pop-up has no button to clear its field and passes an empty reference.
void Empty(const Ref<engine::TextField>& field, const Ref<engine::Button>& clear) {
  if (field) field->Write("");
  SetShown(clear, false);
}

}  // namespace

// The page with its three tabs

void QMUserProfileManager::ShowUserFriendsPage() {
  // Nothing can be listed without the player's id, so this method is handed to OpenOnceKnown and
  // the page is not shown yet.
  if (PlayerID.empty()) return void(Start(OpenOnceKnown(&QMUserProfileManager::ShowUserFriendsPage)));
  IsInFriendsPage = true;
  SetShown(UserFriendsPage, true);
  OpenFriendsTabPanel();
}
void QMUserProfileManager::HideUserFriendsPage() {
  // Comes first, as SearchFriends returns once this is false: emptying the fields below cannot
  // start a search. ListPlayers also stops here after its first wait.
  IsInFriendsPage = false;
  SetShown(UserFriendsPage, false);
  // No tab counts as open now; otherwise OpenFriendsTabPanel would return at once when the page is
  // shown again.
  FriendsPageActiveIndex = -1;
  QM_Common::ShowOnly(FriendsTabObjects, -1);
  Empty(SearchOurFriendsSearchInputField, SearchOurFriendsSearchClearButton);
  Empty(SearchFriendsSearchInputField, SearchFriendsSearchClearButton);
  SetShown(UserFriendRequestSentResultAlphaObject, false);
  ShowFriendRequestSentResult.Stop();
}

void QMUserProfileManager::SetFriendsTab(int index) {
  FriendsPageActiveIndex = index;
  QM_Common::ShowOnly(FriendsTabObjects, index);
  int tab = 0;
  // The buttons must stand in the order of the tab numbers: index 1 marks the second, and the
  // others are unmarked.
  for (const auto* button : {&OpenFriendsTabButton, &OpenFindFriendsTabButton, &OpenRequestFriendsTabButton})
    MarkTab(*button, ButtonTabSprite, tab++ == index);
}

void QMUserProfileManager::ClickFriendsPageRefresh() {
  TabsOf(*this).Name({PlayerCountry, PlayerState, PlayerCity});
  WhenOnline(this, [this] {
    // The tab is read here and not before WhenOnline, so the one open by then is refreshed.
    if (FriendsPageActiveIndex == 0) GetFriendsList();
    if (FriendsPageActiveIndex == 1) GetAllPlayerList();
    if (FriendsPageActiveIndex == 2) GetFriendRequestList();
  });
}

// What was chosen or typed while a list was loading is still to be shown.
void QMUserProfileManager::CatchUp() {
  // A place of -1 means that the tab was opened while a list was loading and OpenFriendsPlace
  // refused to choose one.
  if (FriendsPageActiveIndex == 0 && FriendsTabPageIndex == -1) OpenFriendsWorldTabPanel();
  if (FriendsPageActiveIndex == 1 && FindFriendsTabPageIndex == -1) OpenFindFriendsWorldTabPanel();
  // searchedName is empty after a full list, so an empty field does not start a search.
  if (FriendsPageActiveIndex == 1 && SearchFriendsSearchInputField &&
      SearchFriendsSearchInputField->Typed() != searchedName)
    SearchFriends(SearchFriendsSearchInputField->Typed());
}

// The tab with the player's friends. They are fetched once in a run, and when something has changed.

void QMUserProfileManager::OpenFriendsTabPanel() {
  if (FriendsPageActiveIndex == 0) return;
  SetFriendsTab(0);
  TabsOf(*this).Name({PlayerCountry, PlayerState, PlayerCity});
  // Otherwise OpenFriendsPlace(0) would take the world for chosen already, and return without
  // listing.
  FriendsTabPageIndex = -1;
  TabsOf(*this).Mark(FriendsTabPageIndex, ButtonTabSprite);
  OpenFriendsWorldTabPanel();
}
void QMUserProfileManager::OpenFriendsWorldTabPanel() { OpenFriendsPlace(0); }
void QMUserProfileManager::OpenFriendsCountryTabPanel() { OpenFriendsPlace(1); }
void QMUserProfileManager::OpenFriendsStateTabPanel() { OpenFriendsPlace(2); }
void QMUserProfileManager::OpenFriendsCityTabPanel() { OpenFriendsPlace(3); }
void QMUserProfileManager::OpenFriendsPlace(int place) {
  if (IsFriendsPageRefreshing || FriendsTabPageIndex == place) return;
  FriendsTabPageIndex = place;
  TabsOf(*this).Mark(place, ButtonTabSprite);
  SetFriendsList();
  Empty(SearchOurFriendsSearchInputField, SearchOurFriendsSearchClearButton);
}

void QMUserProfileManager::SetFriendsList() {
  if (PlayerID.empty() || IsFriendsPageRefreshing) return;
  // An empty cache does not tell whether it was never filled or the player has no friends, so in
  // both cases the service is asked.
  if (QMUserProfileData::PlayerFriends.IsEmpty()) return GetFriendsList();
  ListFriends();
}

void QMUserProfileManager::GetFriendsList() {
  if (!PlayerID.empty() && !IsFriendsPageRefreshing) Start(GetFriendsListFromDB());
}
engine::Routine QMUserProfileManager::GetFriendsListFromDB() {
  {
    // Ends with the block, before CatchUp, whose calls return while the flag given to this list is
    // set.
    const ListPage list({UserFriendsListContent, {}, FriendsPageLoadingAnimation}, IsFriendsPageRefreshing);
    SetShown(UserFriendsNoFriendsText, false);
    UserFriendIDs.Clear();
    co_await QMUserProfileData::FetchFriends(PlayerID);
  }
  ListFriends();
  CatchUp();
}

void QMUserProfileManager::ListFriends() {
  ListPage list({UserFriendsListContent, &QMFriendUserProfileTemplate->Owner(), FriendsPageLoadingAnimation,
                 UserFriendsNoFriendsText},
                IsFriendsPageRefreshing);
  const Places here{PlayerCountry, PlayerState, PlayerCity};
  UserFriendIDs.Clear();
  for (const auto& [id, record] : QMUserProfileData::PlayerFriends) {
    // Before the filter by place, so the count covers all friends: with 5 friends, 2 of them in
    // the player's country, the country tab lists 2 rows but writes (5).
    UserFriendIDs.Add(id);
    if (const auto row = ReadRow<FriendRow>(record); row && here.Has(*row, FriendsTabPageIndex))
      list.Add<QMFriendUserProfile>().InitFriendUserProfile(this, *row, FriendsTabPageIndex);
  }
  const std::string count = engine::ToText(UserFriendIDs.Count());
  Write(UserFriendsCountText, "(" + count + ")");
  Write(ProfileUserFriendsCountText, count);
}

void QMUserProfileManager::SearchOurFriendsList(std::string typed) {
  if (!IsFriendsPageRefreshing) Start(OrderFriends(std::move(typed)));
}
// The text is taken by value, as it has to outlast the wait.
engine::Routine QMUserProfileManager::OrderFriends(std::string typed) {
  co_await engine::Seconds(0.01f);
  SetShown(SearchOurFriendsSearchClearButton, !typed.empty());
  // Works on the rows already listed, without asking the service. The getter relies on each row
  // being a QMFriendUserProfile.
  OrderByName(*UserFriendsListContent, typed,
              [](const Object& row) { return row.Get<QMFriendUserProfile>()->player.PlayerUserName; });
  if (!typed.empty() && UserFriendsScrollRect) UserFriendsScrollRect->SetVerticalPosition(1);
}
void QMUserProfileManager::RemoveSearchFriendsList() {
  if (SearchOurFriendsSearchInputField) SearchOurFriendsSearchInputField->Write("");
}

engine::Routine QMUserProfileManager::RemoveFriendFromUserProfilePageInDB() {
  // Another profile may be opened during the wait. The copy makes sure that the right player is
  // notified, and that the button is changed only if the same profile is still open.
  const std::string other = OtherUserProfilePlayerID;
  const WebExchange::Reply reply = co_await WebExchange::Post(
      DatabaseLink::URLRemoveFriendsInDBLink, {{"PlayerID", PlayerID}, {"FriendPlayerID", other}},
      {.name = "REMOVING FRIEND IN DB", .answer = "REMOVE FRIEND"});
  if (reply.text == "Successful") {
    SendNotification(other, NotificationRequestType::FriendRemoved);
    // Must come before GetFriendsList, which returns without fetching if another list is loading;
    // as long as the cache stays empty, SetFriendsList will fetch later.
    QMUserProfileData::PlayerFriends.Clear();  // there is one less
    GetFriendsList();
  } else if (OtherUserProfilePlayerID == other) {
    ShowFriendButton(false);  // they are friends still
  }
}

// The pop-up that asks for a friendship by id

void QMUserProfileManager::ShowAddUserFriendPopUp() {
  SetShown(UserAddFriendPopUp, true);
  Empty(UserAddFriendIDInputField, {});
  SetShown(UserAddFriendResultAlphaObject, false);
  IsInAddFriendIDPopUp = true;
}
void QMUserProfileManager::HideAddUserFriendPopUp() {
  SetShown(UserAddFriendPopUp, false);
  Empty(UserAddFriendIDInputField, {});
  SetShown(UserAddFriendResultAlphaObject, false);
  ShowAddFriendResult.Stop();
  IsInAddFriendIDPopUp = false;
}

// What can be decided here is answered at once: the player's own id, one that is not plain, and
// one of a friend or somebody already asked. Only then is the service asked who has the id.
void QMUserProfileManager::UserAddFriendID() {
  const std::string asked = UserAddFriendIDInputField ? UserAddFriendIDInputField->Typed() : "";
  if (asked == PlayerID) {
    Info("TQ : YOU CAN'T ADD YOURSELF AS YOUR FRIEND");
    ShowAddFriendAnswer("QM_C_B290");
  } else if (!platform::IsPlainId(asked)) {
    ShowAddFriendAnswer("QM_C_B285");
  } else if (UserFriendIDs.Has(asked) || OurRequestIDs.Has(asked)) {
    ShowAddFriendAnswer("QM_C_B287");
  } else {
    Start(AskWhoHasId(asked));
  }
}
// A mistyped id stays in the field, to be mended.
engine::Routine QMUserProfileManager::AskWhoHasId(std::string id) {
  const Somebody other = co_await WhoIs(id);
  // Only a clear no holds the request back. Without an answer it is sent all the same, since the
  // id may exist. The note appears only while the pop-up is still open.
  if (!other.isAnswered || other.isThere)
    SendFriendRequest(id);
  else if (IsInAddFriendIDPopUp)
    ShowAddFriendAnswer("QM_Friends_NoSuchId");
}
void QMUserProfileManager::ShowAddFriendAnswer(const char* key) {
  // Each answer clears itself after 5 seconds. If one is given at 0 and another at 3, the first
  // would wipe out the second at 5, after only 2 seconds.
  ShowAddFriendResult.Stop();
  ShowAddFriendResult = Start(UserAddFriendShowResultText(key));
}
engine::Routine QMUserProfileManager::UserAddFriendShowResultText(std::string key) {
  Write(UserAddFriendResultText, LocalizationManager::Localize(key));
  SetShown(UserAddFriendResultAlphaObject, true);
  co_await engine::Seconds(5);
  // Not reached if a newer answer or the closing of the pop-up has stopped the routine, which is
  // why HideAddUserFriendPopUp hides the note itself.
  Write(UserAddFriendResultText, "");
  SetShown(UserAddFriendResultAlphaObject, false);
}

}  // namespace ZARN_QOX
