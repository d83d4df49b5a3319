#pragma once
#include "engine/Component.h"
#include "social/Names.h"
#include "social/chat/ChatHistory.h"

namespace ZARN_QOX {

// Shows for a moment from which day the messages are, while they are scrolled.
class MessageVisibilityChecker : public engine::Component {
 public:
  Ref<engine::ScrollView> ScrollView;
  Ref<Object> ContainerObject;
  Ref<engine::Text> Datetext;
  Ref<Object> targetObject;
  bool isShowingDate = false;

  List<Message> GetVisibleMessages();
  std::string GetLastVisibleMessageDate();

  FIELDS(ScrollView, ContainerObject, Datetext, targetObject)
  REQUIRED()
};

}  // namespace ZARN_QOX
