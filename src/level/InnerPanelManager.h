/*
 * Declares the manager for panels that open over a room, and a variant of it that replaces the
 * steps for clicking, opening and closing. The level's root asks it to set itself up and to load
 * its saved state, then closes or opens panels through the overloads taking a delay or an
 * animation switch. OpenedInnerPanel is the shared state: the root reads it to learn whether a
 * panel lies on top.
 */
#pragma once
#include "engine/Component.h"
#include "engine/Tween.h"
#include "level/ZoomShots.h"

namespace QM_Common {

// Panels over the room: a note out of the bar, a letterbox, a kit.
class InnerPanelManager : public engine::Component {
 public:
  // Set by the level's root when it finds this manager by its own search; a scene that names the
  // manager for the root has to fill this in as well.
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  List<QM_Common::InnerPanels> InnerPanels;
  QM_Common::InnerPanelFrame InnerPanelFrame;
  Ref<AudioManager> InnerPanelAudioManager;  // 1 opening, 0 closing; while there is no QMAudioManager
  // Empty when no panel is open. BaseLevelManager::OpenView tests it before it looks for a
  // close-up.
  Shared<QM_Common::InnerPanels> OpenedInnerPanel;
  bool CanPlayOpenCloseAnimation = true;

  void SetUpInnerPanelManager();
  void LoadInnerShotSaveData();
  Shared<QM_Common::InnerPanels> FindInnerPanel(int uniqueID) const;
  Shared<QM_Common::InnerPanels> FindInnerPanel(std::string_view name) const;

  virtual void OnInnerPanelButtonClicked(Shared<QM_Common::InnerPanels> innerPanel);
  virtual void OpenClickedInnerPanel();
  virtual void CloseOpenedInnerPanel();
  virtual void OpenNewInnerPanel(int innerPanelUniqueID);
  virtual void OpenNewInnerPanel(int innerPanelUniqueID, float delayTime);
  // Differs from the overload above only in the type of the second argument. A double such as 0.5
  // converts equally well to float and bool and does not compile, so write 0.5f.
  virtual void OpenNewInnerPanel(int innerPanelUniqueID, bool CanUseAnim);
  virtual void OpenNewInnerPanel(int innerPanelUniqueID, float delayTime, bool CanUseAnim);
  // The only virtual one of the three. A derived class that overrides it hides the other two by
  // name unless it brings them in with a using declaration.
  virtual void CloseCurrentInnerPanel(bool CanUseAnim);
  void CloseCurrentInnerPanel();
  void CloseCurrentInnerPanel(float delayTime);
  void OnInnerPanelProcessed(int innerPanelUniqueID, bool CallOnNext);
  void OnInnerPanelCompleted(int innerPanelUniqueID);

  FIELDS(BaseLevelManager, InnerPanels, InnerPanelFrame, InnerPanelAudioManager)
  OPTIONAL(BaseLevelManager, InnerPanelAudioManager)
  OPERATIONS(OpenNewInnerPanel, CloseCurrentInnerPanel, OnInnerPanelProcessed, OnInnerPanelCompleted)
};

// The same with panels that fly out of their slot or button and back.
class NewInnerPanelManager : public InnerPanelManager {
 public:
  engine::Vector3 InitialPosition;
  float InnerPanelAnimationDuration = 0.4f;
  engine::Ease InnerPanelAnimationType = engine::Ease::InOutSine;

  void OnInnerPanelButtonClicked(Shared<QM_Common::InnerPanels> innerPanel) override;
  void OpenClickedInnerPanel() override;
  void CloseOpenedInnerPanel() override;
  void FindZSandActive(int uniqueID);

  OPERATIONS(FindZSandActive)
};

}  // namespace QM_Common
