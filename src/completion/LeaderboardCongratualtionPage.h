#pragma once
#include "engine/Button.h"
#include "engine/Component.h"
#include "engine/Text.h"
#include "pages/PageEvents.h"

namespace ZARN_QOX {

struct ScoresResponse;

// The notice board in the garden at the end of a level: it brings the player's best time to the board that all players
// share, and shows who was fastest and where the player stands. Whoever is signed out sees the others. A level of the
// chapters that keep their boards elsewhere, or a friend challenge, leaves it blank.
class LeaderboardCongratualtionPage : public engine::Component {
 public:
  std::string LeaderboardId;  // of the finished level

  Ref<Object> leaderboardObj;
  List<Ref<Object>> playersObj;
  List<Ref<engine::Text>> playerName, playerScore;
  Ref<engine::Text> playerNameText, playerScoreText, playerRankText;
  Ref<engine::Text> playerNameBigText, playerScoreBigText, playerRankBigText;
  Ref<engine::Button> EngineLeaderboardBtn;

  // For who is signed out
  Ref<Object> leaderboardObjNotLoggedIn;
  List<Ref<Object>> playersObjNotLoggedIn;
  List<Ref<engine::Text>> playerNameNotLoggedIn, playerScoreNotLoggedIn;
  Ref<engine::Button> LoginBtn;

  void AddScore(std::string leaderboardId);
  void AddScoreSkiped(std::string leaderboardId);
  void AddedScore();
  engine::Routine LoadPlayers(std::string leaderboardId);
  engine::Routine LoadCurrentPlayer();
  engine::Routine LoadNotSignedIn();
  void EnableLeaderboard();
  void LoignBtnFunc();
  void LoignCheck();
  engine::Routine IOSLogin();
  static int ConvertSecondsToMilliseconds(float seconds);
  static int GetRandomSecondsBetween15And20Minutes();

  void OnEnabled() override;
  void OnFirstFrame() override;
  void OnDisabled() override;

  FIELDS(leaderboardObj, playersObj, playerName, playerScore, playerNameText, playerScoreText, playerRankText,
         playerNameBigText, playerScoreBigText, playerRankBigText, EngineLeaderboardBtn, leaderboardObjNotLoggedIn,
         playersObjNotLoggedIn, playerNameNotLoggedIn, playerScoreNotLoggedIn, LoginBtn, LeaderboardId)
  REQUIRED()
  OPERATIONS(IOSLogin)

 private:
  void Report();
  void ShowPage(const ScoresResponse& page, const List<Ref<Object>>& rows, const List<Ref<engine::Text>>& names,
                const List<Ref<engine::Text>>& times);
  PageEvents shown;
};

}  // namespace ZARN_QOX
