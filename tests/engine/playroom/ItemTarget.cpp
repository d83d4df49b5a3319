#include "tests/engine/playroom/ItemTarget.h"

#include "engine/Class.h"
#include "engine/Pointer.h"
#include "tests/engine/playroom/BarItem.h"

COMPONENT(playroom::ItemTarget)

namespace playroom {

void ItemTarget::OnDrop(const engine::PointerEvent& event) {
  auto* item = event.dragged->Get<BarItem>();
  if (!item || !item->IsOut()) return;  // the bar was scrolled, and the pointer came to rest here
  for (const ItemUse& use : uses)
    if (use.item == item) {
      item->Use();
      use.used.Raise();
      return right.Raise();
    }
  wrong.Raise();
}

}  // namespace playroom
