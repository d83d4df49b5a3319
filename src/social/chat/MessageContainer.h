#pragma once
#include <deque>

#include "engine/Component.h"
#include "social/Names.h"
#include "social/chat/ChatHistory.h"

namespace ZARN_QOX {

// The messages of a chat, as bubbles that are used again and again.
class MessageContainer : public engine::Component {
 public:
  static constexpr int Order = 10;  // sees where scrolling and layout have put the bubbles

  int friendID = 0;
  Ref<Object> ContainerObject;
  Ref<MessagePresenter> MessageTemplate, ChatOwnerMessageTemplate;
  Ref<engine::ScrollView> ScrollView;
  int messagesPerBatch = 10;

  List<Ref<MessagePresenter>> _presenters;  // on screen, from the top
  std::deque<Ref<MessagePresenter>> _messagePool, _ownerMessagePool;
  std::string filePath;
  int loadedMessageCount = 0;
  List<Message> allMessages;

  void AddMessageUI(const Message& message, const std::string& playerId);
  void ClearMessages();
  List<Message> LoadMessages();
  List<Message> LoadMessages(int number);
  void LoadMessagesIntoContainerBatch(int number);
  void DeleteMessage(Message message);

  void OnFirstFrame() override;
  void OnLateFrame() override;

  FIELDS(friendID, ContainerObject, MessageTemplate, ChatOwnerMessageTemplate, ScrollView, messagesPerBatch)
  REQUIRED()
  OPERATIONS(LoadMessagesIntoContainerBatch)

 private:
  std::deque<Ref<MessagePresenter>>& PoolOf(const Message& message, const std::string& playerId);
  void ReturnToPool(const Ref<MessagePresenter>& bubble);
};

}  // namespace ZARN_QOX
