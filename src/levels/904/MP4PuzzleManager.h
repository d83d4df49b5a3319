#pragma once
#include "levels/Board.h"
#include "levels/PickTwo.h"

namespace QM_Common::QM_Level_904 {

// The game for two: tiles lie in layers, and equal ones are taken away in pairs. A wrong pair brings all back.
class MP4PuzzleManager : public Board {
 public:
  bool CanPlay = true;
  List<Ref<Object>> tiles;  // all that lie in it, unless the scene names them
  Ref<Object> glow;         // lies around the picked tile
  int winCount = 0;         // pairs taken away
  Ref<PuzzleManager> puzzleManager;
  Ref<AudioManager> audioManager;  // 0 a tile is picked

  void Click(Object& click);
  void GlowSet(bool state, engine::Vector3 pos);
  void Restart();
  void WinCheck();
  void Skip();
  void SetCanPlay(bool state) { CanPlay = state; }

  void OnCreated() override;

  FIELDS(CanPlay, tiles, glow, puzzleManager, audioManager)
  OPTIONAL(audioManager)
  OPERATIONS(Restart, Skip, SetCanPlay)

 private:
  void Win();
  PickTwo picked;
};

}  // namespace QM_Common::QM_Level_904
