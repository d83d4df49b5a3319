/*
 * Switches off one list of objects and then switches on another, skipping empty references.
 * Because showing comes last, an object in both lists ends up shown.
 */
#include "level/InteractionState.h"

#include "engine/Object.h"

namespace QM_Common {

void InteractionState::SetInteractionState() const {
  for (const Ref<Object>& object : objectsToHide)
    if (object) object->Activate(false);
  for (const Ref<Object>& object : objectsToShow)
    if (object) object->Activate(true);
}

}  // namespace QM_Common
