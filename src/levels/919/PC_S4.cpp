/*
 * Passes a picture's click to its manager, and counts the picture as right when it lies within
 * half a world unit of winPos.
 */
#include "levels/919/PC_S4.h"

#include "engine/Class.h"
#include "levels/919/Manager_S4.h"

COMPONENT(QM_Common::QM_Level_919::PC_S4)

namespace QM_Common::QM_Level_919 {

void PC_S4::OnClick(const engine::PointerEvent&) { manager->Pick(*this); }

bool PC_S4::WinCheck() const {
  constexpr float isThere = 0.5f;  // world units
  return (Owner().Position() - winPos->Position()).Flat().Length() < isThere;
}
void PC_S4::Restarting() {
  glowImage->Activate(false);
  Owner().SetLocalPosition(startPos);
}
void PC_S4::Skipping() {
  glowImage->Activate(false);
  // A world position, unlike the local one in Restarting.
  Owner().SetPosition(winPos->Position());
}

}  // namespace QM_Common::QM_Level_919
