/*
 * Takes the first unoccupied slot found in the scene at the first frame, glides to it and switches
 * itself off once it has come within 0.1 of it and marked it occupied; without a free slot it logs
 * a warning and switches off at once.
 */
#include "level/puzzles/MoveToFreePoint.h"

#include <cmath>

#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Scenes.h"
#include "engine/Time.h"
#include "level/puzzles/PointSlot.h"

COMPONENT(QM_Common::MoveToFreePoint)

namespace QM_Common {

void MoveToFreePoint::OnFirstFrame() {
  const List<Ref<PointSlot>> slots = engine::Scenes::FindAll<PointSlot>();
  const int free = slots.IndexWhere([](const Ref<PointSlot>& slot) { return !slot->isOccupied; });
  if (free >= 0) {
    targetSlot = slots[free];
    return;
  }
  engine::Log::Warning(Owner().Name() + " couldn't find a free point.");
  Switch(false);
}

void MoveToFreePoint::OnFrame() {
  if (!targetSlot) return;
  // Read anew in each frame, so a slot that moves is followed.
  const engine::Vector3 target = targetSlot->Owner().Position();
  Owner().SetPosition(engine::Towards(Owner().Position(), target, moveSpeed * engine::Time::Delta()));
  if ((target - Owner().Position()).Length() >= 0.1f) return;
  targetSlot->MarkOccupied(true);
  Switch(false);
}

}  // namespace QM_Common
