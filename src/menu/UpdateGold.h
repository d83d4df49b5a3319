#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// Shows how many gold coins the player has.
class UpdateGold : public engine::Component {
 public:
  Ref<engine::Text> text;

  void UpdateGoldValue();

  FIELDS(text)
  OPERATIONS(UpdateGoldValue)
};

}  // namespace ZARN_QOX
