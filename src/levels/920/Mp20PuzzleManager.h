#pragma once
#include "engine/Line.h"
#include "levels/Board.h"

namespace QM_Common::QM_Level_920 {

class BoxTile;
class LineManager;

// The board of the lighthouse: cables join its lamps until each has as many as its number says.
class Mp20PuzzleManager : public Board {
 public:
  bool CanPlay = true;
  Ref<engine::Camera> MainCamera;
  Ref<LineManager> lineManager;
  Ref<engine::Line> pulled;  // the cable between a lamp and the finger
  Ref<Object> skip;          // the joined board
  List<Ref<BoxTile>> boxTiles;
  Ref<PuzzleManager> puzzleManager;
  Ref<AudioManager> audioManager;  // 0 a cable is plugged in

  void WinCheck();
  void Restart();
  void Skip();
  void SetCanPlay(bool state) { CanPlay = state; }

  FIELDS(CanPlay, MainCamera, lineManager, pulled, skip, boxTiles, puzzleManager, audioManager)
  OPTIONAL(audioManager)
  OPERATIONS(Restart, Skip, SetCanPlay)

 private:
  void Win();
};

}  // namespace QM_Common::QM_Level_920
