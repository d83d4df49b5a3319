/*
 * Keeps a piece's first place, judges whether it lies right, and sets its layer and glow; Manager1
 * decides about the picks.
 */
#include "levels/908/SwapPos.h"

#include "engine/Class.h"
#include "levels/908/Manager1.h"

COMPONENT(QM_Common::QM_Level_908::SwapPos)

namespace QM_Common::QM_Level_908 {

namespace {

constexpr float isThere = 0.3f;  // world units
constexpr int lying = 2, above = 4;

}  // namespace

void SwapPos::OnCreated() {
  startPos = Owner().LocalPosition();
  WinPoint();
}
void SwapPos::OnPressed(const engine::PointerEvent&) { swapManager->Pick(*this); }

void SwapPos::WinPoint() {
  if (winPos.IsEmpty()) return;
  // Depth does not count. A piece 0.2 units from one of its places is right, one at exactly 0.3 is
  // not.
  const engine::Vector2 at = Owner().Position().Flat();
  isWin = winPos.IndexWhere(
              [at](const Ref<Object>& place) { return (place->Position().Flat() - at).Length() < isThere; }) >= 0;
}
void SwapPos::Look(bool isAbove, bool glows) {
  spriteRenderer->SetOrder(isAbove ? above : lying);
  glowEffect->Activate(glows);
}
void SwapPos::Restart() {
  LayDown();
  Owner().SetLocalPosition(startPos);
  // Judged only after the move back, because WinPoint reads the current position.
  WinPoint();
}
void SwapPos::Skip() {
  LayDown();
  if (!winPos.IsEmpty()) Owner().SetPosition(winPos[0]->Position());
}

}  // namespace QM_Common::QM_Level_908
