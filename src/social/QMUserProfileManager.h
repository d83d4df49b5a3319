/*
 * Holds the player's social data together with the scene's objects and the operations of the
 * profile, rank, friends, find and request pages. Scene objects are listed in FIELDS; busy flags,
 * fetched ranks, IDs and routine handles are not, and begin from their initial values.
 * engine::Routine names no result type, so what a routine learns reaches the other methods through
 * fields of this object. The page indexes share one convention: -1 is closed or not chosen, and
 * places count from the world at 0 to the city at 3.
 */
#pragma once
#include <functional>

#include "engine/Component.h"
#include "engine/Task.h"
#include "social/Names.h"

namespace platform::Documents {
struct Listening;
}
namespace ZARN_QOX {

// The player among others: who they are, their profile, ranks and friends. Each visit of home has a new one. Its
// operations are grouped by page, and each group has a file of its own. Whatever a scene leaves out is skipped.
class QMUserProfileManager : public engine::Component {
 public:
  static constexpr int Order = -10;  // before MainMenuPage, which may open a page at once

  // The saved record has a copy of its own in userData, and OpenSteps asks that one who is
  // playing. A new ID has to reach both, or steps wait or go out for another account than the
  // pages show.
  std::string PlayerID;  // empty until the service has given one
  std::string PlayerUserName, PlayerUserID;
  int PlayerUserImageIndex = 0, PlayerStarCount = 0, PlayerLevelCount = 0, PlayerGoldCoinCount = 0;
  // Places::OfPlayer reads the location from userData and not from here, so a change written to
  // these fields alone leaves the places it returns as they were.
  std::string PlayerCountry, PlayerState, PlayerCity;
  int PlayerCountryVisibility = 1;    // 0: others don't see it
  // MarkTab takes entry 0 for a tab at rest and entry 1 for the chosen one. With fewer than two
  // entries it returns early, and the tabs keep the look they have.
  List<std::string> ButtonTabSprite;  // of all tabs: as they are, chosen

  // Who the player is, and the badge at home: social/profiles/QMUserProfileManager.Identity.cpp
  bool IsFetchingPlayerInfo = false;
  Ref<Object> CreateUserPage;
  Ref<engine::TextField> CreateUserNameInputField;
  Ref<engine::Button> CreateUserSignInButton;
  Ref<engine::Text> MainMenuUserNameText, MainMenuUserStarCountText, MainMenuUserLevelCompletedText,
      MainMenuUserRankText;
  Ref<engine::Picture> MainMenuUserImage, MainMenuUserCountryImage;
  void CheckOnPlayerNotCreated(std::function<void()> callback);  // once the player is known to the others
  void UpdateUI();
  void UpdatePlayerInDB();
  void SendNotification(std::string ReceiverPlayerID, NotificationRequestType requestType);
  void ShowLoadingAnimation();
  void HideLoadingAnimation();
  void ShowCreateUserPage();
  void CreateNewUser();
  void OnClickUserAuthenticate();
  void OnCreated() override;
  void OnFirstFrame() override;

