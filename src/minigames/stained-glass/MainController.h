#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "minigames/stained-glass/Records.h"

namespace QM_Common {
class AudioManager;
class EarnedCoinsPuzzleManager;
}  // namespace QM_Common

namespace QM_Common::Earn_Coins_P10 {

class DialogController;
class TileRegion;

// "Stained glass": four worlds of 59 windows, one after the other. Who fills one fast wins more stars.
class MainController : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;
  static inline Ref<MainController> instance;  // the newest

  Ref<TileRegion> tileRegion;
  int level = 1, world = 1;
  int v = 1;  // the number of the level as it is shown
  LevelPrefs levelPrefs;
  Shared<GameLevel> gameLevel;
  List<GameLevel> world1, world2, world3, world4;  // from 1 on
  List<int> seconds;                               // by world, what the payout measures the time with
  float currentTime = 0;
  bool PauseTimer = false;
  int moveCount = 0;
  Ref<engine::Text> levelText, HintText, moveText, timerText;
  Ref<Object> TailBackground, tailBackgroundTargetPosMobile, tailBackgroundTargetPosTab;
  bool isTab = false;
  Ref<Object> highLights;         // the window's tiles lie below it
  List<Ref<Object>> destroyable;  // these tiles
  Ref<QM_Common::EarnedCoinsPuzzleManager> earnedCoinsPuzzleManager;
  Ref<DialogController> dialogs;
  Ref<QM_Common::AudioManager> audioManager;  // see TileRegion; 4 begins anew

  void startCalls();
  void updateMove(int count);
  void resetMove();
  void updateTime();
  void resetTime() { currentTime = 0; }
  void OnComplete(int numTile);  // the window is full
  void OnNextClick();
  void Replay();
  void ShowHint();
  void addCoin(int count);  // hints
  void ButtonPause();
  void ProcessLevelGift();
  void SavePrefs();
  bool IsTablet() const;
  void setLevelText();
  void loadadDelay();

  void OnCreated() override;
  void OnFirstFrame() override;
  void OnFrame() override;

  FIELDS(tileRegion, level, world, world1, world2, world3, world4, seconds, currentTime, PauseTimer, moveCount,
         levelText, HintText, moveText, timerText, TailBackground, tailBackgroundTargetPosMobile,
         tailBackgroundTargetPosTab, highLights, earnedCoinsPuzzleManager, dialogs, audioManager)
  OPERATIONS(resetTime, Replay, ShowHint, addCoin, ButtonPause)

 private:
  const List<GameLevel>& LevelsOf(int world) const;
  std::string KeyOf(const char* name) const;  // of the level: "level_data_2_17"
  void SaveNextLevel();
  int Rating() const;
  void PlaceTray();
  void ShowLevelGift();
};

}  // namespace QM_Common::Earn_Coins_P10
