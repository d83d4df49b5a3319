/*
 * Moves a column of tiles along its height while it is dragged, and its linked columns with or
 * against it. Pressing notes the pointer, holding turns its way into small steps of _t, and
 * releasing asks the manager for a win check. Place keeps _t and the position in step.
 */
#include "levels/905/Scroll.h"

#include "engine/Class.h"
#include "engine/Pointer.h"
#include "engine/Sound.h"
#include "engine/Time.h"
#include "level/AudioManager.h"
#include "levels/905/MP05PuzzleManager.h"

COMPONENT(QM_Common::QM_Level_905_puzzle::Scroll)

namespace QM_Common::QM_Level_905_puzzle {

void Scroll::OnCreated() {
  start_t = _t;
  Place(_t);
}
void Scroll::Place(float t) {
  _t = t;
  // _t runs along LimitY: with -7.25 and 7.25, a t of 0.25 gives -7.25 + 14.5 * 0.25 = -3.625.
  Owner().SetPosition({Owner().Position().x, LimitY.x + (LimitY.y - LimitY.x) * t});
}

void Scroll::OnPressed(const engine::PointerEvent& event) { mouseDown = event.at; }

void Scroll::OnHeld(const engine::PointerEvent& event) {
  if (!manager->CanPlay) return;
  const engine::Vector2 way = event.at - mouseDown;
  if (way.Length() < 1) return;  // small movements add up
  mouseDown = event.at;
  // Dividing by the length leaves the direction: a way of (3, 4) gives 0.8 times the frame time,
  // as does (6, 8).
  const float step = way.y / way.Length() * engine::Time::Delta();
  const auto all = [](const List<Ref<Scroll>>& linked, float by) {
    return linked.IndexWhere([by](const Ref<Scroll>& scroll) { return !scroll->CanMove(by); }) < 0;
  };
  // All columns are asked before the first is placed, so one at its limit stops the whole group
  // and their offsets stay as they were.
  if (!CanMove(step) || !all(positiveScrolls, step) || !all(negativeScrolls, -step)) return;
  for (const Ref<Scroll>& scroll : positiveScrolls) scroll->Place(scroll->_t + step);
  for (const Ref<Scroll>& scroll : negativeScrolls) scroll->Place(scroll->_t - step);
  Place(_t + step);
  // A drag lasts longer than its sound.
  if (!manager->audiomanager->audioSource->IsPlaying()) PlaySound(manager->audiomanager, 0);
}

void Scroll::OnReleased(const engine::PointerEvent&) {
  if (manager->CanPlay) manager->WinCheck();
}

}  // namespace QM_Common::QM_Level_905_puzzle
