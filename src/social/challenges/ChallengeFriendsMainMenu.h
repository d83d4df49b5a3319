/*
 * Declares the component behind the challenge pages, with the scene objects it fills and the state
 * that its pages share. IsRefreshing admits one loading list at a time, and isBehind remembers
 * that the open page still waits for its own. For sending, the chosen row, levelNo and
 * challengeFriends belong together and are set in one step by ShowFriendsListForLevelChallenge.
 * Long requests are tasks or routines that take their arguments by value, because the caller's
 * variables may be gone before they end.
 */
#pragma once
#include <map>

#include "engine/Component.h"
#include "engine/Task.h"
#include "social/Names.h"
#include "social/challenges/ChallengeFriendsManager.h"
#include "state/ChallengeFriends.h"
#include "state/LevelData.h"

namespace ZARN_QOX {

// Challenges between friends, seen from home: those that came, those that the player sends, and how all of them ended.
// Its operations are grouped by page, and each group has a file of its own. Whatever a scene leaves out is skipped.
class ChallengeFriendsMainMenu : public engine::Component {
 public:
  static constexpr int Order = -10;  // before MainMenuPage, which may open a page at once

  // The frame of all pages: social/challenges/ChallengeFriendsMainMenu.cpp
  bool IsRefreshing = false;        // a list is being filled, on whatever page
  // The numbers are also indices into ChallengesPanel and follow the order of the tab buttons.
  // OpenPage ignores a request for the page that is already open, so closing has to put this back
  // to -1.
  int CurrentActivePageIndex = -1;  // 0 received, 1 send, 2 friends, 3 invite, 4 history; -1: closed
  Ref<Object> ChallengesPage, LoadingAnimation;
  List<Ref<Object>> ChallengesPanel;
  // The five that open a page stand in the order of the page numbers, from received to history.
  Ref<engine::Button> OpenChallengesPanelButton, OpenChallengesLevelPanelButton, OpenChallengesFriendsPanelButton,
      OpenChallengesAddFriendButton, OpenChallengesHistoryPanelButton, RefreshButton, CloseButton;
  List<std::string> ButtonTabSprite;  // of all tabs: as they are, chosen
  List<Ref<Object>> CountObject;      // badges, each with its number in CountText
  List<Ref<engine::Text>> CountText;
  Ref<Object> ChallengesAllFriendsListContent, ChallengesAllFriendsNoFriendsText;
  Ref<ChallengesAllFriendsItem> ChallengesAllFriendsItemTemplate;
  void OnClickChallengeButton();
  // Opens the received page if a challenge is waiting and the sending page if there is none or the
  // request fails.
  engine::Task<> CheckChallengeAvailable();
  void OpenChallengesList();
  void OpenChallengeLevelList();
  void OpenChallengeFriendsList();
  void OpenChallengeAddFriendList();
  void OpenChallengesHistoryList();
  // Shows the panel and marks its tab for the current index, but fetches nothing; OpenPage takes
  // care of the list.
  void OpenChallengesPage();
  // Asks for the list of the open page anew, where opening a page may use what is cached.
  void ClickRefresh();
  // Also empties both searches, so that the menu does not open again with an old search text.
  void ClickClose();
  void ShowLoadingAnimation();
  void HideLoadingAnimation();
  void FetchFriendsList();
  void SendNotification(std::string ReceiverPlayerID, NotificationRequestType requestType, std::string TargetName);
  // May be called before the player is known; it then returns and has to be called again.
  void AddCountListener();
  void OnCreated() override;
  void OnEnabled() override;
  void OnFirstFrame() override;

