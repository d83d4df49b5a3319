#include "engine/Pointer.h"
namespace engine {
void Pointer::Frame() {}
}  // namespace engine
