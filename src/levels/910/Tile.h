#pragma once
#include "engine/Tween.h"

namespace QM_Common::QM_Level_910::puzzle {

class MP10PuzzleManager;

// A piece of the air pipe on its six-sided plate.
class Tile : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  Ref<MP10PuzzleManager> manager;
  bool IsLine = false;  // straight: upside down it looks the same
  engine::Vector3 startRotation;

  bool IsPlaced() const;
  static bool IsZRotationEqualTo(const Object& obj, float targetAngle, float tolerance);
  void Restart() { TurnTo(startRotation); }
  void Skip() { TurnTo({}); }

  void OnCreated() override { startRotation = Owner().LocalAngles(); }
  void OnPressed(const engine::PointerEvent& event) override;

  FIELDS(manager, IsLine)

 private:
  void TurnTo(engine::Vector3 angles);
  engine::Tween turn;
};

}  // namespace QM_Common::QM_Level_910::puzzle
