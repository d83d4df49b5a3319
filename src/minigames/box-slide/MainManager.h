#pragma once
#include "engine/Camera.h"
#include "engine/Sprite.h"
#include "engine/Text.h"
#include "engine/TextField.h"
#include "level/AudioManager.h"
#include "minigames/hub/EarnedCoinsPuzzleManager.h"

namespace QM_Common::Earned_Coins::P11 {

// Leads from board to board, and keeps level, hints and paid walkthroughs.
class MainManager : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  List<std::string> allLevels;  // parts, in their order
  List<int> moveCountsByLevel;  // of the shortest solution
  List<int> BaseTime;           // seconds for each stage
  int levelindex = 0;
  List<Ref<Object>> LevelObjects;  // of the current level
  int stage = 1;                   // 1 to 6
  int moveCount = 0;
  float currentTime = 0;
  Ref<engine::Camera> cam;
  Ref<QM_Common::EarnedCoinsPuzzleManager> earnedCoinsPuzzleManager;
  Ref<engine::Sprite> background;
  Ref<engine::Text> movecountText;
  Ref<QM_Common::AudioManager> dragSound;
  List<std::string> walkThroughLink;
  int coinPerWalk = 5;  // in gold, once a level
  Ref<Object> walkButton, walkPrice;
  Ref<Object> startCount;  // stars fly there
  float startMovingSpeed = 10;
  Ref<engine::TextField> levelNumberField;

  void SpawnLevel();
  void nextLevel();
  void resetLevel();
  void showCoinCollectEffect(int starsCount);
  void checkWalk();
  void ShowHint();
  void showHintPurchase();
  int getLevel() const;
  void setLevel(int index);
  int getHint() const;
  void setHint(int hintCount);
  void addHint(int count);
  void resetLevels();
  void addcamera();

  // Nothing in the game counts moves or time yet.
  void updateMoveText();
  void resetTime() { currentTime = 0; }
  void decreaseMove();
  void checkMoves();
  void updateTime();
  void setMoveCount();
  int CoinCalculationBasedOnTime() const;
  int coinCalculationBasedOnMovements() const;
  void moveStart(const Ref<Object>& star);
  void setLevelFromInputField();

  void OnFirstFrame() override;
  void OnDestroyed() override { DestroyLevel(); }

  FIELDS(allLevels, moveCountsByLevel, BaseTime, levelindex, LevelObjects, stage, moveCount, currentTime, cam,
         earnedCoinsPuzzleManager, background, movecountText, dragSound, walkThroughLink, coinPerWalk, walkButton,
         walkPrice, startCount, startMovingSpeed, levelNumberField)
  REQUIRED(allLevels, cam, earnedCoinsPuzzleManager)
  OPERATIONS(nextLevel, resetLevel, checkWalk, ShowHint, addHint, resetLevels, setLevelFromInputField)

 private:
  engine::Routine SetUp();
  void SpawnSoon();
  void SaveNextLevel();
  void DestroyLevel();
  void ResetCounts();
  void ShowBanner();
  void ShowWalkButton();
  std::string WalkLink() const;
  std::string WalkMark() const;  // the preference that says whether it is paid
  engine::Routine MoveStar(Ref<Object> star);
};

}  // namespace QM_Common::Earned_Coins::P11
