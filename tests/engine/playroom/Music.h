#pragma once
#include "engine/Component.h"

namespace playroom {

// Music that plays on through doors: the first object with it stays, and one in a scene that is entered again goes.
class Music : public engine::Component {
 public:
  static inline Ref<Music> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;
};

}  // namespace playroom
