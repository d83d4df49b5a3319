#pragma once
#include "engine/Object.h"

namespace QM_Common {

class SlotBoard;

// A place of such a board. Its only child is the piece that lies in it, whose only child shows that it is picked.
class BoardSlot : public engine::Component {
 public:
  Ref<SlotBoard> puzzle_Manger;
  List<Ref<BoardSlot>> Objects;  // with which it may exchange

  void SetGlow(bool on) { Owner().Child(0).Child(0).Activate(on); }

  void OnClick(const engine::PointerEvent& event) override;

  FIELDS(puzzle_Manger, Objects)
};

}  // namespace QM_Common
