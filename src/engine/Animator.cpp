#include "engine/Animator.h"
namespace engine {
void Animator::FrameAll() {}
}  // namespace engine
