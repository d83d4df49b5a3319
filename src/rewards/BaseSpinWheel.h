#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "pages/Names.h"
#include "pages/PageEvents.h"

namespace ZARN_QOX {

// A wheel with eight prizes. It turns clockwise, five times and then as far as chance wants, and pays what its marker
// points at. Its page stays open while it turns.
class BaseSpinWheel : public engine::Component {
 public:
  Ref<Object> Wheel;
  Ref<engine::Button> SpinWheelButton, CloseButton;
  Ref<engine::Text> SpinWheelText;
  Ref<TextImageChanger> textImageChanger;
  bool _isStarted = false;
  float _startAngle = 0, _finalAngle = 0;  // degrees, never above 0
  float _currentLerpRotationTime = 0;      // seconds

  void CloseSpinWheel();
  void OnFirstFrame() override;
  void OnFrame() override;
  void OnDisabled() override;

  FIELDS(Wheel, SpinWheelButton, CloseButton, SpinWheelText, textImageChanger, _isStarted, _startAngle, _finalAngle,
         _currentLerpRotationTime)
  OPTIONAL(CloseButton, SpinWheelText, textImageChanger)
  OPERATIONS(CloseSpinWheel)

 protected:
  // Which of the eight places stands at the marker once the wheel has turned so far; -1 between two places.
  static int PlaceAt(float angle);
  void Turn(float angle);
  virtual bool CanTurn() const { return true; }
  virtual void GiveAwardByAngle() = 0;

  PageEvents shown;
};

}  // namespace ZARN_QOX
