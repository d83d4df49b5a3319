#pragma once
#include "engine/Object.h"

namespace ZARN_QOX {

// A life was lost: its object shows it for a second.
class HeartBroken : public engine::Component {
 public:
  void EnableObj() { Owner().Activate(true); }
  void OffObj() { Owner().Activate(false); }

  void OnEnabled() override { CallLater(&HeartBroken::OffObj, 1); }

  OPERATIONS(EnableObj, OffObj)
};

}  // namespace ZARN_QOX
