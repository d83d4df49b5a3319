#pragma once
#include "engine/Object.h"

namespace QM_Common::QM_Level_902 {

class MP2PuzzleManager;

// A mirror of the sealed picture: each press turns it a little.
class Reflector : public engine::Component {
 public:
  Ref<MP2PuzzleManager> manager;
  engine::Vector3 skipRotation;  // its solved angles
  engine::Vector3 startRotatoion;

  void Restart() { Owner().SetLocalAngles(startRotatoion); }
  void Skip() { Owner().SetLocalAngles(skipRotation); }

  void OnCreated() override { startRotatoion = Owner().LocalAngles(); }
  void OnPressed(const engine::PointerEvent& event) override;

  FIELDS(manager, skipRotation)
};

}  // namespace QM_Common::QM_Level_902
