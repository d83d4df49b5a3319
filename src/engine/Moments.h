#pragma once
#include "engine/Object.h"

namespace engine {

// Lets a scene file act at the moments of an object's life, for operations that nobody else calls.
class Moments : public Component {
 public:
  SceneEvent created, enabled, firstFrame, disabled;
  SceneEvent later;  // `seconds` after being enabled
  float seconds = 0;

  void OnCreated() override { created.Raise(); }
  void OnEnabled() override;
  void OnFirstFrame() override { firstFrame.Raise(); }
  void OnDisabled() override;

  FIELDS(created, enabled, firstFrame, disabled, later, seconds)

 private:
  void RaiseLater() { later.Raise(); }
};

}  // namespace engine
