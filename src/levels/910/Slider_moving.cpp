/*
 * Runs a puzzle in which buttons drive carriages around their stops and pieces change places by
 * changing parents. PointChecking picks the free place and calls MovePieceToPos; a press on a
 * carriage calls SliderMoving. Both moves end in WincheckFun, which compares world positions, so a
 * piece counts wherever its parent has carried it.
 */
#include "levels/910/Slider_moving.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Tween.h"
#include "level/AudioManager.h"

COMPONENT(QM_Common::QM_Level_910::SG1::Slider_moving)

namespace QM_Common::QM_Level_910::SG1 {

namespace {

// Counted from 0, so each groove needs at least three path points.
constexpr int start = 2;  // the stop of each carriage at first

void PutAtStop(SliderDetails& groove, int stop) {
  groove.currentPointIndex = stop;
  // A tween still running would go on moving the carriage away from the stop set below.
  engine::Tweens::KillAll(groove.slider->Owner());
  groove.slider->Owner().SetLocalPosition(groove.PathPoints[stop]->LocalPosition());
}

}  // namespace

void Slider_moving::OnCreated() {
  for (int i = 0; i < SliderDetail.Count(); ++i) {
    // Only the index is set here; the carriage itself stays where the scene has put it.
    SliderDetail[i].currentPointIndex = start;
    SliderDetail[i].startPlace = SliderDetail[i].LockBut->Owner().Parent();
    SliderDetail[i].slider->click.Add(this, [this, i] { SliderMoving(SliderDetail[i]); });
  }
}

// Its close-up opens anew when it is solved, and shows it so until the picture slides aside.
void Slider_moving::OnDisabled() {
  if (canplay) ResetAll();
}

void Slider_moving::SliderMoving(SliderDetails& groove) {
  if (!canplay) return;
  // After the last stop comes the first: with four stops, index 2 goes to 3 and then to 0.
  groove.currentPointIndex = (groove.currentPointIndex + 1) % groove.PathPoints.Count();
  PlaySound(audioManager, 0);
  Object& carriage = groove.slider->Owner();
  engine::Tweens::KillAll(carriage);
  engine::Tweens::MoveLocal(carriage, groove.PathPoints[groove.currentPointIndex]->LocalPosition(), 0.5f)
      .With(engine::Ease::InOutSine)
      .Then(this, &Slider_moving::WincheckFun);
}

// It rides with its new place from the start, so that it arrives there even if that place moves meanwhile.
void Slider_moving::MovePieceToPos(Object& piece, Object& place) {
  PlaySound(audioManager, 1);
  // The new parent is set before the tween, so the old place is free and the new one taken while
  // the piece is still moving.
  piece.SetParent(&place);
  engine::Tweens::KillAll(piece);
  engine::Tweens::MoveLocal(piece, {}, 0.5f).With(engine::Ease::InOutSine).Then(this, &Slider_moving::WincheckFun);
}

void Slider_moving::WincheckFun() {
  constexpr float nothing = 1e-5f;  // world units
  // Both lists go by the same index: anspoints[i] is the goal of the piece in SliderDetail[i].
  for (int i = 0; i < anspoints.Count(); ++i)
    if ((anspoints[i]->Position() - SliderDetail[i].LockBut->Owner().Position()).Length() > nothing) return;
  Win();
}
void Slider_moving::Win() {
  canplay = false;
  End(solvingManager, {.marker = "BG1solving_cmpleted", .reportAfter = 0.5f});
}

void Slider_moving::SkipAll() {
  for (int i = 0; i < SliderDetail.Count(); ++i) {
    PutAtStop(SliderDetail[i], 0);
    Object& piece = SliderDetail[i].LockBut->Owner();
    engine::Tweens::KillAll(piece);
    // Set in world space after the carriages have been put at stop 0, because a piece riding on
    // one would be carried off its goal.
    piece.SetPosition(anspoints[i]->Position());
  }
  Win();
}

void Slider_moving::ResetAll() {
  for (SliderDetails& groove : SliderDetail) {
    PutAtStop(groove, start);
    Object& piece = groove.LockBut->Owner();
    engine::Tweens::KillAll(piece);
    // The parent comes first, since the zero position below is measured from it.
    piece.SetParent(groove.startPlace.Get());
    piece.SetLocalPosition({});
  }
  BeginAgain();
}

}  // namespace QM_Common::QM_Level_910::SG1
