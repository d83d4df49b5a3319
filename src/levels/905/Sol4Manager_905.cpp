/*
 * Lets the player exchange pieces in pairs until each place number equals the piece's own. A click
 * goes through picked, whose second pick starts the exchange; its callback swaps the numbers and
 * checks them all. Resetting and skipping drop any pick first, then put every piece on a known
 * place.
 */
#include "levels/905/Sol4Manager_905.h"

#include <utility>

#include "engine/Class.h"
#include "level/AudioManager.h"
#include "level/puzzles/SolvingManager.h"
#include "levels/905/Sol4Point905.h"

COMPONENT(QM_Common::QM_Level_905::Sol4Manager_905)

namespace QM_Common::QM_Level_905 {

void Sol4Manager_905::m_OnClicked(Sol4Point905& piece) {
  if (!Can_Paly || MustWait(picked.IsGliding(), [this, &piece] { m_OnClicked(piece); })) return;
  PlaySound(solvingManager->AudioManager, 1);
  if (piece.Owner().Tag() != "Player") return;  // it lies fast
  const PickTwo::Pick pick = picked.Take(piece.Owner());
  // Picking the same piece again takes the pick back, so its glow goes out.
  piece.SetGlow(pick != PickTwo::Pick::Again);
  if (pick == PickTwo::Pick::Second)
    m_start_swapping(picked.First()->Get<Sol4Point905>(), picked.Second()->Get<Sol4Point905>());
}

void Sol4Manager_905::m_start_swapping(Ref<Sol4Point905> one, Ref<Sol4Point905> other) {
  PlaySound(solvingManager->AudioManager, 2);
  for (const Ref<Sol4Point905>& piece : {one, other}) piece->Owner().MoveLast();
  picked.Exchange(*this, lerpDuration, [this, one, other] {
    // The numbers must change before the check, which reads them and not the positions. Pieces 1
    // and 2 lying on 2 and 1 are both at home after this swap.
    std::swap(one->g_changed_location, other->g_changed_location);
    one->SetGlow(false);
    other->SetGlow(false);
    m_check_location();
  });
}

void Sol4Manager_905::m_check_location() {
  if (g_gameobj.IndexWhere([](const Ref<Sol4Point905>& piece) { return !piece->IsAtHome(); }) >= 0) return;
  Can_Paly = false;
  End(solvingManager, {"Sol4Completed", 1});
}

void Sol4Manager_905::m_ResetAllObjects() {
  picked.Clear();
  for (const Ref<Sol4Point905>& piece : g_gameobj) piece->Restart();
  Can_Paly = true;
  BeginAgain();
}

void Sol4Manager_905::m_Skip() {
  picked.Clear();
  for (const Ref<Sol4Point905>& piece : g_gameobj) piece->GoHome();
  // GoHome has made every number match, so this check ends the board just as a solved one does.
  m_check_location();
}

}  // namespace QM_Common::QM_Level_905
