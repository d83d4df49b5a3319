#pragma once
#include "engine/Component.h"
#include "social/Names.h"

namespace ZARN_QOX {

// Switches the chat screen between writing and hiding messages.
class DeleteMessageMode : public engine::Component {
 public:
  Ref<MessageContainer> Container;
  Ref<Object> DeleteMessageArea, SendMessageArea;
  float TransitionTime = 0;

  void SetActive(bool on);

  FIELDS(Container, DeleteMessageArea, SendMessageArea, TransitionTime)
  REQUIRED()
  OPERATIONS(SetActive)
};

}  // namespace ZARN_QOX
