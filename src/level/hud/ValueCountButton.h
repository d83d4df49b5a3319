#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// The labels of a button that can cost something: what the player has, and the price.
struct ValueCountButton {
  Ref<engine::Text> CountText, ReduceValueText;
  Ref<Object> ReduceCountText, ReduceCountRectTransform;
  FIELDS(CountText, ReduceValueText, ReduceCountText, ReduceCountRectTransform)
  REQUIRED()
};

}  // namespace QM_Common
