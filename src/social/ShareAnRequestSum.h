#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// A badge that counts gifts and requests of friends together.
class ShareAnRequestSum : public engine::Component {
 public:
  void notificationListener();  // counts anew, and goes on listening
};

}  // namespace ZARN_QOX
