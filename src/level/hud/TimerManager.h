#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// The level's clock: it shows the seconds played and goes on where the player left.
class TimerManager : public engine::Component {
 public:
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  Ref<ZARN_QOX::TextManager> TimerText;
  float Timer = 0;
  bool IsStopTimer = false;

  void SetTimerText();
  void StopTimer(bool value);
  void UpdateTimerData();
  void SaveTimer(std::string levelName);

  void OnCreated() override;
  void OnEnabled() override;
  void OnFirstFrame() override;
  void OnFrame() override;
  void OnQuit() override { UpdateTimerData(); }

  FIELDS(BaseLevelManager, TimerText, IsStopTimer)
  OPTIONAL(BaseLevelManager, TimerText)
  OPERATIONS(StopTimer, UpdateTimerData)

 private:
  bool IsLastStoryTold() const;
  int lastShown = -1;  // in whole seconds
  Ref<BaseCutsceneManager> story;
};

}  // namespace QM_Common
