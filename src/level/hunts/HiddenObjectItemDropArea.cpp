#include "level/hunts/HiddenObjectItemDropArea.h"

#include "engine/Class.h"
#include "engine/Pointer.h"
#include "level/hunts/HiddenObjectItemDrag.h"

COMPONENT(QM_Common::HiddenObjectItemDropArea)

namespace QM_Common {

void HiddenObjectItemDropArea::OnDrop(const engine::PointerEvent& event) {
  const Ref<QM_Common::HiddenObjectItemDrag> thing =
      event.dragged ? event.dragged->Get<QM_Common::HiddenObjectItemDrag>() : nullptr;
  if (!thing) return;
  const auto step = Steps::Choose(Animations, [&](const AnimationType& s) {
    if (!s.CanDragDrop || s.IsDone) return false;
    if (thing != HiddenObjectItemDrag) s.OnDroppedWrong.Raise();
    return thing == HiddenObjectItemDrag;
  });
  if (!step) return;
  thing->OnDropped();
  StartStep(step);
}

}  // namespace QM_Common
