#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// The bag's panel, which slides in while the bar slides out.
class HiddenObjectBagManager : public engine::Component {
 public:
  Ref<QM_Common::InventoryManager> InventoryManager;
  Ref<engine::Button> OpenCloseBagButton;
  Ref<Object> HiddenObjectInventoryPanel;
  bool IsOpen = false, IsDragging = false;
  bool CanOpenClose = false;  // while the story needs what is in it
  Event<> OnBagProcessStarted, OnBagProcessCompleted;

  void OpenCloseBag();
  void ShowOpenBag();
  void ShowCloseBag();
  void OnHiddenPageProcessStarted();
  void OnHiddenBagProcessCompleted();

  void OnFirstFrame() override;

  FIELDS(InventoryManager, OpenCloseBagButton, HiddenObjectInventoryPanel)
  OPTIONAL(InventoryManager)
  OPERATIONS(OpenCloseBag, ShowOpenBag, ShowCloseBag, OnHiddenPageProcessStarted, OnHiddenBagProcessCompleted)

 private:
  void Slide(bool open);
  void MovePanel(bool open);
};

}  // namespace QM_Common