  // To dare a friend: social/challenges/ChallengeFriendsMainMenu.Send.cpp
  int levelNo = 0;
  // Null until a level is chosen for the first time, and replaced by a new object at each choice.
  // Sending copies it, so a challenge that is under way keeps its level.
  Shared<ChallengeFriends> challengeFriends;  // what is sent for the chosen level
  // Null means that no level is chosen. Test this and not levelNo, which keeps its last value when
  // the level list is filled again.
  Ref<ChallengeLevelItem> SelectedChallengeLevelListItem;
  // Keyed by the friend's PlayerID. A level is entered before its challenge is sent and taken out
  // again if that fails, so an entry can also mean that sending is still going on.
  std::map<std::string, List<int>> ChallengedFriendsID;  // the levels on which each friend is dared already
  // The rows of the open place, rebuilt by ListFriends. Code that waits should find its row here
  // again by player ID, as an old one may be gone.
  List<Ref<ChallengeLevelFriendsItem>> AllFriends;
  // Set to -1 to make the next choice of a place list the friends again, even for the same place.
  int FriendsTabPageIndex = -1;  // 0 world, 1 country, 2 region, 3 city
  Ref<Object> ChallengeLevelListContent, ChallengesLevelFriendsNoLevelText, ChallengeFriendsListContent,
      ChallengesLevelFriendsNoFriendsText;
  Ref<ChallengeLevelItem> ChallengeLevelItemTemplate;
  Ref<ChallengeLevelFriendsItem> ChallengeLevelFriendsItemTemplate;
  Ref<engine::TextField> ChallengeLevelSearchInputField, ChallengeLevelFriendsSearchInputField;
  Ref<engine::Button> ChallengeLevelSearchClearButton, ChallengeLevelFriendsSearchClearButton;
  Ref<engine::ScrollView> ChallengeLevelScrollView, ChallengeLevelFriendsScrollView;
  // Shown to administrators. One tap turns it off, and choosing a level turns it on again.
  Ref<engine::Button> ChallengeFriendsSendAllButton;
  Ref<engine::Button> OpenFriendsWorldTabButton, OpenFriendsCountryTabButton, OpenFriendsStateTabButton,
      OpenFriendsCityTabButton;
  Ref<engine::Text> OpenFriendsCountryTabText, OpenFriendsStateTabText, OpenFriendsCityTabText;
  void FetchLevelCompletedList();
  void ShowFriendsListForLevelChallenge(int levelNo, EnumLevelCategory category, int levelTimer,
                                        Ref<ChallengeLevelItem> selectedLevel);
  void OpenFriendsWorldTabPanel();
  void OpenFriendsCountryTabPanel();
  void OpenFriendsStateTabPanel();
  void OpenFriendsCityTabPanel();
  void SetFriendsPageTab();
  // Uses the cached friends if there are any; FetchLevelFriendsList asks for them in any case.
  void SetLevelFriendsList();
  void FetchLevelFriendsList();
  engine::Routine GetFriendsListFromDB(std::string PlayerID);
  // Looks at levelNo, the level chosen now. After a wait, make sure that it is still the level you
  // asked about before using this or AddChallengedFriends.
  bool IsChallenged(const std::string& UserID);
  void AddChallengedFriends(const std::string& userID);
  // Looks among the challenges waiting for the friend for one from this player on the same level,
  // and marks the row as sent if there is one.
  engine::Task<> CheckIsLevelAlreadyChallengedToFriend(std::string FriendID, Ref<ChallengeLevelFriendsItem> listItem);
  // Needs a chosen level, since it copies challengeFriends.
  engine::Task<bool> AddNewChallenge(std::string UserID);  // false: it could not be sent, and may be tried again
  void SendChallengeToAllButton();
  // Dares the listed friends one after another and ends at the first that fails, leaving the rest
  // open.
  engine::Task<> SendChallengeToAllYourFriendsAsync();
  // Ignored while a list is loading, because the rows that it would reorder may be about to
  // change.
  void SearchLevelCompletedList(std::string typed);
  void RemoveSearchLevelCompletedList();
  void SearchLevelFriendsCompletedList(std::string typed);
  void RemoveSearchLevelFriendsCompletedList();
  void SearchLevels(const std::string& search);
  void SearchLevelsFriends(const std::string& search);
  // Sorts the rows by level number from low to high.
  void ResetSearchLevelCompletedList();
  void ResetSearchLevelFriendsCompletedList();

  // How challenges ended, and what they pay: social/challenges/ChallengeFriendsMainMenu.History.cpp
  int ChallengeRewardCount = 0;
  Ref<Object> ChallengesHistoryListContent, NoChallengeHistoryText, ChallengesVictoryClaimPage;
  Ref<ChallengeHistoryListItem> ChallengeHistoryListItemTemplate;
  Ref<engine::Text> ChallengesVictoryCountText, ChallengesVictoryCountText2, ChallengeVictoryGoldCoinText,
      ChallengeVictoryStarText, ChallengeVictoryPlayerNameText;
  Ref<engine::Picture> ChallengeVictoryPlayerImage;
  Ref<engine::Button> ChallengeVictoryClaimButton;
  Ref<CollectEffect> ChallengesVictoryClaimEffect, ChallengesVictoryStarClaimEffect;
  void SetChallengesHistoryList();
  void FetchChallengesHistoryList();
  engine::Routine GetChallengesHistoryFromDB();
  void CheckForChallengesVictoryClaimCount();
  engine::Routine GetPlayerChallengeClaimCountFromDB();
  void ShowChallengeClaimPage(int count);
  void ClaimChallengeVictoryReward();
  void ClaimChallengeVictoryStarReward();
  void DelayHideChallengeVictoryClaimPage();
  void HideChallengeVictoryClaimPage();
  void UpdatePlayerChallengeClaimCount();

