#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// One language to choose, with a tick.
class LanguageSlot : public engine::Component {
 public:
  Ref<Object> tick;
  int LanguageId = 1;  // from 1, as in the player's record

  void MakeItActive();
  void MakeItDeActive();

  FIELDS(tick, LanguageId)
};

}  // namespace ZARN_QOX
