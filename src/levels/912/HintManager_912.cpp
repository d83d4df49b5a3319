/*
 * Picks hints where the player may do things in more than one order. The overrides offer
 * candidates to TakeFirst and mostly fall back on LevelHints if none is taken. Puzzles are told
 * apart by SolvingHintID: 0 leads to the colour wheel, 1 to the strongbox, and other numbers go to
 * the base class.
 */
#include "levels/912/HintManager_912.h"

#include "engine/Class.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "levels/912/Hints.h"
#include "levels/912/LevelManager_912.h"

COMPONENT(QM_Common::QM_Level_912::HintManager_912)

namespace QM_Common::QM_Level_912 {

using namespace Hints_912;

// What was found is looked at before the player leaves a room: tin, album, and the lamp once it has all its parts.

void HintManager_912::ShowBGHint() {
  const Hint next = Current();
  // With no current hint nothing is shown, not even by the base class.
  if (!next) return;
  const Way tin = Here(sweetTin).After({takeSweetTin}), pictures = Here(album).After({takeAlbum}),
            lamp = Here(lampHousing).After({takeLens, takeBulb, huntInstruments});
  const auto isAt = [&](int room, int hint) { return Room() == room && next->UniqueID == hint; };
  bool isShown = false;
  if (isAt(0, toDome)) {
    isShown = TakeFirst({tin, pictures, lamp});
  } else if (isAt(0, turningGear)) {
    // The detours count only while one of these five parts is missing. If all are there, or no
    // detour is taken, the gear itself is shown and the base class is left out.
    isShown = !Done({takeBelt, takeScrewAtUnderTheDome, takeScrewAtSweetTin, takeCog, takePowerCable}) &&
              TakeFirst({Here(takeDuster, broomCupboard), tin, pictures, lamp, Here(toDome)});
    if (!isShown) return Show(turningGear);
  } else if (isAt(1, back1) || isAt(3, back3)) {
    isShown = TakeFirst({lamp});
  } else if (isAt(2, back2)) {
    isShown = TakeFirst({tin, pictures});
  } else if (isAt(2, torchCharger)) {
    isShown = TakeFirst({Here(photograph).After({clickRibbon}), Here(takeFuse, colourWheel)});
  }
  if (!isShown) LevelHints::ShowBGHint();
}

void HintManager_912::ShowInnerPanelHint() {
  bool isShown = false;
  if (Selected() == lampHousing)  // the star lamp takes its parts in any order
    isShown = TakeFirst({Here(clickCap), Here(dropBulb), Here(dropLens).After({takeLens})});
  else if (Selected() == photograph)  // the photograph of the colour wheel
    isShown = TakeFirst({Go(dropNegative, enlarger), Go(colourWheel)});
  if (!isShown) LevelHints::ShowInnerPanelHint();
}

void HintManager_912::ShowZoomShotHint() {
  // TakeFirst may show a hint itself, so the test for clickFlap has to stand before it.
  if (Selected() != clickFlap || !TakeFirst({Here(clickBolt).After({dropDusterAtOldMotor})}))
    LevelHints::ShowZoomShotHint();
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
  // If RiddleHint has nothing to show, the player is led to the clues instead: the ribbon at the
  // plate rack, then the photograph.
  if (!RiddleHint(solvingManager, next)) TakeFirst({Go(clickRibbon, plateRack), Go(photograph)});
}
void HintManager_912::Base0Solvings(Hint next) {
  if (!LockHint(Base0, next, true)) TakeFirst({Go(dropTorch, darkShelves), Go(dropDusterAtStarMap, starMap)});
}

void HintManager_912::OnShowHintTypeSolving(Hint current) {
  switch (current->SolvingHintID) {
    // LevelManager_912 looks for markers with the same texts, "0" and "1", when it replays.
    case 0:
      return Solution(solvingManager, "0");
    case 1:
      return SideHint(Base0, 1, "1");
    default:
      return LevelHints::OnShowHintTypeSolving(current);
  }
}

void HintManager_912::OnObjectHintCompleted(Hint hint) {
  LevelHints::OnObjectHintCompleted(hint);
  // Asked after each completed hint, so the order of the finds doesn't matter: whichever comes
  // last completes the way to the gallery or to the store.
  if (Done({takeCog, takeBulb, huntInstruments})) CompleteGivenHints(toGallery);
  if (Done({takeBelt, takePowerCable})) CompleteGivenHints(toStore);
}

}  // namespace QM_Common::QM_Level_912
