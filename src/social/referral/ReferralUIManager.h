#pragma once
#include "engine/Component.h"
#include "social/Names.h"

namespace ZARN_QOX {

// The page of invitations: sends one, and pays for players who came.
class ReferralUIManager : public engine::Component {
 public:
  Ref<engine::Button> shareButton, ClaimButton;
  Ref<Object> ReceiveCoinInstallPopUp;
  Ref<CollectEffect> SilverCoinCollectEffect, GoldCoinCollectEffect;
  Ref<engine::Text> silverCoinCount, goldCoinCount, numberOfReferredPerson;

  void ShareText();
  std::string OurLink();

  FIELDS(shareButton, ClaimButton, ReceiveCoinInstallPopUp, SilverCoinCollectEffect, GoldCoinCollectEffect,
         silverCoinCount, goldCoinCount, numberOfReferredPerson)
  REQUIRED()
};

}  // namespace ZARN_QOX
