/*
 * Runs a collecting game with two figures, each with its own list of tasks. A click names a kind;
 * three of the same wanted kind complete a task, send that figure on and show its next picture,
 * while a wrong click starts everything again. Left() and Right() bundle references to one
 * figure's fields, so the same code serves both and writes straight into their task counters.
 * After eight tasks the animator plays and a delayed call brings the button.
 */
#include "levels/915/MP15PuzzleManager.h"

#include "engine/Animator.h"
#include "engine/Class.h"
#include "level/AudioManager.h"
#include "levels/SpriteButton.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::QM_Level_915::MP15PuzzleManager)

namespace QM_Common::QM_Level_915 {

namespace {
constexpr int thingsPerTask = 3, tasksToWin = 8;
constexpr float walkSeconds = 0.5f, finishSeconds = 2.3f;

void Place(Object& man, const engine::Vector3& at) {
  // A tween still running would carry the figure away from its new place.
  engine::Tweens::KillAll(man);
  man.SetPosition(at);
}
}  // namespace

void MP15PuzzleManager::OnCreated() {
  // Read before anything walks, because Restart puts both figures back here.
  leftMenstartPos = leftMen->Position();
  rightMenStartPos = rightMen->Position();
}

void MP15PuzzleManager::Click(const Ref<Object>& clickObj) {
  if (!CanPlay) return;
  // The object's name must begin with a number, or std::stoi throws; "3 (1)" gives 3.
  const int kind = std::stoi(clickObj->Name());
  const bool isLeft = kind == leftAns[leftTaskId];
  const bool isWanted = isLeft || kind == rightAns[rightTaskId];
  // The first thing fixes the kind: with a 5 in clickIds, clicking a 7 restarts even if the other
  // figure wants 7.
  if (!isWanted || (!clickIds.IsEmpty() && kind != clickIds.Last())) return Restart();
  Take(*clickObj, kind);
  ClickSound();
  // If both figures want the same kind, the left one gets it.
  if (clickIds.Count() == thingsPerTask) CompleteTask(isLeft ? Left() : Right());
}
// While the latch waits, nothing on the meadow may undo what was found.
void MP15PuzzleManager::SetCanPlay(bool state) { CanPlay = state && winCount < tasksToWin; }
void MP15PuzzleManager::ClickSound() { PlaySound(audios, 0); }

void MP15PuzzleManager::Take(const Object& thing, int kind) {
  // The count before adding picks the glow: the first thing lights glows[0], the third glows[2].
  Object& glow = *glows[clickIds.Count()];
  const engine::Vector2 at = thing.Position().Flat();
  glow.SetPosition({at.x, at.y, glow.Position().z});
  glow.Activate(true);
  clickIds.Add(kind);
}
void MP15PuzzleManager::TakeNone() {
  clickIds.Clear();
  for (const Ref<Object>& glow : glows) glow->Activate(false);
}

// Whoever has no task left still takes more of the last kind.
void MP15PuzzleManager::CompleteTask(const Side& side) {
  TakeNone();
  side.tasks->Child(side.task).Activate(false);
  engine::Tweens::KillAll(*side.man);
  // Uses the task before it is raised below, so finishing task 0 leads to points[0].
  engine::Tweens::Move(*side.man, side.points[side.task]->Position(), walkSeconds);
  if (side.task + 1 < side.tasks->ChildCount()) side.tasks->Child(++side.task).Activate(true);
  if (++winCount == tasksToWin) Finish();
}

void MP15PuzzleManager::Finish() {
  // Needed for Skip, which comes here with fewer wins: SetCanPlay must not open the board again.
  winCount = tasksToWin;
  CanPlay = false;
  animator->Trigger("play");
  CallLater(&MP15PuzzleManager::ShowFinish, finishSeconds);
}
void MP15PuzzleManager::ShowFinish() { SetShown({PuzzleCompButton, winf}, true); }

void MP15PuzzleManager::PuzzleCompleted() { End(puzzleManager, {SaveData, 2}); }

void MP15PuzzleManager::Restart() {
  SpriteButton::ReleaseAll(Owner());
  // Otherwise a restart within the 2.3 seconds would still bring up the button.
  CancelCalls(&MP15PuzzleManager::ShowFinish);
  SetShown({PuzzleCompButton, winf}, false);
  animator->Trigger("rest");
  TakeNone();
  for (const Side& side : {Left(), Right()}) {
    side.task = 0;
    for (int task = 0; task < side.tasks->ChildCount(); ++task) side.tasks->Child(task).Activate(task == 0);
  }
  winCount = 0;
  CanPlay = true;
  Place(*leftMen, leftMenstartPos);
  Place(*rightMen, rightMenStartPos);
  BeginAgain();
}

void MP15PuzzleManager::Skip() {
  TakeNone();
  for (const Side& side : {Left(), Right()}) {
    side.task = side.points.Count() - 1;
    Place(*side.man, side.points[side.task]->Position());
  }
  Finish();
  PuzzleCompleted();
}

}  // namespace QM_Common::QM_Level_915
