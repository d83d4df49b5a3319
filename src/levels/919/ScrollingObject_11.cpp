/*
 * Rolls a band of colours under the finger and brings it to rest on a whole step. The end of a
 * drag clears IsSnapped; OnFrame then lets a fast fling run on, pulls the content to the nearest
 * step with growing speed and calls Rest. Rest fixes the band, notes whether its colour is right
 * and looks at all the bands, and the win is reported when each of them rests on its right one.
 */
#include "levels/919/ScrollingObject_11.h"

#include <cmath>

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Time.h"
#include "level/AudioManager.h"
#include "level/BaseLevelManager.h"
#include "level/puzzles/SolvingManager.h"

COMPONENT(QM_Common::QM_Level_919::ScrollingObject_11)

namespace QM_Common::QM_Level_919 {

float ScrollingObject_11::Step() const { return SampleListItem->LocalBox().size.y; }
// The index falls as the content rises: with a step of 100, a height of 210 gives -2.1 and so
// index -2.
int ScrollingObject_11::Index() const { return engine::RoundToInt(-Content().LocalPosition().y / Step()); }

void ScrollingObject_11::PutAt(float height) {
  Content().SetLocalPosition({0, height, 0});
  SetVelocity({});
}

// Whoever only presses it, or pulls it to the side, is told how it moves.
void ScrollingObject_11::TellHow() { SolvingManager->BaseLevelManager->ShowAlphaText("QM_L919_Look_Band"); }

void ScrollingObject_11::OnClick(const engine::PointerEvent& /*event*/) {
  if (!IsDragged()) TellHow();
}
void ScrollingObject_11::OnDragged(const engine::PointerEvent& event) {
  const int before = Index();
  ScrollView::OnDragged(event);
  if (Index() != before && SolvingManager->CanShowSolvingCanvas) PlaySound(audioManager, 0);
}
void ScrollingObject_11::OnDragEnd(const engine::PointerEvent& event) {
  if (std::abs(Content().AnchoredPosition().y - contentAtBegin.y) < Step() / 4) TellHow();
  ScrollView::OnDragEnd(event);
  IsSnapped = false;
  // A call left from an earlier drag would cut this roll short.
  CancelCalls(&ScrollingObject_11::Rest);
  CallLater(&ScrollingObject_11::Rest, 5);  // sooner for whoever leaves meanwhile
}
void ScrollingObject_11::Rest() {
  CancelCalls(&ScrollingObject_11::Rest);
  // OnFrame and the delayed call both lead here, so a band that already rests or is held again is
  // left alone.
  if (IsSnapped || IsDragged()) return;
  const int index = Index();
  PutAt(-Step() * static_cast<float>(index));
  IsSnapped = true;
  IswinArea = index == CorrectIndex;
  CheckThewinCondition();
}

void ScrollingObject_11::OnFrame() {
  constexpr float fling = 200;  // canvas units a second: until it is slower it rolls on
  if (IsSnapped || IsDragged()) return;
  if (Velocity().Length() >= fling) {
    SnapSpeed = 0;
    return;
  }
  SnapSpeed += SnapForce * engine::Time::Delta();
  const float place = -Step() * static_cast<float>(Index());
  // PutAt also clears the velocity, so below the fling limit only this pull moves the band.
  PutAt(engine::Towards(Content().LocalPosition().y, place, SnapSpeed));
  if (engine::Nearly(Content().LocalPosition().y, place)) Rest();
}

void ScrollingObject_11::CheckThewinCondition() {
  if (ScrollingAllObjects.IndexWhere([](const auto& band) { return !band->IsRight(); }) >= 0) return;
  CallLater([host = SolvingManager] { host->ReportCompleted(); }, 1);
}

void ScrollingObject_11::Skip() {
  for (const auto& band : ScrollingAllObjects) {
    band->PutAt(band->SkipPosition);
    // With the flag cleared, OnFrame treats the band like one just released, and the win comes by
    // way of Rest.
    band->IsSnapped = false;
  }
}

void ScrollingObject_11::ResettleSolving() {
  for (const auto& band : ScrollingAllObjects) {
    band->PutAt(0);
    band->IsSnapped = true;
    // At height 0 the index is 0, so only a band that wants 0 begins as right.
    band->IswinArea = band->CorrectIndex == 0;
  }
}

}  // namespace QM_Common::QM_Level_919
