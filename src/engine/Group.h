#pragma once
#include "engine/Object.h"

namespace engine {

// Fades its object and everything below, widgets and sprites alike.
class Group : public Component {
 public:
  float Alpha() const { return alpha; }
  void SetAlpha(float value) { alpha = value; }
  // The opacity that all groups around the object give it together.
  static float AlphaOf(const Object& object);

  FIELDS(alpha)
  OPERATIONS(Switch, SetAlpha)

 private:
  float alpha = 1;
};

}  // namespace engine
