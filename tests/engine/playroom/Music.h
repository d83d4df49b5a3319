#pragma once
#include "engine/Component.h"

namespace playroom {

// Music that plays on through doors: the first object with it stays, and one in a scene that is entered again goes.
class Music : public engine::Component {
 public:
  static inline Ref<Music> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;
  static constexpr int Order = -200;  // there before the room chooses a station

  void Tune(int station);

  FIELDS(stations)

 private:
  List<std::string> stations;  // what they play
};

}  // namespace playroom
