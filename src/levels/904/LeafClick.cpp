/*
 * Hands a leaf's press to its CS1Manager and can make the leaf whole again in one step.
 */
#include "levels/904/LeafClick.h"

#include "engine/Class.h"
#include "engine/Tween.h"
#include "levels/904/CS1Manager.h"

COMPONENT(QM_Common::QM_Level_904::LeafClick)

namespace QM_Common::QM_Level_904 {

void LeafClick::OnCreated() { image = Owner().Get<engine::Picture>(); }
void LeafClick::OnPressed(const engine::PointerEvent&) { manager->Pick(*this); }

void LeafClick::ComeBack() {
  // A fade still running would go on changing the alpha set below.
  engine::Tweens::KillAll(Owner());
  image->SetAlpha(1);
  Owner().Activate(true);
}

}  // namespace QM_Common::QM_Level_904
