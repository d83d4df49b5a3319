#pragma once
#include "engine/ScrollView.h"
#include "level/Names.h"

namespace QM_Common {

// A picture that two fingers, a double tap or the wheel enlarge, and that can then be moved about.
class PinchView : public engine::ScrollView {
 public:
  float m_minZoom = 1, m_maxZoom = 2, m_zoomLerpSpeed = 10;
  float m_currentZoom = 1;
  bool m_isPinching = false;
  float m_startPinchDist = 0, m_startPinchZoom = 1;
  engine::Vector2 m_startPinchCenterPosition, m_startPinchScreenPosition, m_firstTouchPosition;
  bool m_blockPan = false, m_isZoomed = false, m_isTapZoomed = false;
  bool CanPinchZoom = false;
  int DoubleTouchCount = 0;
  Event<> OnPinchZoom;
  bool m_canDoubleTapZoom = false;
  engine::Vector3 m_InitialBGPosition;

  void RevertPinchZoom();
  void OnPinchZoomInProcess() { OnPinchZoom.Raise(); }
  void SetContentPosition(engine::Vector2 anchored) override;

  void OnPressed(const engine::PointerEvent& event) override;
  void OnClick(const engine::PointerEvent& event) override;
  void OnPointerIn(const engine::PointerEvent& event) override;
  void OnPointerOut(const engine::PointerEvent& event) override;
  void OnFrame() override;

  FIELDS(m_minZoom, m_maxZoom, m_zoomLerpSpeed, m_canDoubleTapZoom, m_InitialBGPosition)
  OPERATIONS(RevertPinchZoom)

 protected:
  bool TakesWheel() const override { return false; }  // it zooms
  virtual engine::Camera* GetCamera() const = 0;      // through which screen points reach the content

 private:
  void Pinch();
  void BeginPinch();
  void SetTarget(float zoom);
  void ZoomAround(engine::Vector2 screenPlace);
  void MoveTowardsTarget();
  void ForgetTap() { DoubleTouchCount = 0; }
  engine::Vector2 ToContent(engine::Vector2 screenPlace) const;
  float FingerDistance() const;  // in the scale of what the content lies in
};

}  // namespace QM_Common
