/*
 * Keeps the component in the list of store page listeners, held by the level's controls, for as
 * long as it is enabled.
 */
#include "level/hud/EventOnStorePage.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/hud/MainContainerLevelManager.h"

COMPONENT(QM_Common::EventOnStorePage)

namespace QM_Common {

// Has to come before OnEnabled, which reads the level found here.
void EventOnStorePage::OnCreated() { FindLevel(BaseLevelManager); }
void EventOnStorePage::OnEnabled() {
  if (const auto& controls = BaseLevelManager->MainContainerLevelManager)
    controls->EventOnStorePages.emplace_back(this);
}
void EventOnStorePage::OnDisabled() {
  if (BaseLevelManager && BaseLevelManager->MainContainerLevelManager)
    std::erase(BaseLevelManager->MainContainerLevelManager->EventOnStorePages, this);
}

}  // namespace QM_Common
