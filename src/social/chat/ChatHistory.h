#pragma once
#include <set>

#include "engine/Type.h"

namespace ZARN_QOX {

// One message of a chat, as the device keeps it.
struct Message {
  std::string MessageId, Sender, Content, SendTime, Timestamp;
  FIELDS(MessageId, Sender, Content, SendTime, Timestamp)
};

struct MessageList {
  List<Message> messages;
  FIELDS(messages)
};

// The history of one chat, in a file of this device.
class NewContainer {
 public:
  explicit NewContainer(const std::string& chatId);

  List<Message> messages;
  std::set<std::string> messageHashes;  // which of them are known
  std::string fileName, filePath;

  List<Message> LoadMessages();
  void AddMessage(Message message);  // once, however often it comes
  void SaveMessages(const List<Message>& all);
};

}  // namespace ZARN_QOX
