#pragma once
#include "engine/Object.h"

namespace QM_Common::QM_Level_904 {

class CS2Manager;

// One of the stones on the tea chest. Its first child shows that it is picked.
class ImageSwapper : public engine::Component {
 public:
  Ref<CS2Manager> manager;
  float swapSpeed = 2;  // exchanges a second
  engine::Vector3 startPos;

  void SetGlow(bool on) { Owner().Child(0).Activate(on); }
  void ResetGem();

  void OnCreated() override { startPos = Owner().LocalPosition(); }
  void OnPressed(const engine::PointerEvent& event) override;

  FIELDS(manager, swapSpeed)
};

}  // namespace QM_Common::QM_Level_904
