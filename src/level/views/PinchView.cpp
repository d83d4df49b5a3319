/*
 * Turns pinches, double taps and the wheel into a target zoom, and eases the content's scale
 * towards it frame by frame. CanPinchZoom decides whether OnFrame does anything: a mouse sets it
 * by hovering, touch by pressing with two fingers or tapping twice. Each gesture also moves the
 * content's pivot to the place it points at, so that the later scaling happens around that place.
 */
#include "level/views/PinchView.h"

#include "engine/Camera.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Time.h"

COMPONENT(QM_Common::PinchView)

namespace QM_Common {

using engine::Pointer;
using engine::Vector2;

void PinchView::OnPressed(const engine::PointerEvent&) {
  if (!Pointer::HasMouse()) CanPinchZoom = Pointer::FingerCount() == 2;
}
void PinchView::OnPointerIn(const engine::PointerEvent&) {
  if (Pointer::HasMouse()) CanPinchZoom = true;
}
void PinchView::OnPointerOut(const engine::PointerEvent&) {
  if (Pointer::HasMouse()) CanPinchZoom = false;
}

void PinchView::OnClick(const engine::PointerEvent& event) {
  constexpr float sameSpot = 100;
  if (!m_canDoubleTapZoom || Pointer::FingerCount() > 1) return;
  // The first tap is remembered for half a second. A second one within that time ends the pair,
  // and the count starts at zero again even if the taps lie too far apart.
  if (++DoubleTouchCount == 1) {
    m_firstTouchPosition = event.at;
    CallLater(&PinchView::ForgetTap, 0.5f);
    return;
  }
  CancelCalls(&PinchView::ForgetTap);
  ForgetTap();
  if ((event.at - m_firstTouchPosition).Length() >= sameSpot) return;
  // CanPinchZoom must be set as well, or OnFrame would return before it gets to the tap.
  m_isTapZoomed = CanPinchZoom = true;
}

void PinchView::OnFrame() {
  if (!CanPinchZoom) return;
  const int fingers = Pointer::FingerCount();
  if (fingers == 2) {
    // Start distance and zoom are taken once, in the first frame with two fingers; the later
    // frames measure against them.
    if (!std::exchange(m_isPinching, true)) BeginPinch();
    Pinch();
  } else {
    m_isPinching = false;
    // Pulling stays blocked until the last finger is up, so the finger left over from a pinch
    // doesn't drag the content.
    if (m_blockPan && fingers == 0) {
      m_blockPan = false;
      SetVelocity({});  // the pinch has moved the content, not a pull
    }
  }
  constexpr float wheelStep = 0.1f;
  if (Pointer::HasMouse() && Pointer::Wheel() != 0) {
    // One step of the wheel changes the target by a tenth of itself: 1.5 becomes 1.65. Building on
    // the target and not on the present scale lets quick turns add up.
    SetTarget((1 + Pointer::Wheel() * wheelStep) * m_currentZoom);
    ZoomAround(Pointer::At());
  }
  if (m_canDoubleTapZoom && std::exchange(m_isTapZoomed, false)) {
    // With limits of 1 and 2, a target below 1.25 jumps to 2 and one above 1.75 to 1. In between
    // the target stays and only the pivot moves.
    if (m_currentZoom < m_minZoom + 0.25f)
      m_currentZoom = m_maxZoom;
    else if (m_currentZoom > m_maxZoom - 0.25f)
      m_currentZoom = m_minZoom;
    ZoomAround(Pointer::At());
  }
  MoveTowardsTarget();
}

void PinchView::BeginPinch() {
  m_startPinchDist = FingerDistance();
  if (m_startPinchDist < 1) return;  // such a pinch has no measure
  m_startPinchZoom = m_currentZoom;
  ZoomAround((Pointer::FingerAt(0) + Pointer::FingerAt(1)) * 0.5f);
  m_blockPan = true;
  OnPinchZoom.Raise();
}

void PinchView::Pinch() {
  if (m_startPinchDist < 1) return;
  // A pinch begun at zoom 1 with a distance of 200 gives 1.5 once the fingers are 300 apart.
  SetTarget(m_startPinchZoom * FingerDistance() / m_startPinchDist);
  if (way == engine::ScrollWay::Held) Content().SetAnchoredPosition(Content().AnchoredPosition() + Excess({}));
}

void PinchView::SetTarget(float zoom) { m_currentZoom = std::clamp(zoom, m_minZoom, m_maxZoom); }

// The content grows around its pivot: that moves to the place, and the content stays where it is.
void PinchView::ZoomAround(Vector2 screenPlace) {
  m_startPinchScreenPosition = screenPlace;
  m_startPinchCenterPosition = ToContent(screenPlace);
  Object& content = Content();
  const Vector2 size = content.Size();
  // The size divides below.
  if (size.x <= 0 || size.y <= 0) return;
  engine::Rect rect = content.GetRect();
  // The pivot is a fraction of the size, the position is in the parent's units. For a place 100
  // right of the pivot on content 400 wide at scale 1.5, the pivot moves by 0.25 and the position
  // by 150, and the two shifts cancel out.
  rect.pivot = rect.pivot + Vector2{m_startPinchCenterPosition.x / size.x, m_startPinchCenterPosition.y / size.y};
  const engine::Vector3 place = content.LocalPosition() + m_startPinchCenterPosition * content.LocalScale().x;
  content.SetRect(rect);
  content.SetLocalPosition(place);
}

void PinchView::MoveTowardsTarget() {
  const float scale = Content().LocalScale().x;
  if (std::abs(scale - m_currentZoom) > 0.001f) {
    OnPinchZoom.Raise();
    // The limit of 1 keeps a long frame from overshooting the target. At speed 10, a frame of 0.02
    // seconds covers a fifth of what is left.
    const float part = engine::Clamp01(m_zoomLerpSpeed * engine::Time::Delta());
    Content().SetLocalScale(scale + (m_currentZoom - scale) * part);
    m_isZoomed = true;
    return;
  }
  // The last thousandth is set exactly, once. On touch, the view goes idle only after this and
  // when no finger is down, so easing goes on after the fingers leave.
  if (std::exchange(m_isZoomed, false)) Content().SetLocalScale(m_currentZoom);
  if (!Pointer::HasMouse() && Pointer::FingerCount() == 0) CanPinchZoom = false;
}

// Fingers that pinch do not also pull.
void PinchView::SetContentPosition(Vector2 anchored) {
  if (!m_isPinching && !m_blockPan) ScrollView::SetContentPosition(anchored);
}

// Takes effect at once, without easing. The pivot returns to the middle before the position is
// set, because the position is that of the pivot.
void PinchView::RevertPinchZoom() {
  m_currentZoom = m_minZoom;
  Object& content = Content();
  engine::Rect rect = content.GetRect();
  rect.pivot = {0.5f, 0.5f};
  content.SetRect(rect);
  content.SetLocalScale(1);
  content.SetLocalPosition(m_InitialBGPosition);
}

Vector2 PinchView::ToContent(Vector2 screenPlace) const {
  const engine::Camera* camera = GetCamera();
  if (!camera) return Pointer::ToLocal(Content(), screenPlace);
  return Content().ToWorld().Inverse()(camera->ScreenToWorld(screenPlace)).Flat();
}
float PinchView::FingerDistance() const {
  // Distances within the content shrink as it grows. Multiplying by the scale undoes that, so the
  // zoom doesn't disturb the measure that drives it.
  return (ToContent(Pointer::FingerAt(1)) - ToContent(Pointer::FingerAt(0))).Length() * Content().LocalScale().x;
}

}  // namespace QM_Common
