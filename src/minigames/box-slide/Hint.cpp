/*
 * Reveals the way home by tinting one sprite after another. OnEnabled gathers the sprites and
 * makes them invisible, ShowHint takes a hint from the player once and sets show, and OnFrame then
 * lights the next step each time timeStep has passed.
 */
#include "minigames/box-slide/Hint.h"

#include "engine/Class.h"
#include "engine/Time.h"
#include "minigames/box-slide/Ball.h"
#include "minigames/box-slide/GameManager.h"
#include "minigames/box-slide/MainManager.h"
#include "minigames/box-slide/SoundManager.h"

COMPONENT(QM_Common::Earned_Coins::P11::Hint)

namespace QM_Common::Earned_Coins::P11 {

void Hint::OnEnabled() {
  show = false;
  hints = {&Owner()};
  for (const Ref<Object>& step : Owner().Children()) hints.Add(step);
  // Index 0 is the owner itself, so numHints is also the index of the last step.
  numHints = hints.Count() - 1;
  for (const Ref<Object>& step : hints)
    if (auto* sprite = step->Get<engine::Sprite>()) sprite->SetColor({0, 0, 0, 0});
  hintColor = {0, 0.94f, 1, 0.9f};
  GameManager::Instance->HintTaransform = &Owner();
}

void Hint::ShowHint() {
  if (!isHintShowed) {
    if (GameManager::Instance->ballScript->move || GameManager::Instance->isWin) return;  // there is nothing to find
    MainManager& manager = *GameManager::Instance->manager;
    if (manager.getHint() <= 0) return manager.showHintPurchase();
    manager.addHint(-1);
    PlaySound(&SoundManager::hintSound);
    isHintShowed = true;
  }
  show = true;
}

void Hint::OnFrame() {
  if (!show) return;
  timer += engine::Time::Delta();
  if (timer <= timeStep) return;
  timer = 0;
  hints[counter]->Get<engine::Sprite>()->SetColor(hintColor);
  // With three steps, show ends after index 3 is lit and counter stays at 3.
  show = counter < numHints;
  if (show) ++counter;
}

}  // namespace QM_Common::Earned_Coins::P11
