#include "engine/Canvas.h"

#include "engine/Class.h"

COMPONENT(engine::Canvas)

namespace engine {

void Canvas::OnEnabled() { Fit(); }
void Canvas::SetOrder(int value) { order = value; }
Camera* Canvas::GetCamera() const { return camera ? camera.Get() : Camera::Main(); }
void Canvas::SetCamera(Ref<Camera> value) {
  camera = value;
  Fit();
}
bool Canvas::IsNested() const { return Owner().Parent() && Owner().Parent()->GetInParents<Canvas>(); }
void Canvas::Fit() {}

}  // namespace engine
