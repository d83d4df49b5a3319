#pragma once
#include "engine/Object.h"

namespace engine {

// Lays the active children of its widget out one after the other, in their order, and grows with them: a Column or a
// Row.
class Series : public Component {
 public:
  static constexpr int Order = -500;  // in place before anybody asks where its children are

  float Spacing() const { return spacing; }
  void Arrange();  // at once; otherwise it follows by itself before the picture is drawn
  void OnEnabled() override;
  void OnLateFrame() override;

  FIELDS(spacing, padding, grows)
  OPERATIONS(Switch, Arrange)

 private:
  virtual float Vector2::*Along() const = 0;  // y: from the top down, x: from left to right

  float spacing = 0;
  float padding = 0;
  bool grows = true;  // becomes as long as its children, from its pivot
};

}  // namespace engine
