#pragma once
#include <string>

#include "engine/Component.h"
#include "engine/Vector.h"

// Tells where an object is seen: canvas units from the middle of the screen.
class Where : public engine::Component {
 public:
  std::string at;
  void OnLateFrame() override;
  FIELDS(at)

  static engine::Vector2 OnScreen(const std::string& at);  // where a finger touches it
};
