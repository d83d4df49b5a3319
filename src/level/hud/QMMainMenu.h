#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace platform {
class ContentDownload;
}

namespace QM_Common {

// The page from which a level is started that runs alone: the first one of the program, or one from the content
// servers.
class QMMainMenu : public engine::Component {
 public:
  Ref<engine::Button> LoadButton;
  bool bLoadCustomScene = false;
  std::string levelName = "Assets/All Common/Scenes/";  // its key in the content catalogue
  Shared<platform::ContentDownload> checkHandle, updateHandle;

  void LoadCustomLevel();
  void CheckForUpdates();
  void OnCheckCompleted(const platform::ContentDownload& handle);
  engine::Routine DownloadUpdateDependencies(std::string key);
  engine::Routine DownloadDependencies(std::string key);

  void OnFirstFrame() override;

  FIELDS(LoadButton, bLoadCustomScene, levelName)
  OPERATIONS(LoadCustomLevel)
};

}  // namespace QM_Common
