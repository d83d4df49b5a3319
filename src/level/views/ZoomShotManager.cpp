/*
 * Opens a close-up with its frame from the button that was clicked and flies both back when it
 * closes. Clicks and calls by id meet in OnZoomShotButtonClicked, which makes way for the new one
 * and hands it to Open; FinishOpening and FinishClosing do what has to wait for the end of a
 * flight. OpenedZoomShot is the one on screen, and a close-up that waits under a panel is kept in
 * beneath instead. Progress goes into SaveManager::LevelData and is read back on loading.
 * NewZoomShotManager adds a stack, so that closing leads back to the close-up before.
 */
#include "level/views/ZoomShotManager.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Report.h"
#include "level/BaseLevelManager.h"
#include "level/QMAudioManager.h"
#include "level/SceneFacts.h"
#include "level/bag/InventoryObjectManager.h"
#include "level/hints/BaseHintManager.h"
#include "level/puzzles/SolvingManager.h"
#include "level/views/InnerPanelManager.h"
#include "state/BaseQMCommonClass.h"

COMPONENT(QM_Common::ZoomShotManager)
COMPONENT(QM_Common::NewZoomShotManager)

namespace QM_Common {

using ZoomShot = Shared<QM_Common::ZoomShots>;

// Start

void ZoomShotManager::SetUpZoomShotManager() {
  for (int i = 0; i < ZoomShots.Count(); ++i) {
    const ZoomShot zoomShot = ZoomShots.Share(i);
    engine::Guarded(this, "close-up", [&] {
      zoomShot->TriggerButton->click.Add(this, [this, zoomShot] { OnZoomShotButtonClicked(zoomShot); });
      // Without a place of its own, a close-up flies back to its button.
      if (!zoomShot->OriginTransform) zoomShot->OriginTransform = zoomShot->TriggerButton->Owner();
    });
  }
  engine::Guarded(this, "frame", [this] { SetUpFrame(); });
}

void ZoomShotManager::SetUpFrame() {
  ZoomShotFramePanel.closeButton->click.Add(this, &ZoomShotManager::OnZoomShotCloseButtonClicked);
  // The frame's close button sits a little differently in three of the levels.
  const auto place = [this]() -> engine::Vector3 {
    switch (BaseLevelManager->FolderName) {
      case ZARN_QOX::QM7:
        return {440, 280};
      case ZARN_QOX::QM11:
        return {450, 310};
      case ZARN_QOX::QM43:
        return {475, 325};
      default:
        return {460, 300};
    }
  };
  ZoomShotFramePanel.closeButton->Owner().SetLocalPosition(place());
}

// The order matters: an id that was both added and removed ends up unclickable, because removals
// come second. Clues come last, so what they turned on is clickable whatever the two lists say.
void ZoomShotManager::LoadZoomShotSaveData() {
  const LevelData saved = SaveManager::LevelData;
  for (int id : saved.addZoomShotClick)
    if (const ZoomShot zoomShot = FindZoomShot(id)) zoomShot->CanClick = true;
  for (int id : saved.removeZoomShotClick)
    if (const ZoomShot zoomShot = FindZoomShot(id)) zoomShot->CanClick = false;
  if (const auto& hints = BaseLevelManager->BaseHintManager)
    for (int id : saved.JSONNewHintShown)
      if (const auto hint = hints->GetHintClueObject(id)) hint->IsOpenedZS = true;
  for (const JSONIntKeyListValue& clue : saved.JSONZoomClickEnable)
    if (const ZoomShot zoomShot = FindZoomShot(clue.key)) RestoreClue(*zoomShot, clue.values);
}

ZoomShot ZoomShotManager::FindZoomShot(int id) const {
  return ZoomShots.Find([id](const View& view) { return view.UniqueID == id; });
}
ZoomShot ZoomShotManager::FindZoomShot(std::string_view name) const {
  return ZoomShots.Find([name](const View& view) { return view.Name == name; });
}

void ZoomShotManager::SetBusy(bool value) {
  // Blocking the pointer doesn't reach calls from code, and the frame's button has its own flag,
  // which OnZoomShotCloseButtonClicked tests.
  Block(value);
  ZoomShotFramePanel.canClick = !value;
}

// Opening

void ZoomShotManager::OnZoomShotButtonClicked(ZoomShot zoomShot) {
  // CanClick comes first, so that a click on a locked close-up doesn't cut short the flight on its
  // way. A request that has to wait passes through here again and is tested anew.
  if (!zoomShot->CanClick || !MakeWay([this, zoomShot] { OnZoomShotButtonClicked(zoomShot); })) return;
  // One that lacks them throws here, before it replaces the open one.
  (void)*zoomShot->TriggerButton;
  (void)*zoomShot->ZoomShotObject;
  InOneGo([&] { Open(zoomShot); });
}

void ZoomShotManager::Open(const ZoomShot& zoomShot) {
  // Brings back a close-up that waits under a panel, so that it is OpenedZoomShot again and gets
  // hidden below like any other.
  TakeFromBeneath();
  if (BaseLevelManager->IsInInnerPanel) BaseLevelManager->InnerPanelManager->CloseCurrentInnerPanel();
  if (OpenedZoomShot) OpenedZoomShot->SetZoomShotState(false);  // it makes room at once and does not count as closed
  zoomShot->SetZoomShotState(true);
  ZoomShotFramePanel.SetFramePanelState(true);
  OpenedZoomShot = zoomShot;
  BaseLevelManager->SetIsInZoomShot(true);
  // Lifted again in FinishOpening after a flight, or a few lines below without one.
  SetBusy(true);
  Object &view = *zoomShot->ZoomShotObject, &frame = *ZoomShotFramePanel.framePanel;
  // Only the animated way goes on to FinishOpening, where the clue is taken and the hint marked.
  // Listeners of either way are called within InOneGo, so a close-up they ask for opens after this
  // one is done.
  if (CanPlayOpenCloseAnimation) {
    const engine::Vector3 from = zoomShot->TriggerButton->Owner().Position();
    FlyIn(view, from, ZoomShotAnimationDuration, ZoomShotAnimationType);
    FlyIn(frame, from, ZoomShotAnimationDuration, ZoomShotAnimationType);
    WhenThere([this] { FinishOpening(); });
    OnZoomShotOpening.Raise();
  } else {
    Centre(view);
    Centre(frame);
    OnZoomShotOpenNew.Raise();
    SetBusy(false);
    zoomShot->OnZoomShotOpened.Raise();
    BaseLevelManager->OnZoomShotFullyOpened.Raise();
  }
  PlaySound(&QMAudioManager::PlayZoomShotOpenSound, ZoomShotAudioManager, 0);
}

// Runs within InOneGo: a listener that opens or closes something is put off, and OpenedZoomShot
// stays the same for the steps that follow.
void ZoomShotManager::FinishOpening() {
  Centre(*OpenedZoomShot->ZoomShotObject);
  Centre(*ZoomShotFramePanel.framePanel);
  SetBusy(false);
  BaseLevelManager->OnZoomShotFullyOpened.Raise();
  // Before the close-up's own event, so that its listeners find the newly unlocked close-ups
  // clickable.
  FindZSandActive(OpenedZoomShot->UniqueID);
  OpenedZoomShot->OnZoomShotOpened.Raise();
  MarkHintAsSeen();
  BaseLevelManager->ExpectViews();
}

void ZoomShotManager::MarkHintAsSeen() {
  const auto& hints = BaseLevelManager->BaseHintManager;
  // Nothing to do if no hint is selected or the selected one was marked before.
  if (!hints || !hints->SelectedHint || hints->SelectedHint->IsOpenedZS) return;
  hints->SelectedHint->IsOpenedZS = true;
  if (SaveManager::LevelData.JSONNewHintShown.AddOnce(hints->SelectedHint->UniqueID)) BaseLevelManager->Save();
}

// Looks the id up when the call is made, so an unknown one is reported at once and not after the
// delay.
ZoomShot ZoomShotManager::FindToOpen(int id) const {
  const ZoomShot zoomShot = FindZoomShot(id);
  if (!zoomShot) BaseQMCommonClass::ShowDebugText("NEW ZOOM SHOT VALUE IS NULL", "red", 2);
  return zoomShot;
}

void ZoomShotManager::OpenLater(int id, float delayTime, bool animated) {
  // Whether it can be clicked is tested after the delay, so a close-up unlocked in the meantime
  // does open.
  if (const ZoomShot zoomShot = FindToOpen(id))
    ViewManager::OpenLater(delayTime, animated, [this, zoomShot] { OnZoomShotButtonClicked(zoomShot); });
}

void ZoomShotManager::OpenNewZoomShot(int id) {
  if (const ZoomShot zoomShot = FindToOpen(id)) OnZoomShotButtonClicked(zoomShot);
}
void ZoomShotManager::OpenNewZoomShot(int id, float delayTime) { OpenLater(id, delayTime, true); }
// Even without a delay this opens on a later frame, while the form with the id alone opens within
// the call if nothing holds it up.
void ZoomShotManager::OpenNewZoomShot(int id, bool CanPlayAnim) { OpenLater(id, 0, CanPlayAnim); }
void ZoomShotManager::OpenNewZoomShot(int id, float delayTime, bool CanPlayAnim) {
  OpenLater(id, delayTime, CanPlayAnim);
}

// Adding and opening are the same here. They differ in NewZoomShotManager, where adding keeps the
// stack.
void ZoomShotManager::AddNewZoomShot(int id) { OpenNewZoomShot(id); }
void ZoomShotManager::AddNewZoomShot(int id, float delayTime) { OpenNewZoomShot(id, delayTime); }
void ZoomShotManager::AddNewZoomShot(int id, bool CanPlayAnim) { OpenNewZoomShot(id, CanPlayAnim); }
void ZoomShotManager::AddNewZoomShot(int id, float delayTime, bool CanPlayAnim) {
  OpenNewZoomShot(id, delayTime, CanPlayAnim);
}

// Closing

void ZoomShotManager::OnZoomShotCloseButtonClicked() {
  // A click during a flight is dropped, whereas a call to close completes the flight first.
  if (!OpenedZoomShot || !ZoomShotFramePanel.canClick) return;
  PlaySound(&QMAudioManager::PlayZoomShotCloseSound, ZoomShotAudioManager, 1);
  // The talk ends with the click and not only when the view has flown away.
  EndTalkIn(*OpenedZoomShot->ZoomShotObject);
  CloseOpenedZoomShot();
}

void ZoomShotManager::CloseOpenedZoomShot() {
  // Completing a closing that is on its way empties OpenedZoomShot, so the test for it has to come
  // after this.
  if (!MakeWay([this] { CloseOpenedZoomShot(); })) return;
  // A delayed close may find nothing open any more; the block it put up still has to go.
  if (!OpenedZoomShot) return SetBusy(false);
  SetBusy(true);
  // Without a place to fly to, it closes at once, as if animation were off.
  if (!CanPlayOpenCloseAnimation || !OpenedZoomShot->OriginTransform) {
    OnZoomShotCloseNow.Raise();
    return InOneGo([this] { FinishClosing(); });
  }
  const engine::Vector3 to = OpenedZoomShot->OriginTransform->Position();
  FlyOut(*OpenedZoomShot->ZoomShotObject, to, ZoomShotAnimationDuration, ZoomShotAnimationType);
  FlyOut(*ZoomShotFramePanel.framePanel, to, ZoomShotAnimationDuration, ZoomShotAnimationType);
  WhenThere([this] { FinishClosing(); });
  OnZoomShotClosing.Raise();
}

// Both ways of closing end here within InOneGo. A close-up that a listener of OnZoomShotClosed
// asks for therefore opens after OpenedZoomShot has been cleared; otherwise the clearing would
// wipe out the new one.
void ZoomShotManager::FinishClosing() {
  EndTalkIn(*OpenedZoomShot->ZoomShotObject);  // a step may have closed it
  ZoomShotFramePanel.SetFramePanelState(false);
  OpenedZoomShot->OnZoomShotClosed.Raise();
  OpenedZoomShot->SetZoomShotState(false);
  OpenedZoomShot = nullptr;
  BaseLevelManager->SetIsInZoomShot(false);
  SetBusy(false);
}

void ZoomShotManager::CloseCurrentZoomShot() { CloseOpenedZoomShot(); }
void ZoomShotManager::CloseCurrentZoomShot(float delayTime) { CloseCurrentZoomShot(delayTime, true); }
void ZoomShotManager::CloseCurrentZoomShot(bool CanPlayAnim) {
  // If the close has to wait, MakeWay stores this choice with it.
  WithAnimation(CanPlayAnim, [this] { CloseOpenedZoomShot(); });
}
void ZoomShotManager::CloseCurrentZoomShot(float delayTime, bool CanPlayAnim) {
  if (!OpenedZoomShot) return SetBusy(false);
  // The pointer is stopped for the whole delay, so the player can't start anything else before the
  // close-up goes.
  SetBusy(true);
  CallLater([this, CanPlayAnim] { CloseCurrentZoomShot(CanPlayAnim); }, delayTime);
}

void ZoomShotManager::CloseAllZoomShots() { CloseCurrentZoomShot(); }
void ZoomShotManager::CloseAllZoomShots(float delayTime) { CloseCurrentZoomShot(delayTime); }
void ZoomShotManager::CloseAllZoomShots(bool CanPlayAnim) { CloseCurrentZoomShot(CanPlayAnim); }
void ZoomShotManager::CloseAllZoomShots(float delayTime, bool CanPlayAnim) {
  CloseCurrentZoomShot(delayTime, CanPlayAnim);
}

// Beneath a panel

bool ZoomShotManager::WaitBeneath() {
  // The panel may lie over a close-up only if that one is fully open and holds an open riddle. In
  // all other cases nothing has changed when this returns false.
  if (!OpenedZoomShot || !ZoomShotFramePanel.canClick) return false;
  const Object& view = *OpenedZoomShot->ZoomShotObject;
  const List<Ref<SolvingManager>> riddles = view.GetAllInChildren<SolvingManager>();
  const int open = riddles.IndexWhere([](const auto& riddle) { return riddle->IsOpen(); });
  if (open < 0) return false;
  riddle = riddles[open];
  if (riddle->CanShowSolvingCanvas) riddle->SolvingStop();
  // Remembered because another hint may be selected while the panel is open; ComeBack puts it
  // back.
  if (const auto& hints = BaseLevelManager->BaseHintManager) hint = hints->SelectedHint;
  EndTalkIn(view);
  // The view isn't hidden, it just no longer counts as the open one. From here on, closing calls
  // don't find it.
  beneath = std::exchange(OpenedZoomShot, nullptr);
  BaseLevelManager->SetIsInZoomShot(false);
  return true;
}
// The return when the panel goes. Open calls TakeFromBeneath directly, without the hint and the
// event, because there the close-up is about to be replaced.
void ZoomShotManager::ComeBack() {
  if (!TakeFromBeneath()) return;
  if (const auto& hints = BaseLevelManager->BaseHintManager) hints->SelectedHint = hint;
  BaseLevelManager->OnZoomShotFullyOpened.Raise();
}
bool ZoomShotManager::TakeFromBeneath() {
  if (!beneath) return false;
  // Emptying beneath makes a second call return false, so the riddle isn't continued twice.
  OpenedZoomShot = std::exchange(beneath, nullptr);
  BaseLevelManager->SetIsInZoomShot(true);
  // The riddle is known whenever beneath is set, since WaitBeneath sets both.
  if (riddle->CanShowSolvingCanvas) riddle->SolvingContinue();
  return true;
}

// What the player has reached

void ZoomShotManager::FindZSandActive(int uniqueID) {
  // The list named here is the one that LoadZoomShotSaveData hands to RestoreClue.
  if (const ZoomShot zoomShot = FindZoomShot(uniqueID)) TakeClue(*zoomShot, &LevelData::JSONZoomClickEnable);
}

void ZoomShotManager::AddClickToZoomShot(int id) {
  const ZoomShot zoomShot = FindZoomShot(id);
  if (!zoomShot) return;
  zoomShot->CanClick = true;
  // Saves only if the id wasn't in the list yet.
  if (SaveManager::LevelData.addZoomShotClick.AddOnce(id)) BaseLevelManager->Save();
}
void ZoomShotManager::RemoveClickToZoomShot(int id) {
  const ZoomShot zoomShot = FindZoomShot(id);
  if (!zoomShot) return;
  zoomShot->CanClick = false;
  if (SaveManager::LevelData.removeZoomShotClick.AddOnce(id)) BaseLevelManager->Save();
}

void ZoomShotManager::OnZoomShotProcessed(int id, bool CallOnNext) {
  const ZoomShot zoomShot = FindZoomShot(id);
  // Counts down and completes on the last piece: 2 becomes 1 and returns, 1 becomes 0 and goes on.
  // From 0 it drops to -1 and returns, so further pieces don't complete it twice.
  if (!zoomShot || zoomShot->NumberOfCollectableObjects-- != 1) return;
  zoomShot->SetTriggerButtonState(false);
  Complete(*zoomShot, CallOnNext);
}
void ZoomShotManager::OnZoomShotCompleted(int id) {
  const ZoomShot zoomShot = FindZoomShot(id);
  if (!zoomShot) return;
  // With the count at zero, a later OnZoomShotProcessed can't complete it again.
  zoomShot->NumberOfCollectableObjects = 0;
  zoomShot->SetTriggerButtonState(false);
  Complete(*zoomShot, true);
}

// Close-ups inside close-ups

void NewZoomShotManager::Open(const ZoomShot& zoomShot) {
  // The last entry is the close-up on screen, the ones before it are the way back.
  QueuedZoomShot.push_back(zoomShot);
  ZoomShotManager::Open(zoomShot);
}

void NewZoomShotManager::CloseOpenedZoomShot() {
  // Making way comes before the stack is touched: a request that is put off runs this method again
  // and would otherwise take two entries.
  if (!MakeWay([this] { CloseOpenedZoomShot(); })) return;
  // With A open and B opened from it, the stack holds A and B. Closing B leaves A, which is shown
  // again; closing A leaves nothing, and the base class flies it out.
  if (!QueuedZoomShot.empty()) QueuedZoomShot.pop_back();
  if (!OpenedZoomShot || QueuedZoomShot.empty()) return ZoomShotManager::CloseOpenedZoomShot();
  InOneGo([this] { OpenPreviousZoomShot(QueuedZoomShot.back()); });
}

// Swaps the views in place: nothing flies, the frame stays up and the level still counts as being
// in a close-up.
void NewZoomShotManager::OpenPreviousZoomShot(const ZoomShot& previous) {
  OpenedZoomShot->OnZoomShotClosed.Raise();
  OpenedZoomShot->SetZoomShotState(false);
  OpenedZoomShot = previous;
  OpenedZoomShot->OnZoomShotOpened.Raise();
  OpenedZoomShot->SetZoomShotState(true);
  SetBusy(false);
  BaseLevelManager->OnZoomShotFullyOpened.Raise();
}

void NewZoomShotManager::OpenNewZoomShot(int id) {
  // A fresh start: closing this one won't lead back to earlier ones. With a delay, the way back is
  // forgotten at the call and not at the opening.
  QueuedZoomShot.clear();
  ZoomShotManager::OpenNewZoomShot(id);
}
void NewZoomShotManager::OpenNewZoomShot(int id, float delayTime) {
  QueuedZoomShot.clear();
  ZoomShotManager::OpenNewZoomShot(id, delayTime);
}
void NewZoomShotManager::OpenNewZoomShot(int id, bool CanPlayAnim) {
  QueuedZoomShot.clear();
  ZoomShotManager::OpenNewZoomShot(id, CanPlayAnim);
}
void NewZoomShotManager::OpenNewZoomShot(int id, float delayTime, bool CanPlayAnim) {
  QueuedZoomShot.clear();
  ZoomShotManager::OpenNewZoomShot(id, delayTime, CanPlayAnim);
}

void NewZoomShotManager::CloseAllZoomShots() {
  // With the stack empty, CloseOpenedZoomShot finds nothing to go back to and really closes.
  QueuedZoomShot.clear();
  CloseCurrentZoomShot();
}
void NewZoomShotManager::CloseAllZoomShots(float delayTime) {
  QueuedZoomShot.clear();
  CloseCurrentZoomShot(delayTime);
}
void NewZoomShotManager::CloseAllZoomShots(bool CanPlayAnim) {
  QueuedZoomShot.clear();
  CloseCurrentZoomShot(CanPlayAnim);
}
void NewZoomShotManager::CloseAllZoomShots(float delayTime, bool CanPlayAnim) {
  QueuedZoomShot.clear();
  CloseCurrentZoomShot(delayTime, CanPlayAnim);
}

// Goes past this class's own OpenNewZoomShot, which would clear the stack. So the new close-up
// lies on top, and closing it leads back.
void NewZoomShotManager::AddNewZoomShot(int id) { ZoomShotManager::OpenNewZoomShot(id); }
void NewZoomShotManager::AddNewZoomShot(int id, float delayTime) { ZoomShotManager::OpenNewZoomShot(id, delayTime); }
void NewZoomShotManager::AddNewZoomShot(int id, bool CanPlayAnim) { ZoomShotManager::OpenNewZoomShot(id, CanPlayAnim); }
void NewZoomShotManager::AddNewZoomShot(int id, float delayTime, bool CanPlayAnim) {
  ZoomShotManager::OpenNewZoomShot(id, delayTime, CanPlayAnim);
}

// Rules for scene files

void ZoomShotManager::Check(engine::Report& report) const {
  const SceneFacts facts(*this, report);
  const auto* items = facts.Find<InventoryObjectManager>();
  facts.MustBeUnique("ZoomShots", ZoomShots);
  for (int i = 0; i < ZoomShots.Count(); ++i) {
    const QM_Common::ZoomShots& view = ZoomShots[i];
    const std::string field = SceneFacts::Item("ZoomShots", i);
    for (int id : view.TurnOnNewZooms)
      if (!FindZoomShot(id)) report.Problem(field + ".TurnOnNewZooms", "there is no close-up " + engine::ToText(id));
    facts.MustFollow(field, view.DoNextOnComplete, view.NextID);
    // Pieces can be counted only in a scene that has an inventory manager.
    if (items)
      facts.MustCount(field + ".NumberOfCollectableObjects", view.NumberOfCollectableObjects,
                      items->PiecesIn(&InventoryObjectCollectable::ZoomShotIndex, view.UniqueID));
    // A close-up can be completed by its last piece or by a direct call; one with neither is
    // spared the test of its indicator.
    const bool isCompleted =
        view.NumberOfCollectableObjects > 0 || facts.IsCalled("OnZoomShotCompleted", view.UniqueID);
    if (const Object* first = view.Indicator(); isCompleted && first && first->Name() != "indicator")
      report.Problem(field, first->Path() + " vanishes with the last piece: only an 'indicator' may lie there");
    // Both ids would be saved, and LoadZoomShotSaveData applies removals after additions.
    if (facts.IsCalled("AddClickToZoomShot", view.UniqueID) && facts.IsCalled("RemoveClickToZoomShot", view.UniqueID))
      report.Problem(field, "is turned on and off by calls: it would come back unclickable");
  }
  for (const SceneFacts::Call& call : facts.CallsOf(*this)) {
    // Closing calls carry no id: their first number, if there is one, is a delay.
    if (call.operation.starts_with("Close")) continue;
    if (call.operation == "OpenNewZoomShot" || call.operation == "AddNewZoomShot")
      facts.MustOpenCloseUp(call, call.Number(0));
    else if (!FindZoomShot(call.Number(0)))
      facts.Problem(call, "there is no such close-up");
  }
}

}  // namespace QM_Common
