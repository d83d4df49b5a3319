/*
 * Turns the opening and closing of the store page into two scene events; the level's controls call
 * it while it is enabled and therefore in their list.
 */
#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// The same for the store.
class EventOnStorePage : public engine::Component {
 public:
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  SceneEvent OpenedStorePage, ClosedStorePage;

  void StorePageOpened() { OpenedStorePage.Raise(); }
  void StorePageClosed() { ClosedStorePage.Raise(); }

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

  FIELDS(BaseLevelManager, OpenedStorePage, ClosedStorePage)
  OPTIONAL(BaseLevelManager)
};

}  // namespace QM_Common
