/*
 * Switches a scene's decorative animators and particle objects together; enabling the component
 * turns them on, whatever value the scene file had stored.
 */
#include "level/views/GraphicsManager.h"

#include "engine/Animator.h"
#include "engine/Class.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::GraphicsManager)

namespace QM_Common {

void GraphicsManager::OnEnabled() { ShowGraphicalEffects(true); }

void GraphicsManager::ShowGraphicalEffects(bool value) {
  showAllGraphicalEffects = value;
  SetGraphicalEffectsState();
}

void GraphicsManager::SetGraphicalEffectsState() {
  // Empty entries in the list are passed over.
  for (const auto& animator : AnimatorComponents)
    if (animator) animator->Switch(showAllGraphicalEffects);
  for (const auto& object : ParticleSystemGameObjects) SetShown(object, showAllGraphicalEffects);
}

}  // namespace QM_Common
