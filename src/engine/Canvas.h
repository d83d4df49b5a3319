#pragma once
#include "engine/Camera.h"

namespace engine {

// The root of widgets: it always fills the view of its camera, whatever its reference size. Inside another canvas it
// only changes the order in which its part is drawn and touched.
class Canvas : public Component {
 public:
  static constexpr float viewHeight = 2 * Camera::standardHalfHeight;
  static constexpr int Order = -1000;  // in place before anybody asks where its widgets are

  Canvas();
  ~Canvas() override;
  void OnCreated() override;
  void OnEnabled() override;
  int DrawOrder() const { return order; }
  void SetOrder(int value);
  Vector2 Reference() const { return reference; }
  Camera* GetCamera() const;  // its own, else the main one of its scene, else of the newest scene that has one
  void SetCamera(Ref<Camera> value);
  bool IsNested() const;  // lies in another canvas
  void Fit();             // to its camera's view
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
