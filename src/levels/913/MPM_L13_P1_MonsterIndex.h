#pragma once
#include "engine/Object.h"

namespace QM_Common::QM_Level_913 {

// A monster of the ghost train. It belongs in any window of its row.
class MPM_L13_P1_MonsterIndex : public engine::Component {
 public:
  int CurrentRowIndex = 0, ResetRowIndex = 0, WinIndex = 0;  // rows: now, in the beginning, and where it belongs

  void ResetPieces(Object& resetPos) { Stand(resetPos, ResetRowIndex); }
  void WinPieces(Object& winPos) { Stand(winPos, WinIndex); }

  FIELDS(CurrentRowIndex, ResetRowIndex, WinIndex)

 private:
  void Stand(Object& window, int row) {
    Owner().SetParent(&window);
    Owner().SetLocalPosition({});
    CurrentRowIndex = row;
  }
};

}  // namespace QM_Common::QM_Level_913
