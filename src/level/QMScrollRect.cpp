// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/QMScrollRect.h"

#include "engine/Class.h"

// Supplies linkable definitions for pinch, scroll and camera-scaling components and names them to
// the engine through COMPONENT. The handlers do nothing with pointer events or frames, so content
// keeps its place and size.
COMPONENT(QM_Common::PinchView)
COMPONENT(QM_Common::QMScrollRect)
COMPONENT(QM_Common::QMHGScrollRect)
COMPONENT(QM_Common::ScaleCamera)

namespace QM_Common {

void PinchView::RevertPinchZoom() {}
void PinchView::SetContentPosition(engine::Vector2 /*anchored*/) {}
void PinchView::OnPressed(const engine::PointerEvent& /*event*/) {}
void PinchView::OnClick(const engine::PointerEvent& /*event*/) {}
void PinchView::OnPointerIn(const engine::PointerEvent& /*event*/) {}
void PinchView::OnPointerOut(const engine::PointerEvent& /*event*/) {}
void PinchView::OnFrame() {}
void QMScrollRect::SetUpQMScrollRect() {}
void QMScrollRect::HideHintGameObject() {}
void QMScrollRect::OnFirstFrame() {}
// Empty braces make a null pointer here and in QMHGScrollRect, so callers must test it before use.
engine::Camera* QMScrollRect::GetCamera() const { return {}; }
engine::Camera* QMHGScrollRect::GetCamera() const { return {}; }
void ScaleCamera::OnLateFrame() {}

}  // namespace QM_Common
