#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Two labels: how many gifts of friends, how many requests.
class getShareAnRequestCount : public engine::Component {
 public:
  void notificationListener();
};

}  // namespace ZARN_QOX
