/*
 * Chooses the hint to show when the next step depends on things from elsewhere in the station.
 * Each override first tries its own list of ways with TakeFirst, and when that gives false it
 * falls back on the base class or a pop-up. The lists follow the level's chain of errands, so a
 * new errand has to be added to each list that depends on it.
 */
#include "levels/911/HintManager_911.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "levels/911/Hints.h"

COMPONENT(QM_Common::QM_Level_911::HintManager_911)

namespace QM_Common::QM_Level_911 {

using namespace Hints_911;

// The locker has two keyholes, and its keys come in any order.
void HintManager_911::ShowZoomShotHint() {
  if (Selected() != parcelLocker) return LevelHints::ShowZoomShotHint();
  // Keys already in hand come before any search for more, and the brass one is asked about first
  // if both are held.
  if (HasAll(2) && !Done(dropBrassKey)) return Show(dropBrassKey);
  if (HasAll(6) && !Done(dropIronKey)) return Show(dropIronKey);
  if (!TakeFirst({Go(takeBrassKey, luggageCart), Go(clickStrap, luggageCart), Go(takeIronKey, kennel)}))
    LevelHints::ShowZoomShotHint();
}

// What is looked at out of the bar: watch and lantern need things from all over the station.
void HintManager_911::ShowInnerPanelHint() {
  const int selected = Selected();
  // The watch and its lid share one list, the lantern has its own, and any other selection gives
  // false and gets the base class's hint.
  const bool led =
      selected == pocketWatch || selected == clickLid ? LeadOnWithWatch() : selected == lantern && LeadOnWithLantern();
  if (!led) LevelHints::ShowInnerPanelHint();
}
bool HintManager_911::LeadOnWithWatch() {
  return TakeFirst({Here(clickLid), Go(takePocketWatch, luggageCart), Go(takeBrassKey, luggageCart),
                    Go(clickStrap, luggageCart), Go(kennel, kennel), Go(parcelLocker, parcelLocker),
                    Go(takeTimetable, ticketCounter), Here(timetable), Go(ticketMachine, ticketMachine),
                    Go(turnstile, turnstile), Go(clickNest, clockFaceOutside), Go(clockwork, clockwork)});
}
bool HintManager_911::LeadOnWithLantern() {
  // Oil goes before matches: the way for the matches is tied to dropLampOil, even if the player
  // found them first.
  if (HasAll(13) && TakeFirst({Here(dropLampOil)})) return true;
  if (HasAll(7) && TakeFirst({Here(dropMatches).After({dropLampOil})})) return true;
  if (TakeFirst({Go(takeMatches, luggageCart)})) return true;
  // Once the oil has been taken, this errand is over and false hands the hint back to the base
  // class.
  return !Done(takeLampOil) &&
         TakeFirst({Go(takePocketWatch, luggageCart), Go(takeBrassKey, luggageCart), Go(dropBiscuit, kennel),
                    Here(pocketWatch), Go(clickNest, clockFaceOutside), Go(clockwork, clockwork)});
}

// Before the player leaves a room, what was found is looked at.
bool HintManager_911::LeadOnInRoom(int current) {
  // Pairs a panel with the hint for finding its item, so that the panel isn't suggested before the
  // item is found.
  const auto look = [](int panel, int found) { return Here(panel).After({found}); };
  const Way plan = look(timetable, takeTimetable), paper = look(newspaper, takeNewspaper),
            tube = look(mapTube, takeMapTube), watch = look(pocketWatch, takePocketWatch),
            light = look(lantern, takeLantern);
  // Looking back is suggested just at the hint that leads on, as toHall in room 0; at other hints
  // the usual one is shown.
  switch (Room()) {
    case 0:
      return current == toHall && TakeFirst({plan, paper, tube, light});
    case 1:
      return current == toClock && TakeFirst({paper, tube, watch, light});
    case 2:
      // The watch is suggested here only after clickNest; until then false lets the clockwork's
      // own hint through.
      if (current == clockwork) return Done(clickNest) && TakeFirst({watch});
      return current == toSignals && TakeFirst({light});
    case 3:
      if (current == lantern) return Done(dropMatches) && TakeFirst({watch});
      return current == trackPlan && TakeFirst({paper, tube});
    default:
      return false;
  }
}
void HintManager_911::ShowBGHint() {
  const Hint current = Current();
  // Without a current hint nothing is shown, not even by the base class.
  if (current && !LeadOnInRoom(current->UniqueID)) LevelHints::ShowBGHint();
}

// Riddles

void HintManager_911::ZoomShotHintTypeSolving(Hint next) {
  // The ids count from 0 and the method names from 1, so id 1 goes to Solving2; id 0 has no case
  // and takes the default.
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
  // The pop-up appears only when neither the timetable's pickup nor a look at it is left to
  // suggest.
  if (!TakeFirst({Go(takeTimetable, ticketCounter), Go(timetable)})) ShowPopUpHint(next);
}
void HintManager_911::Solving3(Hint next) {
  if (!TakeFirst({Go(takePocketWatch, luggageCart), Here(pocketWatch), Go(clickNest, clockFaceOutside)}))
    ShowPopUpHint(next);
}

void HintManager_911::OnShowHintTypeSolving(Hint current) {
  const Ref<SolvingManager> riddles[] = {CS1, CS2, CS3};
  const int riddle = current->SolvingHintID;
  // This guards the array access below; ids outside 0 to 2 are left to the base class.
  if (riddle < 0 || riddle >= 3) return LevelHints::OnShowHintTypeSolving(current);
  // Id 1 gives the host CS2 and the text "CS2", one of the keys that LevelManager_911::Replay
  // looks for.
  Solution(riddles[riddle], "CS" + engine::ToText(riddle + 1));
}

}  // namespace QM_Common::QM_Level_911
