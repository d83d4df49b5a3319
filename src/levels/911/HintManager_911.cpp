#include "levels/911/HintManager_911.h"

#include "engine/Class.h"
#include "engine/Numbers.h"

COMPONENT(QM_Common::QM_Level_911::HintManager_911)

namespace QM_Common::QM_Level_911 {

// The locker has two keyholes, and its keys come in any order.
void HintManager_911::ShowZoomShotHint() {
  if (Selected() != 10) return LevelHints::ShowZoomShotHint();
  if (HasAll(2) && !Done(11)) return Show(11);
  if (HasAll(6) && !Done(12)) return Show(12);
  if (!TakeFirst({{3, 0, Redirected}, {2, 0, Redirected}, {9, 6, Redirected}})) LevelHints::ShowZoomShotHint();
}

// What is looked at out of the bar: watch and lantern need things from all over the station.
void HintManager_911::ShowInnerPanelHint() {
  const int selected = Selected();
  const bool led = selected == 15 || selected == 16 ? LeadOnWithWatch() : selected == 59 && LeadOnWithLantern();
  if (!led) LevelHints::ShowInnerPanelHint();
}
bool HintManager_911::LeadOnWithWatch() {
  const auto go = [](int open, int hint) { return Way{open, hint, Redirected}; };
  return TakeFirst({{16, 16},
                    go(4, 0),
                    go(3, 0),
                    go(2, 0),
                    go(6, 6),
                    go(10, 10),
                    go(20, 18),
                    {22, 22},
                    go(24, 24),
                    go(28, 28),
                    go(40, 39),
                    go(37, 37)});
}
bool HintManager_911::LeadOnWithLantern() {
  const auto go = [](int open, int hint) { return Way{open, hint, Redirected}; };
  if (HasAll(13) && TakeFirst({{60, 60}})) return true;
  if (HasAll(7) && TakeFirst({{61, 61, Shown, {60}}})) return true;
  if (TakeFirst({go(5, 0)})) return true;
  return !Done(42) && TakeFirst({go(4, 0), go(3, 0), go(8, 6), {15, 15}, go(40, 39), go(37, 37)});
}

// Before the player leaves a room, what was found is looked at.
bool HintManager_911::LeadOnInRoom(int current) {
  const auto look = [](int panel, int found) { return Way{panel, panel, Shown, {found}}; };
  const Way timetable = look(22, 20), newspaper = look(43, 34), tube = look(46, 32), watch = look(15, 4),
            lantern = look(59, 57);
  switch (Room()) {
    case 0:
      return current == 17 && TakeFirst({timetable, newspaper, tube, lantern});
    case 1:
      return current == 30 && TakeFirst({newspaper, tube, watch, lantern});
    case 2:
      if (current == 37) return Done(40) && TakeFirst({watch});
      return current == 50 && TakeFirst({lantern});
    case 3:
      if (current == 59) return Done(61) && TakeFirst({watch});
      return current == 52 && TakeFirst({newspaper, tube});
    default:
      return false;
  }
}
void HintManager_911::ShowBGHint() {
  const Hint current = Current();
  if (current && !LeadOnInRoom(current->UniqueID)) LevelHints::ShowBGHint();
}

// Riddles

void HintManager_911::ZoomShotHintTypeSolving(Hint next) {
  switch (next->SolvingHintID) {
    case 1:
      return Solving2(next);
    case 2:
      return Solving3(next);
    default:
      return LevelHints::ZoomShotHintTypeSolving(next);
  }
}
void HintManager_911::Solving2(Hint next) {
  if (!TakeFirst({{20, 18, Redirected}, {22, 22, Redirected}})) ShowPopUpHint(next);
}
void HintManager_911::Solving3(Hint next) {
  if (!TakeFirst({{4, 0, Redirected}, {15, 15}, {40, 39, Redirected}})) ShowPopUpHint(next);
}

void HintManager_911::OnShowHintTypeSolving(Hint current) {
  const Ref<SolvingManager> riddles[] = {CS1, CS2, CS3};
  const int riddle = current->SolvingHintID;
  if (riddle < 0 || riddle >= 3) return LevelHints::OnShowHintTypeSolving(current);
  Solution(riddles[riddle], "CS" + engine::ToText(riddle + 1));
}

void HintManager_911::OnObjectHintCompleted(Hint hint) {
  switch (hint->UniqueID) {
    case 2:
    case 3:
    case 4:
    case 5:
      return Group(0, {2, 3, 4, 5}, true);
    case 8:
    case 9:
      return Group(6, {8, 9}, true);
    case 11:
    case 12:
      return Select(10);
    case 20:
    case 21:
      return Group(18, {20, 21}, true);
    case 57:
    case 58:
      return Group(55, {57, 58}, true);
    case 60:
    case 61:
      return Group(59, {60, 61}, false);
  }
}

}  // namespace QM_Common::QM_Level_911
