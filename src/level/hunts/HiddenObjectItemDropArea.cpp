/*
 * Takes one particular loose thing and plays a step for it. OnDrop picks an unfinished step marked
 * CanDragDrop; without one the thing is refused and keeps its undropped state.
 */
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
  const bool belongsHere = thing == HiddenObjectItemDrag;
  const auto step =
      Steps::Choose(Animations, [=](const AnimationType& s) { return belongsHere && s.CanDragDrop && !s.IsDone; });
  if (!step) return thing->Refuse(Animations, belongsHere ? Steps::somethingElse : "");
  // Reached only with a step in hand, so a refused thing is not hidden.
  thing->OnDropped();
  StartStep(step);
}

}  // namespace QM_Common
