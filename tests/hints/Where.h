#pragma once
#include <string>

#include "engine/Component.h"

// Tells where an object is seen: canvas units from the middle of the screen.
class Where : public engine::Component {
 public:
  std::string at;
  void OnLateFrame() override;
  FIELDS(at)
};
