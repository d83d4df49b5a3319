#pragma once
#include "engine/Component.h"
#include "engine/DateTime.h"

namespace playroom {

// Shows the time that the time service tells; without an answer it has no hands, and asks again.
class WallClock : public engine::Component {
 public:
  void OnEnabled() override;
  void OnFrame() override;

  FIELDS(hours, minutes, shown)

 private:
  engine::Routine Ask();
  Ref<Object> hours, minutes;  // the hands
  std::string shown;           // "13:04"; empty without an answer
  engine::DateTime answer;
  double answeredAt = 0;  // real seconds
};

}  // namespace playroom