  // The own profile, and that of somebody else: social/profiles/QMUserProfileManager.Profile.cpp
  Ref<Object> UserProfilePage;
  Ref<engine::Text> ProfileUserNameText, ProfileUserIDText, ProfileUserStarCountText, ProfileUserLevelCompletedText,
      ProfileUserRankText, ProfileUserCountryText, ProfileUserFriendsCountText, ProfileUserChallengeWinText,
      ProfileUserChallengeLostText, ProfileUserChallengeWinRateText;
  Ref<engine::Picture> ProfileUserImage, ProfileUserCountryImage;
  Ref<engine::Toggle> ProfileUserCountryVisibilityToggle;
  List<Ref<Object>> ProfileUserNameEditObjects;  // the name, and what changes it
  Ref<engine::TextField> ProfileUserNameUpdateInputField;
  Ref<Object> OtherUserProfilePage;
  // Empty means closed here, not unknown as with PlayerID. An answer that comes after a wait
  // belongs on the page only if it is about this ID: asked for A while the page now shows B, it is
  // out of date.
  std::string OtherUserProfilePlayerID;  // empty while the page is closed
  bool IsInOtherUserProfilePage = false;
  engine::RoutineHandle OtherUserProfileChallengeInfo, OtherUserProfileFriendsCount, OtherUserProfileGlobalRank;
  Ref<engine::Text> OtherUserProfileUserNameText, OtherUserProfileUserIDText, OtherUserProfileUserStarCountText,
      OtherUserProfileUserLevelCompletedText, OtherUserProfileUserCountryText, OtherUserProfileUserRankText,
      OtherUserProfileFriendsCountText, OtherUserProfileChallengeWinText, OtherUserProfileChallengeLostText,
      OtherUserProfileChallengeWinRateText;
  Ref<engine::Picture> OtherUserProfileUserImage, OtherUserCountryImage;
  Ref<engine::Button> OtherUserAddFriendButton, OtherUserRequestedButton, OtherUserRemoveFriendButton;
  void ShowUserProfilePage();
  void HideUserProfilePage();
  void EditProfileUserName();
  void RejectEditProfileUserName();
  void AcceptEditProfileName();
  void ChangePlayerUserImage(int Index);
  void CopyUserIDToClipboard();
  void GetPlayerChallengeInfo();
  // The row is only lent for the call. What is needed after a wait has to be copied before it, for
  // the rows may be replaced meanwhile.
  void ShowOtherUserProfilePage(const FriendRow& player);
  void HideOtherUserProfilePage();

  // Ranks: social/profiles/QMUserProfileManager.Ranks.cpp
  int PlayerWorldRank = -1, PlayerCountryRank = -1, PlayerStateRank = -1, PlayerCityRank = -1;  // -1: not fetched
  // Kept apart from the four above, so that neither group overwrites the other. With
  // RankPageActiveIndex 2 and RankPageShowFriends 1 the fitting number is PlayerFriendsStateRank;
  // with 0 in place of the 1 it is PlayerStateRank.
  int PlayerFriendsWorldRank = -1, PlayerFriendsCountryRank = -1, PlayerFriendsStateRank = -1,
      PlayerFriendsCityRank = -1;
  // Starts at 0, not at -1 like the eight numbers above, so a test for -1 does not show whether it
  // has been set.
  int PlayerRank = 0;
  int RankPageActiveIndex = -1;  // 0 world, 1 country, 2 region, 3 city; -1: the page is closed
  int RankPageShowFriends = 0;   // 1: friends alone
  // A ListPage sets the flag it is lent and clears it at its end, whoever had set it before. So
  // the flag is tested before a ListPage is made, lists that may fill at the same time need one
  // each, and this object must outlive the ListPage.
  bool IsRankPageRefreshing = false;
  Ref<Object> UserRankPage, UserRankLoadingAnimation, RankTabObjects, UserRankAllListContent;
  Ref<Object> NobodyElse;  // says so when the list holds the player alone
  Ref<engine::Button> OpenRankWorldTabButton, OpenRankCountryTabButton, OpenRankStateTabButton, OpenRankCityTabButton,
      OpenRankFriendsTabButton;
  Ref<engine::Text> OpenRankCountryTabText, OpenRankStateTabText, OpenRankCityTabText;
  List<Ref<Object>> RankFriendsOnOffButtons;  // shown with friends alone, with all players
  Ref<engine::ScrollView> RankPageScrollRect;
  // A template must lie outside the container its rows go to, because ListPage destroys all
  // children of the container before the first row is copied. It may itself be inactive, as Add
  // activates each copy.
  Ref<QMUserRankProfile> QMUserRankProfileTemplate;
  List<std::string> UserRankTop3Sprite;
  Ref<engine::Text> RankPagePlayerRankText, RankPagePlayerNameText, RankPagePlayerStarCountText,
      RankPagePlayerLevelCompletedText;
  Ref<engine::Picture> RankPagePlayerImage, RankPagePlayerCountryImage;
  void ShowUserRankPage();
  void HideUserRankPage();
  void OpenRankWorldTabPanel();
  void OpenRankCountryTabPanel();
  void OpenRankStateTabPanel();
  void OpenRankCityTabPanel();
  void OpenRankFriendsTabPanel();
  void ClickRankPageRefresh();
  void ClickMainMenuRefresh();
  void GetPlayerRank();
  void UpdatePlayerRankGlobalText();

