/*
 * Chooses where a hint leads, from what the player looks at and what is still to be done.
 * ShowZoomShotHint asks LeadOnInView and ShowBGHint asks LeadOnInRoom; when they answer false,
 * LevelHints takes over. Both work through ordered lists given to TakeFirst, so the order of the
 * entries is the order in which the player is guided. The riddles have their own two lists for the
 * time before they can be opened.
 */
#include "levels/905/HintManager_905.h"

#include "engine/Class.h"
#include "level/puzzles/SolvingManager.h"
#include "levels/905/Hints.h"

COMPONENT(QM_Common::QM_Level_905::HintManager_905)

namespace QM_Common::QM_Level_905 {

using namespace Hints_905;

// By the thing that was used last. Whoever looks at one and lacks something is led to where that lies, but never from
// an open view back to itself.
bool HintManager_905::LeadOnInView() {
  // Things to do in the open view are given as Here, things that lie elsewhere as Go. A new entry
  // must stand before those that depend on it.
  switch (Selected()) {
    case ticketDesk:
      return TakeFirst({Here(takeClockHand), Here(dropClockHand), Here(goClock), Here(takeEmptySpool),
                        Go(clickToCorridor), Go(takeRollOfTickets, shelf)});
    case takeClockHand:
      return TakeFirst({Go(clickToCorridor), Go(boxes), Go(dropStarSwitch, fuseCupboard)});
    case fuseCupboard:
      return TakeFirst({Go(clickToCorridor), Go(boxes)});
    case programmeBoard:
    case clickReel:
      return TakeFirst({Go(clickToCorridor), Go(boxes), Go(dropStarSwitch, fuseCupboard), Go(takeRollOfTickets, shelf),
                        Go(takeRubberRoller, ticketDesk), Go(takeBlankSheet, shelf), Here(clickReel),
                        Go(takeMagnet, shelf), Go(jewelCase), Go(chandelier), Go(airShaft), Go(typewriter)});
    // Hanging a stone already taken goes before a trip to the jewel case for more.
    case chandelier:
      return TakeFirst({Here(dropRuby).After({takeRuby}), Here(dropAmber).After({takeAmber}),
                        Here(dropEmerald).After({takeEmerald}), Here(dropSapphire).After({takeSapphire}),
                        Here(dropAmethyst).After({takeAmethyst}), Here(dropCrystal).After({takeCrystal}),
                        Go(jewelCase)});
    case airShaft:
    case dropRod:
      // The typewriter is tried only if the first list found nothing and the air shaft is done.
      return TakeFirst({Go(jewelCase), Go(chandelier), Here(dropRod), Go(takeMagnet, shelf)}) ||
             (Done(airShaft) && TakeFirst({Go(typewriter)}));
    case atticDoor:
      return TakeFirst({Go(boxes), Go(dropStarSwitch, fuseCupboard), Go(takeRollOfTickets, shelf),
                        Go(takeRubberRoller, ticketDesk), Go(takeBlankSheet, shelf), Go(programmeBoard), Go(jewelCase),
                        Go(chandelier), Go(takeMagnet, shelf), Go(airShaft), Go(typewriter),
                        Go(takePunchedCard, pneumaticPost)});
    // The projector's list below starts with the same ways, apart from dropCabinetKey, and goes on
    // from the film cabinet. A change to the shared part most likely concerns both.
    case filmCabinet:
    case dropCabinetKey:
      return TakeFirst({Go(jewelCase), Go(chandelier), Go(shelf), Go(boxes), Go(dropStarSwitch, fuseCupboard),
                        Go(takeRubberRoller, ticketDesk), Go(programmeBoard), Go(airShaft), Go(typewriter),
                        Go(takeCabinetKey, pneumaticPost), Here(dropCabinetKey), Go(rowOfSeats), Here(programme)});
    case projector:
    case dropFilm:
    case dropEmptySpool:
    case dropLens:
    case dropKnob:
      // Fetching a part stands right before putting it in, as with takeLens and dropLens, so the
      // player is led through one part at a time.
      return TakeFirst({Go(jewelCase),
                        Go(chandelier),
                        Go(shelf),
                        Go(boxes),
                        Go(dropStarSwitch, fuseCupboard),
                        Go(takeRubberRoller, ticketDesk),
                        Go(programmeBoard),
                        Go(airShaft),
                        Go(typewriter),
                        Go(takeCabinetKey, pneumaticPost),
                        Go(rowOfSeats),
                        Here(programme),
                        Go(filmCabinet),
                        Go(clickProjector),
                        Here(dropFilm),
                        Go(takeEmptySpool, ticketDesk),
                        Here(dropEmptySpool),
                        Go(takeLens, fuseCupboard),
                        Here(dropLens),
                        Go(boardedWindow),
                        Here(dropKnob)});
    case spare87:
      return TakeFirst({Go(takePunchedCard, pneumaticPost), Go(atticDoor), Go(screen), Go(behindTheScreen),
                        Go(oldTrunk), Go(framePress), Go(photoWall), Go(tornPhoto)});
    // The steps at the press share one list, so it does not matter which of them was used last.
    case framePress:
    case dropBoard:
    case dropGlass:
    case clickPress:
    case dropGlue:
      return TakeFirst({Go(takeBoard, oldTrunk), Here(dropBoard), Go(takeGlass, oldTrunk), Here(dropGlass),
                        Here(clickPress), Go(behindTheScreen), Here(dropGlue), Go(takeRibbon, oldTrunk),
                        Here(dropRibbon)});
    case photoWall:
      return TakeFirst({Go(screen), Here(dropLeftHalf), Go(behindTheScreen), Go(oldTrunk), Go(framePress),
                        Here(dropRightHalf), Here(autoPhotoWall).After({solvePhoto})});
    // Other selections have no list, and ShowZoomShotHint falls back to LevelHints.
    default:
      return false;
  }
}
void HintManager_905::ShowZoomShotHint() {
  if (!LeadOnInView()) LevelHints::ShowZoomShotHint();
}

// By the room.
bool HintManager_905::LeadOnInRoom(int current) {
  // Used in rooms 0, 1 and 3. Room 2 lists the row of seats itself, ahead of the programme, and
  // needs no such condition.
  const Way read = Here(programme).After({rowOfSeats});
  // Ties hanging a stone to having taken it: crystal(takeRuby, dropRuby) becomes dropRuby at the
  // chandelier, after takeRuby.
  const auto crystal = [](int taken, int hung) { return Here(hung, chandelier).After({taken}); };
  // A second name is what the hint points at in this room. In room 0 the boxes are reached by
  // toCorridor, while the fuse cupboard stands for itself.
  switch (Room()) {
    case 0:
      return TakeFirst({Here(boxes, toCorridor), Here(fuseCupboard), Here(takeEmptySpool, ticketDesk),
                        Here(takeRollOfTickets, toCorridor), Here(ticketDesk), Here(takeBlankSheet, toCorridor),
                        Here(programmeBoard), read, Here(autoPhotoWall, toCorridor)});
    case 1:
      // This room answers true in any case: when no way fits, back1 is shown, and the common hint
      // is not asked.
      if (!TakeFirst({Here(boxes),
                      Here(shelf),
                      crystal(takeRuby, dropRuby),
                      crystal(takeAmber, dropAmber),
                      crystal(takeEmerald, dropEmerald),
                      crystal(takeSapphire, dropSapphire),
                      crystal(takeAmethyst, dropAmethyst),
                      crystal(takeCrystal, dropCrystal),
                      Go(jewelCase),
                      Here(chandelier),
                      Here(airShaft),
                      Here(programmeBoard, back1),
                      Here(typewriter),
                      Here(pneumaticPost),
                      Here(atticDoor),
                      read,
                      Here(takeEmptySpool, back1),
                      Here(takeLens, back1),
                      Here(clickRight, toHall),
                      Here(autoPhotoWall, toAttic)}))
        Show(back1);
      return true;
    case 2:
      return TakeFirst({Here(jewelCase), Here(rowOfSeats), Here(boardedWindow), Here(programme),
                        Here(takeCabinetKey, back2), Here(filmCabinet), Here(clickProjector), Here(dropFilm, projector),
                        Here(takeEmptySpool, back2), Here(dropEmptySpool, projector), Here(takeLens, back2)});
    case 3:
      // The list counts only while the current hint is the photo wall; otherwise the answer is
      // false and the common hint follows.
      return current == photoWall &&
             TakeFirst({read, Here(dropLeftHalf, photoWall), Here(dropRightHalf, photoWall), Here(projector, back3)});
    default:
      return false;
  }
}
void HintManager_905::ShowBGHint() {
  // Without a current hint nothing is shown, not even the common one. The test must also come
  // before UniqueID is read.
  const Hint current = Current();
  if (current && !LeadOnInRoom(current->UniqueID)) LevelHints::ShowBGHint();
}

// Riddles

void HintManager_905::ZoomShotHintTypeSolving(Hint next) {
  // Ids 4 and 5 belong to sol3SolvingManager and sol4SolvingManager, the same pairing that
  // OnShowHintTypeSolving gets by subtracting 2.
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
  // Once the riddle can be opened its own hint is enough; until then the list below leads to what
  // has to be done first.
  if (sol3SolvingManager->CanShowSolvingCanvas) return ShowPopUpHint(next);
  // The blank sheet is offered only after the roll of tickets, though both come from the shelf.
  TakeFirst({Go(takeBlankSheet, shelf).After({takeRollOfTickets}), Go(boxes), Go(dropStarSwitch, fuseCupboard),
             Go(takeRubberRoller, ticketDesk), Go(programmeBoard)});
}
void HintManager_905::Bg4_photo_sol4(Hint next) {
  if (sol4SolvingManager->CanShowSolvingCanvas) return ShowPopUpHint(next);
  // The projector stands last, since the entries before it include the spool, the lens and the
  // film cabinet that its own list also asks for.
  TakeFirst({Go(boxes), Go(takeEmptySpool, ticketDesk), Go(takeLens, fuseCupboard), Go(jewelCase),
             Go(takeMagnet, shelf), Go(chandelier), Go(airShaft), Go(typewriter), Go(takeCabinetKey, pneumaticPost),
             Go(rowOfSeats), Go(boardedWindow), Here(programme), Go(filmCabinet), Go(clickProjector), Go(projector)});
}

void HintManager_905::OnShowHintTypeSolving(Hint current) {
  const Ref<SolvingManager> riddles[] = {Sol1SolvingManager, Sol2SolvingManager, sol3SolvingManager,
                                         sol4SolvingManager};
  // Ids 2 to 5 become places 0 to 3 in the array: id 4 gives 2, which is sol3SolvingManager. Id 1
  // would give -1, so ids outside the range are passed over without a call to LevelHints.
  if (const int riddle = current->SolvingHintID - 2; riddle >= 0 && riddle < 4) riddles[riddle]->ShowSolvingPaidHint();
}

}  // namespace QM_Common::QM_Level_905
