#include "levels/904/CS2Manager.h"

#include "engine/Class.h"
#include "engine/Collider.h"
#include "level/AudioManager.h"
#include "level/BaseLevelManager.h"
#include "level/puzzles/SolvingManager.h"
#include "levels/904/ImageSwapper.h"

COMPONENT(QM_Common::QM_Level_904::CS2Manager)

namespace QM_Common::QM_Level_904 {

void CS2Manager::Pick(ImageSwapper& gem) {
  if (!canPlay || picked.IsGliding()) return;
  const PickTwo::Pick pick = picked.Take(gem.Owner());
  gem.SetGlow(pick == PickTwo::Pick::First);
  if (pick != PickTwo::Pick::Again) PlaySound(audioManager, 0);
  if (pick == PickTwo::Pick::Second) SwapObjects();
}

void CS2Manager::SwapObjects() {
  PlaySound(audioManager, 1);
  SetFullScreen(true);
  const Ref<Object> pair[] = {picked.First(), picked.Second()};
  for (const Ref<Object>& gem : pair) gem->MoveLast();
  auto& first = *pair[0]->Get<ImageSwapper>();
  first.SetGlow(false);
  picked.Exchange(*this, 1 / first.swapSpeed, [this] {
    SetFullScreen(false);
    CheckWin();
  });
}

void CS2Manager::CheckWin() {
  for (const Ref<ImageSwapper>& gem : gems) {
    const engine::Collider* marker = engine::Collider::At(gem->Owner().Position().Flat());
    if (!marker || marker->Owner().Name() != gem->Owner().Name()) return;
  }
  canPlay = false;
  End(CS2, {"AfterSolving2"});
}

void CS2Manager::Skip() {
  canPlay = false;
  End(CS2, {"AfterSolving2", 0.5f, 0.5f});
}

void CS2Manager::Reset() {
  if (picked.IsGliding()) SetFullScreen(false);
  picked.Clear();
  for (const Ref<ImageSwapper>& gem : gems) gem->ResetGem();
}

void CS2Manager::SetFullScreen(bool setTrue) { CS2->BaseLevelManager->FullScreenCanvasGameObject->Activate(setTrue); }

}  // namespace QM_Common::QM_Level_904
