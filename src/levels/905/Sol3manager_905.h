#pragma once
#include "engine/Tween.h"
#include "levels/Board.h"

namespace QM_Common::QM_Level_905 {

// The typewriter: each right letter moves its sheet on, a wrong one sends it back.
class Sol3manager_905 : public Board {
 public:
  Ref<QM_Common::SolvingManager> SolvingManager;
  Ref<Object> paper;
  List<Ref<Object>> Positions;                // of the sheet, before the first letter and after each
  Ref<QM_Common::AudioManager> AudioManager;  // 0 a key is pressed, 1 the sheet moves on
  List<std::string> correctOrder = {"B", "P", "M", "U", "K", "V"};
  int CurrentIndex = 0;               // letters that are right so far
  List<Ref<engine::Button>> buttons;  // each bears its letter as its name

  void ResetGame();
  void M_skip();

  void OnFirstFrame() override;

  FIELDS(SolvingManager, paper, Positions, AudioManager, correctOrder, buttons)
  OPTIONAL(AudioManager)
  OPERATIONS(ResetGame, M_skip)

 private:
  void Buttonclick(const std::string& ans, const Ref<engine::Button>& button);
  void MoveTo(int stop, float seconds);
  engine::Tween feed;
};

}  // namespace QM_Common::QM_Level_905
