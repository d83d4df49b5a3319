#pragma once
#include "engine/Collider.h"

namespace playroom {

// A loose piece of a board: dragged to its place it stays there, let go elsewhere it slides back.
class Piece : public engine::Component {
 public:
  void Fit();  // lies in its place for good

  void OnCreated() override;
  void OnDragBegin(const engine::PointerEvent& event) override;
  void OnDragged(const engine::PointerEvent& event) override;
  void OnDragEnd(const engine::PointerEvent& event) override;

  FIELDS(place, places, fitted)
  OPERATIONS(Fit)

 private:
  Ref<engine::Collider> place;
  engine::LayerMask places;  // where it may be dropped at all
  SceneEvent fitted;
  engine::Vector3 home;
};

}  // namespace playroom
