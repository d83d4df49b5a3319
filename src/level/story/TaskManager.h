#pragma once
#include <map>

#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// The phone that the player carries: the open task, and the way to the side game.
struct LevelPhone {
  Ref<Object> LevelPhoneCanvas;
  Ref<engine::Button> PhoneUpButton, PhoneDownButton;
  Ref<engine::Animator> animator;  // "Show Task", "Hide Task"
  Ref<ZARN_QOX::LocalizeText> taskText;
  Ref<engine::Picture> taskImage;
  Ref<Object> tickGameObject;
  bool CanPressButtons = false;
  Ref<engine::Button> SpotDifferenceButton, TaskPageButton;
  Ref<Object> TaskPage, SpotDifferencePage;
  Ref<engine::Button> OpenSpotDiffButton;
  Ref<engine::Picture> SpotDiffImage;
  engine::Vector2 ImageSize{225, 175};

  void SetSpriteScale() const;
  void SetLevelPhoneCanvasState(bool value) const;
  void ShowSpotDifferencePage() const;
  void ShowTaskPage() const;

  FIELDS(LevelPhoneCanvas, PhoneUpButton, PhoneDownButton, animator, taskText, taskImage, tickGameObject,
         SpotDifferenceButton, TaskPageButton, TaskPage, SpotDifferencePage, OpenSpotDiffButton, SpotDiffImage,
         ImageSize)
  OPTIONAL(SpotDifferenceButton, TaskPageButton, SpotDifferencePage, OpenSpotDiffButton, SpotDiffImage)
};

// What somebody says before the level begins and after it has ended.
struct StartEndTextPanel {
  Ref<Object> StartEndGameObject;
  Ref<ZARN_QOX::LocalizeText> CharacterNameText, StartEndText;
  Ref<engine::Button> StartEndCloseButton;
  std::string StartCharNameLocalizationText, EndCharNameLocalizationText, StartLocalizationText, EndLocalizationText;

  void ShowStartText() const;
  void ShowEndText() const;
  void HideStartEndText() const;

  FIELDS(StartEndGameObject, CharacterNameText, StartEndText, StartEndCloseButton, StartCharNameLocalizationText,
         EndCharNameLocalizationText, StartLocalizationText, EndLocalizationText)
};

// What the player has to do next: the phone shows it and ticks what is done.
class TaskManager : public engine::Component {
 public:
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  QM_Common::StartEndTextPanel StartEndTextPanel;
  QM_Common::LevelPhone LevelPhone;
  std::string SpotDiffSprite;
  Ref<QM_Common::SpotDifferenceManager> SpotDifferenceManager;
  std::string TaskCompletedText = "Task_Completed";
  List<std::string> TaskTexts, TaskStartSprites, TaskEndSprites;
  List<bool> IsTaskShown;    // ticked; one for each task
  int CurrentTaskIndex = 0;  // -1: none
  bool IsStartingTextShown = false, IsEndingTextShown = false, HasStartingText = false;
  SceneEvent OnAllTaskShown, OnStartTextShown, OnEndTextShown;
  Ref<AudioManager> StartEndAudioManager;  // 0 text panel, 1 phone comes, 2 a task is done, 3 phone goes
  Ref<ZARN_QOX::GetTopInLeaderBoard> getTopInLeaderBoard;

  void ShowTaskCompleted(int currentTask, int nextTask);  // nextTask -1: none
  void JustShowTask();
  void ShowCurrentTask();
  void ShowTaskIsCompleted(int lastTaskIndex);
  void SetCurrentTaskIndex(int currentTask);
  void Debug_ShowCompletedTask();  // marks the current one, and goes on
  void LoadTaskSaveData();
  void ShowStartingText();
  void ShowEndingText();
  void HideStartEndText();
  void SetIsStartTextShown(bool value);
  void SetIsEndTextShown(bool value);
  void ShowPhoneUp();
  void ShowPhoneDown();
  bool AreAllShown() const { return !IsTaskShown.IsEmpty() && !IsTaskShown.Has(false); }

  void OnEnabled() override;
  void OnFirstFrame() override;

  void Check(engine::Report& report) const;

  FIELDS(BaseLevelManager, StartEndTextPanel, LevelPhone, SpotDiffSprite, SpotDifferenceManager, TaskCompletedText,
         TaskTexts, TaskStartSprites, TaskEndSprites, IsTaskShown, HasStartingText, OnAllTaskShown, OnStartTextShown,
         OnEndTextShown, StartEndAudioManager, getTopInLeaderBoard)
  OPTIONAL(BaseLevelManager, SpotDifferenceManager, StartEndAudioManager, getTopInLeaderBoard)
  OPERATIONS(ShowTaskCompleted, JustShowTask, ShowCurrentTask, ShowTaskIsCompleted, SetCurrentTaskIndex,
             ShowStartingText, ShowEndingText, HideStartEndText, ShowPhoneUp, ShowPhoneDown)

 private:
  engine::Routine TickTask(int task, int nextTask);
  engine::Routine RaisePhone();
  engine::Routine LowerPhone();
  void BringPhone();
  void ShowTask(const std::string& text, const List<std::string>& pictures, int task);
  void OnTaskShown(int task);
  void CloseStartingText();
  void CloseEndingText();
  void OpenSpotDifference();
  std::map<int, engine::RoutineHandle> ticking;  // by task
  engine::RoutineHandle phone;                   // shows the open task, and goes
};

}  // namespace QM_Common
