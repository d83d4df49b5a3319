#pragma once
#include <functional>
#include <vector>

#include "engine/Component.h"
#include "engine/Task.h"
#include "level/Names.h"

namespace ZARN_QOX {

class LeaderboardManager;
namespace DeviceBoards {
struct Place;
}

// The panel that shows the three fastest players of a level when the player comes in, until the next press. Whatever a
// scene leaves out is skipped.
class GetTopInLeaderBoard : public engine::Component {
 public:
  Ref<QM_Common::BaseLevelManager> baseLevelManager;
  List<std::string> userNames;  // from the device's service, with their times in milliseconds and their places
  List<int> scores, ranks;
  std::string PlayerName, Score, Rank;  // the teaser's
  int ScoreInt = 0;
  bool oneTimeSet = false, oneTimeShow = false;

  Ref<Object> LeaderboardObjs;
  List<Ref<engine::Text>> userNamesTexts, scoreNamesTexts;
  Ref<engine::Text> PlayerNameText, ScoreNameText, RankText;
  Ref<engine::Button> exitBtn, leaderBoardBtn;
  Ref<LeaderboardManager> leaderboardManager;

  virtual void Loadtop3Player();
  virtual void UpdateLeaderBoardIOS(int index, const std::string& userName, int seconds);
  void LoadTopInLeaderboardScoresIOS(std::string leaderboardID, int numberOfPlayers);
  engine::Routine LoadTopLeaderboardScoreCor(std::string leaderboardID, int numOfPlayers);
  void AuthenticateUser(std::function<void(bool)> onComplete);
  static float ConvertMillisecondsToSeconds(int milliseconds) { return static_cast<float>(milliseconds) / 1000; }

  void OnCreated() override;
  void OnFirstFrame() override;
  void OnFrame() override;
  void OnDisabled() override;

  FIELDS(LeaderboardObjs, userNamesTexts, scoreNamesTexts, PlayerNameText, ScoreNameText, RankText, exitBtn,
         leaderBoardBtn, leaderboardManager)
  REQUIRED()
  OPERATIONS(Loadtop3Player, LoadTopInLeaderboardScoresIOS, LoadTopLeaderboardScoreCor)

 private:
  void Close();
  void Hide();
  void ShowBoardOfDevice();
  engine::Routine LoadOfLevel();
  engine::Routine LoadOfDevice(std::string board);
  static engine::Task<std::vector<DeviceBoards::Place>> ReadBoard(std::string board, int count);
  void ShowRow(int row, const std::string& name, const std::string& time);

  int presses = 0;        // until the last frame
  bool isCovered = true;  // then
  double coveredAt = -1;  // when the player last pressed something that covered it
};

}  // namespace ZARN_QOX
