/*
 * Passes the glitter switch on to the scene's Partical, and does nothing when none is found.
 */
#include "state/DataManager.h"

#include "engine/Scenes.h"
#include "level/views/Partical.h"

namespace ZARN_QOX {

void DataManager::ChangeGlitter(bool value) {
  if (auto* sparkles = engine::Scenes::Find<QM_Common::Partical>()) sparkles->ChangeGlitter(value);
}

}  // namespace ZARN_QOX
