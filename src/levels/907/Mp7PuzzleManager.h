#pragma once
#include "engine/Object.h"
#include "levels/Board.h"

namespace Canvora::Level7 {

class MapTile;

// The captain's chart: each of its pieces must show its own picture, upright.
class Mp7PuzzleManager : public QM_Common::Board {
 public:
  bool CanPlay = true;
  List<Ref<MapTile>> mapTiles;
  List<std::string> Sprites;  // what the pieces can show
  Ref<QM_Common::PuzzleManager> puzz;
  Ref<QM_Common::AudioManager> audio;  // 0 a piece is touched
  Ref<Object> bg;                      // hidden while the puzzle is paused

  void WinCheck();
  void Restart();
  void Skip();
  void SetCanPlay(bool state) { CanPlay = state; }
  void stop() { bg->Activate(false); }
  void Continue() { bg->Activate(true); }

  FIELDS(CanPlay, mapTiles, Sprites, puzz, audio, bg)
  OPTIONAL(audio)
  OPERATIONS(Restart, Skip, SetCanPlay, stop, Continue)
};

}  // namespace Canvora::Level7
