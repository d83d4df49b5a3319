#pragma once
#include "engine/Component.h"

namespace QM::ExtraPuzzle_2 {

// A place for one stone; it turns with the box.
class Point : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;
  FIELDS()
};

}  // namespace QM::ExtraPuzzle_2
