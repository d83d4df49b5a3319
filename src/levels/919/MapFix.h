#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common::QM_Level_919 {

class LevelManager_919_;

// The wall of rolling maps: one sheet is seen, and two buttons change it. The first one is the right one.
class MapFix : public engine::Component {
 public:
  List<Ref<Object>> lists;  // the sheets
  Ref<Object> frame;        // shown while others hang on both sides
  Ref<Object> LeftButton, RightButton;
  int curInd = 1;
  bool Mapfix = false;  // set right: no other sheet comes before the first again
  Ref<LevelManager_919_> levelManager;
  Ref<BaseLevelManager> baseLevelManager;

  void GoLeft() { Turn(-1); }
  void GoRight() { Turn(1); }
  void SetActivePanel();
  void CloseZoomShot();
  void Map_fix();
  void StaysRight();
  void ExitGame();

  void OnFirstFrame() override { SetActivePanel(); }

  FIELDS(lists, frame, LeftButton, RightButton, curInd, levelManager, baseLevelManager)
  OPERATIONS(GoLeft, GoRight, SetActivePanel, CloseZoomShot, Map_fix, ExitGame)

 private:
  void Turn(int by);
};

}  // namespace QM_Common::QM_Level_919
