#pragma once
#include "engine/Names.h"
#include "menu/LevelPage.h"
#include "pages/PageEvents.h"
#include "state/LevelData.h"

namespace ZARN_QOX {

// The path of a chapter's levels, which opens at the one that comes next.
class NewLevelSelectionManager : public LevelPage {
 public:
  List<Ref<NewLevelSelect>> LevelSelctionButtons;  // along the path
  std::string completedLevelSprite, unlockStateSprite, defaultSprite, currentlyPlayingSprite, resumeStateSprite;
  Ref<Object> rectTransform, OtherPositionRectTransform;  // the path, and what stands behind its end
  float targetHorizontalPosition = 0;
  Ref<engine::ScrollView> QMScrollRect;
  List<std::string> allNumbers;                    // pictures of the numbers from 1 on
  List<Ref<engine::Button>> BestGamesLinkButtons;  // three other games

  void AddState(EnumLevelCategory chapter);
  void AddStateUIChanges(EnumLevelCategory chapter);
  void UpdateUIChanges();
  void RemoveListenter();
  void GetTargetCurrentLevelPos(int totalLevels);
  void MoveScrollViewHorizontally(float position);
  float CalculateValue(int totalLevels);
  void ChangeRectWidth(Ref<Object> rect, float width, int totalLevels);
  void SetLevelNumberImg();
  List<std::string> GetSprite(int start, int end);
  int CheckLevelState(int totalLevels);

  void OnEnabled() override;
  void OnFirstFrame() override;
  void OnDisabled() override;

  FIELDS(LevelSelctionButtons, completedLevelSprite, unlockStateSprite, defaultSprite, currentlyPlayingSprite,
         resumeStateSprite, rectTransform, OtherPositionRectTransform, targetHorizontalPosition, QMScrollRect,
         allNumbers, BestGamesLinkButtons)
  OPTIONAL(OtherPositionRectTransform)
  OPERATIONS(UpdateUIChanges, MoveScrollViewHorizontally, SetLevelNumberImg)

 private:
  PageEvents shown;
};

}  // namespace ZARN_QOX
