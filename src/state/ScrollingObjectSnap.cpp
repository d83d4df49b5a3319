/*
 * Lets a released list glide until it is slow, then pulls its content to the nearest item.
 * OnDragEnd clears IsSnapped; OnFrame works only while it is clear and sets it on arrival.
 */
#include "state/ScrollingObjectSnap.h"

#include "engine/Class.h"
#include "engine/Column.h"
#include "engine/Numbers.h"
#include "engine/Time.h"

COMPONENT(ZARN_QOX::ScrollingObjectSnap)

namespace ZARN_QOX {

// The list stays where it is until a first drag has ended.
void ScrollingObjectSnap::OnFirstFrame() { IsSnapped = true; }

void ScrollingObjectSnap::OnDragEnd(const engine::PointerEvent& event) {
  ScrollView::OnDragEnd(event);
  IsSnapped = false;
}

float ScrollingObjectSnap::Pitch() const { return SampleListItem->Size().y + verticalLayoutGroup->Spacing(); }

void ScrollingObjectSnap::Place(float y) {
  const engine::Vector3 place = contentRect->LocalPosition();
  contentRect->SetLocalPosition({place.x, y, place.z});
}

void ScrollingObjectSnap::MoveToIndex(int recurrentIndex) { Place(-static_cast<float>(recurrentIndex) * Pitch()); }

void ScrollingObjectSnap::OnFrame() {
  if (IsSnapped || scrollRect->IsDragged()) return;  // under a finger it would tremble
  constexpr float slow = 200;                        // above it the list still glides by itself
  const float speed = scrollRect->Velocity().Length();
  if (speed < slow) {
    // Ends the list's own glide, which would otherwise move the content against the pull.
    scrollRect->SetVelocity({});
    SnapSpeed += SnapForce * engine::Time::Delta();
    const float y = contentRect->LocalPosition().y;
    // Items rest at negative multiples of the pitch: with pitch 100, y = -260 gives 2.6, rounded
    // to 3, so the target is -300.
    const float target = -static_cast<float>(engine::RoundToInt(-y / Pitch())) * Pitch();
    const float next = engine::Towards(y, target, SnapSpeed);
    Place(next);
    IsSnapped = engine::Nearly(next, target);
  } else if (speed > slow) {
    // After a fast glide the pull gathers speed from zero again.
    SnapSpeed = 0;
  }
}

}  // namespace ZARN_QOX
