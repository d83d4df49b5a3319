#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "pages/PageEvents.h"

namespace ZARN_QOX {

// Keeps a label equal to the player's gold coins.
class UpdateGold : public engine::Component {
 public:
  Ref<engine::Text> text;

  void UpdateGoldValue();

  void OnEnabled() override;
  void OnDisabled() override;

  FIELDS(text)
  OPERATIONS(UpdateGoldValue)

 private:
  PageEvents events;
};

}  // namespace ZARN_QOX
