#pragma once
#include "levels/SpriteButton.h"

namespace QM_Common::QM_Level_909 {

class Mp9PuzzleManager;

// A tile of the crypt's floor. Golden ones have the tag "Player".
class TileClick : public SpriteButton {
 public:
  Ref<Mp9PuzzleManager> manager;
  engine::Vector2 startPos;

  void Restart();

  void OnCreated() override;
  void OnPressed(const engine::PointerEvent& event) override;

  FIELDS(manager)
};

}  // namespace QM_Common::QM_Level_909
