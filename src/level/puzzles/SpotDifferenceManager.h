/*
 * Declares the spot-the-difference puzzle, a component that keeps the buttons and the count of
 * finds, and that its timer calls back through OnTimerComplete when the time is up.
 */
#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// The side game on the level's phone: two pictures, and what one of them has too much.
class SpotDifferenceManager : public engine::Component {
 public:
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  Ref<Object> SpotDifferenceCamera, SpotDifferenceGameObject, SpotDifferenceCanvas, SpotDifferenceLoseCanvas;
  Ref<engine::Button> BackButton, ResetButton;
  Ref<engine::Picture> SpotDifferenceBar;
  // Manager and timer refer to each other, and neither reference is optional, so both have to be
  // set in the scene.
  Ref<QM_Common::SpotDifferenceTimer> SpotDifferenceTimer;
  // TotalCount is among the FIELDS; CurrentCount is not and starts at 0.
  int CurrentCount = 0, TotalCount = 0;
  float ProgressValue = 0;  // percent
  List<Ref<engine::Button>> SpotButtons;
  Ref<QM_Common::AudioManager> AudioManager;  // 0 click, 1 found
  Ref<engine::Sparkle> CollectEffect;
  bool IsCompleted = false;

  void SpotDifferenceOpen();
  void SpotDifferenceClose();
  void OnClickBackButton();
  void OnClickResetButton();
  void SpotDifferenceReset();
  void SpotDifferenceRestart();
  void StartAgain();
  void OnDifferenceSpotted(Ref<engine::Button> spot);
  // The timer has already stopped itself when it calls this, so a timer started again from here
  // keeps running.
  void OnTimerComplete();
  void StartSpotDifferenceTimer();
  void Check(engine::Report& report) const;

  void OnFirstFrame() override;

  FIELDS(BaseLevelManager, SpotDifferenceCamera, SpotDifferenceGameObject, SpotDifferenceCanvas,
         SpotDifferenceLoseCanvas, BackButton, ResetButton, SpotDifferenceBar, SpotDifferenceTimer, TotalCount,
         SpotButtons, AudioManager, CollectEffect)
  OPTIONAL(BaseLevelManager, AudioManager, CollectEffect)
  OPERATIONS(SpotDifferenceOpen, SpotDifferenceClose, OnClickResetButton, StartSpotDifferenceTimer)

 private:
  void Complete();
};

}  // namespace QM_Common
