/*
 * Moves the hand to a chosen point and judges each arrival: a win if all counts are 0 and the hand
 * stands on endObj, a fresh start if the point has no passes left, else the next move. isMoving is
 * true during a move and after a win.
 */
#include "levels/905/Movements_905.h"

#include "engine/Class.h"
#include "level/AudioManager.h"
#include "levels/905/Pointmove_905.h"

COMPONENT(QM_Common::QM_Level_905::Movements_905)

namespace QM_Common::QM_Level_905 {

namespace {

constexpr float speed = 5;  // world units a second

}  // namespace

void Movements_905::GetObj(Object& strt, const Ref<Object>& end) {
  isMoving = true;
  PlaySound(audioManager, 1);
  const float way = (end->Position() - strt.Position()).Length();
  move =
      engine::Tweens::Move(*handObj, end->Position(), way / speed).With(engine::Ease::Linear).Then(this, [this, end] {
        Arrive(end);
      });
}

void Movements_905::Arrive(const Ref<Object>& point) {
  Put(point);
  // The win is tested first: it leaves isMoving true, so that the last point, with its count at 0,
  // causes no reset.
  SwapSolvingWin();
  if (!isMoving && point->Get<Pointmove_905>()->pointcount <= 0) SwapSolvingReset();
}
void Movements_905::Put(const Ref<Object>& point) {
  handObj->SetParent(point.Get());
  handObj->SetLocalPosition({});
}

void Movements_905::SwapSolvingWin() {
  isMoving = false;
  const bool isDone =
      allPointmove_905.IndexWhere([](const Ref<Pointmove_905>& point) { return point->pointcount != 0; }) < 0;
  if (isDone && handObj->Parent() == endObj.Get()) Win();
}
void Movements_905::Win() {
  isMoving = true;
  End(solvingManager, {"sol1_Completed", 1});
}

void Movements_905::SwapSolvingReset() {
  // Without this the tween would still call Arrive and put the hand on its old goal.
  move.Kill();
  isMoving = false;
  Put(strtobj);
  for (const Ref<Pointmove_905>& point : allPointmove_905) point->SetCount(point->originalPointCount);
  BeginAgain();
}

// The host closes the riddle when it is skipped, so that a hand on its way must not keep it from ending.
void Movements_905::SwapSolvingSkip() {
  move.Kill();
  Put(endObj);
  for (const Ref<Pointmove_905>& point : allPointmove_905) point->SetCount(0);
  Win();
}

}  // namespace QM_Common::QM_Level_905