  // What the service knows of the player, and its end: social/profiles/QMUserProfileManager.Reports.cpp
  void UpdatePlayerStarCount();
  void UpdatePlayerLevelCount();
  void CheckUpdateStarCount();
  void CheckUpdateLevelCount();
  void UpdatePlayerGoldCoinCount();
  void UpdatePlayerLocation();
  void UpdatePlayerCountryVisibility(bool bIsOn);
  void UpdatePlayerCountryText();
  void UpdatePlayerADBlockUser();
  void GetPlayerIsAdmin();
  Ref<Object> DeletingSign;  // from the last yes until the game has begun anew
  void DeletePlayerAccount();
  void LoadQOXAnimation();

  // The page of friends, and the list of them: social/friends/QMUserProfileManager.Friends.cpp
  int FriendsPageActiveIndex = -1;  // 0 friends, 1 find, 2 requests; -1: the page is closed
  int FriendsTabPageIndex = -1;     // as of the ranks
  bool IsInFriendsPage = false, IsFriendsPageRefreshing = false, IsInAddFriendIDPopUp = false;
  List<std::string> UserFriendIDs;
  engine::RoutineHandle ShowAddFriendResult;
  Ref<Object> UserFriendsPage, FriendsPageLoadingAnimation;
  List<Ref<Object>> FriendsTabObjects;
  Ref<engine::Text> FriendsPageUserIDText, FriendsPageUserNameText;
  Ref<engine::Button> OpenFriendsTabButton, OpenFindFriendsTabButton, OpenRequestFriendsTabButton;
  Ref<engine::Button> OpenFriendsWorldTabButton, OpenFriendsCountryTabButton, OpenFriendsStateTabButton,
      OpenFriendsCityTabButton;
  // The world has no label, since PlaceTabs::Name writes country, region and city alone. PlaceTabs
  // holds references, so one made from these members must not outlive this object.
  Ref<engine::Text> OpenFriendsCountryTabText, OpenFriendsStateTabText, OpenFriendsCityTabText;
  Ref<QMFriendUserProfile> QMFriendUserProfileTemplate;
  Ref<Object> UserFriendsListContent, UserFriendsNoFriendsText;
  // ListPage does not go through this reference to return to the top: it looks for a ScrollView
  // among the parents of the container, which therefore has to lie inside one.
  Ref<engine::ScrollView> UserFriendsScrollRect;
  Ref<engine::Text> UserFriendsCountText;
  Ref<engine::TextField> SearchOurFriendsSearchInputField;
  Ref<engine::Button> SearchOurFriendsSearchClearButton;
  Ref<Object> UserAddFriendPopUp, UserAddFriendResultAlphaObject;
  Ref<engine::TextField> UserAddFriendIDInputField;
  Ref<engine::Text> UserAddFriendResultText;
  void ShowUserFriendsPage();
  void HideUserFriendsPage();
  void OpenFriendsTabPanel();
  void OpenFriendsWorldTabPanel();
  void OpenFriendsCountryTabPanel();
  void OpenFriendsStateTabPanel();
  void OpenFriendsCityTabPanel();
  void ClickFriendsPageRefresh();
  void SetFriendsList();
  void GetFriendsList();
  void SearchOurFriendsList(std::string typed);
  void RemoveSearchFriendsList();
  void ShowAddUserFriendPopUp();
  void HideAddUserFriendPopUp();
  void UserAddFriendID();
  // The key comes by value because a routine can go on after its caller has returned, when a
  // reference to the caller's string might no longer hold.
  engine::Routine UserAddFriendShowResultText(std::string key);
  // Static, so that PlaceTabs::Name can ask without a manager. "" is false, and the label falls
  // back to the localized word; any other text, even a single blank, is true and is written as it
  // stands.
  static bool CheckPlayerLocation(const std::string& place) { return !place.empty(); }  // whether it is known
  engine::Routine RemoveFriendFromUserProfilePageInDB();

