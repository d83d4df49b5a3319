/*
 * Plays conversations in stretches: an entry of OrderID lists the speakers of its lines, and the
 * lines themselves lie one after the other in Texts. CurrentCount is the place in Texts and
 * LocalAllocate the place within the stretch; they move together. The PlayDialog calls end in
 * Play, which opens the panel and either lets Speak run through the voiced lines or leaves the
 * turning to the buttons. Close tidies up and moves CurrentCount behind the stretch, and Complete
 * writes the ending marker and raises the event. Stretches put off by EndWith or PlayDialogueIn
 * wait in unheard until their view is open.
 */
#include "level/story/BaseCutsceneManager.h"

#include <utility>

#include "engine/Animator.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Report.h"
#include "engine/Sound.h"
#include "level/AudioManager.h"
#include "level/BaseLevelManager.h"
#include "level/SceneFacts.h"
#include "level/views/ZoomShotManager.h"
#include "state/LocalizeText.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::BaseCutsceneManager)

namespace QM_Common {

void BaseCutsceneManager::OnCreated() {
  FindLevel(BaseLevelManager);
  SetShown(CloseButton, false);
}

void BaseCutsceneManager::OnFirstFrame() {
  Bind(this, CloseButton, &BaseCutsceneManager::SkipDialogIntheConversation);
  Bind(this, SkipButton, &BaseCutsceneManager::SkipDialogIntheConversation);
  Bind(this, NextButton, &BaseCutsceneManager::ShowNextLine);
  Bind(this, PreviousButton, &BaseCutsceneManager::ShowPreviousLine);
  if (BaseLevelManager) BaseLevelManager->OnZoomShotFullyOpened.Add(this, &BaseCutsceneManager::PlayUnheard);
}

// goOn keeps CurrentCount, so the stretch takes whatever lines come next, while the New calls
// begin at the entry's own first line. The calls with a given count ask for the voice even if
// IsNoVoiceover is set.
void BaseCutsceneManager::PlayDialog(int ID) { Play(ID, goOn, false, !IsNoVoiceover); }
void BaseCutsceneManager::PlayDialogueNew(int ID) { Play(ID, CurrentIDFinder(ID), false, !IsNoVoiceover); }
void BaseCutsceneManager::PlayDialogInTheCutscene(int ID) { Play(ID, goOn, true, !IsNoVoiceover); }
void BaseCutsceneManager::PlayDialogInTheCutsceneNew(int ID) { Play(ID, CurrentIDFinder(ID), true, !IsNoVoiceover); }
void BaseCutsceneManager::PlayDialog(int ID, int Changingcurrentcount) { Play(ID, Changingcurrentcount, false, true); }
void BaseCutsceneManager::PlayDialogInTheCutscene(int ID, int ChangeCurrentCount) {
  Play(ID, ChangeCurrentCount, true, true);
}

void BaseCutsceneManager::Play(int ID, int firstLine, bool inCutscene, bool voiced) {
  // An unknown or empty entry is turned away before anything changes, so a stretch that is open
  // stays open.
  if (!OrderID.IsIndex(ID) || OrderID[ID].OrderOfValueToPlay.IsEmpty()) return;
  // A stretch that is asked for again while it is open begins again.
  if (isOpen && firstLine == goOn && ID == UpdatedCurrentValue && CurrentCount == shownLine)
    firstLine = CurrentCount - LocalAllocate;
  // Close moves CurrentCount on and clears LocalAllocate, so the restart line has to be worked out
  // above. On the third line of a stretch that began at 10, they are 12 and 2, which gives 10
  // again.
  if (isOpen) {
    // A stretch that gives way to another gets its ending marker only if nothing listens for its
    // end. Its event is not raised in either case.
    if (ID != UpdatedCurrentValue && !IsAwaited()) AddMarker(OrderID[UpdatedCurrentValue].EndingSave);
    Close(true);
  }
  begunIn = BaseLevelManager ? BaseLevelManager->OpenView() : Ref<Object>();
  if (inCutscene)
    SetCutsceneSpeed(0);
  else
    AddMarker(OrderID[ID].StartingSave);
  // LineCount reads the entry chosen here, so this has to come before the lines below.
  UpdatedCurrentValue = ID;
  if (firstLine != goOn) CurrentCount = firstLine;
  // A conversation that has come to its end goes on with the stretch's own lines.
  if (CurrentCount + LineCount() > Texts.Count()) CurrentCount = CurrentIDFinder(ID);
  // Three lines from 10 on give 13. With only 12 texts they would not fit, and CurrentCount has
  // been set back to the entry's own first line.
  lineAfter = CurrentCount + LineCount();
  isOpen = true;
  unheard.erase(ID);
  IsPlayingCutscene = inCutscene && !voiced;
  DialoguePanel->Activate(true);
  // A voiced stretch is moved on by Speak, so the buttons for turning lines are hidden.
  if (voiced) {
    SetShown(NextButton, false);
    SetShown(PreviousButton, false);
    Start(Speak(inCutscene));
  } else {
    ShowButtons();
    ShowLine();
  }
}

engine::Routine BaseCutsceneManager::Speak(bool inCutscene) {
  for (const int lineCount = LineCount(); LocalAllocate < lineCount; ++LocalAllocate, ++CurrentCount) {
    if (LocalAllocate == lineCount - 1) SetShown(CloseButton, true);
    ShowLine();
    // Stays 0 if there is no clip for the line; Speak then waits no time of its own before going
    // on.
    float length = 0;
    if (AudioManager) {
      AudioManager->StopPlayingAudio();
      AudioManager->StartPlayingAudio(CurrentCount);
      const List<std::string>& clips = AudioManager->AudioClips;
      if (clips.IsIndex(CurrentCount)) length = engine::Sounds::LengthOf(clips[CurrentCount]);
    }
    co_await engine::Seconds(length);
  }
  // The loop has already moved CurrentCount past the last shown line, so Close leaves it as it is.
  Close(inCutscene);
  Complete();
}

void BaseCutsceneManager::SkipDialogIntheConversation() {
  Close(true);
  Complete();
}

// The conversation goes on behind the stretch, however far it was read. All is closed before the stretch's event comes,
// since that may open the next one.
void BaseCutsceneManager::Close(bool continueCutscene) {
  SetShown(CloseButton, false);
  SetShown(SkipButton, false);
  if (continueCutscene) SetCutsceneSpeed(1);
  // Speak is stopped first, so that it brings no further lines. isOpen is read and cleared in one
  // go, so a second Close does not move CurrentCount again; a count that differs from shownLine
  // was set by someone else and is kept.
  StopRoutines();
  // The story may already have chosen what is said next.
  if (std::exchange(isOpen, false) && CurrentCount == shownLine) CurrentCount = lineAfter;
  LocalAllocate = 0;
  DialoguePanel->Activate(false);
  if (AudioManager) AudioManager->StopPlayingAudio();
  IsPlayingCutscene = false;
}

void BaseCutsceneManager::Complete() {
  if (!OrderID.IsIndex(UpdatedCurrentValue)) return;
  // Kept in a handle of its own, since a listener may open another stretch and change
  // UpdatedCurrentValue.
  const Shared<OrderToPlay> ended = OrderID.Share(UpdatedCurrentValue);
  AddMarker(ended->EndingSave);
  ended->OnComplete.Raise();
}

bool BaseCutsceneManager::IsAwaited() const { return OrderID[UpdatedCurrentValue].OnComplete.HasListeners(); }

void BaseCutsceneManager::EndWith(const Object& view) {
  // A stretch begun in another view, or one whose end is listened for, goes on undisturbed.
  if (!isOpen || begunIn != &view || IsAwaited()) return;
  // On its last line the stretch counts as heard and is completed; before that it is put off and
  // later begins again from its first line.
  if (LocalAllocate + 1 >= LineCount()) return SkipDialogIntheConversation();
  Close(true);
  unheard[UpdatedCurrentValue] = begunIn;
}
void BaseCutsceneManager::PlayDialogueIn(int closeUp, int ID) {
  unheard[ID] = BaseLevelManager->ZoomShotManager->FindZoomShot(closeUp)->ZoomShotObject;
  // Starts at once if the close-up is already open; otherwise the entry waits for
  // OnZoomShotFullyOpened.
  PlayUnheard();
}
void BaseCutsceneManager::PlayUnheard() {
  // The loop is left as soon as a stretch is started, because Play erases its entry from the map
  // being walked.
  const Ref<Object> open = BaseLevelManager->OpenView();
  for (const auto& [ID, view] : unheard)
    if (open && view == open) return PlayDialogueNew(ID);
}

void BaseCutsceneManager::ShowLine() {
  // Close compares this with CurrentCount to tell whether the count was changed after the line was
  // shown.
  shownLine = CurrentCount;
  const int speaker = OrderID[UpdatedCurrentValue].OrderOfValueToPlay[LocalAllocate];
  CharName->LocalizationKey(CharacterTexts[speaker]);
  ShowOnly(CharactersImage, speaker);
  Dialog->LocalizationKey(Texts[CurrentCount]);
}

void BaseCutsceneManager::ShowButtons() {
  const DialogueButtons buttons{NextButton, PreviousButton, CloseButton, SkipButton};
  // The last value is true from four lines on, but not for a silent stretch in a cutscene.
  buttons.ShowAt(LocalAllocate, LineCount(), LineCount() > 3 && !IsPlayingCutscene);
}

void BaseCutsceneManager::ShowNextLine() {
  if (!isOpen || LocalAllocate + 1 >= LineCount()) return;
  // Both counters move by one, so their difference remains the first line of the stretch.
  ++LocalAllocate;
  ++CurrentCount;
  ShowButtons();
  ShowLine();
}

void BaseCutsceneManager::ShowPreviousLine() {
  if (!isOpen || LocalAllocate == 0) return;
  --LocalAllocate;
  --CurrentCount;
  ShowButtons();
  ShowLine();
}

int BaseCutsceneManager::CurrentIDFinder(int ID) const {
  // Adds up the lines of the entries before ID: with entries of 2, 3 and 4 lines, entry 2 begins
  // at 5.
  int lines = 0;
  for (int i = 0; i < ID && i < OrderID.Count(); ++i) lines += OrderID[i].OrderOfValueToPlay.Count();
  return lines;
}
int BaseCutsceneManager::LineCount() const { return OrderID[UpdatedCurrentValue].OrderOfValueToPlay.Count(); }

void BaseCutsceneManager::SetCutsceneSpeed(float speed) {
  // Canvas and animator belong together by index, and only cutscenes whose canvas is active are
  // paused or resumed.
  for (int i = 0; i < CutsceneBlockCanvas.Count() && i < CutsceneAnimator.Count(); ++i)
    if (CutsceneBlockCanvas[i] && CutsceneBlockCanvas[i]->IsActive() && CutsceneAnimator[i])
      CutsceneAnimator[i]->SetSpeed(speed);
}

void BaseCutsceneManager::AddMarker(const std::string& marker) {
  if (!marker.empty()) BaseLevelManager->AddCustomStringToSaveData(marker);
}

void BaseCutsceneManager::TurnonCutsceneBlockCanvas(int ID) {
  ShowOnly(CutsceneBlockCanvas, ID);
  // A dialogue may have left this animator at speed 0, so it is set running again.
  if (CutsceneBlockCanvas.IsIndex(ID) && CutsceneAnimator.IsIndex(ID) && CutsceneAnimator[ID])
    CutsceneAnimator[ID]->SetSpeed(1);
}

bool BaseCutsceneManager::IsTelling() const {
  return isOpen ||
         CutsceneBlockCanvas.IndexWhere([](const Ref<Object>& scene) { return scene && scene->IsActive(); }) >= 0;
}

void BaseCutsceneManager::GameEndFunc() { BaseLevelManager->OnLevelCompleted.Raise(); }

// Rules for scene files

void BaseCutsceneManager::Check(engine::Report& report) const {
  const SceneFacts facts(*this, report);
  facts.MustBeAsLong("CutsceneAnimator", CutsceneAnimator.Count(), "CutsceneBlockCanvas", CutsceneBlockCanvas.Count());
  facts.MustBeAsLong("CharactersImage", CharactersImage.Count(), "CharacterTexts", CharacterTexts.Count());
  int lines = 0;
  for (int i = 0; i < OrderID.Count(); ++i) {
    const List<int>& speakers = OrderID[i].OrderOfValueToPlay;
    lines += speakers.Count();
    if (speakers.IsEmpty()) report.Problem(SceneFacts::Item("OrderID", i), "has no line");
    for (int speaker : speakers)
      if (!CharacterTexts.IsIndex(speaker))
        report.Problem(SceneFacts::Item("OrderID", i), "there is no speaker " + engine::ToText(speaker));
  }
  // CurrentIDFinder turns line counts into places in Texts, so one line too many or too few would
  // shift all later entries.
  facts.MustBeAsLong("Texts", Texts.Count(), "the lines of all entries", lines);
  // Speak uses the same index for text and clip, so the two lists have to match.
  if (!IsNoVoiceover && AudioManager)
    facts.MustBeAsLong("Texts", Texts.Count(), "AudioClips of its voice", AudioManager->AudioClips.Count());
  for (const SceneFacts::Call& call : facts.CallsOf(*this)) {
    // Operations called without a number name no entry, so there is nothing to look up.
    if (call.numbers.empty()) continue;
    const bool exists = call.operation == "TurnonCutsceneBlockCanvas" ? CutsceneBlockCanvas.IsIndex(call.Number(0))
                                                                      : OrderID.IsIndex(call.Number(0));
    if (!exists) facts.Problem(call, "there is no such entry or cutscene");
  }
}

}  // namespace QM_Common
