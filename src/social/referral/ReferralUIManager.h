/*
 * Declares the page that shows the player's coins, shares invitations and credits what invited
 * players brought. Its handlers are joined while the page is enabled and left when it is disabled,
 * so the two overrides have to mirror each other.
 */
#pragma once
#include "engine/Component.h"
#include "pages/PageEvents.h"
#include "social/Names.h"

namespace ZARN_QOX {

// The page of invitations: sends one, and pays for players who came.
class ReferralUIManager : public engine::Component {
 public:
  Ref<engine::Button> shareButton, ClaimButton;
  Ref<Object> ReceiveCoinInstallPopUp;
  Ref<CollectEffect> SilverCoinCollectEffect, GoldCoinCollectEffect;
  Ref<engine::Text> silverCoinCount, goldCoinCount, numberOfReferredPerson;

  void OnEnabled() override;
  void OnDisabled() override;
  void OnFirstFrame() override;
  void ShareText();
  std::string OurLink();
  void EnablePopUpCheck();
  void EnableReceivePopUp();
  void AddCoins(int amount);
  static int NumberOfRReferrals(int amount);
  void ClaimPopUp();
  void OnGoldCoinCollectEffect(int amount);
  void OnSilverCoinCollectEffect(int amount);
  void InvokeUIUpdate();

  FIELDS(shareButton, ClaimButton, ReceiveCoinInstallPopUp, SilverCoinCollectEffect, GoldCoinCollectEffect,
         silverCoinCount, goldCoinCount, numberOfReferredPerson)
  REQUIRED()

 private:
  // Covers the two collect effects of DataManager; the event of ReferralManager is added and
  // removed by hand.
  PageEvents events;
};

}  // namespace ZARN_QOX
