#pragma once
#include "engine/Component.h"
#include "social/Names.h"
#include "state/LevelData.h"

namespace ZARN_QOX {

// A level that the player has finished and can dare others on.
class ChallengeLevelItem : public engine::Component {
 public:
  int LevelNo = 0, LevelTimer = 0;  // in whole seconds
  EnumLevelCategory Category = QM1;
  std::string ChapterName;
  Ref<ChallengeFriendsMainMenu> challengeFriendsMainMenu;

  Ref<engine::Text> LevelName, LevelTime;
  Ref<engine::Button> ChallengeLevelButton;
  Ref<Object> ChosenSign;

  void OnCreated() override;
  void Initialize(int levelNo, int levelTimer, Ref<ChallengeFriendsMainMenu> challengeFriendsMainMenu);
  void SelectLevel();
  void ChangeState(bool value);  // whether it can be chosen

  FIELDS(LevelName, LevelTime, ChallengeLevelButton, ChosenSign)
  REQUIRED()
};

}  // namespace ZARN_QOX