  // Challenges that came, and the page before the level: social/challenges/ChallengeFriendsMainMenu.Incoming.cpp
  Ref<Object> ChallengesListContent, NoChallengesText, VersusPage, UpdateGamePopUp;
  Ref<ChallengeListItem> ChallengeListItemTemplate;
  Ref<engine::Text> OurName, ChallengerName, TargetName, TargetTimer;
  Ref<engine::Picture> OurImage, ChallengerImage;
  Ref<engine::Button> PlayButton;
  // The type is written with its namespace because the member has the same name; the same goes for
  // LoadingPage below.
  Ref<ZARN_QOX::QMUserProfileManager> QMUserProfileManager;
  Ref<ZARN_QOX::LoadingPage> LoadingPage;
  engine::Task<> FetchChallengesList();
  void ShowUpdateGamePopUp();
  void UpdateGame();
  void ShowVersusPage();
  void CloseVersusPage();  // the challenge waits on the page of those that came
  void SetChallengerImage();
  // Shows the picture only if the challenge is still the current one when the picture has been
  // found.
  engine::Routine SetChallengerImageLoad();
  void PlayLevel();
  engine::Task<> SkipWinChallenge();
  engine::Task<> SkipLoseChallenge();
  // The status is seen from the player who was dared: "Defeat" updates the challenger's count of
  // wins to claim, "Victory" does not, and any other word tells the challenger that the player
  // declined.
  engine::Task<> Settle(Shared<ChallengeFriends> challenge, std::string status);  // without playing it

  // Names the members that a scene provides. State that arises while the page runs, such as
  // levelNo, AllFriends or IsRefreshing, is left out.
  FIELDS(ChallengesPage, LoadingAnimation, ChallengesPanel, OpenChallengesPanelButton, OpenChallengesLevelPanelButton,
         OpenChallengesFriendsPanelButton, OpenChallengesAddFriendButton, OpenChallengesHistoryPanelButton,
         RefreshButton, CloseButton, ButtonTabSprite, CountObject, CountText, ChallengesAllFriendsListContent,
         ChallengesAllFriendsNoFriendsText, ChallengesAllFriendsItemTemplate, ChallengeLevelListContent,
         ChallengesLevelFriendsNoLevelText, ChallengeFriendsListContent, ChallengesLevelFriendsNoFriendsText,
         ChallengeLevelItemTemplate, ChallengeLevelFriendsItemTemplate, ChallengeLevelSearchInputField,
         ChallengeLevelFriendsSearchInputField, ChallengeLevelSearchClearButton, ChallengeLevelFriendsSearchClearButton,
         ChallengeLevelScrollView, ChallengeLevelFriendsScrollView, ChallengeFriendsSendAllButton,
         OpenFriendsWorldTabButton, OpenFriendsCountryTabButton, OpenFriendsStateTabButton, OpenFriendsCityTabButton,
         OpenFriendsCountryTabText, OpenFriendsStateTabText, OpenFriendsCityTabText, ChallengesHistoryListContent,
         NoChallengeHistoryText, ChallengesVictoryClaimPage, ChallengeHistoryListItemTemplate,
         ChallengesVictoryCountText, ChallengesVictoryCountText2, ChallengeVictoryGoldCoinText,
         ChallengeVictoryStarText, ChallengeVictoryPlayerNameText, ChallengeVictoryPlayerImage,
         ChallengeVictoryClaimButton, ChallengesVictoryClaimEffect, ChallengesVictoryStarClaimEffect,
         ChallengesListContent, NoChallengesText, VersusPage, UpdateGamePopUp, ChallengeListItemTemplate, OurName,
         ChallengerName, TargetName, TargetTimer, OurImage, ChallengerImage, PlayButton, QMUserProfileManager,
         LoadingPage)
  REQUIRED()
  OPERATIONS(OnClickChallengeButton, ClickRefresh, SendChallengeToAllButton, SearchLevelCompletedList,
             RemoveSearchLevelCompletedList, SearchLevelFriendsCompletedList, RemoveSearchLevelFriendsCompletedList,
             UpdateGame, CloseVersusPage, UpdatePlayerChallengeClaimCount)
  void Check(engine::Report& report) const;

 private:
  // Shows a page and fills it, or leaves the filling to CatchUp while another list is loading.
  void OpenPage(int page);
  void FillPage();
  // To be called by whatever waited for a list, after IsRefreshing has been cleared; before that
  // the fetches would return without doing anything.
  void CatchUp();
  bool isBehind = false;  // another list was being filled when the open page was to get its own
  // AddCountListener listens through this object, whereas loading and removing challenges are
  // called on the class itself.
  ChallengeFriendsManager challengeFriendsManager;

  // Send
  void ShowLevelsAndFriends();
  void OpenFriendsPlace(int place);
  void ListFriends();
  // Sets a row to inactive, sent or open. An open row also starts a request to see whether the
  // friend is dared already, so updating twenty open rows starts twenty requests.
  void ShowState(const Ref<ChallengeLevelFriendsItem>& row);
  // Static with the page as a Ref, because the page may be gone while the challenge is being sent.
  // The result still reaches the caller then, but no row is touched.
  static engine::Task<bool> Send(Ref<ChallengeFriendsMainMenu> page, ChallengeFriends challenge, std::string player);
  engine::Routine OrderLevels(std::string typed);
  engine::Routine OrderFriends(std::string typed);

  // History
  void ListHistory();
  engine::RoutineHandle askingForClaims;

  // Incoming
  void ListChallenges(const List<ChallengeFriends>& challenges);
};

}  // namespace ZARN_QOX
