#pragma once
#include "engine/Event.h"
#include "engine/Tween.h"
#include "levels/Board.h"

namespace QM_Common::QM_Level_909 {

// The floor of the crypt: the tiles around the one that is pressed all move on by one place, until the golden ones lie
// in the middle.
class Mp9PuzzleManager : public Board {
 public:
  Ref<PuzzleManager> puzzleManager;
  Ref<AudioManager> audioManager;  // 0 a tile is pressed
  bool CanPlay = true, IsMoveing = false;
  Ref<Object> hand;            // its children are the places of the ring, in the order in which tiles go round
  List<Ref<Object>> winTiles;  // places that only golden tiles may cover
  Event<> ResetAction;
  Ref<Object> skipOBj;  // the floor as it is solved

  void Click(Object& clickPoint);
  void WinCheck();
  void Restart();
  void Skip();
  void SetCanPlay(bool state) { CanPlay = state; }

  void OnDisabled() override { Restart(); }

  FIELDS(puzzleManager, audioManager, CanPlay, IsMoveing, hand, winTiles, skipOBj)
  OPTIONAL(audioManager)
  OPERATIONS(Restart, Skip, SetCanPlay)

 private:
  void Arrived();
  engine::Tween move;
};

}  // namespace QM_Common::QM_Level_909
