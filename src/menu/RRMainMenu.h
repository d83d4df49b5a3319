/*
 * Declares the component that greets a player at home. The first frame starts a private routine,
 * which ends in CheckWelcomeBonus; collecting then leads on to hiding.
 */
#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "level/story/InteractionState.h"
#include "pages/Names.h"

namespace ZARN_QOX {

// Welcomes a new player with coins, once the entry of home has been seen.
class RRMainMenu : public engine::Component {
 public:
  QM_Common::InteractionState interactionState;
  // Shown only as long as StartingWelcomeBonusClaimed is false.
  Ref<Object> WelcomeBonus;
  Ref<ZARN_QOX::CollectEffect> CoinCollectEffect;
  // May be missing; ShowCoins then writes nothing.
  Ref<engine::Text> GoldCoinCountText;
  Ref<engine::Animator> BusLightAnimator;

  void CheckWelcomeBonus();
  void CollectCoin();
  void HideWelcomeBonus();

  void OnFirstFrame() override;

  FIELDS(interactionState, WelcomeBonus, CoinCollectEffect, GoldCoinCountText, BusLightAnimator)
  OPTIONAL(GoldCoinCountText, BusLightAnimator)
  OPERATIONS(CheckWelcomeBonus, CollectCoin, HideWelcomeBonus)

 private:
  // Waits between its steps, so it is handed to Start.
  engine::Routine WelcomeAfterEntry();
  void ShowCoins();
};

}  // namespace ZARN_QOX
