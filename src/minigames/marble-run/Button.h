#pragma once
#include "engine/Button.h"

namespace QM_Common::QM_Extra_3 {

class Manager;

// The arrow to the left or to the right: it opens that gate of the chosen wheel. It is dark while it can do nothing.
class Button : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  bool isLeft = false;
  Ref<Manager> manager;
  Ref<engine::Button> button;

  void Open();

  void OnFrame() override;

  FIELDS(isLeft, manager, button)
  OPERATIONS(Open)

 private:
  bool CanOpen() const;
};

}  // namespace QM_Common::QM_Extra_3
