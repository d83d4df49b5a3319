#pragma once
#include "engine/Object.h"

namespace Canvora::Level3 {

class MP03PuzzleManager;

// A wheel of the clockwork. Its children are the tips of its arms. A tap turns it, as long as it lies beside the dial.
class PinHandler : public engine::Component {
 public:
  Ref<MP03PuzzleManager> manager;
  engine::Vector3 stPos, stRotation;
  bool InDropPoint = false;  // it lies on the dial

  void Restart();
  void Skip();

  void OnCreated() override;
  void OnPressed(const engine::PointerEvent& event) override;
  void OnHeld(const engine::PointerEvent& event) override;
  void OnReleased(const engine::PointerEvent& event) override;

  FIELDS(manager)

 private:
  engine::Vector2 Finger(const engine::PointerEvent& event) const;
  void Put(engine::Vector3 place, engine::Vector3 angles);
  void FlyBack();
  engine::Vector2 offset;  // from the finger to its middle
};

}  // namespace Canvora::Level3
