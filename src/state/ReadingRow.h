#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Shows the texts of its children as one line around its middle, in the order in which they are read: in some languages
// the first stands right.
class ReadingRow : public engine::Component {
 public:
  void OnLateFrame() override;

  FIELDS(spacing)

 private:
  float spacing = 10;
};

}  // namespace ZARN_QOX
