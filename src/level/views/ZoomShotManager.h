#pragma once
#include "level/views/ViewManager.h"

namespace QM_Common {

struct HintClueObjects;

// The close-ups of all rooms: one is open at a time, between its button and the middle of the screen.
class ZoomShotManager : public ViewManager {
 public:
  List<QM_Common::ZoomShots> ZoomShots;
  QM_Common::ZoomShotFramePanel ZoomShotFramePanel;
  Ref<AudioManager> ZoomShotAudioManager;  // 0 opening, 1 closing; while there is no QMAudioManager
  float ZoomShotAnimationDuration = 0.4f;
  engine::Ease ZoomShotAnimationType = engine::Ease::InOutSine;
  Shared<QM_Common::ZoomShots> OpenedZoomShot;
  Event<> OnZoomShotOpening, OnZoomShotClosing, OnZoomShotOpenNew, OnZoomShotCloseNow;

  void SetUpZoomShotManager();
  void LoadZoomShotSaveData();
  Shared<QM_Common::ZoomShots> FindZoomShot(int uniqueID) const;
  Shared<QM_Common::ZoomShots> FindZoomShot(std::string_view zoomShotName) const;

  virtual void OnZoomShotButtonClicked(Shared<QM_Common::ZoomShots> zoomShot);
  virtual void CloseOpenedZoomShot();
  // Inside the call without delay or flag, else on a later frame.
  virtual void OpenNewZoomShot(int zoomShotUniqueID);
  virtual void OpenNewZoomShot(int zoomShotUniqueID, float delayTime);
  virtual void OpenNewZoomShot(int zoomShotUniqueID, bool CanPlayAnim);
  virtual void OpenNewZoomShot(int zoomShotUniqueID, float delayTime, bool CanPlayAnim);
  virtual void CloseAllZoomShots();
  virtual void CloseAllZoomShots(float delayTime);
  virtual void CloseAllZoomShots(bool CanPlayAnim);
  virtual void CloseAllZoomShots(float delayTime, bool CanPlayAnim);
  // On top of the open one
  virtual void AddNewZoomShot(int zoomShotUniqueID);
  virtual void AddNewZoomShot(int zoomShotUniqueID, float delayTime);
  virtual void AddNewZoomShot(int zoomShotUniqueID, bool CanPlayAnim);
  virtual void AddNewZoomShot(int zoomShotUniqueID, float delayTime, bool CanPlayAnim);
  void CloseCurrentZoomShot();
  void CloseCurrentZoomShot(float delayTime);
  void CloseCurrentZoomShot(bool CanPlayAnim);
  void CloseCurrentZoomShot(float delayTime, bool CanPlayAnim);
  void AddClickToZoomShot(int zoomShotUniqueID);
  void RemoveClickToZoomShot(int zoomShotUniqueID);
  void OnZoomShotProcessed(int zoomShotUniqueID, bool CallOnNext);
  void OnZoomShotCompleted(int zoomShotUniqueID);
  void FindZSandActive(int uniqueID);
  // A riddle that is being played waits, as it stands, beneath what the player looks at in the bag.
  bool WaitBeneath();  // false: there is none
  void ComeBack();
  Ref<SolvingManager> RiddleBeneath() const { return beneath ? riddle : Ref<SolvingManager>(); }

  void Check(engine::Report& report) const;

  FIELDS(ZoomShots, ZoomShotFramePanel, ZoomShotAudioManager)
  OPTIONAL(ZoomShotAudioManager)
  OPERATIONS(OpenNewZoomShot, CloseAllZoomShots, AddNewZoomShot, CloseCurrentZoomShot, AddClickToZoomShot,
             RemoveClickToZoomShot, OnZoomShotProcessed, OnZoomShotCompleted, FindZSandActive)

 protected:
  virtual void Open(const Shared<QM_Common::ZoomShots>& zoomShot);
  void SetBusy(bool value) override;

 private:
  void SetUpFrame();
  void OnZoomShotCloseButtonClicked();
  Shared<QM_Common::ZoomShots> FindToOpen(int zoomShotUniqueID) const;
  void OpenLater(int zoomShotUniqueID, float delayTime, bool animated);
  void FinishOpening();
  void FinishClosing();
  void MarkHintAsSeen();
  bool TakeFromBeneath();                // false: none waits
  Shared<QM_Common::ZoomShots> beneath;  // with the riddle …
  Ref<SolvingManager> riddle;
  Shared<HintClueObjects> hint;  // … and the help that it gives
};

// The same with close-ups inside close-ups: closing one brings back the one that it was opened from.
class NewZoomShotManager : public ZoomShotManager {
 public:
  std::vector<Shared<QM_Common::ZoomShots>> QueuedZoomShot;  // the last one is on top

  void CloseOpenedZoomShot() override;
  void OpenNewZoomShot(int zoomShotUniqueID) override;
  void OpenNewZoomShot(int zoomShotUniqueID, float delayTime) override;
  void OpenNewZoomShot(int zoomShotUniqueID, bool CanPlayAnim) override;
  void OpenNewZoomShot(int zoomShotUniqueID, float delayTime, bool CanPlayAnim) override;
  void CloseAllZoomShots() override;
  void CloseAllZoomShots(float delayTime) override;
  void CloseAllZoomShots(bool CanPlayAnim) override;
  void CloseAllZoomShots(float delayTime, bool CanPlayAnim) override;
  void AddNewZoomShot(int zoomShotUniqueID) override;
  void AddNewZoomShot(int zoomShotUniqueID, float delayTime) override;
  void AddNewZoomShot(int zoomShotUniqueID, bool CanPlayAnim) override;
  void AddNewZoomShot(int zoomShotUniqueID, float delayTime, bool CanPlayAnim) override;

 protected:
  void Open(const Shared<QM_Common::ZoomShots>& zoomShot) override;

 private:
  void OpenPreviousZoomShot(const Shared<QM_Common::ZoomShots>& previous);
};

}  // namespace QM_Common
