/*
 * Chooses the hint that the hint button shows next and points at it with a marker, a gliding hand
 * or a guide panel. A click runs from OnClickHintButton through Ask and ShowHint to a choice that
 * depends on the open view, then through ShowPopUpHint, which handles the cost, to OnHint, which
 * displays it. In a room the order of the hints decides; in a view it is SelectedHint, the thing
 * clicked last. HintIndex, IsRedirect, IsNewHint and NewHintIndex carry the choice over to OnHint,
 * which may run later. Completed hints and stages are saved, and LoadFromSaveData applies them
 * again.
 */
#include "level/hints/BaseHintManager.h"

#include <set>

#include "engine/Button.h"
#include "engine/Camera.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Picture.h"
#include "engine/Report.h"
#include "engine/Scenes.h"
#include "engine/ScrollView.h"
#include "engine/Tween.h"
#include "level/AudioManager.h"
#include "level/BaseLevelManager.h"
#include "level/SaveManager.h"
#include "level/SceneFacts.h"
#include "level/bag/InventoryManager.h"
#include "level/bag/InventoryObjectManager.h"
#include "level/bag/InventorySlot.h"
#include "level/hints/Hints.h"
#include "level/hud/MainContainerLevelManager.h"
#include "level/hud/QMGameManager.h"
#include "level/views/InnerPanelManager.h"
#include "level/views/ZoomShotManager.h"
#include "state/BaseQMCommonClass.h"
#include "state/LocalizeText.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::BaseHintManager)

