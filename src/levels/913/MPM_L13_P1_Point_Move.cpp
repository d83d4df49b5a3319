/*
 * Turns a press on an arrow into one shift of its line. The new parents are set at once, while a
 * sequence owned by the manager shows the glide, brings the last monster round and then has the
 * rows checked. The manager's IsMoving keeps two shifts from overlapping.
 */
#include "levels/913/MPM_L13_P1_Point_Move.h"

#include "engine/Class.h"
#include "engine/Pointer.h"
#include "level/AudioManager.h"
#include "levels/913/MPM_L13_P1_Manager.h"
#include "levels/913/MPM_L13_P1_MonsterIndex.h"
#include "levels/PickTwo.h"

COMPONENT(QM_Common::QM_Level_913::MPM_L13_P1_Point_Move)

namespace QM_Common::QM_Level_913 {

namespace {
constexpr float speed = 10, speedOutside = 15;  // world units a second
constexpr float restSeconds = 0.3f;             // before the next arrow can be pressed

float Way(const Object& from, const Object& to) { return (to.Position() - from.Position()).Length(); }
}  // namespace

void MPM_L13_P1_Point_Move::OnPressed(const engine::PointerEvent& event) {
  // The event is copied into the callback, because the reference may be gone when the press is
  // repeated; CanPlay is then asked again.
  if (!LP44->CanPlay || LP44->MustWait(LP44->IsMoving, [this, event] { OnPressed(event); })) return;
  MoveTiles();
  PlaySound(LP44->audios, 0);
  Pulse(*this, Owner(), 0.9f, 0.5f);
}

// Each monster belongs to its next window at once, and glides there.
void MPM_L13_P1_Point_Move::MoveTiles() {
  const bool isForward = MoveDirection == MoveDirection::Forward;
  const int last = points.Count() - 1;
  // Counts windows in the direction of travel. With four windows, step 0 is points[0] going
  // forward and points[3] going backward.
  const auto window = [&](int step) -> Object& { return *points[isForward ? step : last - step]; };
  const Ref<Object> exit = isForward ? RightEnd : LeftEnd, entry = isForward ? LeftEnd : RightEnd;
  // Taken before the loop, while it is still the only child of the last window.
  const Ref<Object> leaving = window(last).Child(0);

  engine::Sequence shift(*LP44);
  // Time is distance over speed: 3 units to the exit take 3 / 15 = 0.2 seconds.
  shift.Append(engine::Tweens::Move(*leaving, exit->Position(), Way(window(last), *exit) / speedOutside)
                   .With(engine::Ease::Linear));
  // From the far end, each window gives up its monster before it receives another. Only the last
  // holds two, until the leaving one is given to the first window below.
  for (int step = last; step > 0; --step) {
    Object &from = window(step - 1), &to = window(step), &tile = from.Child(0);
    tile.SetParent(&to);
    shift.Join(engine::Tweens::MoveLocal(tile, {}, Way(from, to) / speed).With(engine::Ease::Linear));
  }
  leaving->SetParent(&window(0));
  shift.Call([leaving, entry] { leaving->SetPosition(entry->Position()); })
      .Append(engine::Tweens::MoveLocal(*leaving, {}, Way(*entry, window(0)) / speedOutside).With(engine::Ease::Linear))
      .Pause(restSeconds)
      .Call([this] {
        // CheckWin compares rows, so they must be brought up to date first.
        SetColumnIndex();
        LP44->CheckWin();
      });
  LP44->Begin(shift.Handle());
}

// Whoever is pushed along a row stays in it.
void MPM_L13_P1_Point_Move::SetColumnIndex() {
  if (ButtonType != BType::Column) return;
  // A column's windows are listed from above, so the place in the list is the row.
  for (int row = 0; row < points.Count(); ++row)
    points[row]->Child(0).Get<MPM_L13_P1_MonsterIndex>()->CurrentRowIndex = row;
}

}  // namespace QM_Common::QM_Level_913
