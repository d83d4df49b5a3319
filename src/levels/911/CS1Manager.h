#pragma once
#include "levels/Board.h"

namespace QM_Common::QM_Level_911 {

class SelectableObject;
class SwapObject;

// The parcel locker: six parcels lie in each other's compartments.
class CS1Manager : public Board {
 public:
  static constexpr bool onlyFullName = true;

  List<Ref<SelectableObject>> allObjects;
  Ref<SwapObject> swapObject;
  Ref<SolvingManager> solvingManager;
  Ref<AudioManager> audioManager;  // 2 an arm takes a parcel, 3 it moves with it
  bool canPlay = true;

  void CheckWin();
  void Win();
  void ResetLevelManually();
  void CanPlay(bool state) { canPlay = state; }

  void OnDisabled() override { ResetLevelManually(); }

  FIELDS(allObjects, swapObject, solvingManager, audioManager)
  OPTIONAL(audioManager)
  OPERATIONS(Win, ResetLevelManually, CanPlay)
};

}  // namespace QM_Common::QM_Level_911
