#pragma once
#include "engine/Component.h"

namespace playroom {

// A sheet of paper to look at closely: two fingers or the wheel enlarge it. The scroll view around it moves it.
class Sheet : public engine::Component {
 public:
  void OnFrame() override;

  FIELDS(size, largest)

 private:
  void Enlarge(float to);
  float size = 1, largest = 3;
  float spread = 0;  // of two fingers in the last frame; 0 without them
};

}  // namespace playroom