  // Strangers who may become friends: social/friends/QMUserProfileManager.Find.cpp
  int FindFriendsTabPageIndex = -1;  // as of the ranks
  engine::RoutineHandle ShowFriendRequestSentResult;
  Ref<Object> FindFriendsListContent, SearchUserNotFoundText, UserFriendRequestSentResultAlphaObject;
  Ref<Object> NobodyToFind;  // says so when the list is empty
  Ref<QMFindFriendProfile> QMFindFriendProfileTemplate;
  Ref<engine::TextField> SearchFriendsSearchInputField;
  Ref<engine::Button> SearchFriendsSearchClearButton;
  Ref<engine::Button> OpenFindFriendsWorldTabButton, OpenFindFriendsCountryTabButton, OpenFindFriendsStateTabButton,
      OpenFindFriendsCityTabButton;
  Ref<engine::Text> OpenFindFriendsCountryTabText, OpenFindFriendsStateTabText, OpenFindFriendsCityTabText;
  void OpenFindFriendsTabPanel();
  void OpenFindFriendsWorldTabPanel();
  void OpenFindFriendsCountryTabPanel();
  void OpenFindFriendsStateTabPanel();
  void OpenFindFriendsCityTabPanel();
  void GetAllPlayerList();
  engine::Routine GetPlayersListFromDB();
  void SearchFriends(std::string typed);
  void RemoveSearchFriendsField();
  engine::Routine SearchPlayersFromDB(std::string name);
  engine::Routine FriendRequestSentShowResultText();

  // Requests for a friendship, sent and received: social/friends/QMUserProfileManager.Requests.cpp
  List<std::string> OurRequestIDs;  // whom the player has asked
  bool IsFriendsPageRequestRefreshing = false;
  Ref<Object> FriendRequestListContent, FriendRequestNoRequestText;
  Ref<QMFriendRequestProfile> QMFriendRequestProfileTemplate;
  // Paired by index: the badge at 2 has its number in the text at 2. A badge added here needs its
  // text at the same position in the other list.
  List<Ref<Object>> CountObject;  // badges, each with its number in CountText
  List<Ref<engine::Text>> CountText;
  // The Listening is destroyed with the last pointer to it, so it is held here and not in the
  // function that begins it. The forward declaration above is enough for a shared_ptr, which takes
  // its deleter when it is given the object.
  std::shared_ptr<platform::Documents::Listening> listener;  // to what is sent to the player
  void ShowUserFriendsRequestPage();
  void OpenRequestFriendsTabPanel();
  void GetFriendRequestList();
  engine::Task<> SendFriendRequest(std::string otherPlayerID);
  engine::Task<> AcceptFriendRequest(std::string otherPlayerID, std::string requestID);
  engine::Task<> DeclineFriendRequest(std::string otherPlayerID, std::string requestID);
  void SayThatRequestWasSent();
  void ShowAddFriendAnswer(const char* key);
  engine::Routine AskWhoHasId(std::string id);
  void GetOurFriendRequest();
  void AddFriendRequestListener();

