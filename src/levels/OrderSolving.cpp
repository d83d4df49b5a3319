/*
 * Steps each place of a board through its pictures and ends the puzzle once all of them show the
 * right one. A press shows the next picture and then checks the whole row; skipping sets each
 * place right and goes through the same check. After a win, presses do nothing until ResetAll.
 */
#include "levels/OrderSolving.h"

#include "engine/Class.h"
#include "level/AudioManager.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::OrderSolving)

namespace QM_Common {

void ObjList::Show(int index) {
  CurrentIndex = index;
  ShowOnly(ObjectToChange, index);
}

void OrderSolving::OnFirstFrame() {
  for (int i = 0; i < ObjectList.Count(); ++i)
    Bind(this, ObjectList[i].ChangeButton, [this, i] { ShowNext(ObjectList[i]); });
}
void OrderSolving::OnDisabled() { ResetAll(); }

void OrderSolving::ShowNext(ObjList& place) {
  if (isWon) return;
  PlaySound(audioManager, 0);
  if (place.ObjectToChange.Count() == 0) return;
  const int next = place.CurrentIndex + 1;
  // Wraps round: with three pictures, index 2 is followed by 0.
  place.Show(place.ObjectToChange.IsIndex(next) ? next : 0);
  CheckWin();
}

void OrderSolving::CheckWin() {
  // Looks for a place that is still wrong; a result below 0 means that there is none.
  if (ObjectList.IndexWhere([](const ObjList& place) { return place.CurrentIndex != place.WinIndex; }) >= 0) return;
  isWon = true;
  End(solvingManager, {Marker(), 1});
}

void OrderSolving::SkipToWin() {
  for (ObjList& place : ObjectList) place.Show(place.WinIndex);
  CheckWin();
}

void OrderSolving::ResetAll() {
  for (ObjList& place : ObjectList)
    if (place.ObjectToChange.Count() > 0) place.Show(0);
  isWon = false;
  BeginAgain();
}

}  // namespace QM_Common
