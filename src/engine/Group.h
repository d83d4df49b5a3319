#pragma once
#include "engine/Object.h"

namespace engine {

// Fades all that its object holds, widgets and sprites.
class Group : public Component {
 public:
  float Alpha() const { return alpha; }
  void SetAlpha(float value) { alpha = value; }
  // Of an object: the product of the groups that it lies in.
  static float AlphaOf(const Object& object);

  FIELDS(alpha)
  OPERATIONS(Switch, SetAlpha)

 private:
  float alpha = 1;
};

}  // namespace engine
