/*
 * Declares a row for one gift, with the store page whose effects accompany the payment.
 */
#pragma once
#include "engine/Component.h"
#include "social/Names.h"
#include "social/gifting/SharingData.h"

namespace ZARN_QOX {

// A friend's gift.
class SharedItem : public engine::Component {
 public:
  SharingData sharingData;
  Ref<engine::Text> senderNameText, TypeanValueText;
  Ref<Object> GoldText, KeyText;
  // Show leaves this alone, so a claimed row refuses later claims too.
  bool isClaimed = false;
  Ref<StorePage> storePage;

  void Show(SharingData gift, Ref<StorePage> store);
  void Claim();

  FIELDS(senderNameText, TypeanValueText, GoldText, KeyText)
  REQUIRED()
  OPERATIONS(Claim)
};

}  // namespace ZARN_QOX
