#include "services/InAppUpdateManager.h"

#include "engine/Class.h"
#include "platform/AppStore.h"
#include "state/UtilityData.h"

COMPONENT(QOX::InAppUpdateManager)

namespace QOX {

void InAppUpdateManager::OnFirstFrame() {
  if (std::exchange(UTF::UtilityData::inappUpdate, true)) return;
  Start(LookAndStart());
}

// The store itself knows what to do when there is no update. Without an answer the next start of the game asks again.
engine::Routine InAppUpdateManager::LookAndStart() {
  try {
    co_await platform::AppStore::StartUpdate(co_await platform::AppStore::LookForUpdate());
  } catch (const std::exception&) {
  }
}

}  // namespace QOX
