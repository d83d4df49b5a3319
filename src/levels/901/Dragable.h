/*
 * Holds what a draggable piece needs to be moved, dropped and put back: its target's tag, its
 * start values and the state of the current drag. The manager supplies the finger's position and
 * counts the landed pieces.
 */
#pragma once
#include <string>

#include "engine/Component.h"
#include "engine/Names.h"
#include "engine/Vector.h"

namespace QM_Common::QM_Level_901 {

class PuzzleManager1;

// A piece of the drone kit.
class Dragable : public engine::Component {
 public:
  Ref<PuzzleManager1> manager;
  std::string targetTag;
  Ref<engine::Collider> dropCol, col;
  Ref<Object> defaultParent;
  Ref<engine::Sprite> spriteRenderer, childSprite;
  engine::Vector3 stPos, offset;
  // The child's order is read anew at each accepted press, the piece's own only at creation.
  int startOrder = 0, childSpriteOredr = 0;
  bool isStarted = false;

  void Restart();
  Ref<engine::Sprite> GetChildChildSprite() const;

  void OnCreated() override;
  void OnPressed(const engine::PointerEvent& event) override;
  void OnHeld(const engine::PointerEvent& event) override;
  void OnReleased(const engine::PointerEvent& event) override;

  FIELDS(manager, targetTag, dropCol, col, spriteRenderer)
  OPTIONAL(col, spriteRenderer)

 private:
  void SetOrders(int own, int child);
  bool isHeld = false;
};

}  // namespace QM_Common::QM_Level_901
