/*
 * Chooses which hint level 902 offers by testing what is already done, and falls back on
 * LevelHints where no rule of its own applies. A selected close-up leads through an ordered list
 * of other places, room 1 leads to the year plate or the lion, and the lock NS has a path of its
 * own. Finishing a step at a statue selects that statue again, so that the next request goes on
 * from there.
 */
#include "levels/902/HintManager_902.h"

#include "engine/Class.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "levels/902/Hints.h"

COMPONENT(QM_Common::QM_Level_::HintManager_902)

namespace QM_Common::QM_Level_ {

using namespace Hints_902;

// What comes before the thing that was looked at last.
void HintManager_902::ShowZoomShotHint() {
  bool isLed = false;
  switch (Selected()) {
    case openingNight:
      isLed = RedirectFirst({showCase, lastVisitor, lion, eagle});
      break;
    case lastVisitor:
      isLed = RedirectFirst({openingNight, showCase, lion, eagle});
      break;
    case lion:
      // The list is in playing order: the stone wing comes after the opening night and the
      // showcase, the bronze key after the last visitor. The eagle has the same list with the two
      // statues exchanged.
      isLed = TakeFirst({Go(openingNight), Go(showCase), Here(dropStoneWingAtLion), Go(lastVisitor),
                         Here(takeBronzeKeyAtLion), Go(eagle)});
      break;
    case eagle:
      isLed = TakeFirst({Go(openingNight), Go(showCase), Here(dropStoneWingAtEagle), Go(lastVisitor),
                         Here(takeBronzeKeyAtEagle), Go(lion)});
      break;
    case oldLocks:
      isLed = RedirectFirst({openingNight, lastVisitor, showCase, lion, eagle});
      break;
    case sealedPicture:
      isLed = RedirectFirst({jacket, computer});
      break;
    case yearPlate:
      isLed = RedirectFirst({openingNight, lastVisitor, showCase, lion, eagle, grille, oldLocks});
      break;
  }
  if (!isLed) LevelHints::ShowZoomShotHint();
}

void HintManager_902::ShowBGHint() {
  const Hint current = Current();
  if (Room() != 1 || !current) return LevelHints::ShowBGHint();
  if (current->UniqueID != lion) return Show(current->UniqueID);
  if (!Done(yearPlate)) return Show(yearPlate);
  // While a stone wing is missing, the first two clues are enough to go on at the lion. With both
  // wings in place it also takes lastVisitor; without that the hint is bg1BackBtn.
  const bool canGoOnHere = Done({openingNight, showCase}) &&
                           (!Done(dropStoneWingAtLion) || !Done(dropStoneWingAtEagle) || Done(lastVisitor));
  Show(canGoOnHere ? lion : bg1BackBtn);
}

void HintManager_902::ZoomShotHintTypeSolving(Hint next) {
  if (next->SolvingHintID == 0)
    Solving1(next);
  else
    LevelHints::ZoomShotHintTypeSolving(next);
}
void HintManager_902::Solving1(Hint next) {
  // LockHint is asked first. Only if it returns false and the year plate is still open is the
  // player sent to the plate.
  if (!LockHint(NS, next, true) && !Done(yearPlate)) Redirect(yearPlate);
}

void HintManager_902::OnShowHintTypeSolving(Hint current) {
  if (current->SolvingHintID == 0)
    SideHint(NS, 0, "NS");
  else
    LevelHints::OnShowHintTypeSolving(current);
}

void HintManager_902::OnObjectHintCompleted(Hint hint) {
  switch (hint->UniqueID) {
    case dropStoneWingAtLion:
    case takeBronzeKeyAtLion:
      return Select(lion);
    case dropStoneWingAtEagle:
    case takeBronzeKeyAtEagle:
      return Select(eagle);
  }
}

}  // namespace QM_Common::QM_Level_
