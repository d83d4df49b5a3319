#pragma once
#include "engine/Component.h"

namespace playroom {

class BarItem;

struct ItemUse {
  Ref<BarItem> item;
  SceneEvent used;
  FIELDS(item, used)
};

// Something in the room that takes things from the bar.
class ItemTarget : public engine::Component {
 public:
  void OnDrop(const engine::PointerEvent& event) override;

  FIELDS(uses, right, wrong)

 private:
  List<ItemUse> uses;
  SceneEvent right;  // one of them was used
  SceneEvent wrong;  // anything else was let go on it
};

}  // namespace playroom
