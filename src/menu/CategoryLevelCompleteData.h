#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "menu/ChaperCategory.h"
#include "state/LevelData.h"

namespace ZARN_QOX {

class DataManager;

// How many levels each block of chapters and mini-games has, and how many of them are completed.
class CategoryLevelCompleteData : public engine::Component {
 public:
  struct CategoryLevelComplete {
    ChaperCategory ChapterCategoryType = ChaperCategory::Challenge;
    Ref<engine::Text> TotalLevelsText, CompletedLevelsText;
    List<EnumLevelCategory> Categories;

    FIELDS(ChapterCategoryType, TotalLevelsText, CompletedLevelsText, Categories)
  };

  List<CategoryLevelComplete> CategoryLevelCompleteDataArray;
  List<CategoryLevelComplete> MiniGameCategoryLevelCompleteDataArray;  // brain, relax, casual
  Ref<DataManager> dataManager;

  void SetCategoryLevelCompleteData();
  void SetBrainChallengeMiniGameData();
  void SetRelaxMiniGameData();
  void SetCasualMiniGameData();

  void OnFirstFrame() override;
  void OnDestroyed() override;

  FIELDS(CategoryLevelCompleteDataArray, MiniGameCategoryLevelCompleteDataArray)
  OPERATIONS(SetCategoryLevelCompleteData)
};

}  // namespace ZARN_QOX
