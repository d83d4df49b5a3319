#pragma once
#include "engine/Animator.h"
#include "engine/Button.h"
#include "engine/Component.h"
#include "engine/ScrollView.h"
#include "engine/Text.h"

namespace ZARN_QOX {

class LeaderboardManager;

// The board of a single level, for the chapters that keep their boards with the player's account: the player's own
// place in the first row, then the fastest of all, and a list of friends. The level-complete page opens it once there
// is something to see. Times are milliseconds.
class LeaderBoardEffect : public engine::Component {
 public:
  // The fastest, as they came
  List<std::string> userNames;
  List<int> scores, ranks;
  List<Ref<Object>> scoreBoardObjects, scoreBoardRects;
  Ref<Object> scoreParentRect;
  Ref<engine::ScrollView> scrollRect;
  float scaleDuration = 0.3f, scrollDuration = 1, moveDuration = 2;  // seconds
  Ref<engine::Button> RefreshBtn;
  bool isRefreshing = false;

  List<std::string> userNamesFriends;
  List<long> scoresFriends;
  List<int> ranksFriends;
  List<Ref<Object>> scoreBoardObjectsFriends;

  // The player
  int myRank = 3;
  long myScore = 0;
  Ref<engine::Text> myRankText, PlayerNameText, PlayerScoreText, PlayerRankText;

  std::string leaderboardID;  // the one that LoadTop1LeaderboardScore reads; when empty, the first level's
  Ref<engine::Text> LevelNumberText;
  Ref<engine::Button> ShowLeaderboardBtn, exitBtn;
  Ref<engine::Animator> animator;
  Ref<Object> LoadingThrobber;
  Ref<LeaderboardManager> leaderboardManager;

  // The player's time, then the lists: LeaderBoardEffect.Scores.cpp
  void LoadLeaderBoardData();
  void LoadOurScore(int level);
  void LoadOurScoreSkiped(int level);
  void GetUserRank(std::string board);
  void UpdateRank();
  void GetLeaderBoardScore(int index);
  void LoadTopInLeaderboardScores(std::string board, int count);
  void AllDataLoadedCallback();
  void PlayerObj() { AllDataLoadedCallback(); }
  void LoadTop10FriendsLeaderboardScores();
  void AllDataLoadedCallbackFriends();
  void FriendsObj() { AllDataLoadedCallbackFriends(); }
  void Refresh();
  void LoadTopInLeaderboardScoresRefresh(std::string board, int count);
  void AllDataLoadedCallbackRefresh();
  void LoadTop1LeaderboardScore();
  bool CanShowLeaderBoard() const { return !userNames.IsEmpty(); }

  // The same over the social platform of other devices, whose boards hold whole seconds
  void LoadOurScoreIOS(int level);
  void LoadOurScoreSkippedIOS(int level);
  void GetUserRankIOS(std::string board);
  void UpdateRankIOS() { UpdateRank(); }
  void LoadTopInLeaderboardScoresIOS(std::string board, int count);
  void LoadTop10FriendsLeaderboardScoresIOS();
  void LeaderBoardFetch();
  void LeaderBoardFetchRefresh();

  // The panel
  void ShowLeaderBoardCurrentLevel();
  void CloseFunc();
  void CloseObj();
  void ShowLoadingThrobber();
  void HideLoadingThrobber();
  void ClosePanel() { HideLoadingThrobber(); }
  engine::Routine ScaleInRoutine();
  void ScrollTillEnd();
  void Scrolltotop();
  void MoveObj();
  // Rows that the scene lacks are left out. Those of the top list keep the rank that the scene has written.
  void CreateScoreEntry(const std::string& name, const std::string& time, int row);
  void CreateScoreEntryLocalUser(const std::string& name, const std::string& time, const std::string& rank, int row);
  void CreateScoreEntryFriends(const std::string& name, const std::string& time, const std::string& rank, int row);

  void OnFirstFrame() override;
  void OnDisabled() override;

  FIELDS(userNames, scores, ranks, scoreBoardObjects, scoreBoardRects, scoreParentRect, scrollRect, scaleDuration,
         scrollDuration, moveDuration, RefreshBtn, isRefreshing, userNamesFriends, scoresFriends, ranksFriends,
         scoreBoardObjectsFriends, myRank, myScore, myRankText, PlayerNameText, PlayerScoreText, PlayerRankText,
         leaderboardID, LevelNumberText, ShowLeaderboardBtn, exitBtn, animator, LoadingThrobber, leaderboardManager)
  REQUIRED()
  OPERATIONS(LoadLeaderBoardData, PlayerObj, LoadTop10FriendsLeaderboardScores, FriendsObj, LoadTop1LeaderboardScore,
             ClosePanel, ScaleInRoutine, ScrollTillEnd, Scrolltotop, MoveObj, LoadOurScoreIOS, LoadOurScoreSkippedIOS,
             GetUserRankIOS, LoadTopInLeaderboardScoresIOS, LoadTop10FriendsLeaderboardScoresIOS, LeaderBoardFetch,
             LeaderBoardFetchRefresh)

 private:
  struct Reader;  // reads the boards; its tasks go on while the panel is hidden
  void ShowTop();
  void ScrollTo(float place);
  // Only what was asked for last is shown.
  int topLoads = 0, friendsLoads = 0;
};

}  // namespace ZARN_QOX
