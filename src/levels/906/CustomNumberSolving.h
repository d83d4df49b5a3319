#pragma once
#include "engine/Tween.h"
#include "levels/Board.h"

namespace QM_Common::QM_Level_906 {

class CustomNumberSolving;

// One of its wheels, which shows one picture at a time.
struct NumberSlot {
  std::string name;
  List<Ref<Object>> states;  // the pictures
  int winIndex = 0, currentIndex = 0;
  int initialindex = 0;
  Ref<engine::Button> upButton, downButton;
  Ref<engine::Text> indexDisplay;
  Ref<engine::Picture> inRoom;  // the same wheel, seen from afar
  Ref<CustomNumberSolving> parent;
  bool isAnimating = false;  // a button shakes

  void Initialize(CustomNumberSolving& parentSolving);
  void ShowOnlyCurrent();
  void ChangeIndex(int direction);
  void ShakeButton(engine::Button& button);
  void Reset();

  FIELDS(name, states, winIndex, currentIndex, upButton, downButton, indexDisplay, inRoom)
  OPTIONAL(upButton, downButton, indexDisplay, inRoom)
};

// A row of wheels that opens by itself as soon as each shows the right picture.
class CustomNumberSolving : public Board {
 public:
  Ref<AudioManager> audioManager;  // 0 a wheel turns
  List<NumberSlot> numberSlots;
  Ref<engine::Text> resultText;
  bool Canplay = true;
  Ref<SolvingManager> solvingManager;

  void CheckIfSolved();
  void skip();
  void ResetAll();
  void StaySolved();  // every wheel shows its right picture and turns no more

  void OnFirstFrame() override;

  FIELDS(audioManager, numberSlots, resultText, Canplay, solvingManager)
  OPTIONAL(audioManager, resultText)
  OPERATIONS(skip, ResetAll)
};

}  // namespace QM_Common::QM_Level_906
