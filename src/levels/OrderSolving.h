#pragma once
#include "levels/Board.h"

namespace QM_Common {

// A place that shows one of several pictures. Each press shows the next one.
struct ObjList {
  Ref<engine::Button> ChangeButton;
  List<Ref<Object>> ObjectToChange;
  int WinIndex = 0, CurrentIndex = 0;

  void Show(int index);
  FIELDS(ChangeButton, ObjectToChange, WinIndex, CurrentIndex)
  OPTIONAL(ChangeButton)
};

// A row of signs that opens as soon as each place shows the right one. Levels derive their own from it.
class OrderSolving : public Board {
 public:
  List<ObjList> ObjectList;
  Ref<SolvingManager> solvingManager;
  Ref<AudioManager> audioManager;  // 0 a sign changes

  void SkipToWin();
  void ResetAll();

  void OnFirstFrame() override;
  void OnDisabled() override;

  FIELDS(ObjectList, solvingManager, audioManager)
  OPTIONAL(audioManager)
  OPERATIONS(SkipToWin, ResetAll)

 private:
  virtual std::string Marker() const = 0;
  void ShowNext(ObjList& place);
  void CheckWin();
  bool isWon = false;
};

}  // namespace QM_Common
