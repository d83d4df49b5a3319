#pragma once
#include "engine/Object.h"

namespace engine {

// A view of the world. Canvases and boards belong to one camera and are drawn and touched only through it; cameras draw
// in their order, and the one with the lowest number is the main one.
class Camera : public Component {
 public:
  static constexpr float standardHalfHeight = 5.625f;  // 20 × 11.25 world units

  Camera();
  ~Camera() override;

  float HalfHeight() const { return halfHeight; }
  void SetHalfHeight(float value);
  int DrawOrder() const { return order; }
  void SetOrder(int value) { order = value; }
  Vector3 ScreenToWorld(Vector2 screenPlace) const;  // on the plane z = 0
  Vector2 WorldToScreen(Vector3 world) const;
  Vector2 WorldToView(Vector3 world) const;  // 0 to 1 from the lower left
  Vector2 ViewSize() const;                  // in world units
  Box View() const;                          // the part of the world that the camera sees

  void OnEnabled() override;
  void OnDisabled() override;

  // The main camera of the newest scene that has one, or null.
  static Camera* Main();
  static Camera* MainOf(const Scene& scene);  // the main camera of that scene, else Main()
  // The camera through which the object is seen: that of its canvas or board, else the main one of its scene.
  static Camera* Of(const Object& object);
  static std::vector<Camera*> InDrawingOrder();  // active cameras only
  static void Follow();                          // after objects have moved: canvases move with their cameras

  FIELDS(order, halfHeight)
  OPERATIONS(Switch, SetHalfHeight, SetOrder)

 private:
  int order = 0;
  float halfHeight = standardHalfHeight;
};

// Marks an object that holds sprites and colliders in world units as seen by another camera than the main one.
class Board : public Component {
 public:
  Ref<engine::Camera> camera;
  FIELDS(camera)
};

}  // namespace engine
