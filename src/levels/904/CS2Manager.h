#pragma once
#include "levels/Board.h"
#include "levels/PickTwo.h"

namespace QM_Common::QM_Level_904 {

class ImageSwapper;

// The stones on the tea chest: two that are picked exchange their places, until each lies over the marker of its name.
class CS2Manager : public Board {
 public:
  List<Ref<ImageSwapper>> gems;
  Ref<SolvingManager> CS2;
  bool canPlay = true;
  Ref<AudioManager> audioManager;  // 0 a stone is picked, 1 two exchange their places

  void Pick(ImageSwapper& gem);
  void CheckWin();
  void Skip();
  void Reset();

  void OnDisabled() override { Reset(); }

  FIELDS(gems, CS2, canPlay, audioManager)
  OPTIONAL(audioManager)
  OPERATIONS(Skip, Reset)

 private:
  void SwapObjects();
  PickTwo picked;
};

}  // namespace QM_Common::QM_Level_904
