/*
 * Lets the player exchange two pieces of the same name and ends the board once all of them are
 * right. Presses arrive from SwapPos, PickTwo keeps the choice and runs the exchange, and the
 * moved pieces are judged anew when they arrive.
 */
#include "levels/908/Manager1.h"

#include <array>

#include "engine/Class.h"
#include "level/AudioManager.h"
#include "levels/908/SwapPos.h"

COMPONENT(QM_Common::QM_Level_908::Manager1)

namespace QM_Common::QM_Level_908 {

void Manager1::Pick(SwapPos& piece) {
  if (!canPlay || MustWait(picked.IsGliding(), [this, &piece] { Pick(piece); })) return;
  // A piece of another name is ignored, and the first one stays picked.
  if (picked.First() && picked.First()->Name() != piece.Owner().Name()) return;
  const PickTwo::Pick pick = picked.Take(piece.Owner());
  PlaySound(audios, 0);
  if (pick == PickTwo::Pick::First)
    piece.PickUp();
  else if (pick == PickTwo::Pick::Again)
    piece.LayDown();
  else
    SwappingSmall();
}

void Manager1::SwappingSmall() {
  // The callback runs after the glide, so it carries its own references instead of asking picked
  // again.
  const std::array moved = {Ref(picked.First()->Get<SwapPos>()), Ref(picked.Second()->Get<SwapPos>())};
  for (const Ref<SwapPos>& piece : moved) piece->Glide();
  picked.Exchange(*this, swapDuration, [this, moved] {
    for (const Ref<SwapPos>& piece : moved) {
      piece->LayDown();
      piece->WinPoint();
    }
    WinChecker();
  });
  CallLater([this] { PlaySound(audios, 1); }, 0.1f);
}

void Manager1::WinChecker() {
  if (totalPos.IndexWhere([](const Ref<SwapPos>& piece) { return !piece->isWin; }) < 0) PuzzleComplete();
}
void Manager1::PuzzleComplete() { End(puzzleManager, {.marker = SaveData, .reportAfter = 1}); }

void Manager1::Skip() {
  picked.Clear();
  for (const Ref<SwapPos>& piece : totalPos) piece->Skip();
  canPlay = false;
  // Piece::Skip does not renew isWin, so the end is called directly and not through WinChecker.
  PuzzleComplete();
}

void Manager1::Reset() {
  mainObject->Activate(true);
  picked.Clear();
  for (const Ref<SwapPos>& piece : totalPos) piece->Restart();
  canPlay = true;
  BeginAgain();
}

}  // namespace QM_Common::QM_Level_908
