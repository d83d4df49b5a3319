// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/Animations.h"

#include "engine/Class.h"

namespace QM_Common {

void AnimationType::SetCompletedState() {}
bool AnimationType::IsArmed() const { return {}; }

}  // namespace QM_Common
