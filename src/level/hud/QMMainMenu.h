#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// The page from which a level is started that runs alone.
class QMMainMenu : public engine::Component {
 public:
  Ref<engine::Button> LoadButton;
  bool bLoadCustomScene = false;
  std::string levelName = "Assets/All Common/Scenes/";

  void LoadCustomLevel();

  void OnFirstFrame() override;

  FIELDS(LoadButton, bLoadCustomScene, levelName)
  OPERATIONS(LoadCustomLevel)
};

}  // namespace QM_Common
