#pragma once
#include "levels/Board.h"

namespace QM_Common::QM_Level_919 {

class PC_S3;

// The star table: lines tie its stars into a ring, and none may cross another.
class Manager_S3 : public Board {
 public:
  List<engine::Color> materials;  // of a line: free, crossed
  List<Ref<PC_S3>> totalPC;
  bool canPlay = false;
  Ref<SolvingManager> solvingManager;
  std::string SaveString;
  Ref<AudioManager> audios;  // 0 a star is picked up or put down
  bool isDrag = false;

  void DrawLines();
  void WinChecker();
  void Reset();
  void Loacreset();  // for each opening
  void Skip();

  FIELDS(materials, totalPC, canPlay, solvingManager, SaveString, audios)
  OPTIONAL(audios)
  OPERATIONS(Reset, Loacreset, Skip)

 private:
  void SolvingComplete();
};

}  // namespace QM_Common::QM_Level_919
