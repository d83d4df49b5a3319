#include "levels/912/HintManager_912.h"

#include "engine/Class.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "levels/912/LevelManager_912.h"

COMPONENT(QM_Common::QM_Level_912::HintManager_912)

namespace QM_Common::QM_Level_912 {

// What was found is looked at before the player leaves a room: tin, album, and the lamp once it has all its parts.

void HintManager_912::ShowBGHint() {
  const Hint next = Current();
  if (!next) return;
  const Way tin{25, 25, Shown, {18}}, album{29, 29, Shown, {28}}, lamp{77, 77, Shown, {16, 43, 47}};
  const auto isAt = [&](int room, int hint) { return Room() == room && next->UniqueID == hint; };
  bool isShown = false;
  if (isAt(0, 14)) {
    isShown = TakeFirst({tin, album, lamp});
  } else if (isAt(0, 4)) {
    isShown = !Done({75, 24, 27, 53, 68}) && TakeFirst({{13, 12}, tin, album, lamp, {14, 14}});
    if (!isShown) return Show(4);
  } else if (isAt(1, 84) || isAt(3, 76)) {
    isShown = TakeFirst({lamp});
  } else if (isAt(2, 55)) {
    isShown = TakeFirst({tin, album});
  } else if (isAt(2, 46)) {
    isShown = TakeFirst({{48, 48, Shown, {41}}, {54, 49}});
  }
  if (!isShown) LevelHints::ShowBGHint();
}

void HintManager_912::ShowInnerPanelHint() {
  bool isShown = false;
  if (Selected() == 77)  // the star lamp takes its parts in any order
    isShown = TakeFirst({{78, 78}, {79, 79}, {80, 80, Shown, {16}}});
  else if (Selected() == 48)  // the photograph of the colour wheel
    isShown = TakeFirst({{45, 44, Redirected}, {49, 49, Redirected}});
  if (!isShown) LevelHints::ShowInnerPanelHint();
}

void HintManager_912::ShowZoomShotHint() {
  if (Selected() != 65 || !TakeFirst({{66, 66, Shown, {64}}})) LevelHints::ShowZoomShotHint();
}

void HintManager_912::ZoomShotHintTypeSolving(Hint next) {
  switch (next->SolvingHintID) {
    case 0:
      return ScrollSolving(next);
    case 1:
      return Base0Solvings(next);
    default:
      return LevelHints::ZoomShotHintTypeSolving(next);
  }
}
void HintManager_912::ScrollSolving(Hint next) {
  if (!RiddleHint(solvingManager, next)) TakeFirst({{41, 40, Redirected}, {48, 48, Redirected}});
}
void HintManager_912::Base0Solvings(Hint next) {
  if (!LockHint(Base0, next, true)) TakeFirst({{58, 57, Redirected}, {70, 69, Redirected}});
}

void HintManager_912::OnShowHintTypeSolving(Hint current) {
  switch (current->SolvingHintID) {
    case 0:
      return Solution(solvingManager, "0");
    case 1:
      return SideHint(Base0, 1, "1");
    default:
      return LevelHints::OnShowHintTypeSolving(current);
  }
}

void HintManager_912::OnObjectHintCompleted(Hint hint) {
  const auto completeAfter = [this](int way, std::initializer_list<int> deeds) {
    if (Done(deeds)) CompleteGivenHints(way);
  };
  switch (hint->UniqueID) {
    case 27:
    case 28:
      return Group(25, {27, 28}, true);
    case 53:
      Group(49, {53, 54}, true);
      return completeAfter(36, {53, 47, 43});
    case 54:
      return Group(49, {53, 54}, true);
    case 43:
    case 47:
      return completeAfter(36, {53, 47, 43});
    case 75:
    case 68:
      return completeAfter(39, {75, 68});
  }
}

}  // namespace QM_Common::QM_Level_912
