/*
 * Moves a thing between its slot in the bar and the hand above the room. A drag that begins more
 * sideways than upright sets isOut, and isOut decides whether the following events move the thing
 * or go on to the scroll view. It stays true until the flight back has landed.
 */
#include "tests/engine/playroom/BarItem.h"

#include "engine/Class.h"
#include "engine/Pointer.h"
#include "engine/ScrollView.h"
#include "engine/Tween.h"

COMPONENT(playroom::BarItem)

namespace playroom {

void BarItem::ComeFrom(Ref<Object> place) {
  TakeOut();
  thing->SetPosition(place->Position());
  Owner().Activate(true);
  CallLater(&BarItem::FlyBack, 0);  // then the bar has made room for it
}

void BarItem::Use() {
  thing->Activate(false);
  Owner().Activate(false);
}

void BarItem::OnDragBegin(const engine::PointerEvent& event) {
  const engine::Vector2 way = event.at - event.pressedAt;
  if (std::abs(way.y) > std::abs(way.x))
    bar->OnDragBegin(event);
  else
    TakeOut();
}
void BarItem::OnDragged(const engine::PointerEvent& event) {
  if (isOut)
    thing->SetAnchoredPosition(engine::Pointer::ToLocal(*hand, event.at));
  else
    bar->OnDragged(event);
}
void BarItem::OnDragEnd(const engine::PointerEvent& event) {
  if (isOut)
    FlyBack();
  else
    bar->OnDragEnd(event);
}

void BarItem::TakeOut() {
  // A flight back that is still running would pull the thing away from the pointer.
  engine::Tweens::KillAll(*thing);
  thing->SetParent(&*hand);
  isOut = true;
}
void BarItem::FlyBack() { engine::Tweens::Move(*thing, Owner().Position(), 0.4f).Then(this, &BarItem::Land); }
void BarItem::Land() {
  thing->SetParent(&Owner());
  isOut = false;
}

}  // namespace playroom
