#pragma once
#include "menu/LevelButton.h"

namespace ZARN_QOX {

// One level on the path, which tells it what has happened in it.
class NewLevelSelect : public LevelButton {
 public:
  Ref<engine::Picture> line, line1;  // to the next level
  Ref<ZARN_QOX::NewLevelSelectionManager> NewLevelSelectionManager;
  Ref<AddressableDownloadProgress> downloadProgress;

  void NewUpdateLevels();
  void updateState() override { NewUpdateLevels(); }
  void PortalState(bool on);
  void StarState(int stars);
  void SetDownloader();

  FIELDS(line, line1, NewLevelSelectionManager, downloadProgress)
  OPTIONAL(line, line1, downloadProgress)

 private:
  LevelLaunch Launch() const override;
};

}  // namespace ZARN_QOX
