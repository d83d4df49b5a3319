#pragma once
#include "engine/Component.h"

namespace QM_Common::QM_Extra_3 {

class Manager;

// Half of a wheel. Opened, it leans outwards for a moment, and the marble rolls off.
class Gate : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;
  static constexpr float leftTurn = 45;  // by which a left gate opens; a right one turns the other way

  bool isLeftGate = false;
  bool isLocked = false;  // it never opens
  Ref<Manager> manager;
  List<Ref<Gate>> linkedGates;  // they open with it

  void open(float degree);
  void checkLinkedGates();
  void resetGate();

  FIELDS(isLeftGate, isLocked, manager, linkedGates)
  OPTIONAL(manager, linkedGates)  // the stage brings them

 private:
  engine::Routine OpenAndClose(float angle);
  engine::Routine RotateOverTime(float angle);
};

}  // namespace QM_Common::QM_Extra_3
