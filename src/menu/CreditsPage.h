#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// The rolling credits stand still while they are held.
class CreditsPage : public engine::Component {
 public:
  Ref<engine::Animator> animator;

  FIELDS(animator)
};

}  // namespace ZARN_QOX
