#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// A tree that drops leaves when it is pressed.
class MainMenuEffect : public engine::Component {
 public:
  Ref<engine::Button> petalEffectBtn;
  Ref<engine::Sparkle> petalParticles;

  void PetalPaticle();

  void OnFirstFrame() override;

  FIELDS(petalEffectBtn, petalParticles)
  OPTIONAL(petalParticles)
  OPERATIONS(PetalPaticle)
};

}  // namespace ZARN_QOX
