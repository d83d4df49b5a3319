#pragma once
#include "engine/Component.h"

namespace QM_Common {

namespace QM_Level_ {
class LevelManager_903;
}

// Lies in the close-up of the chest's lock, which the story may have lit before it was ever open.
class on : public engine::Component {
 public:
  Ref<QM_Level_::LevelManager_903> level;

  void OnCreated() override;

  FIELDS(level)
};

}  // namespace QM_Common
