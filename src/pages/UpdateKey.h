#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "pages/PageEvents.h"

namespace ZARN_QOX {

// Keeps a label equal to the player's keys.
class UpdateKey : public engine::Component {
 public:
  Ref<engine::Text> text;

  void UpdateKeyValue();

  void OnEnabled() override;
  void OnDisabled() override;

  FIELDS(text)
  OPERATIONS(UpdateKeyValue)

 private:
  PageEvents events;
};

}  // namespace ZARN_QOX
