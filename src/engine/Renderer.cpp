#include "engine/Renderer.h"
namespace engine {
void Renderer::Frame() {}
}  // namespace engine
