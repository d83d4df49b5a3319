#pragma once
#include "engine/Camera.h"

namespace engine {

// The root of widgets: it always fills the view of its camera, whatever its reference size. A canvas inside another one
// only changes the order in which the widgets below it are drawn and touched.
class Canvas : public Component {
 public:
  static constexpr float viewHeight = 2 * Camera::standardHalfHeight;
  static constexpr int Order = -1000;  // created early: other components ask for the places of its widgets

  Canvas();
  ~Canvas() override;
  void OnCreated() override;
  void OnEnabled() override;
  int DrawOrder() const { return order; }
  void SetOrder(int value);
  Vector2 Reference() const { return reference; }
  Camera* GetCamera() const;  // the one set here, else the main camera of its scene, else Camera::Main()
  void SetCamera(Ref<Camera> value);
  bool IsNested() const;  // lies in another canvas
  void Fit();             // makes the canvas as large as its camera's view
  static void FitAll();

  FIELDS(order, camera, reference)
  OPTIONAL(camera)
  OPERATIONS(Switch, SetOrder)

 private:
  int order = 0;
  Ref<Camera> camera;
  Vector2 reference{1280, 720};
};

}  // namespace engine
