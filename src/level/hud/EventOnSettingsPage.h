#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// Lets a scene act when the settings page opens or closes over the level.
class EventOnSettingsPage : public engine::Component {
 public:
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  SceneEvent OpenedSettingsPage, ClosedSettingsPage;

  void SettingsPageOpened() { OpenedSettingsPage.Raise(); }
  void SettingsPageClosed() { ClosedSettingsPage.Raise(); }

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

  FIELDS(BaseLevelManager, OpenedSettingsPage, ClosedSettingsPage)
  OPTIONAL(BaseLevelManager)
};

}  // namespace QM_Common
