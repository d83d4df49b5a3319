#pragma once
#include "engine/Component.h"
#include "social/Names.h"
#include "social/gifting/SharingManager.h"

namespace ZARN_QOX {

// Badges for gifts of friends, and others for their requests.
class getShareAnRequestCount : public engine::Component {
 public:
  SharingManager SM;
  Ref<Object> ClaimCount1, ClaimCount2, CoinRequestCount1, CoinRequestCount2;
  Ref<engine::Text> ClaimCountText1, ClaimCountText2, CoinRequestCountText1, CoinRequestCountText2;
  List<Ref<Object>> ClaimCountObject, RequestCountObject;  // badges, each with its number in the texts
  List<Ref<engine::Text>> ClaimCountText, RequestCountText;

  void notificationListener();  // counts anew, and goes on listening
  void getData();
  void OnFirstFrame() override { notificationListener(); }
  void Check(engine::Report& report) const;

  FIELDS(ClaimCount1, ClaimCount2, CoinRequestCount1, CoinRequestCount2, ClaimCountText1, ClaimCountText2,
         CoinRequestCountText1, CoinRequestCountText2, ClaimCountObject, RequestCountObject, ClaimCountText,
         RequestCountText)
  REQUIRED()
  OPERATIONS(getData)
};

}  // namespace ZARN_QOX