  // Names the scene's objects to the engine, so a field renamed above must be renamed here too.
  // REQUIRED repeats the containers and templates of the four lists: ListPage uses these two
  // without a test, whereas a loading sign or a note may be missing. OPERATIONS lists methods by
  // name, some of them with an argument, such as ChangePlayerUserImage.
  FIELDS(ButtonTabSprite, CreateUserPage, CreateUserNameInputField, CreateUserSignInButton, MainMenuUserNameText,
         MainMenuUserStarCountText, MainMenuUserLevelCompletedText, MainMenuUserRankText, MainMenuUserImage,
         MainMenuUserCountryImage, UserProfilePage, ProfileUserNameText, ProfileUserIDText, ProfileUserStarCountText,
         ProfileUserLevelCompletedText, ProfileUserRankText, ProfileUserCountryText, ProfileUserFriendsCountText,
         ProfileUserChallengeWinText, ProfileUserChallengeLostText, ProfileUserChallengeWinRateText, ProfileUserImage,
         ProfileUserCountryImage, ProfileUserCountryVisibilityToggle, ProfileUserNameEditObjects,
         ProfileUserNameUpdateInputField, OtherUserProfilePage, OtherUserProfileUserNameText,
         OtherUserProfileUserIDText, OtherUserProfileUserStarCountText, OtherUserProfileUserLevelCompletedText,
         OtherUserProfileUserCountryText, OtherUserProfileUserRankText, OtherUserProfileFriendsCountText,
         OtherUserProfileChallengeWinText, OtherUserProfileChallengeLostText, OtherUserProfileChallengeWinRateText,
         OtherUserProfileUserImage, OtherUserCountryImage, OtherUserAddFriendButton, OtherUserRequestedButton,
         OtherUserRemoveFriendButton, DeletingSign, UserRankPage, UserRankLoadingAnimation, RankTabObjects,
         UserRankAllListContent, NobodyElse, OpenRankWorldTabButton, OpenRankCountryTabButton, OpenRankStateTabButton,
         OpenRankCityTabButton, OpenRankFriendsTabButton, OpenRankCountryTabText, OpenRankStateTabText,
         OpenRankCityTabText, RankFriendsOnOffButtons, RankPageScrollRect, QMUserRankProfileTemplate,
         UserRankTop3Sprite, RankPagePlayerRankText, RankPagePlayerNameText, RankPagePlayerStarCountText,
         RankPagePlayerLevelCompletedText, RankPagePlayerImage, RankPagePlayerCountryImage, UserFriendsPage,
         FriendsPageLoadingAnimation, FriendsTabObjects, FriendsPageUserIDText, FriendsPageUserNameText,
         OpenFriendsTabButton, OpenFindFriendsTabButton, OpenRequestFriendsTabButton, OpenFriendsWorldTabButton,
         OpenFriendsCountryTabButton, OpenFriendsStateTabButton, OpenFriendsCityTabButton, OpenFriendsCountryTabText,
         OpenFriendsStateTabText, OpenFriendsCityTabText, QMFriendUserProfileTemplate, UserFriendsListContent,
         UserFriendsNoFriendsText, UserFriendsScrollRect, UserFriendsCountText, SearchOurFriendsSearchInputField,
         SearchOurFriendsSearchClearButton, UserAddFriendPopUp, UserAddFriendResultAlphaObject,
         UserAddFriendIDInputField, UserAddFriendResultText, FindFriendsListContent, SearchUserNotFoundText,
         UserFriendRequestSentResultAlphaObject, NobodyToFind, QMFindFriendProfileTemplate,
         SearchFriendsSearchInputField, SearchFriendsSearchClearButton, OpenFindFriendsWorldTabButton,
         OpenFindFriendsCountryTabButton, OpenFindFriendsStateTabButton, OpenFindFriendsCityTabButton,
         OpenFindFriendsCountryTabText, OpenFindFriendsStateTabText, OpenFindFriendsCityTabText,
         FriendRequestListContent, FriendRequestNoRequestText, QMFriendRequestProfileTemplate, CountObject, CountText)
  REQUIRED(UserRankAllListContent, QMUserRankProfileTemplate, UserFriendsListContent, QMFriendUserProfileTemplate,
           FindFriendsListContent, QMFindFriendProfileTemplate, FriendRequestListContent,
           QMFriendRequestProfileTemplate)
  OPERATIONS(CreateNewUser, OnClickUserAuthenticate, ShowUserProfilePage, HideUserProfilePage, EditProfileUserName,
             RejectEditProfileUserName, AcceptEditProfileName, ChangePlayerUserImage, CopyUserIDToClipboard,
             HideOtherUserProfilePage, ShowUserRankPage, HideUserRankPage, ClickRankPageRefresh, ClickMainMenuRefresh,
             UpdatePlayerCountryVisibility, DeletePlayerAccount, LoadQOXAnimation, ShowUserFriendsPage,
             HideUserFriendsPage, ClickFriendsPageRefresh, SearchOurFriendsList, RemoveSearchFriendsList,
             ShowAddUserFriendPopUp, HideAddUserFriendPopUp, UserAddFriendID, SearchFriends, RemoveSearchFriendsField,
             ShowUserFriendsRequestPage)

