#pragma once
#include "engine/Tween.h"
#include "level/Names.h"

namespace QM_Common::QM_Level_911 {

class CS1Manager;
class SelectableObject;

// The two arms of the parcel locker. Each fetches a parcel of its own side; then they change sides with them.
class SwapObject : public engine::Component {
 public:
  Ref<Object> leftPin, rightPin;  // the arms
  Ref<Object> parent;             // where parcels lie that no arm holds
  Ref<CS1Manager> manager;
  float pinMoveDuration = 0.3f, swapDuration = 1, feintDuration = 0.3f;  // seconds
  float feintMoveDistance = 12.8f;  // by which an arm pushes its parcel in, to try whether it fits
  float selectionCooldown = 0.5f;   // seconds between two picks

  void SelectObject(SelectableObject& object);
  void ResetInternalState();

  void OnCreated() override;

  FIELDS(leftPin, rightPin, parent, manager, pinMoveDuration, swapDuration, feintDuration, feintMoveDistance,
         selectionCooldown)

 private:
  struct Held {
    Ref<SelectableObject> object;
    Ref<Object> pin;
  };
  engine::Routine MovePinToObjectAndAttach(Held held, bool triggerSwap);
  engine::Routine SwapPinsWithChildren();
  engine::Routine FeintMove(Held held);
  engine::Routine ResetPins();
  engine::Tween Move(Object& pin, engine::Vector3 to, float seconds);
  void ResetAll();
  void Release();

  Held first, second;
  engine::Vector3 leftPinStartPos, rightPinStartPos;
  bool isBusy = false;  // an arm is on its way with a parcel or to one
  double lastSelectionTime = -1;
};

}  // namespace QM_Common::QM_Level_911
