#pragma once
#include "levels/Board.h"

namespace QM_Common::QM_Level_906 {

// A lock of dots: the player draws a line through them in the right order, once its clue was seen.
class PatternLock : public Board {
 public:
  Ref<BaseLevelManager> baseLevelManager;
  Ref<SolvingManager> solvingManager;
  Ref<AudioManager> audioManager;  // 0 a dot is touched
  Ref<Object> WinObj;
  bool Isplaying = false;  // true when it pauses
  List<Ref<Object>> dots;  // the first child of each is its light
  Ref<engine::Line> lineRenderer;
  List<int> correctPattern, userPattern;
  bool isDrawing = false;
  bool IsSideHintViewed = false;
  SceneEvent OnSideClueViewed;
  Ref<Object> line, sideHint;
  Ref<Object> ClueText, solvingmanagerparent;  // shown before and after the clue was seen
  SceneEvent OnValueChanged;
  bool ClueViewed = false;  // set it with SetClueViewed
  bool win = false;

  void SetClueViewed(bool value);
  void ClueViewedMethod();
  void ShowSideHintClue();
  void CanPlay(bool value) { Isplaying = value; }
  void skip();
  void ResetPattern();
  void ValidatePattern();
  void UpdateLine();

  void OnEnabled() override;
  void OnDisabled() override;
  void OnFrame() override;

  FIELDS(baseLevelManager, solvingManager, audioManager, WinObj, dots, lineRenderer, correctPattern, userPattern,
         OnSideClueViewed, line, sideHint, ClueText, solvingmanagerparent, OnValueChanged, ClueViewed)
  OPTIONAL(baseLevelManager, audioManager, WinObj, sideHint, ClueText, solvingmanagerparent)
  OPERATIONS(SetClueViewed, ClueViewedMethod, ShowSideHintClue, CanPlay, skip, ResetPattern)

 private:
  void TouchDots();
  void Open();
  void HideLights();
};

}  // namespace QM_Common::QM_Level_906
