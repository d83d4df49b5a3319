#pragma once
#include "engine/Component.h"

namespace QM_Common::QM_Extra_3 {

class Manager;

// A marble.
class Ball : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  int colorCode = 0;
  Ref<Manager> manager;
  Ref<Object> BlastEffect;  // shown where it ends

  void OnTouched(engine::Collider& own, engine::Collider& other) override;

  FIELDS(colorCode, manager, BlastEffect)
  OPTIONAL(manager, BlastEffect)  // the stage brings them
};

}  // namespace QM_Common::QM_Extra_3
