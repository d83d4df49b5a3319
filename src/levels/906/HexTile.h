#pragma once
#include "engine/Tween.h"
#include "levels/906/HexGridManager.h"

namespace QM_Common::QM_Level_906 {

// One tile of the comb.
class HexTile : public engine::Component {
 public:
  int x = 0, y = 0;  // its cell: column and row
  Ref<HexGridManager> gridManager;
  Ref<Mp6PuzzleManager> manager;
  bool IsClickable = true;  // red ones are not
  GridPoint startId;
  engine::Vector3 startPos;

  void Init();
  void MoveToPosition(engine::Vector3 target);
  void Restart();
  void Skip();

  void OnPressed(const engine::PointerEvent& event) override;

 private:
  engine::Tween move;
};

}  // namespace QM_Common::QM_Level_906
