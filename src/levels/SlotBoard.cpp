/*
 * Lets the player swap the pieces of linked slots and ends the puzzle when each slot holds its own
 * piece upright. A click goes through PickTwo, which says whether it was the first, the same or a
 * second slot. Reset and skip both lay the pieces out anew through Lay.
 */
#include "levels/SlotBoard.h"

#include "engine/Class.h"
#include "level/AudioManager.h"
#include "levels/BoardSlot.h"

COMPONENT(QM_Common::SlotBoard)

namespace QM_Common {

void SlotBoard::ONclick(BoardSlot& slot) {
  if (!takesClicks || MustWait(picked.IsGliding(), [this, &slot] { ONclick(slot); })) return;
  // Read before Take, which forgets the first slot when it is clicked again; its glow must still
  // go out.
  const Ref<BoardSlot> before = picked.First() ? picked.First()->Get<BoardSlot>() : nullptr;
  const PickTwo::Pick pick = picked.Take(slot.Owner());
  if (before) before->SetGlow(false);
  // A second pick implies a first one, so before is set here. The link is looked up in the first
  // slot's list only.
  if (pick == PickTwo::Pick::Second && before->Objects.Has(slot)) return Exchange();
  PlaySound(audios, 0);
  if (pick == PickTwo::Pick::Again) return;
  if (pick == PickTwo::Pick::Second) {  // too far away: that one is the first now
    picked.Clear();
    picked.Take(slot.Owner());
  }
  slot.SetGlow(true);
}

void SlotBoard::Exchange() {
  PlaySound(audios, 1);
  if (manner.turn != 0)
    for (const Ref<Object>& place : {picked.First(), picked.Second()}) {
      // The turn adds to the present angle: with a turn of 90, a piece at 90 goes to 180.
      Object& piece = *place->FirstChild();
      engine::Tweens::Turn(piece, piece.LocalAngles() + engine::Vector3{0, 0, manner.turn}, duration)
          .With(engine::Ease::Linear);
    }
  picked.ExchangeContents(*this, duration, [this] {
    if (IsSolved()) Solve();
  });
}

bool SlotBoard::IsSolved() const {
  constexpr float upright = 2;  // degrees
  for (int i = 0; i < Start_point.Count(); ++i)
    if (Start_point[i]->FirstChild() != End_child[i].Get() || End_child[i]->Angles().z >= upright) return false;
  return true;
}
void SlotBoard::Solve() {
  takesClicks = false;
  End(puzzleManager, {.marker = Savestring, .reportAfter = manner.reportAfter});
}

void SlotBoard::Puzzle_reset() {
  Lay(Start_child, angle);
  takesClicks = true;
  BeginAgain();
}
void SlotBoard::Puzzle_Skip() {
  Lay(End_child, {});
  Solve();
}

void SlotBoard::Lay(const List<Ref<Object>>& pieces, const List<int>& angles) {
  picked.Clear();
  for (int i = 0; i < pieces.Count(); ++i) {
    Object& piece = *pieces[i];
    // A turn or glide still running would go on moving the piece after it is laid.
    engine::Tweens::KillAll(piece);
    piece.SetParent(Start_point[i].Get());
    piece.SetLocalPosition({});
    // Pieces without an entry in angles lie upright, so the empty list from Puzzle_Skip
    // straightens them all.
    piece.SetLocalAngles({0, 0, angles.IsIndex(i) ? static_cast<float>(angles[i]) : 0});
  }
  for (const Ref<Object>& place : Start_point) place->Get<BoardSlot>()->SetGlow(false);
}

}  // namespace QM_Common
