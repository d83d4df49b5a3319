/*
 * Declares a component that holds one flag for two lists of decoration; setting it through
 * ShowGraphicalEffects applies it to both, and enabling the component sets it to true.
 */
#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// Decoration that costs time to draw, switched as a whole.
class GraphicsManager : public engine::Component {
 public:
  List<Ref<engine::Animator>> AnimatorComponents;
  List<Ref<Object>> ParticleSystemGameObjects;

  bool ShowGraphicalEffects() const { return showAllGraphicalEffects; }
  void ShowGraphicalEffects(bool value);
  void SetGraphicalEffectsState();

  void OnEnabled() override;

  FIELDS(showAllGraphicalEffects, AnimatorComponents, ParticleSystemGameObjects)
  OPERATIONS(ShowGraphicalEffects, SetGraphicalEffectsState)

 private:
  bool showAllGraphicalEffects = false;
};

}  // namespace QM_Common
