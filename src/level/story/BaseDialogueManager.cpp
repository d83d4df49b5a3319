/*
 * Runs conversations on one dialogue panel, one at a time. PlayDialogue stores an index and
 * EnableDialogue opens it; from there the Speak routine moves through the lines by the length of
 * their clips, or the next and previous buttons do. Both ways start with Begin and finish in End,
 * which closes the panel and may raise the completion event. currentCount selects the conversation
 * and its markers, while CurrentCount inside the template is the line being shown.
 */
#include "level/story/BaseDialogueManager.h"

#include "engine/Animator.h"
#include "engine/Class.h"
#include "engine/Report.h"
#include "engine/Sound.h"
#include "level/AudioManager.h"
#include "level/BaseLevelManager.h"
#include "level/SceneFacts.h"
#include "state/LocalizeText.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::BaseDialogueManager)

namespace QM_Common {

void BaseDialogueManager::OnCreated() {
  FindLevel(baseLevelManager);
  if (!audioManager) audioManager = Owner().Get<AudioManager>();
}

void BaseDialogueManager::OnFirstFrame() {
  // skipBtn is the one button here that a scene may leave out, so it goes through Bind.
  Bind(this, skipBtn, &BaseDialogueManager::Skip);
  closeBtn->click.Add(this, &BaseDialogueManager::Skip);
  nextDialogueBtn->click.Add(this, &BaseDialogueManager::ShowNextLine);
  previousDialogueBtn->click.Add(this, &BaseDialogueManager::ShowPreviousLine);
}

void BaseDialogueManager::PlayDialogue(int index) {
  // A request during an open conversation is dropped, not queued. Otherwise currentCount would
  // change under the running one, whose lines and end are looked up with it.
  if (started) return;
  currentCount = index;
  EnableDialogue();
}

void BaseDialogueManager::EnableDialogue() {
  if (started || !dialogueList.IsIndex(currentCount)) return;
  started = true;
  dialoguePanel->Activate(true);
  if (isAudioRequired)
    PlayDialogueWithAutoAudio();
  else
    PlayDialogueWithNextButton();
}

void BaseDialogueManager::PlayDialogueWithAutoAudio() {
  // An earlier Speak must not go on beside the new one, as both would advance the same line
  // counter.
  StopRoutines();
  SetShown(closeBtn, true);
  SetShown(nextDialogueBtn, false);
  SetShown(previousDialogueBtn, false);
  // Begin comes before Speak because it resets the line from which the loop starts.
  Begin();
  Start(Speak());
}

void BaseDialogueManager::PlayDialogueWithNextButton() {
  Begin();
  ShowButtons();
  ShowLine();
}

void BaseDialogueManager::Begin() {
  DialogueTemplate& dialogue = dialogueList[currentCount];
  // A conversation that is played again starts from its first line, wherever it was left the last
  // time.
  dialogue.CurrentCount = 0;
  if (dialogue.canUseAnimator) dialogue.cutsceneAnimator->SetSpeed(0);
  if (dialogue.canUseEvent) dialogue.onTextStart.Raise();
  AddMarker(&SaveData::startString);
}

engine::Routine BaseDialogueManager::Speak() {
  // Fetched once, so the loop stays with its conversation across the waits.
  const Shared<DialogueTemplate> dialogue = dialogueList.Share(currentCount);
  for (; dialogue->CurrentCount < dialogue->DialogueText.Count(); ++dialogue->CurrentCount) {
    ShowLine();
    const std::string clip = dialogue->dialogueAudios[dialogue->CurrentCount];
    audioManager->StopPlayingAudio();
    // Without an audio source the line is silent but still stays for the length of its clip. Clips
    // of 2, 3 and 1 seconds bring the end after about 6.
    if (audioManager->audioSource) audioManager->audioSource->PlayClip(clip);
    co_await engine::Seconds(engine::Sounds::LengthOf(clip));
  }
  // After the last line the routine takes the same way out as the close button, so the completion
  // event follows here too.
  Skip();
}

void BaseDialogueManager::Skip() { End(true); }
void BaseDialogueManager::SkipToEnd() { End(false); }

// All is closed before the event comes, since that may open the next conversation.
void BaseDialogueManager::End(bool raisesEvent) {
  if (!dialogueList.IsIndex(currentCount)) return;
  const Shared<DialogueTemplate> dialogue = dialogueList.Share(currentCount);
  StopRoutines();
  // This must be cleared before the event is raised, or a PlayDialogue called by a listener would
  // return at once.
  started = false;
  AddMarker(&SaveData::endString);
  if (dialogue->canUseAnimator) dialogue->cutsceneAnimator->SetSpeed(1);
  DisableAllCharacterImages();
  DisableDialogue();
  if (raisesEvent && dialogue->canUseEvent) dialogue->onTextCompleted.Raise();
}

// Only silences and hides. The started flag, the routine and the end marker are handled by End.
void BaseDialogueManager::DisableDialogue() {
  if (audioManager) audioManager->StopPlayingAudio();
  dialoguePanel->Activate(false);
}

void BaseDialogueManager::DisableAllCharacterImages() {
  // Goes through all conversations, not just the open one, so a portrait left on by another is
  // switched off too.
  for (const DialogueTemplate& dialogue : dialogueList) ShowOnly(dialogue.characterImage, -1);
}

void BaseDialogueManager::ShowLine() {
  const DialogueTemplate& dialogue = dialogueList[currentCount];
  DisableAllCharacterImages();
  ShowOnly(dialogue.characterImage, dialogue.CurrentCount);
  dialogueText->LocalizationKey(dialogue.DialogueText[dialogue.CurrentCount]);
  charNameText->LocalizationKey(dialogue.characterNameText[dialogue.CurrentCount]);
}

void BaseDialogueManager::ShowButtons() {
  const DialogueTemplate& dialogue = dialogueList[currentCount];
  const DialogueButtons buttons{nextDialogueBtn, previousDialogueBtn, closeBtn, skipBtn};
  buttons.ShowAt(dialogue.CurrentCount, dialogue.DialogueText.Count(), true);
}

void BaseDialogueManager::ShowNextLine() {
  DialogueTemplate& dialogue = dialogueList[currentCount];
  // The last line stays on the screen: with three lines, place 2 gives 2 + 1 >= 3 and nothing
  // moves.
  if (dialogue.CurrentCount + 1 >= dialogue.DialogueText.Count()) return;
  ++dialogue.CurrentCount;
  ShowButtons();
  ShowLine();
}

void BaseDialogueManager::ShowPreviousLine() {
  DialogueTemplate& dialogue = dialogueList[currentCount];
  if (dialogue.CurrentCount == 0) return;
  --dialogue.CurrentCount;
  ShowButtons();
  ShowLine();
}

// The member pointer chooses the start or end marker. A conversation without an entry in saveData,
// or with an empty text, leaves no marker.
void BaseDialogueManager::AddMarker(std::string SaveData::*marker) {
  if (!saveData.IsIndex(currentCount)) return;
  if (const std::string& text = saveData[currentCount].*marker; !text.empty())
    baseLevelManager->AddCustomStringToSaveData(text);
}

// Rules for scene files

void BaseDialogueManager::Check(engine::Report& report) const {
  const SceneFacts facts(*this, report);
  facts.MustBeAsLong("saveData", saveData.Count(), "dialogueList", dialogueList.Count());
  for (int i = 0; i < dialogueList.Count(); ++i) {
    const DialogueTemplate& dialogue = dialogueList[i];
    const std::string field = SceneFacts::Item("dialogueList", i);
    const int lines = dialogue.DialogueText.Count();
    if (lines == 0) report.Problem(field, "has no line");
    facts.MustBeAsLong(field + ".characterNameText", dialogue.characterNameText.Count(), "DialogueText", lines);
    // Speak reads one clip for each line; with the buttons this list is not read, so its length
    // does not matter.
    if (isAudioRequired)
      facts.MustBeAsLong(field + ".dialogueAudios", dialogue.dialogueAudios.Count(), "DialogueText", lines);
  }
  // EnableDialogue ignores an unknown index without a word, so a wrong number in a scene's call is
  // reported here.
  for (const SceneFacts::Call& call : facts.CallsOf(*this))
    if (call.operation == "PlayDialogue" && !dialogueList.IsIndex(call.Number(0)))
      facts.Problem(call, "there is no such dialogue");
}

}  // namespace QM_Common
