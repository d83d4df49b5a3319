#pragma once
#include "engine/Component.h"
#include "social/Names.h"

namespace ZARN_QOX {

// With whom the player talks, above the messages.
class ChatUIManager : public engine::Component {
 public:
  Ref<engine::Text> SelectedPlayerText;
  Ref<engine::Picture> SelectedPlayerImg;
  Ref<ChatScreenManager> chatScreenManager;

  void SetUI();

  FIELDS(SelectedPlayerText, SelectedPlayerImg, chatScreenManager)
  REQUIRED()
};

}  // namespace ZARN_QOX
