#pragma once
#include "engine/Component.h"
#include "level/Names.h"
#include "level/story/InteractionState.h"
#include "state/LevelData.h"

namespace QM_Common {

// The root of every level scene: it opens the level's record, brings the managers together and has each restore itself,
// switches rooms, and keeps what the story has reached.
class BaseLevelManager : public engine::Component {
 public:
  static constexpr int Order = -500;  // clock, hints and scripts read FolderName

  std::string CurrentLevelName;  // of its files; unique in the chapter and never changed
  ZARN_QOX::EnumLevelCategory FolderName = ZARN_QOX::QM1;
  Ref<QM_Common::ZoomShotManager> ZoomShotManager;
  Ref<QM_Common::InventoryObjectManager> InventoryObjectManager;
  Ref<QM_Common::AnimationManager> AnimationManager;
  Ref<QM_Common::InnerPanelManager> InnerPanelManager;
  Ref<QM_Common::TaskManager> TaskManager;
  Ref<QM_Common::TimerManager> TimerManager;
  Ref<QM_Common::ProgressManager> ProgressManager;
  Ref<QM_Common::AlphaTextManager> AlphaTextManager;
  Ref<QM_Common::MainContainerLevelManager> MainContainerLevelManager;
  Ref<QM_Common::BaseHintManager> BaseHintManager;
  Ref<QM_Common::InventoryManager> InventoryManager;
  Ref<QM_Common::BaseHiddenObjectManager> BaseHiddenObjectManager;
  Ref<QM_Common::SolvingHintPanelManager> SolvingHintPanelManager;
  bool IsInZoomShot = false, IsInInnerPanel = false, IsInSettingsPage = false, IsInStorePage = false;
  bool IsInZoomShotProcess = false;  // the room is growing or shrinking
  bool CanShowHint = false;
  // Stop the pointer: everywhere, while a step plays, on the bar while an item moves
  Ref<Object> FullScreenCanvasGameObject, AnimationCanvasGameObject, InventoryCanvasGameObject;
  Event<> OnZoomShotFullyOpened, OnLevelCompleted;
  List<Ref<AudioManager>> BGAudioManagers;
  List<Ref<Object>> BGs;        // the rooms
  List<Ref<Object>> ZoomShots;  // the layer of each room's close-ups
  bool HasBGPinchZoom = false;
  List<Ref<QMScrollRect>> QMScrollRects;
  int CurrentBGIndex = 0;
  bool HasStarted = false;  // all first frames have run: waiting steps of the rooms may play
  Ref<ZARN_QOX::GetTopInLeaderBoard> getTopInLeaderBoard;

  std::string GetFolderName() const;  // "QM46"
  void Save() const;                  // the level's record
  void AddCustomStringToSaveData(std::string customValue);
  void RemoveCustomStringFromSaveData(std::string customValue);
  void ChangeToBG(int index) { ChangeToBG(index, true); }
  void ChangeToBG(int index, bool useEffect);
  Ref<Object> OpenView() const;  // a close-up or panel, or none
  void ExpectViews();            // so that the views which open from what is shown now open without a hitch
  void DoNextOnComplete(QM_Common::DoNextOnComplete doNextOnComplete, int nextID, float delayTime);
  void ChangeBGAudioVolume(bool value);  // true: quieter
  void RevertQMScrollRectScale();
  void SetIsInZoomShot(bool value);
  void SetIsInInnerPanel(bool value);
  void SetIsInSettingsPage(bool value);
  void SetIsInStorePage(bool value);
  void SetIsInZoomShotProcess(bool value) { IsInZoomShotProcess = value; }
  bool GetIsInZoomShot() const { return IsInZoomShot; }
  bool GetIsInInnerPanel() const { return IsInInnerPanel; }
  bool GetIsInSettingsPage() const { return IsInSettingsPage; }
  bool GetIsInStorePage() const { return IsInStorePage; }
  bool GetIsInZoomShotProcess() const { return IsInZoomShotProcess; }
  bool GetCanShowHint() const { return CanShowHint; }
  void SetCanShowHint(bool value) { CanShowHint = value; }
  void SetFullScreenCanvasState(bool value);
  void SetAnimationCanvasState(bool value);
  void SetInventoryCanvasState(bool value);
  bool IsPlayingStep() const;
  void HideHintGameObject();
  void ShowAlphaText(std::string text);
  void ShowAlphaTextOnce(std::string text);
  void ShowAlphaTextHeld(std::string text);
  void HideAlphaText();
  void DropAlphaText();  // at once
  void OnShowTaskAd();
  engine::Routine ShowInterstitialAdIfAllowed();
  void OnShowLeaderboard();
  void Debug_CompleteLevel() { OnLevelCompleted.Raise(); }

  void OnCreated() override;
  void OnEnabled() override;
  void OnFirstFrame() override;
  void OnDisabled() override;
  void OnDestroyed() override;

  void Check(engine::Report& report) const;

  FIELDS(CurrentLevelName, ZoomShotManager, InventoryObjectManager, AnimationManager, InnerPanelManager, TaskManager,
         TimerManager, ProgressManager, AlphaTextManager, MainContainerLevelManager, BaseHintManager, InventoryManager,
         BaseHiddenObjectManager, SolvingHintPanelManager, FullScreenCanvasGameObject, AnimationCanvasGameObject,
         InventoryCanvasGameObject, BGAudioManagers, BGs, ZoomShots, HasBGPinchZoom, QMScrollRects, getTopInLeaderBoard)
  // The root finds its managers by itself.
  OPTIONAL(ZoomShotManager, InventoryObjectManager, AnimationManager, InnerPanelManager, TaskManager, TimerManager,
           ProgressManager, AlphaTextManager, MainContainerLevelManager, BaseHintManager, InventoryManager,
           BaseHiddenObjectManager, SolvingHintPanelManager, getTopInLeaderBoard)
  OPERATIONS(AddCustomStringToSaveData, RemoveCustomStringFromSaveData, ChangeToBG, DoNextOnComplete,
             ChangeBGAudioVolume, RevertQMScrollRectScale, SetCanShowHint, SetFullScreenCanvasState, ShowAlphaText,
             ShowAlphaTextOnce, ShowAlphaTextHeld, HideAlphaText, OnShowTaskAd, OnShowLeaderboard, Debug_CompleteLevel)

 private:
  using DoNext = QM_Common::DoNextOnComplete;
  void LoadCurrentLevelSaveData();
  void SetClassReferences();
  void LoadSaveData();
  void SetUpQMScrollRect();
  void RemoveQMScrollRect();
  engine::Routine ShowChangeBGEffect(int index);
  void ActivateBG(int index);
  void OnZoomShotOpening();
  void OnZoomShotClosing();
  void OnZoomShotOpenNow();
  void OnZoomShotCloseNow();
  void PlayWaitingSteps();
  void ScaleRoom(float scale);
  void SetRoomScale(float scale);
};

// For the many classes whose scenes need not name the level's root.
void FindLevel(Ref<BaseLevelManager>& level);

}  // namespace QM_Common
