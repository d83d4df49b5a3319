/*
 * Keeps each outermost canvas over the view of its camera by setting its object's size, scale and
 * position. Canvases enter a shared list on construction and leave it on destruction. FitAll walks
 * that list, while creation, enabling and a new camera fit just the canvas concerned. Nested
 * canvases are left as they are.
 */
#include "engine/Canvas.h"

#include "engine/Class.h"
#include "engine/Pointer.h"

COMPONENT(engine::Canvas)

namespace engine {

namespace {

std::vector<Canvas*>& All() {
  static auto& canvases = *new std::vector<Canvas*>;  // outlives the last object
  return canvases;
}

}  // namespace

Canvas::Canvas() { All().push_back(this); }
Canvas::~Canvas() { std::erase(All(), this); }

void Canvas::OnCreated() { Fit(); }
void Canvas::OnEnabled() { Fit(); }
void Canvas::SetOrder(int value) { order = value; }

Camera* Canvas::GetCamera() const {
  // A camera whose object has been destroyed counts as none, so the scene's main one takes over.
  const bool stands = camera && !camera->Owner().IsDestroyed();
  return stands ? camera.Get() : Camera::MainOf(Owner().GetScene());
}

void Canvas::SetCamera(Ref<Camera> value) {
  camera = value;
  Fit();
}

bool Canvas::IsNested() const { return Owner().Parent() && Owner().Parent()->GetInParents<Canvas>(); }

void Canvas::Fit() {
  if (IsNested()) return;
  const Camera* seenBy = GetCamera();
  if (!seenBy) return;
  Object& object = Owner();
  const Box view = seenBy->View();
  const Vector2 screen = Pointer::screen;
  // What was made for a picture that lies fills the width of one that stands.
  const bool isTurned = screen.x < screen.y && reference.x > reference.y;
  // On a 1080 × 1920 screen, 1280 × 720 becomes 1280 × 2275.6; a view 11.25 high then gives a unit
  // of about 0.00494.
  const Vector2 size = isTurned ? Vector2{reference.x, reference.x * screen.y / screen.x}
                                : Vector2{reference.y * screen.x / screen.y, reference.y};
  const float unit = view.size.y / size.y;
  if (object.Size() != size) object.SetSize(size);
  // The parent's scale is divided out: a unit of 0.5 under a parent of scale 2 gives 0.25.
  const Vector3 outer = object.Parent() ? object.Parent()->WorldScale() : Vector3(1, 1, 1);
  const Vector3 scale{unit / outer.x, unit / outer.y, unit / outer.z};
  if (object.LocalScale() != scale) object.SetLocalScale(scale);
  const Vector3 place(view.Middle(), object.Position().z);
  if (object.Position() != place) object.SetPosition(place);
}

void Canvas::FitAll() {
  static bool fitting = false;  // a canvas that carries a camera would never come to rest
  if (std::exchange(fitting, true)) return;
  // Walks a copy, since a canvas made during a fit would grow the list itself.
  for (Canvas* canvas : std::vector<Canvas*>(All()))
    if (canvas->IsLive()) canvas->Fit();
  fitting = false;
}

}  // namespace engine
