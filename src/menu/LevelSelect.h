#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "menu/Names.h"

namespace ZARN_QOX {

class LevelSpriteSO;

// A level's button that stands alone: it brings its own pictures and reads the state of its level itself.
class LevelSelect : public engine::Component {
 public:
  int currentlevelState = 0;
  int level = 0;
  int star = 0;
  Ref<LevelSpriteSO> currentLevelSpriteSO;
  Ref<engine::Picture> slotImg, NumberImage;
  Ref<Object> LockImg, StarObject;
  List<Ref<Object>> Stars;
  Ref<Object> CurrentLevelAnim, Bars;
  Ref<engine::Text> LevelNumberText;
  Ref<ZARN_QOX::LevelSelectionManager> LevelSelectionManager;
  Ref<engine::Button> btn;

  void LevelSelection();

  FIELDS(currentlevelState, level, star, currentLevelSpriteSO, slotImg, NumberImage, LockImg, StarObject, Stars,
         CurrentLevelAnim, Bars, LevelNumberText, LevelSelectionManager, btn)
  OPTIONAL(NumberImage, StarObject, CurrentLevelAnim, Bars, LevelNumberText)
  OPERATIONS(LevelSelection)
};

}  // namespace ZARN_QOX
