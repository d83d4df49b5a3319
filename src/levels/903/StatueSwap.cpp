/*
 * Exchanges figures in pairs until the first three carry their final numbers. A click goes to
 * OnSelectClickedObject, the second pick starts SwapObjects, and after the glide the CurrentIDs
 * are swapped and WinAreaCheck compares them with the FinalIDs. Isswap holds back picks from the
 * start of an exchange until shortly after it. ResetA and SkipTheGame drop the current picks
 * before they move anything.
 */
#include "levels/903/StatueSwap.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "level/AudioManager.h"
#include "level/puzzles/SolvingManager.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::StatueSwap)

namespace QM_Common {

namespace {

constexpr int counted = 3;  // figures behind the first three only stand there

}  // namespace

void StatueSwap::OnCreated() {
  for (int i = 0; i < emptyPlaceObjects.Count(); ++i) {
    EmptyPlaceObject& figure = emptyPlaceObjects[i];
    // The order and places at the start are kept here, before an exchange can change them, because
    // ResetA returns to them.
    figure.startID = figure.CurrentID;
    figure.startPlace = figure.buttonA->Owner().LocalPosition();
    figure.buttonA->click.Add(this, [this, i] { OnSelectClickedObject(emptyPlaceObjects[i]); });
  }
}
void StatueSwap::OnEnabled() {
  for (const Ref<Object>& other : Others()) SetShown(other, false);
}
void StatueSwap::OnDisabled() {
  // Closing the board drops the picks and the order reached, so it opens again from the start.
  ResetA();
  for (const Ref<Object>& other : Others()) SetShown(other, true);
}

void StatueSwap::OnSelectClickedObject(EmptyPlaceObject& figure) {
  if (!BG2SolvingMnager->CanShowSolvingCanvas) return;
  if (MustWait(Isswap, [this, &figure] { OnSelectClickedObject(figure); })) return;
  Object& piece = figure.buttonA->Owner();
  const PickTwo::Pick pick = picked.Take(piece);
  PlaySound(audioManager, manner.picked);
  if (pick == PickTwo::Pick::Again) return;
  Pulse(*this, piece, 1.2f, 0.4f);
  if (pick == PickTwo::Pick::Second) SwapObjects();
}

void StatueSwap::SwapObjects() {
  Isswap = true;
  PlaySound(audioManager, manner.exchanged);
  // The callback holds both pieces itself and doesn't need the picks again when the glide ends.
  // Figures with the numbers 2 and 1 then carry 1 and 2.
  picked.Exchange(*this, 0.5f, [this, first = picked.First(), second = picked.Second()] {
    std::swap(Of(first).CurrentID, Of(second).CurrentID);
    WinAreaCheck();
  });
}
EmptyPlaceObject& StatueSwap::Of(const Ref<Object>& piece) {
  // The piece must be the button object of a listed figure, since the index is used directly.
  return emptyPlaceObjects[emptyPlaceObjects.IndexWhere(
      [&](const EmptyPlaceObject& figure) { return &figure.buttonA->Owner() == piece.Get(); })];
}

void StatueSwap::WinAreaCheck() {
  // Picks are released a little later, and only if no pieces are gliding at that moment.
  CallLater([this] { Isswap = picked.IsGliding(); }, 0.1f);
  const int wrong = emptyPlaceObjects.IndexWhere([](const auto& figure) { return figure.CurrentID != figure.FinalID; });
  // The index is that of the first wrong figure, or negative if there is none. If figures 0 to 2
  // are right and 3 is wrong, it is 3 and the puzzle is still won.
  if (wrong < 0 || wrong >= counted) End(BG2SolvingMnager, {manner.marker, 0.2f});
}

void StatueSwap::ResetA() {
  picked.Clear();
  Isswap = false;
  for (EmptyPlaceObject& figure : emptyPlaceObjects) {
    Object& piece = figure.buttonA->Owner();
    // Running tweens must end first, or they would go on changing the scale and place set below.
    engine::Tweens::KillAll(piece);
    piece.SetLocalScale(1);
    piece.SetLocalPosition(figure.startPlace);
    figure.CurrentID = figure.startID;
  }
  BeginAgain();
}

void StatueSwap::SkipTheGame() {
  picked.Clear();
  // A figure without a Skiposition stays where it is.
  for (const EmptyPlaceObject& figure : emptyPlaceObjects)
    if (figure.Skiposition)
      engine::Tweens::MoveLocal(figure.buttonA->Owner(), figure.Skiposition->LocalPosition(), 0.5f);
  End(BG2SolvingMnager, {.marker = manner.marker, .celebrated = false});
}

}  // namespace QM_Common
