#pragma once
#include "engine/Object.h"

namespace QM_Common::QM_Level_904 {

class MP4PuzzleManager;

// A tile of the game for two. Its object's name is the number of its layer: it can be picked when no higher one lies
// over it.
class Tile : public engine::Component {
 public:
  Ref<MP4PuzzleManager> manager;
  engine::Vector2 colliderSize;

  void OnFirstFrame() override;
  void OnPressed(const engine::PointerEvent& event) override;

  FIELDS(manager)

 private:
  bool IsCovered() const;
};

}  // namespace QM_Common::QM_Level_904
