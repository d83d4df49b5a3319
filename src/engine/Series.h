#pragma once
#include "engine/Object.h"

namespace engine {

// The base of Column and Row: lays the active children of its widget out one after the other, in their order. The
// widget grows with them.
class Series : public Component {
 public:
  static constexpr int Order = -500;  // early: other components ask for the places of its children

  float Spacing() const { return spacing; }
  void Arrange();  // at once; without this call the children are laid out before the frame is drawn
  void OnEnabled() override;
  void OnLateFrame() override;

  FIELDS(spacing, padding, grows)
  OPERATIONS(Switch, Arrange)

 private:
  virtual float Vector2::*Along() const = 0;  // y: from the top down, x: from left to right
  virtual bool BeginsWithLast() const { return false; }

  float spacing = 0;
  float padding = 0;
  bool grows = true;  // the widget becomes as long as its children together; its pivot stays
};

}  // namespace engine
