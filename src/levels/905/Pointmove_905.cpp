/*
 * Turns a drag that ends on release into a push of the hand towards one neighbour. DetectSwipe
 * filters the drag, picks the side, lowers the count and then hands the move to Movements_905. A
 * drag made during a move goes to MustWait, and all checks run again when it is retried.
 */
#include "levels/905/Pointmove_905.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Pointer.h"
#include "engine/Text.h"
#include "levels/905/Movements_905.h"

COMPONENT(QM_Common::QM_Level_905::Pointmove_905)

namespace QM_Common::QM_Level_905 {

void Pointmove_905::OnReleased(const engine::PointerEvent& event) { DetectSwipe(event.at - event.pressedAt); }

void Pointmove_905::DetectSwipe(engine::Vector2 way) {
  if (way.Length() < swipeThreshold) return;
  if (Movements_905->MustWait(Movements_905->isMoving, [this, way] { DetectSwipe(way); })) return;
  if (!Owner().FirstChild()) return;  // the hand is elsewhere
  // The longer axis decides and a tie counts as vertical: (60, 60) is about 85 long, passes the
  // threshold of 50 and goes to up.
  const bool isSideways = std::abs(way.x) > std::abs(way.y);
  const Ref<Object>& next = isSideways ? (way.x > 0 ? right : left) : (way.y > 0 ? up : down);
  if (!next) return;
  changenumber();
  Movements_905->GetObj(Owner(), next);
}

void Pointmove_905::changenumber() {
  SetCount(pointcount - 1);
  if (number && pointcount == 0) number->Write("");
}
void Pointmove_905::SetCount(int count) {
  pointcount = count;
  if (number) number->Write(engine::ToText(count));
}

}  // namespace QM_Common::QM_Level_905
