#pragma once
#include "engine/Component.h"

namespace engine {
class Text;
}

namespace playroom {

// A line at the lower edge that says something and fades.
class Caption : public engine::Component {
 public:
  void Say(std::string line);

  FIELDS(text)
  OPERATIONS(Say)

 private:
  engine::Routine Show();
  Ref<engine::Text> text;
};

}  // namespace playroom
