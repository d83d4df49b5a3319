// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/InteractionState.h"

#include "engine/Class.h"

namespace QM_Common {

void InteractionState::SetInteractionState() const {}

}  // namespace QM_Common
