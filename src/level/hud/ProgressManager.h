#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// How much of the level is done, in percent: on the screen, in the record and reported.
class ProgressManager : public engine::Component {
 public:
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  Ref<ZARN_QOX::TextManager> progressText;
  Ref<engine::Picture> progressImage;
  float totalObjectCount = 0;  // progress steps of the level
  float progressValue = 0;
  int currentObjectCount = 0;

  float ProgressBarValue() const { return progressValue; }
  void InitLevelProgress();
  void SetProgressPercent();  // one step more
  void Complete();            // 100 %, whatever was skipped
  void Debug_SetProgressPercent() { SetProgressPercent(); }

  void OnEnabled() override;
  void OnFirstFrame() override;

  FIELDS(BaseLevelManager, progressText, progressImage, totalObjectCount)
  OPTIONAL(BaseLevelManager, progressText, progressImage)
  OPERATIONS(SetProgressPercent)

 private:
  void EnableChanges();
  void Progress(int progress);  // reports it when it has changed
  void Save();
  void Show();
  int SetCurrentLevelNumber(int enumLevelCategory, int levelID);
  int lastReportedProgress = -1;
  std::string playerId;
  int level = 0;
};

}  // namespace QM_Common
