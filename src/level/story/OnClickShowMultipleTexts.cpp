/*
 * Shows a caption picked at random on each press and hides it on release. OnPressed finds the
 * level, and OnReleased relies on that.
 */
#include "level/story/OnClickShowMultipleTexts.h"

#include "engine/Chance.h"
#include "engine/Class.h"
#include "level/BaseLevelManager.h"

COMPONENT(QM_Common::OnClickShowMultipleTexts)

namespace QM_Common {

void OnClickShowMultipleTexts::OnPressed(const engine::PointerEvent& /*event*/) {
  FindLevel(BaseLevelManager);
  // With an empty list there is nothing to pick from.
  if (canShowText && !AlphaTexts.IsEmpty()) BaseLevelManager->ShowAlphaTextHeld(engine::Chance::OneOf(AlphaTexts));
}
void OnClickShowMultipleTexts::OnReleased(const engine::PointerEvent& /*event*/) {
  if (canShowText) BaseLevelManager->HideAlphaText();
}

}  // namespace QM_Common