namespace QM_Common {

namespace Tweens = engine::Tweens;

void BaseHintManager::OnCreated() {
  FindLevel(BaseLevelManager);
  // The level must be found first, as its folder name tells which hint data to load.
  SaveManager::LoadHintData(BaseLevelManager->GetFolderName());
}

void BaseHintManager::OnFirstFrame() {
  if (!AudioManager) AudioManager = Owner().Get<QM_Common::AudioManager>();
  for (int i = 0; i < HintClueObjects.Count(); ++i) {
    const Hint hint = HintClueObjects.Share(i);
    // Whatever the scene says, no hint starts out free; ShowPopUpHint charges by this flag.
    hint->IsFreeHint = false;
    Bind(this, hint->Button, [this, hint] { OnHintObjectClicked(hint); });
  }
  // These buttons share one handler because each way out must forget the thing clicked last.
  List<Ref<engine::Button>> closing = ExtraButtons;
  if (BaseLevelManager->ZoomShotManager) closing.Add(BaseLevelManager->ZoomShotManager->ZoomShotFramePanel.closeButton);
  if (BaseLevelManager->InnerPanelManager)
    closing.Add(BaseLevelManager->InnerPanelManager->InnerPanelFrame.closeButton);
  for (const Ref<engine::Button>& button : closing) Bind(this, button, &BaseHintManager::OnCloseButtonClicked);
  for (const Ref<engine::Button>& button : HideHintButtons) Bind(this, button, &BaseHintManager::HideHintGameObject);
  HintButton->click.Add(this, [this] {
    PlaySound(AudioManager, 0);
    OnClickHintButton();
  });
  Bind(this, BtnClosePopup, &BaseHintManager::CloseGuide);
}

// The pointer goes with what it points at, whichever way that has left.
void BaseHintManager::OnLateFrame() {
  // Without a thing to watch, as when a slot in the bar is pointed at, the marker stays until
  // something else hides it.
  if (pointedAt && !pointedAt->IsActive()) HideHintGameObject();
}

// Which hint comes next

void BaseHintManager::OnClickHintButton() {
  if (!BaseLevelManager->GetCanShowHint()) return;
  IsNewHint = IsRedirect = false;
  // Cleared here and not in Ask, because ShowPopUpHint calls Ask again within the same click and
  // needs the list to notice a circle.
  passed.clear();
  Ask();
}
void BaseHintManager::Ask() {
  if (std::exchange(IsShowingHint, false)) HideHintGameObject();
  ShowHint();
}
void BaseHintManager::ShowHint() {
  // The zoom shot is asked first, so its rules win when an inner panel is open as well.
  if (BaseLevelManager->GetIsInZoomShot())
    ShowZoomShotHint();
  else if (BaseLevelManager->GetIsInInnerPanel())
    ShowInnerPanelHint();
  else
    ShowBGHint();
}

BaseHintManager::Hint BaseHintManager::GetCurrentHintInOrder() {
  return GetCurrentHintInOrder(BaseLevelManager->CurrentBGIndex);
}
BaseHintManager::Hint BaseHintManager::GetCurrentHintInOrder(int BGIndex) {
  if (!HintBGStartIndex.IsIndex(BGIndex)) return {};
  // The search runs on into later rooms, as the last entry is the end mark for all of them. With
  // starts 0, 5, 9, room 0 looks at hints 0 to 8 and room 1 at 5 to 8. If all of those are
  // completed, the result is empty.
  for (int i = HintBGStartIndex[BGIndex]; i < HintBGStartIndex.Last() && HintClueObjects.IsIndex(i); ++i)
    if (!HintClueObjects[i].IsCompleted) return HintClueObjects.Share(i);
  return {};
}

// A hint may send the player elsewhere first. False: it is to be shown itself.
bool BaseHintManager::FollowsRedirect(const Hint& next) {
  if (next->UseRedirectHints && !next->RedirectHints.IsEmpty())
    ShowAutoRedirectHint(next);
  else if (next->UseCustomRedirectHints && !next->CustomRedirectHints.IsEmpty())
    ShowAutoCustomRedirectHint(next);
  else if (next->HasNewHint && IsAlternateHint && !next->HintOrderConfigShowingID.IsEmpty())
    ShowNewHint(next);
  else
    return false;
  return true;
}

void BaseHintManager::ShowBGHint() {
  const Hint next = GetCurrentHintInOrder();
  if (!next) return;
  // Only a first choice: ShowPopUpHint sets it again to the hint that is shown in the end.
  HintIndex = next->UniqueID;
  if (!FollowsRedirect(next)) ShowPopUpHint(next);
}

// In a view, the thing that was clicked last leads to the next one.
void BaseHintManager::ShowHintInView(void (BaseHintManager::*pointAtClose)(), const TypeCalls& calls) {
  if (!SelectedHint) return (this->*pointAtClose)();  // outside they know what comes next
  if (!SelectedHint->CanClick) return;
  if (SelectedHint->IsClose) return (this->*pointAtClose)();
  const Hint next = GetHintClueObject(SelectedHint->NextHintID);
  if (!next && SelectedHint->IsCompleted) return (this->*pointAtClose)();  // nothing is left to do here
  // Without a next hint this is reached only while the selected one is not completed, and then
  // nothing is shown. After a redirect the hint has already been shown.
  if (!next || FollowsRedirect(next)) return;
  if (next->IsCompleted) return ShowPopUpHint(next);  // it leads on, although its item may be used up
  if (const auto call = calls[static_cast<int>(next->HintType)]) (this->*call)(next);
}
void BaseHintManager::ShowZoomShotHint() {
  using H = BaseHintManager;
  // The value of HintType is the index into this table, and a null entry shows nothing. A new type
  // needs its place here, in the table for inner panels and in the one in OnHint.
  ShowHintInView(&H::ShowZoomShotCloseButton,
                 {nullptr, &H::ZoomShotHintTypeBG, &H::ZoomShotHintTypeZoomShot, &H::ZoomShotHintTypeInventory,
                  &H::ZoomShotHintTypeInnerPanel, &H::ZoomShotHintTypeDirectCollect, &H::ZoomShotHintTypeSolving,
                  &H::ZoomShotHintTypeCustom});
}
void BaseHintManager::ShowInnerPanelHint() {
  using H = BaseHintManager;
  ShowHintInView(&H::ShowInnerPanelCloseButton,
                 {nullptr, &H::InnerPanelHintTypeBG, &H::InnerPanelHintTypeZoomShot, &H::InnerPanelHintTypeInventory,
                  &H::InnerPanelHintTypeInnerPanel, &H::InnerPanelHintTypeDirectCollect, &H::InnerPanelHintTypeSolving,
                  &H::InnerPanelHintTypeCustom});
}
// When the item is not in the bar, the player is led to RedirectHintID, or with -1 to the next
// open hint of the room. Both go as redirects, so that OnHint may leave the view for them.
void BaseHintManager::ShowItemHintInView(Hint next) {
  if (IsHeld(*next)) return ShowPopUpHint(next);
  ShowPopUpHint(next->RedirectHintID == -1 ? GetCurrentHintInOrder() : GetHintClueObject(next->RedirectHintID), true);
}
// The target belongs to the room, so this counts as a redirect, which makes OnHint close the view
// first.
void BaseHintManager::ZoomShotHintTypeBG(Hint next) { ShowPopUpHint(next, true); }
void BaseHintManager::ZoomShotHintTypeZoomShot(Hint next) { ShowPopUpHint(next); }
void BaseHintManager::ZoomShotHintTypeInventory(Hint next) { ShowItemHintInView(next); }
void BaseHintManager::ZoomShotHintTypeInnerPanel(Hint next) { ShowPopUpHint(next); }
void BaseHintManager::ZoomShotHintTypeDirectCollect(Hint next) { ShowPopUpHint(next); }
void BaseHintManager::ZoomShotHintTypeSolving(Hint next) { ShowPopUpHint(next); }
void BaseHintManager::ZoomShotHintTypeCustom(Hint next) { ShowPopUpHint(next); }
void BaseHintManager::InnerPanelHintTypeBG(Hint next) { ShowPopUpHint(next, true); }
void BaseHintManager::InnerPanelHintTypeZoomShot(Hint next) { ShowPopUpHint(next); }
void BaseHintManager::InnerPanelHintTypeInventory(Hint next) { ShowItemHintInView(next); }
void BaseHintManager::InnerPanelHintTypeInnerPanel(Hint next) { ShowPopUpHint(next); }
void BaseHintManager::InnerPanelHintTypeDirectCollect(Hint next) { ShowPopUpHint(next); }
void BaseHintManager::InnerPanelHintTypeSolving(Hint next) { ShowPopUpHint(next); }
void BaseHintManager::InnerPanelHintTypeCustom(Hint next) { ShowPopUpHint(next); }

// The first redirect whose hint exists and is not completed wins. With 4 and 7 listed and 4
// completed, 7 is shown; when both are completed, the hint itself is.
void BaseHintManager::ShowAutoRedirectHint(Hint next) {
  for (const HintRedirectID& redirect : next->RedirectHints)
    if (const Hint open = GetHintClueObject(redirect.HintID); open && !open->IsCompleted)
      return ShowPopUpHint(open, redirect.IsRedirect);
  ShowPopUpHint(next);
}
// Here one hint is checked and another one shown: with CheckHintID 3 and RedirectHintID 8, the
// player is led to 8 for as long as 3 is open.
void BaseHintManager::ShowAutoCustomRedirectHint(Hint next) {
  for (const CustomHintRedirectID& redirect : next->CustomRedirectHints)
    if (const Hint open = GetHintClueObject(redirect.CheckHintID); open && !open->IsCompleted)
      return ShowPopUpHint(GetHintClueObject(redirect.RedirectHintID), redirect.IsRedirect);
  ShowPopUpHint(next);
}

void BaseHintManager::ShowNewHint(Hint next) {
  if (IsAlternateHint)
    for (const int index : next->HintOrderConfigShowingID) {
      if (!dynamicOrderList.IsIndex(index)) continue;
      const HintOrderConfiguration& order = dynamicOrderList[index];
      const Hint open = GetHintClueObject(order.CheckHintID), first = GetHintClueObject(order.RedirectID);
      // An entry counts only while its checked hint is open and the hint it leads to exists and
      // has not been opened; otherwise the next entry is tried.
      if (!open || open->IsCompleted || !first || first->IsOpenedZS) continue;
      PreviousHint = next;
      IsNewHint = true;
      NewHintIndex = index;
      // The loop is walking the old hint's list, so it has to end once next has been replaced.
      next = first;
      break;
    }
  ShowPopUpHint(next);
}

// What it costs

void BaseHintManager::ShowPopUpHint(Hint next, bool value) {
  // Set before the other overload runs, since that one may turn the flag on by itself but does not
  // turn it off.
  IsRedirect = value;
  ShowPopUpHint(next);
}
void BaseHintManager::ShowPopUpHint(Hint next) {
  // An item that is not in the bar can't be pointed at: first comes what leads to it.
  for (int left = HintClueObjects.Count(); next && !next->IsCompleted && !IsHeld(*next); --left) {
    // Ends a circle of redirects. With 3 hints, three moves are allowed; if the hint reached then
    // still needs an item that is not held, some hint has come up twice and nothing is shown.
    if (left == 0) return;
    next = GetHintClueObject(next->RedirectHintID);
    // The hint reached may lie in another room or behind the open view, so OnHint must be allowed
    // to change it.
    IsRedirect = true;
  }
  if (!next) return;
  if (next->IsCompleted) {
    // The next one in its chain, unless that has led back here.
    if (std::ranges::find(passed, next) != passed.end()) return PointAtWayOut();
    // Becoming the selected hint makes Ask go on with its NextHintID when a view is open. Each
    // round adds another hint to the list, so the calls come to an end at the latest when all have
    // been passed.
    passed.push_back(next);
    SelectedHint = next;
    return Ask();
  }
  // Whoever looks into the bag in the midst of a riddle goes on with that first.
  if (IsRedirect && BaseLevelManager->GetIsInInnerPanel() && BaseLevelManager->ZoomShotManager->RiddleBeneath())
    return PointAtWayOut();
  HintIndex = next->UniqueID;
  MainContainerLevelManager* hud = BaseLevelManager->MainContainerLevelManager.Get();
  // A hint that is free or marked as shown is not charged, and without a hud or its GameManager
  // nothing is.
  if (!next->IsFreeHint && !next->IsShown && hud && hud->GameManager) {
    hud->GameManager->OnHintUsed();
    hud->GameManager->OnCoinUsed(BaseQMCommonClass::LEVEL_HINT_GOLD_COIN_COUNT);
  }
  // With a hud, an entry below 0 goes through it and OnHint opens the guide and sets 0. The next
  // request goes through it again, points at the target and sets 1. From then on the request goes
  // straight to OnHint.
  if (IsNewHint && IsAlternateHint && dynamicOrderList[NewHintIndex].HintInterchangeId != 1 && hud)
    hud->OnClickHintButton();  // comes back as OnHint when it is paid for
  else
    OnHint();
}

// Showing it

void BaseHintManager::OnHint() {
  IsShowingHint = true;
  // The hint is looked up again by HintIndex because the hud may call this later, when the
  // caller's own variable is gone.
  const Hint current = GetHintClueObject(HintIndex);
  if (!current) return;
  // In a zoomed room the scale is reverted if the player could not follow the hint: it needs the
  // bar, it has no button, or the button's middle lies outside the free part of the screen. Open
  // views are left alone.
  if (BaseLevelManager->HasBGPinchZoom && !BaseLevelManager->GetIsInZoomShot() &&
      !BaseLevelManager->GetIsInInnerPanel() &&
      (current->HintType == HintType::Inventory || !current->Button ||
       !CheckIfInsideViewport(Hints::MiddleOf(current->Button))))
    BaseLevelManager->RevertQMScrollRectScale();

  if (IsNewHint && IsAlternateHint) {
    HintOrderConfiguration& order = dynamicOrderList[NewHintIndex];
    if (order.HintInterchangeId < 0) {
      order.HintInterchangeId = 0;
      AddHintInterCustomHintHints(NewHintIndex, 0);
      OpenGuide(order);
    } else {
      // Forces ChangeBGIfNeeded to act even if the entry that led here was not marked as a
      // redirect.
      IsRedirect = true;
      ChangeBGIfNeeded(current);
      if (order.HintInterchangeId == 0) {
        order.HintInterchangeId = 1;
        AddHintInterCustomHintHints(NewHintIndex, 1);
      }
      OnShowHintTypeBG(current);
    }
    // The next request has to decide afresh whether an alternate hint applies.
    IsNewHint = false;
    return;
  }
  // Each request moves this hint on by one stage and saves it: from 1 it goes to 2, and a later
  // load starts again from 2.
  if (current->HasNewSolvingHint && IsAlternateHint) {
    ++current->CustomSolvingHintInterChnageId;
    AddSolvinCustomHintHints(current->UniqueID, current->CustomSolvingHintInterChnageId);
    return OnShowHintTypeSolving(current);
  }
  // The room must be right before anything is pointed at, because DisplayHintAt ties the marker
  // only to a thing that is already active.
  ChangeBGIfNeeded(current);
  using H = BaseHintManager;
  static constexpr TypeCalls calls = {nullptr,
                                      &H::OnShowHintTypeBG,
                                      &H::OnShowHintTypeZoomShot,
                                      &H::OnShowHintTypeInventory,
                                      &H::OnShowHintTypeInnerPanel,
                                      &H::OnShowHintTypeDirectCollect,
                                      &H::OnShowHintTypeSolving,
                                      &H::OnShowHintTypeCustom};
  if (const auto call = calls[static_cast<int>(current->HintType)]) (this->*call)(current);
}

// Where the screen has room for the pointer: not under the bar and the buttons at its edges.
bool BaseHintManager::CheckIfInsideViewport(engine::Vector3 place) const {
  const engine::Camera* camera = MainCamera ? MainCamera.Get() : engine::Camera::MainOf(Owner().GetScene());
  if (!camera) return true;
  const auto [x, y] = camera->WorldToView(place);
  if (y > 0.2f && y < 0.8f) return x > 0.15f && x < 0.95f;
  if (y >= 0.05f && y <= 0.2f) return x > 0.25f && x < 0.8f;
  return y >= 0.8f && y <= 0.95f && x >= 0.3f && x <= 0.8f;
}

bool BaseHintManager::ChangeBGIfNeeded(Hint current) {
  // The flag is used up here, so one redirect changes the room at most once.
  if (!std::exchange(IsRedirect, false)) return false;
  const int place = HintClueObjects.IndexOf(current);
  int room = 0;
  // Finds the room whose range holds the hint. With starts 0, 5, 9 a hint at 6 is not below 5, so
  // room 0 is passed over and room 1 fits. A hint at 9 fits none, and the check below gives up.
  while (room + 1 < HintBGStartIndex.Count() && (place < HintBGStartIndex[room] || place >= HintBGStartIndex[room + 1]))
    ++room;
  if (room + 1 >= HintBGStartIndex.Count()) return false;
  if (room != BaseLevelManager->CurrentBGIndex) {
    BaseLevelManager->ChangeToBG(room, false);
  } else if (BaseLevelManager->GetIsInZoomShot() || BaseLevelManager->GetIsInInnerPanel()) {
    // The room is already the right one and only the views in front of it are in the way.
    BaseLevelManager->RevertQMScrollRectScale();
    if (BaseLevelManager->GetIsInInnerPanel()) BaseLevelManager->InnerPanelManager->CloseCurrentInnerPanel(false);
    if (BaseLevelManager->GetIsInZoomShot()) BaseLevelManager->ZoomShotManager->CloseAllZoomShots(false);
  } else {
    return false;
  }
  return true;
}

void BaseHintManager::PointAtButton(const Hint& current) {
  // A hint without a button shows nothing. The button's object is passed along so that OnLateFrame
  // can hide the marker together with it.
  if (current->Button) DisplayHintAt(Hints::MiddleOf(current->Button), &current->Button->Owner());
}
void BaseHintManager::OnShowHintTypeBG(Hint current) { PointAtButton(current); }
void BaseHintManager::OnShowHintTypeZoomShot(Hint current) { PointAtButton(current); }
void BaseHintManager::OnShowHintTypeDirectCollect(Hint current) { PointAtButton(current); }
void BaseHintManager::OnShowHintTypeSolving(Hint) {}
void BaseHintManager::OnShowHintTypeCustom(Hint) {}

void BaseHintManager::OnShowHintTypeInnerPanel(Hint current) {
  const Ref<InventorySlot> slot = SlotOf(*current);
  if (!slot) return;
  InventoryManager& bar = *BaseLevelManager->InventoryManager;
  // The bar is scrolled before the slot's position is read, as that position places the marker and
  // is where the hand starts.
  bar.ScrollTo(slot->CurrentSlotIndex);
  NormalizedPosition = bar.scrollView->NormalisedPosition().y;
  InitialPosition = slot->Owner().Position();
  DisplayHintAt(InitialPosition);
}
void BaseHintManager::OnShowHintTypeInventory(Hint current) {
  OnShowHintTypeInnerPanel(current);
  // The call above quietly does nothing without a slot, and InitialPosition would then be an old
  // one, so the hand needs its own check.
  if (SlotOf(*current)) DisplayHandHint(current);
}

// Empty when the level has no object manager, the kind is unknown or the kind has no slot yet.
Ref<InventorySlot> BaseHintManager::SlotOf(const QM_Common::HintClueObjects& hint) const {
  if (!BaseLevelManager->InventoryObjectManager) return {};
  const auto kind = BaseLevelManager->InventoryObjectManager->FindInventoryObject(hint.InventoryObjectUniqueID);
  return kind ? kind->InventorySlot : Ref<InventorySlot>();
}
// Whether its item lies in the bar; also true for hints that need none.
bool BaseHintManager::IsHeld(const QM_Common::HintClueObjects& hint) const {
  if (hint.HintType != HintType::Inventory && hint.HintType != HintType::InnerPanel) return true;
  const Ref<InventorySlot> slot = SlotOf(hint);
  // A kind can have a slot that is not placed in the bar; its index is then -1 and nothing could
  // be pointed at.
  return slot && slot->CurrentSlotIndex != -1;
}

void BaseHintManager::DisplayHintAt(engine::Vector3 position, Object* thing) {
  // Numbers each showing, so that a glide can tell whether the marker still belongs to it.
  ++pointed;
  // An inactive thing is not watched, or OnLateFrame would hide the marker again at once.
  pointedAt = thing && thing->IsActive() ? thing : nullptr;
  ShowHintGameObject();
  HintGameObject->SetPosition(position);
}
// There is one hand: it shows the last way.
void BaseHintManager::DisplayHandHint(Hint current) {
  // The earlier glide is stopped before the new one starts, otherwise both would move the same
  // hand.
  glide.Stop();
  glide = Start(GlideToButton(current));
}
engine::Routine BaseHintManager::GlideToButton(Hint current) {
  const engine::Vector3 target = current->Button ? Hints::MiddleOf(current->Button) : engine::Vector3();
  // If another hint is pointed at during the glide, the numbers differ, say 4 against 5, and the
  // newer marker is left standing.
  const int own = pointed;
  // The bar's canvas is switched on for the length of the glide and off again at its end.
  BaseLevelManager->SetInventoryCanvasState(true);
  co_await Hints::Glide(*this, HandGameObject, InitialPosition, target, HandGlideDuration);
  if (own == pointed) HideHintGameObject();
  BaseLevelManager->SetInventoryCanvasState(false);
}
void BaseHintManager::ShowZoomShotCloseButton() {
  if (const auto& close = BaseLevelManager->ZoomShotManager->ZoomShotFramePanel.closeButton)
    DisplayHintAt(close->Owner().Position(), &close->Owner());
}
void BaseHintManager::ShowInnerPanelCloseButton() {
  if (const auto& close = BaseLevelManager->InnerPanelManager->InnerPanelFrame.closeButton)
    DisplayHintAt(close->Owner().Position(), &close->Owner());
}
// Asks for the zoom shot first, as ShowHint does; in a room with no view open it does nothing.
void BaseHintManager::PointAtWayOut() {
  if (BaseLevelManager->GetIsInZoomShot())
    ShowZoomShotCloseButton();
  else if (BaseLevelManager->GetIsInInnerPanel())
    ShowInnerPanelCloseButton();
}
void BaseHintManager::ShowHintGameObject() { HintGameObject->Activate(true); }
void BaseHintManager::HideHintGameObject() {
  // Forgotten together with the marker, so that OnLateFrame has nothing left to watch.
  pointedAt = nullptr;
  HintGameObject->Activate(false);
}
void BaseHintManager::ShowHandGameObject() { HandGameObject->Activate(true); }
void BaseHintManager::HideHandGameObject() { HandGameObject->Activate(false); }

// The guide comes out of the hint button and goes back into it.

void BaseHintManager::OpenGuide(const HintOrderConfiguration& order) {
  SetShown({InterChangePopUpCanvas, ShowTextHintGameObject, ShowImageHintGameObject}, true);
  if (ShowPopUpHintText) ShowPopUpHintText->LocalizationKey(order.ShowHintMessage);
  if (ShowPopUpImageSprite) ShowPopUpImageSprite->Show(order.HintGuideImage);
  if (!ShowPopUpHintGameObject) return;
  Object& panel = *ShowPopUpHintGameObject;
  panel.Activate(true);
  // An earlier CloseGuide with a transition has left the panel at scale 0, so full size is
  // restored even when no transition follows.
  panel.SetLocalScale(1);
  if (!IsTranstion) return;
  PlaySound(AudioManager, 1);
  // The panel starts at a tenth of its size on the hint button; both tweens take the same time, so
  // it arrives just as it is fully grown.
  panel.SetLocalScale(0.1f);
  panel.SetPosition(HintButton->Owner().Position());
  Tweens::Move(panel, {}, MovingDuration);
  Tweens::Scale(panel, 1, MovingDuration);
}
void BaseHintManager::CloseGuide() {
  // Runs at once without a transition, or when the panel has reached the hint button. Hiding it
  // earlier would cut the movement short, and clearing the state ends the alternate hint that
  // opened the guide.
  const auto end = [this] {
    SetShown({ShowPopUpHintGameObject, InterChangePopUpCanvas}, false);
    PreviousHint = nullptr;
    IsShowingHint = IsNewHint = false;
    NewHintIndex = 0;
  };
  if (!IsTranstion || !ShowPopUpHintGameObject) return end();
  PlaySound(AudioManager, 2);
  Tweens::Scale(*ShowPopUpHintGameObject, 0, MovingDuration);
  Tweens::Move(*ShowPopUpHintGameObject, HintButton->Owner().Position(), MovingDuration).Then(this, end);
}

// What the player has done

void BaseHintManager::OnHintObjectClicked(Hint hint) {
  // Clicks by buttons and the calls by id below all come through here, so an unknown id or a hint
  // that can't be clicked yet changes nothing.
  if (!hint || !hint->CanClick) return;
  HideHintGameObject();
  // Remembered for ShowHintInView, which goes on from this hint's NextHintID.
  SelectedHint = hint;
  if (hint->IsLast) CompleteGivenHints(hint->UniqueID);
  OnObjectHintCompleted(hint);
}
void BaseHintManager::OnObjectHintCompleted(Hint) {}
void BaseHintManager::OnHintObjectAnimation(int hintUniqueID) { OnHintObjectClicked(GetHintClueObject(hintUniqueID)); }
void BaseHintManager::OnHintObjectInnerPanel(int hintUniqueID) { OnHintObjectClicked(GetHintClueObject(hintUniqueID)); }
void BaseHintManager::OnHintObjectSolved(int hintUniqueID) { OnHintObjectClicked(GetHintClueObject(hintUniqueID)); }

void BaseHintManager::OnCloseButtonClicked() {
  HideHintGameObject();
  // In a view that is still open, the next request then points at its close button; in a room the
  // order of the hints decides.
  SelectedHint = nullptr;
  IsShowingHint = IsRedirect = false;
}

// What is saved

BaseHintManager::Hint BaseHintManager::GetHintClueObject(int id) const { return Hints::Find(HintClueObjects, id); }

void BaseHintManager::CompleteGivenHints(int hintID) {
  const Hint hint = GetHintClueObject(hintID);
  if (!hint) return;
  Hints::CompleteGroup(HintClueObjects, *hint);
  // Only this one id is stored for the whole group, because LoadFromSaveData completes the group
  // from it again.
  AddCompletedHints(hintID);
}
void BaseHintManager::AddCompletedHints(int hintID) {
  // Completing the same hint again adds nothing, so it causes no further save.
  if (SaveManager::LevelData.completedHints.AddOnce(hintID)) BaseLevelManager->Save();
}
void BaseHintManager::AddShownHints(int hintID) {
  // Shown hints are kept by level name in the separate hint data, not in LevelData with the
  // completed ones.
  if (EntryOf(SaveManager::LevelHintData.JSONShownHint, BaseLevelManager->CurrentLevelName).values.AddOnce(hintID))
    SaveManager::SaveHintData(BaseLevelManager->GetFolderName());
}
void BaseHintManager::AddHintInterCustomHintHints(int orderIndex, int stage) {
  // Keyed by the entry's place in dynamicOrderList, so reordering that list would give saved
  // stages to other entries.
  if (EntryOf(SaveManager::LevelData.JSONIntKeyIntValueHintInterChange, orderIndex).values.AddOnce(stage))
    BaseLevelManager->Save();
}
void BaseHintManager::AddSolvinCustomHintHints(int hintID, int stage) {
  if (EntryOf(SaveManager::LevelData.JSONIntKeyIntValuesSolvingHintInterChange, hintID).values.AddOnce(stage))
    BaseLevelManager->Save();
}

void BaseHintManager::LoadFromSaveData() {
  // Loops over a copy, so a change to the saved list meanwhile can't disturb it. Ids that no
  // longer name a hint are skipped.
  for (const int id : List<int>(SaveManager::LevelData.completedHints))
    if (const Hint hint = GetHintClueObject(id)) Hints::CompleteGroup(HintClueObjects, *hint);
  LoadSolvingCustomHintHints();
}
void BaseHintManager::LoadSolvingCustomHintHints() {
  // The highest saved stage counts, whatever the order of the values: 1, 3, 2 gives 3.
  for (const JSONIntKeyListValue& saved : SaveManager::LevelData.JSONIntKeyIntValuesSolvingHintInterChange)
    if (const Hint hint = GetHintClueObject(saved.key))
      for (const int stage : saved.values)
        hint->CustomSolvingHintInterChnageId = std::max(hint->CustomSolvingHintInterChnageId, stage);
  // Here the last saved value counts. OnHint adds 0 before 1, so a list of 0, 1 resumes at 1.
  for (const JSONIntKeyListValue& saved : SaveManager::LevelData.JSONIntKeyIntValueHintInterChange)
    if (dynamicOrderList.IsIndex(saved.key))
      for (const int stage : saved.values) dynamicOrderList[saved.key].HintInterchangeId = stage;
}

// Rules for scenes

bool BaseHintManager::MayStayOpen(int index) const {
  // Tells whether an open hint at this index holds up no other hint of its room. With starts 0, 5,
  // 9, hints 4 and 8 are the last of their rooms and may stay open, and those from 9 on are not
  // searched at all. Hint 3 may not, as the search in room 0 would stop there before 4.
  return HintBGStartIndex.IsEmpty() || HintBGStartIndex.Has(index + 1) ||
         index >= HintBGStartIndex[HintBGStartIndex.Count() - 1];
}

void BaseHintManager::Check(engine::Report& report) const {
  const SceneFacts facts(*this, report);
  const auto* level = facts.Find<QM_Common::BaseLevelManager>();
  // Without hints or a level there is nothing to compare, so no problems are reported.
  if (HintClueObjects.IsEmpty() || !level) return;
  facts.MustBeUnique("HintClueObjects", HintClueObjects);
  // The list needs one entry more than there are rooms, because the last one is the end mark: two
  // rooms need three entries.
  if (HintBGStartIndex.IsEmpty())
    report.Problem("HintBGStartIndex", "is empty: the hint button would do nothing");
  else
    facts.MustBeAsLong("HintBGStartIndex", HintBGStartIndex.Count() - 1, "BGs", level->BGs.Count());
  const auto* items = facts.Find<QM_Common::InventoryObjectManager>();

  // Gathers the ids named by the OrderIDs of all hints first, as a hint may be completed through
  // the group of any other.
  std::set<int> completed;
  for (const QM_Common::HintClueObjects& hint : HintClueObjects)
    for (const int id : hint.OrderIDs) completed.insert(id);
  for (int i = 0; i < HintClueObjects.Count(); ++i) {
    const QM_Common::HintClueObjects& hint = HintClueObjects[i];
    const std::string item = SceneFacts::Item("HintClueObjects", i);
    for (const auto& [field, id] :
         {std::pair(".NextHintID", hint.NextHintID), std::pair(".BackHintID", hint.BackHintID),
          std::pair(".RedirectHintID", hint.RedirectHintID)})
      facts.MustBeHint(item + field, id);
    for (const HintRedirectID& other : hint.RedirectHints) facts.MustBeHint(item + ".RedirectHints", other.HintID);
    for (const int id : hint.OrderIDs) facts.MustBeHint(item + ".OrderIDs", id);
    // These are places in dynamicOrderList, not hint ids, so they are checked against that list.
    for (const int order : hint.HintOrderConfigShowingID)
      if (!dynamicOrderList.IsIndex(order))
        report.Problem(item + ".HintOrderConfigShowingID", "there is no such entry");
    if (hint.IsLast && !hint.OrderIDs.Has(hint.UniqueID))
      report.Problem(item + ".OrderIDs", "must name the hint itself");
    // OnFirstFrame binds each hint's button to OnHintObjectClicked, which completes a last hint.
    // An item hint should wait for its item, so its picture has to let touches through; a button
    // without a picture is reported too.
    if (const auto* touched = hint.Button ? hint.Button->Owner().Get<engine::Picture>() : nullptr;
        hint.HintType == HintType::Inventory && hint.IsLast && !(touched && touched->LetsThrough()))
      report.Problem(item + ".Button", "takes touches: a mere click would complete the hint");

    // Only these two types need an item. If the scene has no InventoryObjectManager, each hint of
    // these types is reported.
    if (const int id = hint.InventoryObjectUniqueID;
        (hint.HintType == HintType::Inventory || hint.HintType == HintType::InnerPanel) &&
        !(items && items->FindInventoryObject(id)))
      report.Problem(item + ".InventoryObjectUniqueID", "there is no item " + engine::ToText(id));

    // Counts the hints along the chain. With 3 hints, a chain that ends has at most 3, while a
    // circle goes on until the count is 4 and the loop stops.
    int length = 0;
    for (Hint next = HintClueObjects.Share(i); next && length <= HintClueObjects.Count(); ++length)
      next = GetHintClueObject(next->NextHintID);
    if (length > HintClueObjects.Count()) report.Problem(item + ".NextHintID", "leads in a circle");
    // GetCurrentHintInOrder stops at the first open hint, so one that nothing completes would
    // block those after it in its room.
    if (!MayStayOpen(i) && !completed.contains(hint.UniqueID))
      report.Problem(item, "no OrderIDs name it: the hint button would stop at it for good");
  }
}

}  // namespace QM_Common
