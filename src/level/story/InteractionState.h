#pragma once
#include "engine/Type.h"

namespace QM_Common {

// What follows a finished step, close-up or inner panel.
ENUM(DoNextOnComplete, Nothing, CloseZS, OpenZS, CloseIP, OpenIP, CanDoNextAnim)

// How a thing looks afterwards: what has gone, and what has appeared. An object in both lists ends up shown.
struct InteractionState {
  List<Ref<Object>> objectsToHide, objectsToShow;
  void SetInteractionState() const;
  FIELDS(objectsToHide, objectsToShow)
};

}  // namespace QM_Common