 private:
  // Identity
  engine::Routine LookUp(std::function<void()> whenUnknown, std::function<void()> callback);
  engine::Routine GetPlayerFromDB();
  engine::Routine AddNewPlayerToDB();
  engine::Routine AddPlayerDeviceIDToDB();
  // Takes a pointer to a method without arguments: ShowUserRankPage fits, ShowOtherUserProfilePage
  // does not, since it needs a row.
  engine::Routine OpenOnceKnown(void (QMUserProfileManager::*open)());
  engine::Routine SignIn();
  void CheckOnSocialUserAuthenticated();
  void TakeSignedInUser();
  void BecomeUser();
  void MakeFriendOfWhoInvited();
  void SetUserData();
  static std::string LevelsOfAll(int completed);  // "6 / 20"
  void AddButtonListener();

  // Profile
  void SetNameEditing(bool isOn);
  void ShowFriendButton(bool isAsked);
  void ClearOtherUserProfile();
  engine::Routine OtherUserProfilePageAddFriend();
  void OtherUserProfilePageRemoveFriend();

  // Ranks
  struct Ranking;
  engine::Routine GetPlayerRankFromDB();
  void UpdatePlayerRank();
  // The place runs from 0 to 3, as in RankPageActiveIndex. Friends alone is no fifth place but the
  // separate RankPageShowFriends, which combines with each of the four.
  void OpenRankTab(int place);
  // Ranking is only declared in this header. That is enough to name it as a result or by
  // reference, but its full definition must come before the code that defines or calls this
  // method.
  Ranking ChosenRanking();
  void SetAllPlayersRank();
  void GetAllPlayersRank();
  engine::Routine GetAllPlayersRankFromDB();
  engine::Routine GetOurPlayerRankFromDB();
  // Is handed the ranking that the reply was asked for. Asking ChosenRanking again at this point
  // could give another one, since a different tab may have been opened during the wait, and the
  // number would land in the wrong field.
  void TakeOwnRank(const Ranking& ranking, const std::string& reply);
  void ListRanks(const Ranking& ranking);

  // Friends
  void SetFriendsTab(int index);
  void OpenFriendsPlace(int place);
  engine::Routine GetFriendsListFromDB();
  void ListFriends();
  engine::Routine OrderFriends(std::string typed);
  void CatchUp();

  // Find
  void OpenFindFriendsPlace(int place);
  engine::Routine ListPlayers();
  void ListFound(const std::string& reply, bool isSearched);
  // ListFound gets the reply and a flag but not the name, so the name behind the rows has to be
  // kept here.
  std::string searchedName;  // what the list answers

  // Requests
  engine::Routine ListRequests();
  engine::Routine GetOurFriendRequestsFromDB();
  engine::RoutineHandle ourRequests;

  // Reports
  void TakeLocation();
  void PostLocation();
  engine::Routine AskForPlayer();
  // Notes in OpenSteps may outlast the account. For ResetClaims and for a request to another
  // player, the ID in the step is compared with the current player; if they differ nothing is
  // posted, and the step counts as done.
  engine::Routine DeletePlayer();
  void ForgetOthers();
};

}  // namespace ZARN_QOX
