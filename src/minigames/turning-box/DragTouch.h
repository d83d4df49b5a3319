#pragma once
#include <optional>

#include "engine/Component.h"

namespace QM::ExtraPuzzle_2 {

class Manager;

// The box under the player's finger: a stroke to a side turns it, any other touch turns it over.
class DragTouch : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  Ref<Manager> manager;

  void OnPressed(const engine::PointerEvent& event) override;
  void OnReleased(const engine::PointerEvent& event) override;

  FIELDS(manager)

 private:
  std::optional<engine::Vector2> pressedAt;  // on the screen; a press that came too early counts for nothing
};

}  // namespace QM::ExtraPuzzle_2
