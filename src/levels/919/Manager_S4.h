#pragma once
#include "levels/Board.h"
#include "levels/PickTwo.h"

namespace QM_Common::QM_Level_919 {

class PC_S4;

// The pictures in the book: two change their places, until they tell how the lighthouse was built.
class Manager_S4 : public Board {
 public:
  bool canPlay = true;
  List<Ref<PC_S4>> totalPieces;
  Ref<SolvingManager> solvingManager;
  std::string SaveData;      // its story marker
  Ref<AudioManager> audios;  // 0 picked, 1 exchanged

  void Pick(PC_S4& piece);
  void Reset();
  void Skip();

  void OnDisabled() override { Reset(); }

  FIELDS(canPlay, totalPieces, solvingManager, SaveData, audios)
  OPTIONAL(audios)
  OPERATIONS(Reset, Skip)

 private:
  void WinChecker();
  void SolvingComplete();
  PickTwo picked;
};

}  // namespace QM_Common::QM_Level_919
