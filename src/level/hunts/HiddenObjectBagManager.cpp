/*
 * Slides the bag's panel between two places and swaps it with the inventory bar. A tap on the
 * button comes through OpenCloseBag, which asks CanOpenClose first; the two process handlers set
 * that flag and call Slide themselves. ShowOpenBag and ShowCloseBag move the panel alone and leave
 * the bar as it is.
 */
#include "level/hunts/HiddenObjectBagManager.h"

#include "engine/Class.h"
#include "engine/Scenes.h"
#include "engine/Tween.h"
#include "level/BaseLevelManager.h"
#include "level/bag/InventoryManager.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::HiddenObjectBagManager)

namespace QM_Common {

namespace {
constexpr engine::Vector2 openAt{0, 50}, closedAt{-200, 50};
constexpr float slideSeconds = 0.5f;
}  // namespace

void HiddenObjectBagManager::OnFirstFrame() { Bind(this, OpenCloseBagButton, &HiddenObjectBagManager::OpenCloseBag); }
void HiddenObjectBagManager::OpenCloseBag() {
  if (!CanOpenClose) {
    if (auto* level = engine::Scenes::Find<BaseLevelManager>())
      level->ShowAlphaText(level->FolderName == ZARN_QOX::QM7 ? "QM_Common_Bag_2" : "QM_Common_Bag");
    return;
  }
  if (!IsDragging) Slide(!IsOpen);
}
// The bar makes room for the bag.
void HiddenObjectBagManager::Slide(bool open) {
  if (open)
    ShowOpenBag();
  else
    ShowCloseBag();
  if (!InventoryManager) return;
  if (open)
    InventoryManager->HideInventoryUI();
  else
    InventoryManager->ShowInventoryUI();
}
void HiddenObjectBagManager::ShowOpenBag() { MovePanel(true); }
void HiddenObjectBagManager::ShowCloseBag() { MovePanel(false); }
void HiddenObjectBagManager::MovePanel(bool open) {
  // Off during the half second of the slide, so that a tap cannot start a countermove while IsOpen
  // still holds the old state.
  OpenCloseBagButton->SetClickable(false);
  OnBagProcessStarted.Raise();
  engine::Tweens::MoveAnchored(*HiddenObjectInventoryPanel, open ? openAt : closedAt, slideSeconds)
      .With(engine::Ease::InFlash)
      .Then(this, [this, open] {
        // Changes on arrival, before the button and the listeners of OnBagProcessCompleted can ask
        // for it.
        IsOpen = open;
        OpenCloseBagButton->SetClickable(true);
        OnBagProcessCompleted.Raise();
      });
}
void HiddenObjectBagManager::OnHiddenPageProcessStarted() {
  CanOpenClose = true;
  if (!IsOpen) Slide(true);
}
void HiddenObjectBagManager::OnHiddenBagProcessCompleted() {
  CanOpenClose = false;
  if (IsOpen) Slide(false);
}

}  // namespace QM_Common
