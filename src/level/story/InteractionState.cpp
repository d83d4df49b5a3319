/*
 * Switches objects off and on; the showing loop runs last and so decides for an object in both
 * lists.
 */
#include "level/story/InteractionState.h"

#include "engine/Object.h"
#include "state/SceneParts.h"

namespace QM_Common {

void InteractionState::SetInteractionState() const {
  for (const Ref<Object>& object : objectsToHide) SetShown(object, false);
  for (const Ref<Object>& object : objectsToShow) SetShown(object, true);
}

}  // namespace QM_Common
