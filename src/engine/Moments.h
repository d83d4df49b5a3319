#pragma once
#include "engine/Object.h"

namespace engine {

// Lets a scene file call operations when an object is created, shown or hidden.
class Moments : public Component {
 public:
  SceneEvent created, enabled, firstFrame, disabled;
  SceneEvent later;  // raised so many `seconds` after `enabled`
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
