/*
 * Runs a level scene from loading to teardown. Creation works out which level the player is in,
 * opens that level's save record and links the scene's managers. Enabling then shows the saved
 * room and has the managers restore themselves, so it relies on the record and links being ready.
 * From then on rooms are switched by one index into two lists, BGs and ZoomShots, and each change
 * of room or story marker goes straight into the shared SaveManager::LevelData and is saved.
 * Requests for close-ups, panels, captions and ads are passed on to whoever handles them.
 */
#include "level/BaseLevelManager.h"

#include <algorithm>
#include <cctype>
#include <map>

#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Renderer.h"
#include "engine/Report.h"
#include "engine/Scenes.h"
#include "engine/Time.h"
#include "engine/Tween.h"
#include "level/AudioManager.h"
#include "level/QMAudioManager.h"
#include "level/SaveManager.h"
#include "level/SceneFacts.h"
#include "level/bag/InventoryManager.h"
#include "level/bag/InventoryObjectManager.h"
#include "level/hints/BaseHintManager.h"
#include "level/hud/CurrentActiveChallenge.h"
#include "level/hud/GetTopInLeaderBoard.h"
#include "level/hud/MainContainerLevelManager.h"
#include "level/hud/ProgressManager.h"
#include "level/hud/TimerManager.h"
#include "level/hunts/BaseHiddenObjectManager.h"
#include "level/puzzles/SolvingHintPanelManager.h"
#include "level/story/AlphaTextManager.h"
#include "level/story/AnimationController.h"
#include "level/story/AnimationManager.h"
#include "level/story/TaskManager.h"
#include "level/views/InnerPanelManager.h"
#include "level/views/QMScrollRect.h"
#include "level/views/ZoomShotManager.h"
#include "state/DataManager.h"
#include "state/LocalizationManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(QM_Common::BaseLevelManager)

