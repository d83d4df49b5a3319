#pragma once
#include "engine/Text.h"
#include "level/AudioManager.h"
#include "minigames/box-eyes/BoxMatrixData.h"
#include "minigames/hub/EarnedCoinsPuzzleManager.h"

namespace engine {
class Camera;
}

namespace QM_Common::EyesBlade {

class Box;
class ScreenGrid;

// The attic of "Box monsters": its levels, what lies in which cell, and the rules that more than one object takes part
// in. A level is won when all its monsters are gone.
class Manager : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  List<Ref<Object>> levelObjects;  // a template for each value of a cell
  List<BoxMatrixData> boxMatrixDatas;
  int levelIndex = 0;
  Layer<int> levelMat = {};
  int destroyableObjectsCount = 0;  // must go in this level
  int destroyedObjects = 0;         // are gone
  int movingObjects = 0;
  List<Ref<Box>> MatchedBoxes;  // will be destroyed together
  List<Ref<Box>> TotalBoxes;    // all of the level, hidden ones too
  List<Ref<Object>> TempBoxes;  // made during play
  bool isWin = false;
  bool canPlay = true;
  int resetCount = 0;
  float thresholdDistance = 0.7f;  // of a drag
  float lineWidth = 0;             // of rays
  engine::Color lineColor;
  std::string magnetOnSwitchSprite, magnetOffSwitchSprite;
  int coinPerWalk = 0;
  List<std::string> WalkThroughLinks;
  Ref<Object> walkthrough;  // its button
  List<Ref<Object>> HowToPlayObjects;
  Ref<Object> HintCanvas;
  Ref<Object> backdrop;  // lies behind all that the blocks enclose
  Ref<engine::Text> levelText, hintCountText;
  Ref<engine::Camera> cam;
  Ref<ScreenGrid> grid;
  Ref<QM_Common::EarnedCoinsPuzzleManager> earnedCoinsPuzzleManager;
  Ref<AudioManager> boxDestroySound, BombBlastSound, boxDropSound, magnetSound, MagnetSwitchSound, boxfallSound;

  // What occupies the cells; props only stop those who are pushed into theirs.
  void setValuesDataOnMatrix(Box& box, int i, int j);
  void setPropsOnMatrix(Box& box, int i, int j);
  void removeValuesFromMatrix(const Box& box);
  Ref<Box> getBox(int row, int col) const;
  Ref<Box> getPropsBox(int row, int col) const;
  bool isAnyObjectInCell(int i, int j) const { return getBox(i, j) != nullptr; }
  Ref<Box> FindLowestEmptyRow(int row, int col) const;  // the first object below that cell

  bool TakesSwipes() const { return canPlay && !isWin && movingObjects == 0; }
  void ApplyGravity();        // whatever has nothing below it begins to fall; at rest, equal neighbours vanish
  int DestroyMatchedBoxes();  // how many; 0 also when that loses the level
  void Lose(float after);     // the level begins anew so many seconds later

  void resetGame();
  void skipLevel();
  void showWalk();
  void canplay(bool value) { canPlay = value; }

  void OnFirstFrame() override;

  FIELDS(levelObjects, boxMatrixDatas, levelIndex, destroyableObjectsCount, destroyedObjects, movingObjects, isWin,
         canPlay, resetCount, thresholdDistance, lineWidth, lineColor, magnetOnSwitchSprite, magnetOffSwitchSprite,
         coinPerWalk, WalkThroughLinks, walkthrough, HowToPlayObjects, HintCanvas, backdrop, levelText, hintCountText,
         cam, grid, earnedCoinsPuzzleManager, boxDestroySound, BombBlastSound, boxDropSound, magnetSound,
         MagnetSwitchSound, boxfallSound)
  OPERATIONS(resetGame, skipLevel, showWalk, canplay)

 private:
  int findMatch();
  void win();
  engine::Routine ApplyRealGravity();
  void PayAndGoOn();
  void LoadLevel();
  void setLevel();
  void Clear();
  void ReadLevel();
  void draw();
  void LookAtField() const;
  bool IsBuildDue() const;
  std::string WalkLink() const;

  Layer<Ref<Box>> presentObjects, props;
};

}  // namespace QM_Common::EyesBlade
