/*
 * Collects typed digits and compares them with the code that the derived class gives in Kind().
 * Show changes the buffer and the visible text together. Once the code was right, Type and Submit
 * do nothing until OnEnabled or Reset sets canPlay again.
 */
#include "levels/KeypadSolving.h"

#include "engine/Class.h"
#include "level/AudioManager.h"
#include "level/BaseLevelManager.h"
#include "level/puzzles/SolvingManager.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::KeypadSolving)

namespace QM_Common {

void KeypadSolving::OnEnabled() {
  Show("");
  canPlay = true;
}

void KeypadSolving::Show(std::string digits) {
  inputBuffer = std::move(digits);
  Write(userText, inputBuffer);
}

void KeypadSolving::Type(const std::string& digit) {
  if (!canPlay) return;
  const bool isFull = inputBuffer.size() >= std::string_view(Kind().code).size();
  if (!isFull || Kind().isLoud) PlaySound(audioManager, 0);
  // A press on a full buffer empties it and its digit is lost: with a code of four digits, the
  // fifth press clears.
  Show(isFull ? "" : inputBuffer + digit);
}

void KeypadSolving::BackSpace() {
  PlaySound(audioManager, 0);
  // Takes one off the length unless the buffer is empty, where the unsigned size would wrap round.
  Show(inputBuffer.substr(0, inputBuffer.size() - !inputBuffer.empty()));
}

void KeypadSolving::Submit() {
  if (!canPlay) return;
  PlaySound(audioManager, 0);
  if (inputBuffer == Kind().code) return Open();
  solvingManager->BaseLevelManager->ShowAlphaText(Kind().wrongCode);
  Show("");
}

void KeypadSolving::Open() {
  canPlay = false;
  solvingManager->BaseLevelManager->DropAlphaText();
  End(solvingManager, {.marker = Kind().marker, .reportAfter = 0.5f, .celebrated = false});
}

void KeypadSolving::Skip() {
  Show(Kind().code);
  Open();
}

void KeypadSolving::Reset() {
  if (Kind().isLoud) PlaySound(audioManager, 0);
  Show("");
  canPlay = true;
  BeginAgain();
}

}  // namespace QM_Common
