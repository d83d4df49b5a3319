/*
 * Opens, closes and completes panels laid over the room. A button click or an OpenNewInnerPanel
 * call leads to OnInnerPanelButtonClicked, which goes on through Open and OpenClickedInnerPanel to
 * FinishOpening; closing runs through CloseOpenedInnerPanel to FinishClosing. NewInnerPanelManager
 * overrides the middle steps so that panels fly out of a source and back, with the finishing step
 * run on arrival. OpenedInnerPanel and isClosing tell the steps what is on screen. A step that
 * calls SetBusy(true) relies on the finishing step to lift it, so no path may leave that out.
 */
#include "level/views/InnerPanelManager.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Report.h"
#include "level/BaseLevelManager.h"
#include "level/QMAudioManager.h"
#include "level/SceneFacts.h"
#include "level/bag/InventoryObjectManager.h"
#include "level/bag/InventorySlot.h"
#include "level/hints/BaseHintManager.h"
#include "level/views/ZoomShotManager.h"
#include "state/BaseQMCommonClass.h"

COMPONENT(QM_Common::InnerPanelManager)
COMPONENT(QM_Common::NewInnerPanelManager)

namespace QM_Common {

using Panel = Shared<QM_Common::InnerPanels>;

// Start

void InnerPanelManager::SetUpInnerPanelManager() {
  for (int i = 0; i < InnerPanels.Count(); ++i)
    if (const Panel panel = InnerPanels.Share(i); panel->TriggerButton)
      panel->TriggerButton->click.Add(this, [this, panel] { OnInnerPanelButtonClicked(panel); });
  InnerPanelFrame.closeButton->click.Add(this, &InnerPanelManager::OnInnerPanelCloseButtonClicked);
}

void InnerPanelManager::LoadInnerShotSaveData() {
  // A copy is walked, so the loop does not depend on what RestoreClue does to the saved list.
  const List<JSONIntKeyListValue> clues = SaveManager::LevelData.JSONInnerClickEnable;
  for (const JSONIntKeyListValue& clue : clues)
    if (const Panel panel = FindInnerPanel(clue.key)) RestoreClue(*panel, clue.values);
}

Panel InnerPanelManager::FindInnerPanel(int id) const {
  return InnerPanels.Find([id](const View& view) { return view.UniqueID == id; });
}
Panel InnerPanelManager::FindInnerPanel(std::string_view name) const {
  return InnerPanels.Find([name](const View& view) { return view.Name == name; });
}

bool InnerPanelManager::IsDoneWith(int id) const {
  const Panel panel = FindInnerPanel(id);
  // Without a panel, a hint manager or a hint the answer is no, so such a panel counts as still
  // having something to find.
  if (!panel || !BaseLevelManager->BaseHintManager) return false;
  const auto hint = BaseLevelManager->BaseHintManager->GetHintClueObject(panel->InnerPanelHintID);
  return hint && hint->IsCompleted;
}

void InnerPanelManager::SetBusy(bool value) {
  Block(value);
  InnerPanelFrame.canClick = !value;
}

// Opening

void InnerPanelManager::OnInnerPanelButtonClicked(Panel panel) {
  // A click on the panel that is already open is ignored, unless it is flying back; then Open
  // finishes that closing and opens it anew.
  if (!panel->CanClick || (panel == OpenedInnerPanel && !isClosing)) return;
  if (!MakeWay([this, panel] { OnInnerPanelButtonClicked(panel); })) return;
  (void)*panel->InnerPanel;  // one that lacks it throws here, before it replaces the open one
  InOneGo([&] { Open(panel); });
}

void InnerPanelManager::Open(const Panel& panel) {
  // The old panel is finished at once, without a flight. This has to come before OpenedInnerPanel
  // is replaced, because FinishClosing works on that pointer.
  if (OpenedInnerPanel) FinishClosing();
  const bool isFromBag = panel->InventoryObjectUniqueID != -1;
  // WaitBeneath is called only for a panel tied to a bag item, one whose id is not -1; if it
  // returns true, the close-up is not closed here.
  if (BaseLevelManager->IsInZoomShot && !(isFromBag && BaseLevelManager->ZoomShotManager->WaitBeneath()))
    CloseZoomShot();
  if (panel->InnerPanelHintID != -1 && BaseLevelManager->BaseHintManager)
    BaseLevelManager->BaseHintManager->OnHintObjectInnerPanel(panel->InnerPanelHintID);
  panel->SetInnerPanelState(true);
  InnerPanelFrame.SetFrameState(true);
  OpenedInnerPanel = panel;
  BaseLevelManager->SetIsInInnerPanel(true);
  OpenClickedInnerPanel();
}

void InnerPanelManager::CloseZoomShot() { BaseLevelManager->ZoomShotManager->CloseCurrentZoomShot(0, false); }

void InnerPanelManager::OpenClickedInnerPanel() {
  SetBusy(true);
  FinishOpening(false);
}

void InnerPanelManager::FinishOpening(bool takesClue) {
  OpenedInnerPanel->OnInnerPanelOpened.Raise();
  // Raised for panels too, so a listener must not take it to mean that a close-up was opened. Both
  // events come while the view is still busy.
  BaseLevelManager->OnZoomShotFullyOpened.Raise();
  if (takesClue) TakeClue(*OpenedInnerPanel, &LevelData::JSONInnerClickEnable);
  SetBusy(false);
}

Panel InnerPanelManager::FindToOpen(int id) const {
  const Panel panel = FindInnerPanel(id);
  if (!panel) BaseQMCommonClass::ShowDebugText("NEW INNER PANEL VALUE IS NULL", "red", 2);
  return panel;
}

void InnerPanelManager::OpenLater(int id, float delayTime, bool animated) {
  // The panel is looked up before the delay, so an unknown id is reported at once and nothing is
  // scheduled.
  if (const Panel panel = FindToOpen(id))
    ViewManager::OpenLater(delayTime, animated, [this, panel] { OnInnerPanelButtonClicked(panel); });
}

void InnerPanelManager::OpenNewInnerPanel(int id) {
  if (const Panel panel = FindToOpen(id)) OnInnerPanelButtonClicked(panel);
}
// The second argument has to be a real float or bool: a plain 1 or 0.5 converts to either equally
// well, which makes the call ambiguous.
void InnerPanelManager::OpenNewInnerPanel(int id, float delayTime) { OpenLater(id, delayTime, true); }
void InnerPanelManager::OpenNewInnerPanel(int id, bool CanUseAnim) { OpenLater(id, 0, CanUseAnim); }
void InnerPanelManager::OpenNewInnerPanel(int id, float delayTime, bool CanUseAnim) {
  OpenLater(id, delayTime, CanUseAnim);
}

// Closing

void InnerPanelManager::OnInnerPanelCloseButtonClicked() {
  if (!OpenedInnerPanel || !InnerPanelFrame.canClick) return;
  PlaySound(&QMAudioManager::PlayInnerPanelCloseSound, InnerPanelAudioManager, 0);
  // The talk ends at the click; with a flight, FinishClosing would end it only once the panel has
  // arrived.
  EndTalkIn(*OpenedInnerPanel->InnerPanel);
  CloseOpenedInnerPanel();
}

void InnerPanelManager::CloseOpenedInnerPanel() {
  if (!MakeWay([this] { CloseOpenedInnerPanel(); })) return;
  // CloseCurrentInnerPanel(delayTime) blocks the view before its wait; if the panel has gone by
  // then, this lifts the block.
  if (!OpenedInnerPanel) return SetBusy(false);
  InOneGo([this] { FinishClosing(); });
}

void InnerPanelManager::FinishClosing() {
  EndTalkIn(*OpenedInnerPanel->InnerPanel);
  isClosing = false;
  InnerPanelFrame.SetFrameState(false);
  // Listeners run while OpenedInnerPanel still points to the panel and before its state is
  // switched off.
  OpenedInnerPanel->OnInnerPanelClosed.Raise();
  OpenedInnerPanel->SetInnerPanelState(false);
  OpenedInnerPanel = nullptr;
  BaseLevelManager->SetIsInInnerPanel(false);
  SetBusy(false);
  BaseLevelManager->ZoomShotManager->ComeBack();
}

void InnerPanelManager::CloseCurrentInnerPanel() { CloseOpenedInnerPanel(); }
void InnerPanelManager::CloseCurrentInnerPanel(bool CanUseAnim) {
  WithAnimation(CanUseAnim, [this] { CloseOpenedInnerPanel(); });
}
void InnerPanelManager::CloseCurrentInnerPanel(float delayTime) {
  if (!OpenedInnerPanel) return SetBusy(false);
  SetBusy(true);
  CallLater([this] { CloseCurrentInnerPanel(); }, delayTime);
}

// What the player has reached

void InnerPanelManager::OnInnerPanelProcessed(int id, bool CallOnNext) {
  const Panel panel = FindInnerPanel(id);
  // The old count is compared, so going from 3 to 2 does nothing and going from 1 to 0 completes
  // the panel. A further call takes it to -1 and does not complete it again.
  if (!panel || panel->NumberOfCollectableObjects-- != 1) return;
  panel->SetTriggerButtonState(false);
  Complete(*panel, CallOnNext);
}
void InnerPanelManager::OnInnerPanelCompleted(int id) {
  const Panel panel = FindInnerPanel(id);
  if (!panel || !panel->TriggerButton) return;
  // With nothing left to count down, a later OnInnerPanelProcessed does not complete the panel a
  // second time.
  panel->NumberOfCollectableObjects = 0;
  panel->SetTriggerButtonState(false);
  Complete(*panel, true);
}

// Panels that fly

void NewInnerPanelManager::CloseZoomShot() { BaseLevelManager->ZoomShotManager->CloseAllZoomShots(0, false); }

Object* NewInnerPanelManager::SourceOf(const QM_Common::InnerPanels& panel) const {
  if (!panel.ShowAnimation) return nullptr;
  // An item that is not found falls through to the trigger button; with neither, null means that
  // there is no flight.
  if (panel.InventoryObjectUniqueID != -1)
    if (const auto item = BaseLevelManager->InventoryObjectManager->FindInventoryObject(panel.InventoryObjectUniqueID))
      return &item->InventorySlot->Owner();
  return panel.TriggerButton ? &panel.TriggerButton->Owner() : nullptr;
}

void NewInnerPanelManager::OpenClickedInnerPanel() {
  SetBusy(true);
  Object& view = *OpenedInnerPanel->InnerPanel;
  const Object* source = CanPlayOpenCloseAnimation ? SourceOf(*OpenedInnerPanel) : nullptr;
  Object& frame = *InnerPanelFrame.innerPanelFrame;
  // The frame is shared by the panels and may have been moved by an earlier flight, so both are
  // centred even when nothing flies.
  if (!source) {
    Centre(view);
    Centre(frame);
    return FinishOpening(false);
  }
  PlaySound(&QMAudioManager::PlayInnerPanelOpenSound, InnerPanelAudioManager, 1);
  InitialPosition = source->Position();
  for (Object* flying : {&view, &frame})
    FlyIn(*flying, InitialPosition, InnerPanelAnimationDuration, InnerPanelAnimationType);
  // Whether the source is a slot is worked out now and captured by value, so the callback does not
  // need the source pointer after the flight. Only a panel out of a slot takes its clue on
  // opening.
  WhenThere([this, isFromSlot = source->Get<InventorySlot>() != nullptr] {
    Centre(*OpenedInnerPanel->InnerPanel);
    Centre(*InnerPanelFrame.innerPanelFrame);
    FinishOpening(isFromSlot);
  });
}

void NewInnerPanelManager::CloseOpenedInnerPanel() {
  if (!MakeWay([this] { CloseOpenedInnerPanel(); })) return;
  const Object* source = OpenedInnerPanel && CanPlayOpenCloseAnimation ? SourceOf(*OpenedInnerPanel) : nullptr;
  if (!source) return InnerPanelManager::CloseOpenedInnerPanel();
  SetBusy(true);
  isClosing = true;
  InitialPosition = source->Position();
  for (const Ref<Object>& flying : {OpenedInnerPanel->InnerPanel, InnerPanelFrame.innerPanelFrame})
    FlyOut(*flying, InitialPosition, InnerPanelAnimationDuration, InnerPanelAnimationType);
  WhenThere([this] { FinishClosing(); });
}

// Takes the clue of a panel without opening it; an unknown id does nothing.
void NewInnerPanelManager::FindZSandActive(int uniqueID) {
  if (const Panel panel = FindInnerPanel(uniqueID)) TakeClue(*panel, &LevelData::JSONInnerClickEnable);
}

// Rules for scene files

void InnerPanelManager::Check(engine::Report& report) const {
  const SceneFacts facts(*this, report);
  const auto* closeUps = facts.Find<ZoomShotManager>();
  const auto* items = facts.Find<InventoryObjectManager>();
  facts.MustBeUnique("InnerPanels", InnerPanels);
  for (int i = 0; i < InnerPanels.Count(); ++i) {
    const QM_Common::InnerPanels& panel = InnerPanels[i];
    const std::string field = SceneFacts::Item("InnerPanels", i);
    for (int id : panel.TurnOnNewZooms)
      if (!closeUps || !closeUps->FindZoomShot(id))
        report.Problem(field + ".TurnOnNewZooms", "there is no close-up " + engine::ToText(id));
    if (const int id = panel.InventoryObjectUniqueID; id != -1 && !(items && items->FindInventoryObject(id)))
      report.Problem(field, "there is no item " + engine::ToText(id) + " to fly out of");
    // What opens a film is never seen: the panel flies out of the close-up's opener.
    const Object* source = panel.TriggerButton ? &panel.TriggerButton->Owner() : nullptr;
    // The positions have to match exactly, and this is asked only when the trigger button's object
    // is inactive. The lambda reads source, so the null test has to stay ahead of the search.
    if (const auto liesThere =
            [source](const QM_Common::ZoomShots& view) {
              return view.TriggerButton && view.TriggerButton->Owner().Position() == source->Position();
            };
        source && !source->IsSetActive() && closeUps && closeUps->ZoomShots.IndexWhere(liesThere) < 0)
      report.Problem(field, "flies out of " + source->Path() + ", where no close-up is opened");
    facts.MustBeHint(field + ".InnerPanelHintID", panel.InnerPanelHintID);
    facts.MustFollow(field, panel.DoNextOnComplete, panel.NextID);
    if (items)
      facts.MustCount(field + ".NumberOfCollectableObjects", panel.NumberOfCollectableObjects,
                      items->PiecesIn(&InventoryObjectCollectable::InnerPanelIndex, panel.UniqueID));
  }
  // Both OnInnerPanel operations pass the panel id first; closing calls carry no id and match
  // neither case.
  for (const SceneFacts::Call& call : facts.CallsOf(*this))
    if (call.operation == "OpenNewInnerPanel")
      facts.MustOpenPanel(call, call.Number(0));
    else if (call.operation.starts_with("OnInnerPanel") && !FindInnerPanel(call.Number(0)))
      facts.Problem(call, "there is no such panel");
}

}  // namespace QM_Common
