/*
 * Runs a row of picture wheels and ends the board when each index equals its winIndex. The owner
 * initializes the slots on the first frame, which ties their buttons to ChangeIndex; each turn
 * then goes back to CheckIfSolved. Canplay is the shared lock: once it is false, no button turns a
 * wheel.
 */
#include "levels/906/CustomNumberSolving.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Picture.h"
#include "level/AudioManager.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::QM_Level_906::CustomNumberSolving)

namespace QM_Common::QM_Level_906 {

// A wheel

void NumberSlot::Initialize(CustomNumberSolving& parentSolving) {
  parent = parentSolving;
  ShowOnlyCurrent();
  // Reset returns to this index, so it is taken before any button can turn the wheel.
  initialindex = currentIndex;
  for (const auto& [button, direction] : {std::pair(upButton, 1), std::pair(downButton, -1)})
    Bind(&parentSolving, button, [this, button, direction] {
      ChangeIndex(direction);
      ShakeButton(*button);
    });
}

void NumberSlot::ShowOnlyCurrent() {
  ShowOnly(states, currentIndex);
  if (inRoom) inRoom->Show(states[currentIndex]->Get<engine::Picture>()->Shown());
  Write(indexDisplay, "Index: " + engine::ToText(currentIndex));
}

void NumberSlot::ChangeIndex(int direction) {
  if (!parent->Canplay) return;
  PlaySound(parent->audioManager, 0);
  // Adding the count keeps the sum from going negative. With 5 pictures, down from 0 gives (0 - 1
  // + 5) % 5 = 4, and up from 4 gives 10 % 5 = 0. The list must not be empty.
  currentIndex = (currentIndex + direction + states.Count()) % states.Count();
  ShowOnlyCurrent();
  parent->CheckIfSolved();
}

void NumberSlot::ShakeButton(engine::Button& button) {
  // A press during a shake still turns the wheel but starts no second shake.
  if (std::exchange(isAnimating, true)) return;
  engine::Tweens::ShakeTurn(button.Owner(), 0.4f, {0, 0, 20}).Then(parent.Get(), [this] { isAnimating = false; });
}

void NumberSlot::Reset() {
  currentIndex = initialindex;
  ShowOnlyCurrent();
}

// All of them

void CustomNumberSolving::OnFirstFrame() {
  for (NumberSlot& slot : numberSlots) slot.Initialize(*this);
  // The wheels may already stand right at the start, and then no turn would come to trigger the
  // check.
  if (Canplay) CheckIfSolved();
}

void CustomNumberSolving::CheckIfSolved() {
  const bool isSolved =
      numberSlots.IndexWhere([](const NumberSlot& slot) { return slot.currentIndex != slot.winIndex; }) < 0;
  Write(resultText, isSolved ? "✅ Puzzle Solved!" : "❌ Not solved");
  if (isSolved) skip();
}

void CustomNumberSolving::skip() {
  Canplay = false;
  End(solvingManager, {"NumberSolvingCompleted1", 1});
}

void CustomNumberSolving::ResetAll() {
  for (NumberSlot& slot : numberSlots) slot.Reset();
  Write(resultText, "");
}

// Sets the wheels without calling End, so a level that is being restored can use it without
// reporting the puzzle again.
void CustomNumberSolving::StaySolved() {
  Canplay = false;
  for (NumberSlot& slot : numberSlots) {
    slot.currentIndex = slot.winIndex;
    slot.ShowOnlyCurrent();
  }
}

}  // namespace QM_Common::QM_Level_906