namespace QM_Common {

using UTF::UtilityClass::CheckCanPlayInterstitialAd;
using UTF::UtilityClass::isIntertitialAdsAvailable;
using ZARN_QOX::CurrentActiveChallenge;
using ZARN_QOX::DataManager;

// Searches just when the reference is empty, so a level named by the scene file is kept and
// repeated calls cost nothing once one is found.
void FindLevel(Ref<BaseLevelManager>& level) {
  if (!level) level = engine::Scenes::Find<BaseLevelManager>();
}

// Start

// What fails in one manager costs none of the others.
template <class Manager>
static void Ask(const Ref<Manager>& manager, void (Manager::*call)()) {
  // An empty reference is skipped, so a scene may do without any manager that is asked this way.
  if (manager) engine::Guarded(manager.Get(), "start of the level", [&] { ((*manager).*call)(); });
}

// Whoever has loaded the scene of a level: the player's record knows which one it is, and its texts are there.
static void Enter(std::string_view scene) {
  // The scene counts as a level only if its name is this beginning followed by a whole number, so
  // an ending of 46 gives level 46. For another scene the record stays as it was, and OnCreated
  // goes on with the level and category already in it.
  const std::string_view beginning = UTF::UtilityData::sceneName;
  int level = 0;
  if (!scene.starts_with(beginning) || !engine::ReadWhole(scene.substr(beginning.size()), level)) return;
  ZARN_QOX::GameData& record = DataManager::PlayerRecord();
  record.CurrentLevel = level;
  record.isPlayerInLevel = 1;  // whichever way led here
  // OnCreated copies this into FolderName, which names the save folder, so it has to be set before
  // the level's record is opened.
  record.CurrentLevelCategory =
      static_cast<ZARN_QOX::EnumLevelCategory>(UTF::UtilityClass::GetCategoryFromLevelNumber(level));
  // A currentLanguage of 0 or below is raised to 1: 0 loads the texts of language 1, while 3 stays
  // 3.
  ZARN_QOX::LocalizationManager::LoadLevelTexts(std::max(record.currentLanguage, 1), level);
}

// The order matters. Enter settles the category, FolderName is taken from it, and the save record
// is looked for in that folder. The managers are linked before they are asked to set themselves
// up, because Ask passes over an empty reference silently.
void BaseLevelManager::OnCreated() {
  Enter(Owner().GetScene().name);
  const ZARN_QOX::GameData& record = DataManager::PlayerRecord();
  FolderName = record.CurrentLevelCategory;
  UTF::UtilityClass::AnalyticsLevelCategoryLevelStateEventStart(
      FolderName, UTF::UtilityClass::GetCurrentLevelNumberFromCategory(record));
  LoadCurrentLevelSaveData();
  SetClassReferences();
  Ask(ZoomShotManager, &QM_Common::ZoomShotManager::SetUpZoomShotManager);
  Ask(AnimationManager, &QM_Common::AnimationManager::SetUpAnimationManager);
  Ask(InnerPanelManager, &QM_Common::InnerPanelManager::SetUpInnerPanelManager);
  Ask(InventoryObjectManager, &QM_Common::InventoryObjectManager::SetUpInventoryObjectManager);
}

// The folder carries the name registered for the enum value, so changing that name changes where
// existing saves are looked for.
std::string BaseLevelManager::GetFolderName() const {
  return std::string(engine::TypeOf<ZARN_QOX::EnumLevelCategory>().NameOf(FolderName));
}

// Passes only the place to write to. The content is the shared LevelData, so change that first and
// call this afterwards.
void BaseLevelManager::Save() const { SaveManager::SaveLevelData(GetFolderName(), CurrentLevelName); }

void BaseLevelManager::LoadCurrentLevelSaveData() {
  SaveManager::OpenLevel(*this);
  const std::string folder = GetFolderName();
  SaveManager::MakeFolder(folder);
  // A record in memory that already carries this level's name is taken as loaded: the file is not
  // read again and nothing is written.
  if (SaveManager::LevelData.currentLevelName == CurrentLevelName) return;
  SaveManager::LoadLevelData(folder, CurrentLevelName);
  // This is the name the test above compares next time. Without it the record would be read from
  // its file again and replace what is in memory.
  SaveManager::LevelData.currentLevelName = CurrentLevelName;
  Save();
}

// Fills in the managers that the scene file left empty. One that the scene names is not searched
// for and keeps the BaseLevelManager it already has.
void BaseLevelManager::SetClassReferences() {
  const auto find = [](auto& field) {
    using T = std::remove_reference_t<decltype(*field)>;
    // False means there is nothing left to link: the field was filled before, or the scene has no
    // such manager. True comes only from a fresh find.
    if (field) return false;
    field = engine::Scenes::Find<T>();
    return static_cast<bool>(field);
  };
  const auto link = [&](auto& field) {
    if (find(field)) field->BaseLevelManager = this;
  };
  link(ZoomShotManager);
  link(InventoryObjectManager);
  link(AnimationManager);
  link(InnerPanelManager);
  link(TaskManager);
  link(TimerManager);
  link(ProgressManager);
  link(MainContainerLevelManager);
  link(BaseHintManager);
  link(BaseHiddenObjectManager);
  // These three are looked up without being given a reference back to the level.
  find(AlphaTextManager);
  find(InventoryManager);
  find(SolvingHintPanelManager);
}

void BaseLevelManager::OnEnabled() {
  // Comes before the managers restore themselves, so the saved room is in place when close-ups and
  // panels load their state.
  LoadSaveData();
  Ask(BaseHintManager, &QM_Common::BaseHintManager::LoadFromSaveData);
  Ask(ZoomShotManager, &QM_Common::ZoomShotManager::LoadZoomShotSaveData);
  Ask(InnerPanelManager, &QM_Common::InnerPanelManager::LoadInnerShotSaveData);
  Ask(AnimationManager, &QM_Common::AnimationManager::LoadAnimationSaveData);
  Ask(InventoryObjectManager, &QM_Common::InventoryObjectManager::LoadInventoryObjectSaveData);
  Ask(ProgressManager, &QM_Common::ProgressManager::InitLevelProgress);
  Ask(TaskManager, &QM_Common::TaskManager::LoadTaskSaveData);
  // With pinch zoom the level listens to the scroll views. Without it the level enlarges the room
  // itself, and so listens to the close-ups opening and closing.
  if (HasBGPinchZoom) {
    SetUpQMScrollRect();
  } else if (ZoomShotManager) {
    ZoomShotManager->OnZoomShotOpening.Add(this, &BaseLevelManager::OnZoomShotOpening);
    ZoomShotManager->OnZoomShotClosing.Add(this, &BaseLevelManager::OnZoomShotClosing);
    ZoomShotManager->OnZoomShotOpenNew.Add(this, &BaseLevelManager::OnZoomShotOpenNow);
    ZoomShotManager->OnZoomShotCloseNow.Add(this, &BaseLevelManager::OnZoomShotCloseNow);
  }
}

void BaseLevelManager::LoadSaveData() {
  CurrentBGIndex = SaveManager::LevelData.currentBGIndex;
  // The index must fit both lists. With three rooms a saved 3 falls back to 0, and ActivateBG then
  // writes that 0 into the record.
  if (!BGs.IsIndex(CurrentBGIndex) || !ZoomShots.IsIndex(CurrentBGIndex)) CurrentBGIndex = 0;
  // CurrentBGIndex already equals the index passed, so ActivateBG sees no change of room: it
  // closes no close-up and leaves the scale alone. HasStarted is still false when a level first
  // loads, so no walking sound is heard.
  ChangeToBG(CurrentBGIndex, false);
}

void BaseLevelManager::OnFirstFrame() {
  SetFullScreenCanvasState(false);
  SetAnimationCanvasState(false);
  SetInventoryCanvasState(false);
  CanShowHint = true;
  // Holds as long as the level does; OnDestroyed goes back to the usual rate.
  engine::Time::SetFrameRate(90);
  CallLater(&BaseLevelManager::PlayWaitingSteps, 0);
}

// Steps of the rooms that wait to be played begin when all first frames have run: a level script may have armed some.
void BaseLevelManager::PlayWaitingSteps() {
  // Set before the early return, so that a scene without an AnimationManager also gets its walking
  // sound from here on.
  HasStarted = true;
  if (!AnimationManager) return;
  for (const Animations& animation : AnimationManager->Animations)
    if (const auto& controller = animation.AnimationsControllerScript;
        controller && controller->IsBG && controller->IsLive())
      controller->PlayWaitingSteps();
}

void BaseLevelManager::OnDisabled() {
  // Takes the same branch as OnEnabled, so HasBGPinchZoom must not change while the level is
  // enabled, or handlers would stay behind on the other side.
  if (HasBGPinchZoom) {
    RemoveQMScrollRect();
  } else if (ZoomShotManager) {
    ZoomShotManager->OnZoomShotOpening.Remove(this);
    ZoomShotManager->OnZoomShotClosing.Remove(this);
    ZoomShotManager->OnZoomShotOpenNew.Remove(this);
    ZoomShotManager->OnZoomShotCloseNow.Remove(this);
  }
}

void BaseLevelManager::OnDestroyed() { engine::Time::SetFrameRate(engine::Time::usualFrameRate); }

void BaseLevelManager::SetUpQMScrollRect() {
  for (const auto& view : QMScrollRects)
    if (view) view->OnPinchZoom.Add(this, &BaseLevelManager::HideHintGameObject);
}
void BaseLevelManager::RemoveQMScrollRect() {
  for (const auto& view : QMScrollRects)
    if (view) view->OnPinchZoom.Remove(this);
}
void BaseLevelManager::HideHintGameObject() {
  if (BaseHintManager) BaseHintManager->HideHintGameObject();
}

// Rooms

void BaseLevelManager::ChangeToBG(int index, bool useEffect) {
  // ActivateBG indexes both lists without asking, so an index missing from either one is ignored
  // here.
  if (!BGs.IsIndex(index) || !ZoomShots.IsIndex(index)) return;
  // The bool picks the overload with CanUseAnim, so the panel closes without its animation; a
  // float would pick the one with a delay. The flag stands in for a test of the manager, so it may
  // be true only in a level that has one. The same goes for the close-ups below.
  if (IsInInnerPanel) InnerPanelManager->CloseCurrentInnerPanel(false);  // a riddle may wait beneath it
  if (IsInZoomShot) ZoomShotManager->CloseAllZoomShots(false);
  // Silent while a level is being restored and when the room asked for is already the current one.
  if (HasStarted && index != CurrentBGIndex) QMAudioManager::Play(&QMAudioManager::WalkSound);
  if (useEffect)
    Start(ShowChangeBGEffect(index));
  else
    ActivateBG(index);
}

// For half a second the full-screen object stops the pointer, and CurrentBGIndex still names the
// old room. The index was checked by ChangeToBG before the routine started. Nothing waits between
// taking the object away and switching the room.
engine::Routine BaseLevelManager::ShowChangeBGEffect(int index) {
  SetFullScreenCanvasState(true);
  co_await engine::Seconds(0.5f);
  SetFullScreenCanvasState(false);
  ActivateBG(index);
}

void BaseLevelManager::ActivateBG(int index) {
  // A close-up of the old room that was opened during the fade goes with it; one of the new room stays.
  if (const auto open = ZoomShotManager ? ZoomShotManager->OpenedZoomShot : nullptr;
      open && index != CurrentBGIndex && open->ZoomShotObject->IsActive())
    ZoomShotManager->CloseAllZoomShots(false);
  // Everything is hidden first, so the switch does not depend on which room was shown before.
  for (const auto& room : BGs) SetShown(room, false);
  for (const auto& layer : ZoomShots) SetShown(layer, false);
  // Has to come before CurrentBGIndex changes, because SetRoomScale works on the current room.
  // Going from room 0 to room 2, it is room 0 that returns to scale 1.
  if (!HasBGPinchZoom && index != CurrentBGIndex) SetRoomScale(1);  // that close-up has enlarged the room that is left
  CurrentBGIndex = index;
  BGs[index]->Activate(true);
  ZoomShots[index]->Activate(true);
  // LoadSaveData reads this back, so the player returns to the room last entered.
  SaveManager::LevelData.currentBGIndex = index;
  Save();
  if (HasBGPinchZoom) RevertQMScrollRectScale();
  // ExpectViews looks up the current room when it runs, so after two quick changes it prepares the
  // views of the later room.
  CallLater(&BaseLevelManager::ExpectViews, 0.5f);  // the room itself comes first
}

// With both open the panel is the answer, since a close-up may wait beneath it.
Ref<Object> BaseLevelManager::OpenView() const {
  if (InnerPanelManager && InnerPanelManager->OpenedInnerPanel) return InnerPanelManager->OpenedInnerPanel->InnerPanel;
  if (ZoomShotManager && ZoomShotManager->OpenedZoomShot) return ZoomShotManager->OpenedZoomShot->ZoomShotObject;
  return {};
}

// Looks one step ahead: it gathers the close-ups and panels whose trigger button lies below the
// current room or below the open close-up. Views that open from those are left for a later call.
// CurrentBGIndex must name an existing room, which ActivateBG has seen to before it schedules
// this.
void BaseLevelManager::ExpectViews() {
  std::vector<const Object*> views;
  const auto expect = [&](const Object& shown) {
    // A view without a trigger button cannot be tied to what is shown and is left out.
    const auto opensFrom = [&](const View& view) {
      return view.TriggerButton && view.TriggerButton->Owner().IsBelow(shown);
    };
    if (ZoomShotManager)
      for (const QM_Common::ZoomShots& closeUp : ZoomShotManager->ZoomShots)
        if (opensFrom(closeUp) && closeUp.ZoomShotObject) views.push_back(closeUp.ZoomShotObject.Get());
    if (InnerPanelManager)
      for (const InnerPanels& panel : InnerPanelManager->InnerPanels)
        if (opensFrom(panel) && panel.InnerPanel) views.push_back(panel.InnerPanel.Get());
  };
  if (ZoomShotManager) {
    if (const auto& frame = ZoomShotManager->ZoomShotFramePanel.framePanel) views.push_back(frame.Get());
    if (const auto open = ZoomShotManager->OpenedZoomShot) expect(*open->ZoomShotObject);
  }
  expect(*BGs[CurrentBGIndex]);
  engine::Renderer::Expect(views);
  engine::Renderer::DrawAsOne(*BGs[CurrentBGIndex]);
}

void BaseLevelManager::RevertQMScrollRectScale() {
  if (!HasBGPinchZoom) return;
  for (const auto& view : QMScrollRects)
    if (view) view->RevertPinchZoom();
}

// The room grows a little behind an open close-up.
void BaseLevelManager::ScaleRoom(float scale) {
  if (!BGs.IsIndex(CurrentBGIndex)) return;
  // True for the quarter second of the tween, whose end clears it. Without a valid current room
  // neither the flag nor the scale changes.
  IsInZoomShotProcess = true;
  engine::Tweens::Scale(*BGs[CurrentBGIndex], scale, 0.25f).Then(this, [this] { IsInZoomShotProcess = false; });
}
void BaseLevelManager::OnZoomShotOpening() { ScaleRoom(1.2f); }
void BaseLevelManager::OnZoomShotClosing() { ScaleRoom(1); }
void BaseLevelManager::SetRoomScale(float scale) {
  if (!BGs.IsIndex(CurrentBGIndex)) return;
  // A tween still running would go on overwriting the scale set below, so it is stopped first. The
  // flag is then cleared here instead of relying on the end of that tween.
  engine::Tweens::KillAll(*BGs[CurrentBGIndex]);
  IsInZoomShotProcess = false;
  BGs[CurrentBGIndex]->SetLocalScale(scale);
}
// Ends at the same scales as the animated pair, 1.2 for open and 1 for closed, but at once.
void BaseLevelManager::OnZoomShotOpenNow() { SetRoomScale(1.2f); }
void BaseLevelManager::OnZoomShotCloseNow() { SetRoomScale(1); }

// What lies over the room. The last one to change decides about the music.

void BaseLevelManager::ChangeBGAudioVolume(bool value) {
  for (const auto& music : BGAudioManagers)
    if (music) music->ChangeBGMusicVolume(value);
}
void BaseLevelManager::SetIsInZoomShot(bool value) {
  IsInZoomShot = value;
  ChangeBGAudioVolume(value);
}
void BaseLevelManager::SetIsInInnerPanel(bool value) {
  IsInInnerPanel = value;
  ChangeBGAudioVolume(value);
}
// The four flags are not combined: leaving the settings page above an open close-up passes false
// to the music although IsInZoomShot is still true.
void BaseLevelManager::SetIsInSettingsPage(bool value) {
  IsInSettingsPage = value;
  ChangeBGAudioVolume(value);
}
void BaseLevelManager::SetIsInStorePage(bool value) {
  IsInStorePage = value;
  ChangeBGAudioVolume(value);
}
void BaseLevelManager::SetFullScreenCanvasState(bool value) { SetShown(FullScreenCanvasGameObject, value); }
void BaseLevelManager::SetAnimationCanvasState(bool value) { SetShown(AnimationCanvasGameObject, value); }
void BaseLevelManager::SetInventoryCanvasState(bool value) { SetShown(InventoryCanvasGameObject, value); }
// There is no flag of its own for this. A step counts as playing while the animation object is
// switched on, so SetAnimationCanvasState decides the answer; a scene without that object gives
// false.
bool BaseLevelManager::IsPlayingStep() const {
  return AnimationCanvasGameObject && AnimationCanvasGameObject->IsSetActive();
}

void BaseLevelManager::DoNextOnComplete(QM_Common::DoNextOnComplete next, int nextID, float delayTime) {
  // Only the two cases that open something use nextID, while all four use the delay. A value
  // without a case does nothing. The manager a case names must exist, as it is not tested here.
  switch (next) {
    case DoNext::CloseZS:
      return ZoomShotManager->CloseCurrentZoomShot(delayTime);
    case DoNext::OpenZS:
      return ZoomShotManager->OpenNewZoomShot(nextID, delayTime);
    case DoNext::CloseIP:
      // delayTime is a float, which picks the overload with a delay and not the one with
      // CanUseAnim.
      return InnerPanelManager->CloseCurrentInnerPanel(delayTime);
    case DoNext::OpenIP:
      return InnerPanelManager->OpenNewInnerPanel(nextID, delayTime);
    default:
      return;
  }
}

// Captions

void BaseLevelManager::ShowAlphaText(std::string text) { AlphaTextManager->ShowAlphaText(std::move(text)); }
void BaseLevelManager::ShowAlphaTextOnce(std::string text) { ShowAlphaText(std::move(text)); }
void BaseLevelManager::ShowAlphaTextHeld(std::string text) { AlphaTextManager->ShowAlphaTextHeld(std::move(text)); }
void BaseLevelManager::HideAlphaText() { AlphaTextManager->HideAlphaText(); }
// May be called in a scene without an AlphaTextManager; the other caption calls need one.
void BaseLevelManager::DropAlphaText() {
  if (AlphaTextManager) AlphaTextManager->Drop();
}

// Story markers

void BaseLevelManager::AddCustomStringToSaveData(std::string customValue) {
  // Saves only when AddOnce reports a change, so repeating a marker costs no writing.
  if (SaveManager::LevelData.customSave.AddOnce(customValue)) Save();
}
void BaseLevelManager::RemoveCustomStringFromSaveData(std::string customValue) {
  if (SaveManager::LevelData.customSave.Remove(customValue)) Save();
}

// What the scene asks of the game around it

void BaseLevelManager::OnShowTaskAd() { Start(ShowInterstitialAdIfAllowed()); }

engine::Routine BaseLevelManager::ShowInterstitialAdIfAllowed() {
  if (CurrentActiveChallenge::IsInChallenge || !CheckCanPlayInterstitialAd() || !isIntertitialAdsAvailable()) co_return;
  // Listeners hear of the ad one and a half seconds before it is played.
  if (DataManager::Instance) DataManager::Instance->OnShowInLevelAd.Raise();
  co_await engine::Seconds(1.5f);
  UTF::UtilityClass::PlayInterstitialAdInLevel();
}

void BaseLevelManager::OnShowLeaderboard() {
  if (CurrentActiveChallenge::IsInChallenge || !DataManager::Instance) return;
  const int level = DataManager::PlayerRecord().CurrentLevel;
  if (!DataManager::Instance->GetIsFirstTaskAlreadyShownTask(level)) return;
  // The level is marked even if the scene has no getTopInLeaderBoard to show anything.
  DataManager::Instance->SetFirstTaskShown(level);
  if (getTopInLeaderBoard) getTopInLeaderBoard->Loadtop3Player();
}

// Rules for scene files

void BaseLevelManager::Check(engine::Report& report) const {
  const SceneFacts facts(*this, report);
  // Taking an unsigned char matters: std::isalnum is undefined for negative values, which a plain
  // char can hold for letters outside ASCII.
  const auto fits = [](unsigned char letter) { return std::isalnum(letter) || letter == '_' || letter == '-'; };
  if (CurrentLevelName.empty() || !std::ranges::all_of(CurrentLevelName, fits))
    report.Problem("CurrentLevelName", "names files: letters, digits, _ and - only");
  // Static, so the names collect over all scenes checked in one run. emplace leaves an existing
  // entry alone and returns it: if QM_1 and QM_2 both use the name Attic, the second one checked
  // finds the first and is reported. Checking one scene twice finds its own name and reports
  // nothing.
  static std::map<std::string, std::string> levels;  // of the chapter, by name
  if (const std::string& scene = Owner().GetScene().name; scene.starts_with("QM_"))
    if (const std::string& other = levels.emplace(CurrentLevelName, scene).first->second; other != scene)
      report.Problem("CurrentLevelName", "is also that of " + other + ": they would share their saves");
  // One index serves both lists. With three rooms and two layers, ChangeToBG would ignore room 2.
  facts.MustBeAsLong("ZoomShots", ZoomShots.Count(), "BGs", BGs.Count());
  // Climbs from the manager's object through its parents, since one parent switched off is enough
  // to stop it. The first such object is reported and ends the climb. A manager the scene lacks
  // passes.
  const auto mustBeActive = [&](const engine::Component* manager) {
    for (const Object* object = manager ? &manager->Owner() : nullptr; object; object = object->Parent())
      if (!object->IsSetActive()) return report.Problem(object->Path() + " is off, and with it a manager of the level");
  };
  mustBeActive(facts.Find<QM_Common::ZoomShotManager>());
  mustBeActive(facts.Find<QM_Common::InventoryObjectManager>());
  mustBeActive(facts.Find<QM_Common::AnimationManager>());
  mustBeActive(facts.Find<QM_Common::InnerPanelManager>());
  mustBeActive(facts.Find<QM_Common::TaskManager>());
  mustBeActive(facts.Find<QM_Common::TimerManager>());
  mustBeActive(facts.Find<QM_Common::ProgressManager>());
  mustBeActive(facts.Find<QM_Common::AlphaTextManager>());
  mustBeActive(facts.Find<QM_Common::InventoryManager>());
  // Reports while checking what ChangeToBG would silently ignore in play.
  for (const SceneFacts::Call& call : facts.CallsOf(*this))
    if (call.operation == "ChangeToBG" && !BGs.IsIndex(call.Number(0))) facts.Problem(call, "there is no such room");
}

}  // namespace QM_Common
