/*
 * Keeps the component in the list of settings page listeners, held by the level's controls, for as
 * long as it is enabled.
 */
#include "level/hud/EventOnSettingsPage.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/hud/MainContainerLevelManager.h"

COMPONENT(QM_Common::EventOnSettingsPage)

namespace QM_Common {

// Has to come before OnEnabled, which reads the level found here.
void EventOnSettingsPage::OnCreated() { FindLevel(BaseLevelManager); }
void EventOnSettingsPage::OnEnabled() {
  if (const auto& controls = BaseLevelManager->MainContainerLevelManager)
    controls->EventOnSettingsPages.emplace_back(this);
}
void EventOnSettingsPage::OnDisabled() {
  if (BaseLevelManager && BaseLevelManager->MainContainerLevelManager)
    std::erase(BaseLevelManager->MainContainerLevelManager->EventOnSettingsPages, this);
}

}  // namespace QM_Common
