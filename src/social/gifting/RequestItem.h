/*
 * Declares a row for one request, which keeps the request's data and its list for the presses that
 * follow Show.
 */
#pragma once
#include "engine/Component.h"
#include "social/Names.h"
#include "social/gifting/SharingData.h"

namespace ZARN_QOX {

// A friend's request.
class RequestItem : public engine::Component {
 public:
  SharingData sharingData;
  Ref<ZARN_QOX::RequestItemList> requestItemList;
  Ref<engine::Text> username, typeAnValue;
  Ref<Object> GoldCoinText, KeyText;
  // Blocks both selectuser and decline once true. Show doesn't reset it.
  bool isCompleted = false;  // answered or declined

  void Show(SharingData request, Ref<ZARN_QOX::RequestItemList> list);
  void selectuser();
  void decline();

  FIELDS(username, typeAnValue, GoldCoinText, KeyText)
  REQUIRED()
  OPERATIONS(selectuser, decline)
};

}  // namespace ZARN_QOX
