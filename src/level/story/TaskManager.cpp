/*
 * Shows the player's tasks on a phone that comes up and goes away by itself, ticks off finished
 * ones, and shows a text before and after the level. ShowPhoneUp displays the open task;
 * ShowTaskCompleted starts a routine that waits for the story, shows the tick, moves on to the
 * next task and records the result. Progress is kept both in the members and in
 * SaveManager::LevelData, so the setters change the two together. LoadTaskSaveData has to run
 * before OnFirstFrame, which decides from the loaded flags whether the starting text appears.
 */
#include "level/story/TaskManager.h"

#include "engine/Animator.h"
#include "engine/Class.h"
#include "engine/Report.h"
#include "engine/Scenes.h"
#include "level/AudioManager.h"
#include "level/BaseLevelManager.h"
#include "level/FitPicture.h"
#include "level/SaveManager.h"
#include "level/SceneFacts.h"
#include "level/hud/TimerManager.h"
#include "level/puzzles/SpotDifferenceManager.h"
#include "level/story/BaseCutsceneManager.h"
#include "state/BaseQMCommonClass.h"
#include "state/LocalizeText.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::TaskManager)

namespace QM_Common {

void LevelPhone::SetSpriteScale() const { FitPicture(*taskImage, ImageSize); }
void LevelPhone::SetLevelPhoneCanvasState(bool value) const { LevelPhoneCanvas->Activate(value); }
void LevelPhone::ShowSpotDifferencePage() const {
  SetShown(TaskPage, false);
  SetShown(SpotDifferencePage, true);
}
void LevelPhone::ShowTaskPage() const {
  SetShown(SpotDifferencePage, false);
  SetShown(TaskPage, true);
}

void StartEndTextPanel::ShowStartText() const {
  StartEndGameObject->Activate(true);
  StartEndText->LocalizationKey(StartLocalizationText);
  CharacterNameText->LocalizationKey(StartCharNameLocalizationText);
}
void StartEndTextPanel::ShowEndText() const {
  StartEndGameObject->Activate(true);
  StartEndText->LocalizationKey(EndLocalizationText);
  CharacterNameText->LocalizationKey(EndCharNameLocalizationText);
}
void StartEndTextPanel::HideStartEndText() const {
  StartEndGameObject->Activate(false);
  StartEndText->LocalizationKey("");
}

void TaskManager::OnEnabled() {
  // The level has to be found first, because its FolderName picks the size that replaces the
  // default ImageSize.
  FindLevel(BaseLevelManager);
  LevelPhone.ImageSize = BaseQMCommonClass::GetInventoryCollectImageSize(BaseLevelManager->FolderName);
}

void TaskManager::LoadTaskSaveData() {
  const LevelData& record = SaveManager::LevelData;
  // A saved index beyond the list is skipped: with three tasks, 0 and 2 are ticked and 3 is
  // ignored.
  for (const int task : record.completedTaskIndex)
    if (IsTaskShown.IsIndex(task)) IsTaskShown[task] = true;
  CurrentTaskIndex = record.currentTaskIndex;
  IsStartingTextShown = record.isStartTextShown;
  IsEndingTextShown = record.isEndTextShown;
}

void TaskManager::OnFirstFrame() {
  if (HasStartingText && !IsStartingTextShown && !IsEndingTextShown) ShowStartingText();
  LevelPhone.PhoneUpButton->click.Add(this, &TaskManager::ShowPhoneUp);
  LevelPhone.PhoneDownButton->click.Add(this, &TaskManager::ShowPhoneDown);
  Bind(this, LevelPhone.SpotDifferenceButton, [this] { LevelPhone.ShowSpotDifferencePage(); });
  Bind(this, LevelPhone.TaskPageButton, [this] { LevelPhone.ShowTaskPage(); });
  Bind(this, LevelPhone.OpenSpotDiffButton, &TaskManager::OpenSpotDifference);
  if (!SpotDiffSprite.empty() && LevelPhone.SpotDiffImage) LevelPhone.SpotDiffImage->Show(SpotDiffSprite);
}

void TaskManager::OpenSpotDifference() {
  if (SpotDifferenceManager) SpotDifferenceManager->SpotDifferenceOpen();
}

void TaskManager::ShowTask(const std::string& text, const List<std::string>& pictures, int task) {
  LevelPhone.taskText->LocalizationKey(text);
  LevelPhone.taskImage->Show(pictures.IsIndex(task) ? pictures[task] : "");
  LevelPhone.SetSpriteScale();
}

void TaskManager::ShowCurrentTask() {
  // With no open task, index -1, this changes nothing and the phone keeps its last text and
  // picture.
  if (TaskTexts.IsIndex(CurrentTaskIndex)) ShowTask(TaskTexts[CurrentTaskIndex], TaskStartSprites, CurrentTaskIndex);
}

void TaskManager::ShowTaskIsCompleted(int lastTaskIndex) {
  if (TaskTexts.IsIndex(lastTaskIndex)) ShowTask(TaskCompletedText, TaskStartSprites, lastTaskIndex);
}

void TaskManager::SetCurrentTaskIndex(int currentTask) {
  CurrentTaskIndex = currentTask;
  SaveManager::LevelData.currentTaskIndex = currentTask;
  BaseLevelManager->Save();
}
void TaskManager::Debug_ShowCompletedTask() {
  // On the last of three tasks next is 3, which is no index, so -1 is passed and no further task
  // opens.
  const int next = CurrentTaskIndex + 1;
  ShowTaskCompleted(CurrentTaskIndex, TaskTexts.IsIndex(next) ? next : -1);
}

// Who brings it decides when it goes.
void TaskManager::BringPhone() {
  // A LowerPhone that is still waiting would otherwise switch the canvas off under the phone that
  // has just come up.
  phone.Stop();
  PlaySound(StartEndAudioManager, 1);
  // While this is false ShowPhoneDown ignores presses. RaisePhone sets it again after its wait;
  // TickTask does not, and hides the phone itself.
  LevelPhone.CanPressButtons = false;
  LevelPhone.SetLevelPhoneCanvasState(true);
  LevelPhone.ShowTaskPage();
  LevelPhone.animator->Trigger("Show Task");
}

void TaskManager::JustShowTask() { ShowPhoneUp(); }

void TaskManager::ShowPhoneUp() { phone = Start(RaisePhone()); }

engine::Routine TaskManager::RaisePhone() {
  BringPhone();
  ShowCurrentTask();
  co_await engine::Seconds(3.25f);
  // ShowPhoneDown returns at once while this is false, so it has to be set first or the phone
  // would stay up.
  LevelPhone.CanPressButtons = true;
  ShowPhoneDown();
}

void TaskManager::ShowPhoneDown() {
  if (!LevelPhone.CanPressButtons) return;
  LevelPhone.CanPressButtons = false;
  phone = Start(LowerPhone());
}

engine::Routine TaskManager::LowerPhone() {
  PlaySound(StartEndAudioManager, 3);
  LevelPhone.animator->Trigger("Hide Task");
  co_await engine::Seconds(1.2f);
  LevelPhone.SetLevelPhoneCanvasState(false);
}

void TaskManager::ShowTaskCompleted(int currentTask, int nextTask) {
  // IsTaskShown becomes true at the very end of TickTask, so until then it is the running check
  // that turns away a second call for the same task. The index is tested first because both
  // lookups use it.
  if (!IsTaskShown.IsIndex(currentTask) || IsTaskShown[currentTask] || ticking[currentTask].IsRunning()) return;
  ticking[currentTask] = Start(TickTask(currentTask, nextTask));
}

engine::Routine TaskManager::TickTask(int task, int nextTask) {
  // The deed itself is seen first, and what the story says about it.
  co_await engine::Until([level = BaseLevelManager, story = Ref(engine::Scenes::Find<BaseCutsceneManager>())] {
    // Without a cutscene manager in the scene, only the level's own step is waited for.
    return !level->IsPlayingStep() && !(story && story->IsTelling());
  });
  BringPhone();
  ShowTask(TaskCompletedText, TaskEndSprites, task);
  co_await engine::Seconds(0.25f);
  LevelPhone.tickGameObject->Activate(true);
  PlaySound(StartEndAudioManager, 2);
  co_await engine::Seconds(1.5f);
  LevelPhone.tickGameObject->Activate(false);
  co_await engine::Seconds(0.25f);
  // The ad is awaited while the phone is up, so the next task is not shown before it is over.
  co_await BaseLevelManager->ShowInterstitialAdIfAllowed();
  if (TaskTexts.IsIndex(nextTask)) {
    SetCurrentTaskIndex(nextTask);
    ShowCurrentTask();
    co_await engine::Seconds(3);
  }
  PlaySound(StartEndAudioManager, 3);
  LevelPhone.animator->Trigger("Hide Task");
  co_await engine::Seconds(1.25f);
  OnTaskShown(task);
  LevelPhone.SetLevelPhoneCanvasState(false);
}

void TaskManager::OnTaskShown(int task) {
  IsTaskShown[task] = true;
  if (SaveManager::LevelData.completedTaskIndex.AddOnce(task)) BaseLevelManager->Save();
  // AreAllShown is false for an empty list, and ShowTaskCompleted rejects ticked tasks, so the
  // event comes when the last open task is ticked.
  if (AreAllShown()) OnAllTaskShown.Raise();
}

void TaskManager::SetIsStartTextShown(bool value) {
  IsStartingTextShown = SaveManager::LevelData.isStartTextShown = value;
  BaseLevelManager->Save();
}
void TaskManager::SetIsEndTextShown(bool value) {
  IsEndingTextShown = SaveManager::LevelData.isEndTextShown = value;
  BaseLevelManager->Save();
}

void TaskManager::ShowStartingText() {
  StartEndTextPanel.ShowStartText();
  StartEndTextPanel.StartEndCloseButton->click.Add(this, &TaskManager::CloseStartingText);
  BaseLevelManager->ChangeBGAudioVolume(true);
}

void TaskManager::CloseStartingText() {
  // The start and end texts share this button, so the handler has to go or closing the ending
  // would run it too. It goes before the event, so that a handler added by a listener stays.
  StartEndTextPanel.StartEndCloseButton->click.RemoveAll();
  HideStartEndText();
  BaseLevelManager->ChangeBGAudioVolume(false);
  PlaySound(StartEndAudioManager, 0);
  SetIsStartTextShown(true);
  OnStartTextShown.Raise();  // may open something else
}

void TaskManager::ShowEndingText() {
  if (BaseLevelManager->TimerManager) BaseLevelManager->TimerManager->StopTimer(true);
  StartEndTextPanel.ShowEndText();
  StartEndTextPanel.StartEndCloseButton->click.Add(this, &TaskManager::CloseEndingText);
}

void TaskManager::CloseEndingText() {
  StartEndTextPanel.StartEndCloseButton->click.RemoveAll();
  HideStartEndText();
  PlaySound(StartEndAudioManager, 0);
  SetIsEndTextShown(true);
  OnEndTextShown.Raise();
}

void TaskManager::HideStartEndText() { StartEndTextPanel.HideStartEndText(); }

void TaskManager::Check(engine::Report& report) const {
  const SceneFacts facts(*this, report);
  facts.MustBeAsLong("TaskStartSprites", TaskStartSprites.Count(), "TaskTexts", TaskTexts.Count());
  facts.MustBeAsLong("TaskEndSprites", TaskEndSprites.Count(), "TaskTexts", TaskTexts.Count());
  facts.MustBeAsLong("IsTaskShown", IsTaskShown.Count(), "TaskTexts", TaskTexts.Count());
  // Each number in a scene call to this component is taken for a task index; -1 passes, since it
  // stands for no task.
  for (const SceneFacts::Call& call : facts.CallsOf(*this))
    for (int task : call.numbers)
      if (task != -1 && !TaskTexts.IsIndex(task)) facts.Problem(call, "there is no such task");
}

}  // namespace QM_Common
