#pragma once
#include "engine/Collider.h"
#include "levels/Board.h"

namespace QM_Common::QM_Level_918 {

class BoxDrager;
class Point;

// The marble run: pieces of track are laid on a grid, until a ball can roll from the start to the end.
class Manager_18 : public Board {
 public:
  Ref<Object> ToHide, ToShow;      // the pieces, and the run as it should be
  Ref<AudioManager> audioManager;  // 0 a piece is picked up, 1 put down, 2 the ball rolls
  Ref<PuzzleManager> puzzleManager;
  engine::LayerMask draggableLayer, boxLayer;  // the points, the pieces
  List<Ref<BoxDrager>> boxDraggers;
  List<Ref<Point>> points;
  Ref<Point> startPoint, endPoint;
  Ref<Object> ball;
  Ref<engine::Camera> PuzzleCamera;
  bool canplay = true;

  bool CanMove() const { return canplay && !isWayFound; }
  void DedectNeibourBox();
  void SkipPuzzle();
  void RestartPuzzle();
  void SetCanPlay(bool can) { canplay = can; }

  FIELDS(ToHide, ToShow, audioManager, puzzleManager, draggableLayer, boxLayer, boxDraggers, points, startPoint,
         endPoint, ball, PuzzleCamera, canplay)
  OPTIONAL(audioManager)
  OPERATIONS(SkipPuzzle, RestartPuzzle, SetCanPlay)

 private:
  void checkPath();
  void BallMover(const std::vector<Point*>& path);
  bool isWayFound = false;  // for good: the pieces stay as they lie
};

}  // namespace QM_Common::QM_Level_918
