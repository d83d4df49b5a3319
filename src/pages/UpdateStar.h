#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "pages/PageEvents.h"

namespace ZARN_QOX {

// Keeps a label equal to the player's stars.
class UpdateStar : public engine::Component {
 public:
  Ref<engine::Text> text;

  void UpdateStarValue();

  void OnEnabled() override;
  void OnDisabled() override { events.Leave(); }

  FIELDS(text)

 private:
  PageEvents events;
};

}  // namespace ZARN_QOX
