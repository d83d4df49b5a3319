#pragma once
#include "engine/Component.h"

namespace QM::ExtraPuzzle_2 {

class Manager;

// Turns the box, or turns it over.
class Button : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  float angle = 0;  // to the left
  bool wantToFlip = false;
  Ref<Manager> manager;

  void Turn();

  void OnFirstFrame() override;

  FIELDS(angle, wantToFlip, manager)
  OPERATIONS(Turn)

 private:
  engine::Vector3 startScale;
};

}  // namespace QM::ExtraPuzzle_2
