#pragma once
#include "engine/Component.h"

namespace engine {
class ScrollView;
}

namespace playroom {

// A thing in the player's bar. Drawn out sideways it follows the pointer, and flies back unless something takes it; a
// drag up or down scrolls the bar.
class BarItem : public engine::Component {
 public:
  void ComeFrom(Ref<Object> place);  // it was found there and flies into the bar
  void Use();                        // it is gone
  bool IsOut() const { return isOut; }

  void OnDragBegin(const engine::PointerEvent& event) override;
  void OnDragged(const engine::PointerEvent& event) override;
  void OnDragEnd(const engine::PointerEvent& event) override;

  FIELDS(thing, hand, bar)
  OPERATIONS(ComeFrom, Use)

 private:
  void TakeOut();
  void FlyBack();
  void Land();
  Ref<Object> thing;  // what is carried; its slot stays
  Ref<Object> hand;   // holds it above the room
  Ref<engine::ScrollView> bar;
  bool isOut = false;
};

}  // namespace playroom
