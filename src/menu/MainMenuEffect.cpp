/*
 * Binds the button on the first frame, so that a press plays the particles, or does nothing where
 * none are set.
 */
#include "menu/MainMenuEffect.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Sparkle.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::MainMenuEffect)

namespace ZARN_QOX {

void MainMenuEffect::OnFirstFrame() { QM_Common::Bind(this, petalEffectBtn, &MainMenuEffect::PetalPaticle); }

void MainMenuEffect::PetalPaticle() {
  if (petalParticles) petalParticles->Play();
}

}  // namespace ZARN_QOX
