#pragma once
#include "engine/Component.h"
#include "social/Names.h"
#include "social/gifting/SharingManager.h"

namespace ZARN_QOX {

// A badge that counts gifts and requests of friends together.
class ShareAnRequestSum : public engine::Component {
 public:
  SharingManager SM;
  Ref<Object> NotificationParent;
  Ref<engine::Text> NotificationText;

  void notificationListener();  // counts anew, and goes on listening
  void OnEnabled() override { notificationListener(); }

  FIELDS(NotificationParent, NotificationText)
  REQUIRED()
};

}  // namespace ZARN_QOX
