// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/SceneExtras.h"

#include "engine/Class.h"

// Names four level components to the engine through COMPONENT and gives most of their methods
// empty bodies. A call to one of these returns at once and leaves the component, its objects and
// the saved data as they were.
COMPONENT(QM_Common::Partical)
COMPONENT(QM_Common::DynamicGameplayManager)
COMPONENT(QM_Common::GraffitiManager)
COMPONENT(QM_Common::GraphicsManager)

namespace QM_Common {

void Partical::ChangeGlitter(bool /*value*/) {}
void Partical::OnFirstFrame() {}
void Partical::OnFrame() {}
void Partical::ParticleGlitter() {}
void Partical::GetAllParticlesFromChild() {}
void DynamicGameplayManager::ShowDynamicGameplayPopUp() {}
void DynamicGameplayManager::HideDynamicGameplayPopUp() {}
void DynamicGameplayManager::OnFirstFrame() {}
void GraffitiManager::OnClickGraffiti(int /*index*/) {}
void GraffitiManager::OnFirstFrame() {}
void GraffitiManager::SaveGraffitiData(int /*index*/) {}
void GraffitiManager::OnGraffitiCollected() {}
// Does not touch showAllGraphicalEffects, so the getter of the same name goes on returning the
// earlier value.
void GraphicsManager::ShowGraphicalEffects(bool /*value*/) {}
void GraphicsManager::SetGraphicalEffectsState() {}

}  // namespace QM_Common
