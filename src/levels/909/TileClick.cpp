#include "levels/909/TileClick.h"

#include "engine/Class.h"
#include "engine/Tween.h"
#include "level/AudioManager.h"
#include "levels/909/Mp9PuzzleManager.h"

COMPONENT(QM_Common::QM_Level_909::TileClick)

namespace QM_Common::QM_Level_909 {

void TileClick::OnCreated() {
  scaleUp = Owner().LocalScale();
  startPos = Owner().Position().Flat();
  manager->ResetAction.Add(this, &TileClick::Restart);
}

void TileClick::Restart() {
  engine::Tweens::KillAll(Owner());
  isAnimateing = false;
  Owner().SetLocalScale(scaleUp);
  Owner().SetPosition(startPos);
}

void TileClick::OnPressed(const engine::PointerEvent&) {
  if (isAnimateing || !manager->CanPlay) return;
  PlaySound(manager->audioManager, 0);
  isAnimateing = true;
  constexpr float seconds = 0.1f;
  engine::Tweens::Scale(Owner(), scaleDown, seconds).With(engine::Ease::OutBack).Then(this, [this] {
    engine::Tweens::Scale(Owner(), scaleUp, seconds).Then(this, [this] {
      isAnimateing = false;
      manager->Click(Owner());
    });
  });
}

}  // namespace QM_Common::QM_Level_909
