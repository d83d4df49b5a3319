#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// Shows how many keys the player has.
class UpdateKey : public engine::Component {
 public:
  Ref<engine::Text> text;

  void UpdateKeyValue();

  FIELDS(text)
  OPERATIONS(UpdateKeyValue)
};

}  // namespace ZARN_QOX
