/*
 * Plays a game of pairs in which the first leaf fades out at once and the second either follows it
 * or brings it back. LeafClick hands its press to Pick, which starts one routine and keeps it in
 * turn, so that later presses wait for it. Each TakeAway ends in CheckWin, which closes the board
 * when no leaf is active.
 */
#include "levels/904/CS1Manager.h"

#include "engine/Class.h"
#include "engine/Tween.h"
#include "level/AudioManager.h"
#include "levels/904/LeafClick.h"

COMPONENT(QM_Common::QM_Level_904::CS1Manager)

namespace QM_Common::QM_Level_904 {

namespace {

engine::Tween Fade(const Ref<LeafClick>& leaf, float alpha, float seconds) {
  return engine::Tweens::Fade(leaf->Owner(), alpha, seconds).With(engine::Ease::Linear);
}

}  // namespace

void CS1Manager::Pick(LeafClick& leaf) {
  if (!canPlay || MustWait(turn.IsRunning(), [this, &leaf] { Pick(leaf); })) return;
  if (!leaf.Owner().IsActive()) return;  // it was pressed while it went
  PlaySound(audiomanager, 0);
  // Emptying firstSelected here ends the pair whatever comes of it. Ids 2 and 2 run TakeAway
  // twice; 2 and 5 run TakeAway, then BringBack.
  const Ref<LeafClick> previous = std::exchange(firstSelected, nullptr);
  if (!previous) firstSelected = leaf;
  turn = Start(!previous || previous->id == leaf.id ? TakeAway(leaf) : BringBack(leaf, previous));
}

engine::Routine CS1Manager::TakeAway(Ref<LeafClick> leaf) {
  co_await Fade(leaf, 0, 0.5f);
  leaf->Owner().Activate(false);
  CheckWin();
}
engine::Routine CS1Manager::BringBack(Ref<LeafClick> current, Ref<LeafClick> previous) {
  co_await Fade(current, 0, 0.3f);
  co_await engine::Seconds(0.5f);
  // TakeAway switched this leaf off with its alpha at 0, so it must be active again before its
  // fade can be seen.
  previous->Owner().Activate(true);
  co_await Fade(current, 1, 0.3f);
  co_await Fade(previous, 1, 0.3f);
}

void CS1Manager::CheckWin() {
  if (leaves.IndexWhere([](const Ref<LeafClick>& leaf) { return leaf->Owner().IsActive(); }) >= 0) return;
  canPlay = false;
  End(solvingManager, {"AfterSolving1"});
}

void CS1Manager::ResetGame() {
  // Stopped first, or a running TakeAway could switch a leaf off after it came back.
  StopRoutines();
  for (const Ref<LeafClick>& leaf : leaves) leaf->ComeBack();
  firstSelected = nullptr;
  canPlay = true;
  BeginAgain();
}

void CS1Manager::Skip() {
  StopRoutines();
  canPlay = false;
  for (const Ref<LeafClick>& leaf : leaves) leaf->Owner().Activate(false);
  End(solvingManager, {"AfterSolving1", 0.5f});
}

}  // namespace QM_Common::QM_Level_904
