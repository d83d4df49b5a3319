#pragma once
#include "engine/Names.h"
#include "engine/Object.h"

namespace QM_Common {

class CellBoard;

// A piece for such a board: its children are its cells, by which it is touched. It stays where all of them lie over
// free cells of the board. Where it waits it may be smaller.
class CellPiece : public engine::Component {
 public:
  Ref<CellBoard> manager;
  bool IsPlaced = false;

  void Restart();

  void OnCreated() override;
  void OnPressed(const engine::PointerEvent& event) override;
  void OnHeld(const engine::PointerEvent& event) override;
  void OnReleased(const engine::PointerEvent& event) override;

  FIELDS(manager)

 private:
  bool LayDown();
  void Free();
  void GoBack();
  engine::Vector2 Finger(const engine::PointerEvent& event) const;
  List<Ref<engine::Collider>> taken;  // cells of the board
  engine::Vector3 startPlace, startScale;
  engine::Vector2 offset;  // from the finger
  bool isHeld = false;
};

}  // namespace QM_Common
