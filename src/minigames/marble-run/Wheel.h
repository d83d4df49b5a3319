#pragma once
#include "minigames/marble-run/Slide.h"

namespace QM_Common::QM_Extra_3 {

class Gate;
class Manager;

// Two gates that hold a marble between them. Whoever touches it can open one of them with an arrow.
class Wheel : public Slide {
 public:
  static constexpr bool onlyFullName = true;

  Ref<Gate> Leftgate, Rightgate;
  Ref<Object> SpriteGlow;  // it is chosen
  Ref<Manager> manager;

  void openLeftgate();
  void openRightgate();
  void onGlow() { SpriteGlow->Activate(true); }
  void offGlow() { SpriteGlow->Activate(false); }
  void resetWheel();

  void OnPressed(const engine::PointerEvent&) override;

  FIELDS(Leftgate, Rightgate, SpriteGlow, manager)
  OPTIONAL(manager)  // the stage brings it

 private:
  engine::Vector3 Next(engine::Vector3 from, engine::Vector3 to) const override;
  bool RestsAtEnd() const override { return true; }
};

}  // namespace QM_Common::QM_Extra_3
