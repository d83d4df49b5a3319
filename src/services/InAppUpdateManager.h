#pragma once
#include "engine/Component.h"

namespace QOX {

// Once in a run, looks whether the store has a newer version, and starts to install it.
class InAppUpdateManager : public engine::Component {
 public:
  void OnFirstFrame() override;

 private:
  engine::Routine LookAndStart();
};

}  // namespace QOX
