#pragma once
#include "levels/Board.h"
#include "levels/PickTwo.h"

namespace QM_Common::QM_Level_903 {

// A piece of the lid. Places are numbered like the pieces that lie on them at first.
struct Swappables {
  Ref<Object> swapButton;
  int piecevalue = 0;
  List<int> nearpoints;  // the places beside its own
  List<int> WinPos;      // the places on which it is right
  Ref<Object> GlowObject;
  int currenPos = 0;
  engine::Vector3 InitialPos;
  FIELDS(swapButton, piecevalue, nearpoints, WinPos)
};

// The lid of the tool case: a picture in pieces, one of them missing. A piece beside the gap slides into it.
class SwapSolvingManger : public Board {
 public:
  List<Swappables> swapObjects;
  bool isSwapping = false;  // clicks wait
  float swapSpeed = 0.3f;   // seconds a move
  Ref<SolvingManager> solvingManager;
  std::string saveString;
  Ref<AudioManager> audiosss;  // 0 a piece is pressed, 1 it slides
  int EmptyPointPos = 0;       // which of the pieces is the gap
  bool hasClickGlow = false;   // the first child of a piece is seen while it slides

  void SwapClick(int piece);
  void SkipSolving();
  void ResetSolving();

  void OnCreated() override;
  void OnDisabled() override { ResetSolving(); }

  FIELDS(swapObjects, swapSpeed, solvingManager, saveString, audiosss, EmptyPointPos, hasClickGlow)
  OPTIONAL(audiosss, hasClickGlow)
  OPERATIONS(SkipSolving, ResetSolving)

 private:
  Swappables& Of(int piece);
  void WinCheck();
  PickTwo move;
};

}  // namespace QM_Common::QM_Level_903
