/*
 * Passes presses on a stone to its CS2Manager and can put the stone back, unlit, where it lay at
 * creation.
 */
#include "levels/904/ImageSwapper.h"

#include "engine/Class.h"
#include "levels/904/CS2Manager.h"

COMPONENT(QM_Common::QM_Level_904::ImageSwapper)

namespace QM_Common::QM_Level_904 {

void ImageSwapper::OnPressed(const engine::PointerEvent&) { manager->Pick(*this); }

void ImageSwapper::ResetGem() {
  Owner().SetLocalPosition(startPos);
  SetGlow(false);
}

}  // namespace QM_Common::QM_Level_904
