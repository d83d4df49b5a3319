/*
 * Converts between world, screen and view, and chooses the camera for a scene or an object.
 * Cameras enter a common list when made and leave it when destroyed; being live is checked at each
 * search. Whatever changes the view here, such as enabling or a new height, has the canvases
 * fitted again.
 */
#include "engine/Camera.h"

#include <algorithm>

#include "engine/Canvas.h"
#include "engine/Class.h"
#include "engine/Pointer.h"
#include "engine/Scenes.h"

COMPONENT(engine::Camera)
COMPONENT(engine::Board)

namespace engine {

namespace {

// In the order in which they were made, those of scenes that are still being read and of inactive objects too.
std::vector<Camera*>& All() {
  static auto& cameras = *new std::vector<Camera*>;  // outlives the last object
  return cameras;
}

size_t RankOf(const Scene& scene) {
  const auto& scenes = Scenes::Loaded();
  // A scene that isn't in the list gets the list's size and so ranks behind all loaded ones.
  return std::find_if(scenes.begin(), scenes.end(), [&](const auto& s) { return s.get() == &scene; }) - scenes.begin();
}

Camera* LowestIn(const Scene& scene) {
  Camera* lowest = nullptr;
  for (Camera* camera : All())
    if (camera->IsLive() && &camera->Owner().GetScene() == &scene)
      if (!lowest || camera->DrawOrder() < lowest->DrawOrder()) lowest = camera;
  return lowest;
}

}  // namespace

Camera::Camera() { All().push_back(this); }
Camera::~Camera() { std::erase(All(), this); }

void Camera::OnEnabled() { Canvas::FitAll(); }
void Camera::OnDisabled() { Canvas::FitAll(); }

void Camera::SetHalfHeight(float value) {
  halfHeight = value;
  Canvas::FitAll();
}

// The height is fixed and the width follows the screen: a half height of 5 on 1600 by 800 shows 20
// by 10 units.
Vector2 Camera::ViewSize() const { return Pointer::screen * (2 * halfHeight / Pointer::screen.y); }
Box Camera::View() const { return {Owner().Position().Flat() - ViewSize() * 0.5f, ViewSize()}; }

Vector3 Camera::ScreenToWorld(Vector2 place) const { return View().at + place * (2 * halfHeight / Pointer::screen.y); }
Vector2 Camera::WorldToScreen(Vector3 world) const {
  return (world.Flat() - View().at) * (Pointer::screen.y / (2 * halfHeight));
}
Vector2 Camera::WorldToView(Vector3 world) const {
  const Vector2 place = WorldToScreen(world);
  return {place.x / Pointer::screen.x, place.y / Pointer::screen.y};
}

Camera* Camera::Main() {
  const auto& scenes = Scenes::Loaded();
  // The scene loaded last comes first, the kept objects last.
  for (size_t i = scenes.size(); i-- > 0;)
    if (Camera* camera = LowestIn(*scenes[i])) return camera;
  return LowestIn(Scenes::Kept());
}

Camera* Camera::MainOf(const Scene& scene) {
  Camera* camera = LowestIn(scene);
  return camera ? camera : Main();
}

Camera* Camera::Of(const Object& object) {
  // The nearest canvas or board above decides; nested canvases and boards without a camera are
  // passed over.
  for (const Object* above = &object; above; above = above->Parent()) {
    if (const auto* canvas = above->Get<Canvas>(); canvas && !canvas->IsNested()) return canvas->GetCamera();
    if (const auto* board = above->Get<Board>(); board && board->camera) return board->camera.Get();
  }
  return MainOf(object.GetScene());
}

void Camera::Follow() {
  bool moved = false;
  for (Camera* camera : All()) {
    // A known place means that the camera hasn't moved since it was worked out. However many have
    // moved, the canvases are fitted once.
    if (!camera->IsLive() || camera->Owner().worldKnown) continue;
    camera->Owner().ToWorld();
    moved = true;
  }
  if (moved) Canvas::FitAll();
}

std::vector<Camera*> Camera::InDrawingOrder() {
  std::vector<Camera*> cameras;
  for (Camera* camera : All())
    if (camera->IsLive()) cameras.push_back(camera);
  // Stable, so cameras of equal rank and order are drawn as they were made.
  std::stable_sort(cameras.begin(), cameras.end(), [](const Camera* a, const Camera* b) {
    return std::pair(RankOf(a->Owner().GetScene()), a->order) < std::pair(RankOf(b->Owner().GetScene()), b->order);
  });
  return cameras;
}

}  // namespace engine
