#pragma once
#include "engine/Object.h"

namespace engine {

// Lays the active children of its widget out below each other, in their order, and grows with them.
class Column : public Component {
 public:
  static constexpr int Order = -500;  // in place before anybody asks where its rows are

  float Spacing() const { return spacing; }
  void Arrange();  // at once; otherwise it follows by itself before the picture is drawn
  void OnEnabled() override;
  void OnLateFrame() override;

  FIELDS(spacing, padding, grows)
  OPERATIONS(Switch, Arrange)

 private:
  float spacing = 0;
  float padding = 0;
  bool grows = true;  // its height becomes that of its children
};

}  // namespace engine
