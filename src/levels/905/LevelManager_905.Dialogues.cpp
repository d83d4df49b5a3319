/*
 * Plays the four dialogues line by line: Say shows a line with its voice and starts DiaSwap, which
 * waits for the line's seconds and then calls Say for the next one, or Close after the last. Once
 * the flag in isClosed is set, Say and Close do nothing more for that dialogue.
 */
#include "levels/905/LevelManager_905.h"
#include "engine/Numbers.h"
#include "engine/Picture.h"
#include "level/AudioManager.h"
#include "level/BaseLevelManager.h"
#include "state/LocalizeText.h"

// What is said in the two cutscenes: each line stays for its time, then the next one comes.

namespace QM_Common::QM_Level_905 {

namespace {

struct Line {
  int speaker;  // only the first one is seen; the other is on the phone
  const char* text;
  float seconds;
};
struct Dialogue {
  // A line's voice is this number plus its index: the six lines from 33 on use 33 to 38, so the
  // next dialogue begins at 39.
  int firstVoice;
  List<const char*> names;  // of the speakers
  List<Line> lines;
};
const Dialogue dialogues[] = {
    {0, {"QM_L905_CHAR_NAME"}, {{0, "Qm_L905_Char_Text", 2.6f}}},
    {32, {"QM_581_Char_0"}, {{0, "QM_581_Cutscene_3", 1.2f}}},
    {33,
     {"QM_581_Char_0", "QM_581_Char_5"},
     {{0, "QM_581_Cutscene_4", 3.3f},
      {1, "QM_581_Cutscene_5", 2.7f},
      {0, "QM_581_Cutscene_6", 1.5f},
      {1, "QM_581_Cutscene_7", 2.9f},
      {0, "QM_581_Cutscene_8", 1.4f},
      {1, "QM_581_Cutscene_9", 2.5f}}},
    {39, {"QM_581_Char_0", "QM_581_Char_5"}, {{0, "QM_581_Cutscene_10", 2.8f}, {1, "QM_581_Cutscene_11", 2}}}};

}  // namespace

void LevelManager_905::Say(int dialogue, int line) {
  if (isClosed[dialogue]) return;
  const Dialogue& said = dialogues[dialogue];
  const auto& [speaker, text, seconds] = said.lines[line];
  Show(cutDia2);
  Mark("Text" + engine::ToText(dialogue + 1) + "Played");
  character2->Owner().Activate(speaker == 0);
  character2->Show(charcterImages[speaker]);
  charKey2->LocalizationKey(said.names[speaker]);
  diaKey2->LocalizationKey(text);
  PlaySound(zoomVoiceOver2, said.firstVoice + line);
  if (dialogue > 0) character2->TakeOwnSize();
  Start(DiaSwap(dialogue, line));
}

engine::Routine LevelManager_905::DiaSwap(int dialogue, int line) {
  const List<Line>& lines = dialogues[dialogue].lines;
  co_await engine::Seconds(lines[line].seconds);
  if (line + 1 < lines.Count())
    Say(dialogue, line + 1);
  else
    Close(dialogue);
}

void LevelManager_905::Close(int dialogue) {
  // After a skip the waiting DiaSwap may still get here; the flag then keeps the second task from
  // being completed twice.
  if (std::exchange(isClosed[dialogue], true)) return;
  HideDialogue();
  if (dialogue == 0) ShowTaskTwoComplete();
}
void LevelManager_905::HideDialogue() {
  Hide(cutDia2);
  zoomVoiceOver2->StopPlayingAudio();
}

}  // namespace QM_Common::QM_Level_905
