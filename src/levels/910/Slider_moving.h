#pragma once
#include "engine/Collider.h"
#include "levels/Board.h"

namespace QM_Common::QM_Level_910::SG1 {

// A groove of the brass picture: a carriage that goes from stop to stop, and the piece that it fetches.
struct SliderDetails {
  Ref<engine::Button> slider;
  List<Ref<Object>> PathPoints;
  int currentPointIndex = 0;
  Ref<engine::Button> LockBut;
  Ref<Object> startPlace;  // of the piece
  FIELDS(slider, PathPoints, LockBut)
};

// The brass picture in the night train: each of its pieces must be driven to where the postcard shows it.
class Slider_moving : public Board {
 public:
  List<SliderDetails> SliderDetail;
  engine::LayerMask piecelayer;  // of the places for pieces, at the edge and on the carriages
  List<Ref<Object>> anspoints;   // where each piece belongs
  Ref<SolvingManager> solvingManager;
  Ref<AudioManager> audioManager;  // 0 a carriage moves, 1 a piece
  bool canplay = true;

  void SliderMoving(SliderDetails& groove);
  void MovePieceToPos(Object& piece, Object& place);
  void SkipAll();
  void ResetAll();
  void CanPlay(bool value) { canplay = value; }

  void OnCreated() override;
  void OnDisabled() override;

  FIELDS(SliderDetail, piecelayer, anspoints, solvingManager, audioManager)
  OPTIONAL(audioManager)
  OPERATIONS(SkipAll, ResetAll, CanPlay)

 private:
  void WincheckFun();
  void Win();
};

}  // namespace QM_Common::QM_Level_910::SG1
