#pragma once
#include "engine/Tween.h"
#include "levels/Board.h"

namespace QM_Common {

// Two buttons, up and down, that have to be pressed in the right order. Levels derive their own from it.
class ClickOrderSolving : public Board {
 public:
  // How large a button is while it is pressed, afterwards, and after a wrong press; the story marker.
  struct Manner {
    float pressed, released, wrong;
    const char* marker;
  };

  List<Ref<Object>> glows;  // one for each press
  Ref<engine::Button> upbutton, downbutton;
  Ref<SolvingManager> solvingManager;
  Ref<AudioManager> audioManager;
  List<bool> correctorder = {false, true, false, false, true};  // true: up
  int CurrentIndex = 0;
  engine::Tween tweener;
  bool CanPlay = false;  // true when it is solved

  void glowfunction(int state);  // 1 up, 0 down
  void resetgame();
  void SaveOnLoad();
  void Skip();

  void OnFirstFrame() override;

  FIELDS(glows, upbutton, downbutton, solvingManager, audioManager, correctorder)
  OPTIONAL(audioManager)
  OPERATIONS(glowfunction, resetgame, Skip)

 protected:
  explicit ClickOrderSolving(const Manner& manner) : manner(manner) {}

 private:
  void Solve();
  const Manner& manner;
};

}  // namespace QM_Common
