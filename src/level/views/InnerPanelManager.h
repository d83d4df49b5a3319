#pragma once
#include "level/views/ViewManager.h"

namespace QM_Common {

// Panels over the room: a note out of the bar, a letterbox, a kit.
class InnerPanelManager : public ViewManager {
 public:
  List<QM_Common::InnerPanels> InnerPanels;
  QM_Common::InnerPanelFrame InnerPanelFrame;
  Ref<AudioManager> InnerPanelAudioManager;  // 1 opening, 0 closing; while there is no QMAudioManager
  Shared<QM_Common::InnerPanels> OpenedInnerPanel;

  void SetUpInnerPanelManager();
  void LoadInnerShotSaveData();
  Shared<QM_Common::InnerPanels> FindInnerPanel(int uniqueID) const;
  Shared<QM_Common::InnerPanels> FindInnerPanel(std::string_view name) const;
  bool IsDoneWith(int innerPanelUniqueID) const;  // nothing new is left to find in it

  virtual void OnInnerPanelButtonClicked(Shared<QM_Common::InnerPanels> innerPanel);
  virtual void OpenClickedInnerPanel();
  virtual void CloseOpenedInnerPanel();
  virtual void OpenNewInnerPanel(int innerPanelUniqueID);
  virtual void OpenNewInnerPanel(int innerPanelUniqueID, float delayTime);
  virtual void OpenNewInnerPanel(int innerPanelUniqueID, bool CanUseAnim);
  virtual void OpenNewInnerPanel(int innerPanelUniqueID, float delayTime, bool CanUseAnim);
  virtual void CloseCurrentInnerPanel(bool CanUseAnim);
  void CloseCurrentInnerPanel();
  void CloseCurrentInnerPanel(float delayTime);
  void OnInnerPanelProcessed(int innerPanelUniqueID, bool CallOnNext);
  void OnInnerPanelCompleted(int innerPanelUniqueID);

  void Check(engine::Report& report) const;

  FIELDS(InnerPanels, InnerPanelFrame, InnerPanelAudioManager)
  OPTIONAL(InnerPanelAudioManager)
  OPERATIONS(OpenNewInnerPanel, CloseCurrentInnerPanel, OnInnerPanelProcessed, OnInnerPanelCompleted)

 protected:
  virtual void CloseZoomShot();  // a close-up makes room for a panel, on a later frame
  void FinishOpening(bool takesClue);
  void FinishClosing();
  void SetBusy(bool value) override;
  bool isClosing = false;  // it is flying back

 private:
  void OnInnerPanelCloseButtonClicked();
  Shared<QM_Common::InnerPanels> FindToOpen(int innerPanelUniqueID) const;
  void OpenLater(int innerPanelUniqueID, float delayTime, bool animated);
  void Open(const Shared<QM_Common::InnerPanels>& innerPanel);
};

// The same with panels that fly out of their slot or button and back.
class NewInnerPanelManager : public InnerPanelManager {
 public:
  engine::Vector3 InitialPosition;
  float InnerPanelAnimationDuration = 0.4f;
  engine::Ease InnerPanelAnimationType = engine::Ease::InOutSine;

  void OpenClickedInnerPanel() override;
  void CloseOpenedInnerPanel() override;
  void FindZSandActive(int uniqueID);

  OPERATIONS(FindZSandActive)

 protected:
  void CloseZoomShot() override;

 private:
  Object* SourceOf(const QM_Common::InnerPanels& innerPanel) const;  // what it flies out of, or null
};

}  // namespace QM_Common
