#pragma once
#include "engine/Object.h"

namespace QM_Common::QM_Level_909 {

class Mp9PuzzleManager;

// A tile of the crypt's floor. Golden ones have the tag "Player".
class TileClick : public engine::Component {
 public:
  engine::Vector3 scaleDown{0.7f, 0.7f, 0};  // while it is pressed
  Ref<Mp9PuzzleManager> manager;
  engine::Vector3 scaleUp;
  bool isAnimateing = false;
  engine::Vector2 startPos;

  void Restart();

  void OnCreated() override;
  void OnPressed(const engine::PointerEvent& event) override;

  FIELDS(scaleDown, manager, isAnimateing)
  OPTIONAL(scaleDown)
};

}  // namespace QM_Common::QM_Level_909
