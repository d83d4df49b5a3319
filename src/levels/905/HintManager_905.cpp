#include "levels/905/HintManager_905.h"

#include "engine/Class.h"
#include "level/puzzles/SolvingManager.h"

COMPONENT(QM_Common::QM_Level_905::HintManager_905)

namespace QM_Common::QM_Level_905 {

// By the thing that was used last. Whoever looks at one and lacks something is led to where that lies, but never from
// an open view back to itself.
bool HintManager_905::LeadOnInView() {
  const auto go = [](int open, int hint = -1) { return Way{open, hint < 0 ? open : hint, Redirected}; };
  const auto here = [](int hint, std::vector<int> after = {}) { return Way{hint, hint, Shown, std::move(after)}; };
  switch (Selected()) {
    case 0:
      return TakeFirst({here(1), here(28), here(3), here(117), go(15), go(26, 22)});
    case 1:
      return TakeFirst({go(15), go(17), go(10, 6)});
    case 6:
      return TakeFirst({go(15), go(17)});
    case 11:
    case 12:
      return TakeFirst({go(15), go(17), go(10, 6), go(26, 22), go(5, 0), go(24, 22), here(12), go(25, 22), go(51),
                        go(29), go(39), go(41)});
    case 29:
    case 30:
    case 31:
    case 32:
    case 33:
    case 34:
    case 35:
      return TakeFirst(
          {here(30, {53}), here(33, {54}), here(31, {55}), here(34, {56}), here(32, {57}), here(35, {58}), go(51)});
    case 39:
    case 40:
      return TakeFirst({go(51), go(29), here(40), go(25, 22)}) || (Done(39) && TakeFirst({go(41)}));
    case 46:
      return TakeFirst({go(17), go(10, 6), go(26, 22), go(5, 0), go(24, 22), go(11), go(51), go(29), go(25, 22), go(39),
                        go(41), go(44, 43)});
    case 70:
    case 71:
      return TakeFirst({go(51), go(29), go(22), go(17), go(10, 6), go(5, 0), go(11), go(39), go(41), go(45, 43),
                        here(71), go(59), here(67)});
    case 80:
    case 81:
    case 82:
    case 83:
    case 84:
      return TakeFirst({go(51),   go(29),     go(22),     go(17),   go(10, 6), go(5, 0), go(11),
                        go(39),   go(41),     go(45, 43), go(59),   here(67),  go(70),   go(78),
                        here(81), go(117, 0), here(82),   go(9, 6), here(83),  go(61),   here(84)});
    case 87:
      return TakeFirst({go(44, 43), go(46), go(89), go(92), go(97), go(102), go(110), go(113)});
    case 102:
    case 103:
    case 104:
    case 105:
    case 106:
      return TakeFirst(
          {go(99, 97), here(103), go(100, 97), here(104), here(105), go(92), here(106), go(101, 97), here(107)});
    case 110:
    case 111:
    case 112:
      return TakeFirst({go(89), here(111), go(92), go(97), go(102), here(112), here(115)});
    default:
      return false;
  }
}
void HintManager_905::ShowZoomShotHint() {
  if (!LeadOnInView()) LevelHints::ShowZoomShotHint();
}

// By the room. The arrows between the rooms are 16, 48, 49, 50, 88 and 118.
bool HintManager_905::LeadOnInRoom(int current) {
  const auto to = [](int open, int hint = -1) { return Way{open, hint < 0 ? open : hint}; };
  const Way programme{67, 67, Shown, {59}};
  const auto crystal = [](int taken, int hung) { return Way{hung, 29, Shown, {taken}}; };
  switch (Room()) {
    case 0:
      return TakeFirst({to(17, 16), to(6), to(117, 0), to(26, 16), to(0), to(24, 16), to(11), programme, to(115, 16)});
    case 1:
      if (!TakeFirst({to(17),          to(22),          crystal(53, 30), crystal(54, 33), crystal(55, 31),
                      crystal(56, 34), crystal(57, 32), crystal(58, 35), to(51, 49),      to(29),
                      to(39),          to(11, 48),      to(41),          to(43),          to(46),
                      programme,       to(117, 48),     to(9, 48),       to(86, 49),      to(115, 50)}))
        Show(48);
      return true;
    case 2:
      return TakeFirst(
          {to(51), to(59), to(61), to(67), to(45, 88), to(70), to(78), to(81, 80), to(117, 88), to(82, 80), to(9, 88)});
    case 3:
      return current == 110 && TakeFirst({programme, to(111, 110), to(112, 110), to(80, 118)});
    default:
      return false;
  }
}
void HintManager_905::ShowBGHint() {
  const Hint current = Current();
  if (current && !LeadOnInRoom(current->UniqueID)) LevelHints::ShowBGHint();
}

// Riddles

void HintManager_905::ZoomShotHintTypeSolving(Hint next) {
  switch (next->SolvingHintID) {
    case 4:
      return BG2_TypeWriter(next);
    case 5:
      return Bg4_photo_sol4(next);
    default:
      LevelHints::ZoomShotHintTypeSolving(next);
  }
}
void HintManager_905::BG2_TypeWriter(Hint next) {
  if (sol3SolvingManager->CanShowSolvingCanvas) return ShowPopUpHint(next);
  TakeFirst({{24, 22, Redirected, {26}},
             {17, 17, Redirected},
             {10, 6, Redirected},
             {5, 0, Redirected},
             {11, 11, Redirected}});
}
void HintManager_905::Bg4_photo_sol4(Hint next) {
  if (sol4SolvingManager->CanShowSolvingCanvas) return ShowPopUpHint(next);
  const auto go = [](int open, int hint = -1) { return Way{open, hint < 0 ? open : hint, Redirected}; };
  TakeFirst({go(17),
             go(117, 0),
             go(9, 6),
             go(51),
             go(25, 22),
             go(29),
             go(39),
             go(41),
             go(45, 43),
             go(59),
             go(61),
             {67, 67},
             go(70),
             go(78),
             go(80)});
}

void HintManager_905::OnShowHintTypeSolving(Hint current) {
  const Ref<SolvingManager> riddles[] = {Sol1SolvingManager, Sol2SolvingManager, sol3SolvingManager,
                                         sol4SolvingManager};
  if (const int riddle = current->SolvingHintID - 2; riddle >= 0 && riddle < 4) riddles[riddle]->ShowSolvingPaidHint();
}

void HintManager_905::OnObjectHintCompleted(Hint hint) {
  switch (hint->UniqueID) {
    case 5:
    case 117:
      return Group(0, {5, 117}, true);
    case 9:
    case 10:
      return Group(6, {9, 10}, true);
    case 18:
    case 19:
    case 20:
      return Select(17);
    case 24:
    case 25:
    case 26:
      return Group(22, {24, 25, 26}, true);
    case 44:
    case 45:
      return Group(43, {44, 45}, true);
    case 51:
    case 52:
    case 53:
    case 54:
    case 55:
    case 56:
    case 57:
    case 58:
      return Group(51, {53, 54, 55, 56, 57, 58}, true);
    case 61:
    case 62:
    case 63:
    case 64:
    case 65:
      return Select(61);
    case 91:
    case 93:
    case 94:
      return Group(92, {91, 93, 94}, true);
    case 99:
    case 100:
    case 101:
      return Group(97, {99, 100, 101}, true);
    case 111:
    case 112:
      return Select(110);
  }
}

}  // namespace QM_Common::QM_Level_905
