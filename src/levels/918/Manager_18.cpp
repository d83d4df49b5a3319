/*
 * Rebuilds the links between points from the pieces as they lie, looks for a way from start to
 * end, and once there is one rolls the ball along it and ends the board. DedectNeibourBox leads to
 * checkPath and that to BallMover; from then on isWayFound holds back both moves and restarts.
 */
#include "levels/918/Manager_18.h"

#include "engine/Class.h"
#include "engine/Tween.h"
#include "level/AudioManager.h"
#include "levels/918/BoxDrager.h"
#include "levels/918/Point.h"

COMPONENT(QM_Common::QM_Level_918::Manager_18)

namespace QM_Common::QM_Level_918 {

void Manager_18::DedectNeibourBox() {
  // Old links go first, or a way from an earlier layout could still be found.
  for (const Ref<Point>& point : points) point->clearPoint();
  for (const Ref<BoxDrager>& box : boxDraggers) box->DetectneighbourBoxes();
  checkPath();
}

void Manager_18::checkPath() {
  const std::vector<Point*> path = ShortestPath(*startPoint, *endPoint);
  if (path.empty()) return;
  isWayFound = true;
  BallMover(path);
}

void Manager_18::BallMover(const std::vector<Point*>& path) {
  constexpr float secondsAPoint = 0.3f;
  PlaySound(audioManager, 2);
  engine::Sequence roll(*this);
  for (const Point* point : path)
    roll.Append(engine::Tweens::Move(*ball, point->Owner().Position(), secondsAPoint).With(engine::Ease::Linear));
  // Ten points roll for 3 seconds, so the report waits 4, one second more than the roll lasts.
  End(puzzleManager, {"puzzleCompleted", secondsAPoint * static_cast<float>(path.size()) + 1});
}

void Manager_18::SkipPuzzle() {
  ToHide->Activate(false);
  ToShow->Activate(true);
  End(puzzleManager, {"puzzleCompleted", 1});
}

void Manager_18::RestartPuzzle() {
  if (isWayFound) return;
  for (const Ref<BoxDrager>& box : boxDraggers) box->GoHome();
  for (const Ref<Point>& point : points) point->clearPoint();
  BeginAgain();
}

}  // namespace QM_Common::QM_Level_918
