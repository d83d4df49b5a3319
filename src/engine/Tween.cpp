#include "engine/Tween.h"
namespace engine {
void Tweens::Frame() {}
}  // namespace engine
