#pragma once
#include "engine/Tween.h"

namespace QM_Common::QM_Level_914 {

// A key of the calculating machine: it gives way under the finger.
class S4Button : public engine::Component {
 public:
  void OnPressed(const engine::PointerEvent& event) override;

 private:
  engine::Tween bounce;
};

}  // namespace QM_Common::QM_Level_914
