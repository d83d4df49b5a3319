/*
 * Shows one fixed caption from press to release. The press looks up the level, which the release
 * then uses without a search.
 */
#include "level/story/OnClickShowText.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"

COMPONENT(QM_Common::OnClickShowText)

namespace QM_Common {

void OnClickShowText::OnPressed(const engine::PointerEvent& /*event*/) {
  FindLevel(levelManager);
  if (canShowText) levelManager->ShowAlphaTextHeld(hintText);
}
void OnClickShowText::OnReleased(const engine::PointerEvent& /*event*/) {
  if (canShowText) levelManager->HideAlphaText();
}

}  // namespace QM_Common
