/*
 * Exchanges pictures in pairs and ends the board when no piece fails its own WinCheck. PickTwo
 * remembers the first pick and carries out the exchange, and WinChecker runs as its callback.
 */
#include "levels/919/Manager_S4.h"

#include "engine/Class.h"
#include "level/AudioManager.h"
#include "levels/919/PC_S4.h"

COMPONENT(QM_Common::QM_Level_919::Manager_S4)

namespace QM_Common::QM_Level_919 {

void Manager_S4::Pick(PC_S4& piece) {
  // During a glide the press is handed to MustWait together with the call that repeats it.
  if (!canPlay || MustWait(picked.IsGliding(), [this, &piece] { Pick(piece); })) return;
  const PickTwo::Pick pick = picked.Take(piece.Owner());
  PlaySound(audios, pick == PickTwo::Pick::Second ? 1 : 0);
  piece.glowImage->Activate(pick == PickTwo::Pick::First);
  if (pick != PickTwo::Pick::Second) return;
  picked.First()->Get<PC_S4>()->glowImage->Activate(false);
  // The first pick is moved last and so lies above the second.
  for (const Ref<Object>& moved : {picked.Second(), picked.First()}) moved->MoveLast();
  picked.Exchange(*this, 1, [this] { WinChecker(); });
}

void Manager_S4::WinChecker() {
  if (totalPieces.IndexWhere([](const Ref<PC_S4>& piece) { return !piece->WinCheck(); }) < 0) SolvingComplete();
}
void Manager_S4::SolvingComplete() {
  canPlay = false;
  End(solvingManager, {.marker = SaveData, .reportAfter = 0.5f});
}

void Manager_S4::Reset() {
  // The pick is dropped before the pieces go back. This also runs whenever the board is disabled,
  // so an unfinished order doesn't outlast it.
  picked.Clear();
  for (const Ref<PC_S4>& piece : totalPieces) piece->Restarting();
  canPlay = true;
  BeginAgain();
}
void Manager_S4::Skip() {
  picked.Clear();
  for (const Ref<PC_S4>& piece : totalPieces) piece->Skipping();
  SolvingComplete();
}

}  // namespace QM_Common::QM_Level_919
