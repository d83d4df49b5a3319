#pragma once
#include <set>

#include "engine/DateTime.h"
#include "engine/Type.h"

namespace ZARN_QOX {

// One message of a chat, as the device keeps it.
struct Message {
  std::string MessageId, Sender, Content, SendTime, Timestamp;
  FIELDS(MessageId, Sender, Content, SendTime, Timestamp)

  Message() = default;
  Message(std::string id, std::string sender, std::string content, engine::DateTime sendTime = engine::DateTime::Now());
  std::string Key() const { return MessageId + "_" + Sender; }  // the same message has the same one
  std::string SentAt(std::string_view pattern) const;           // empty when nobody knows when
};

struct MessageList {
  List<Message> messages;
  FIELDS(messages)
};

// The messages in such a file. One that makes no sense is kept beside, and counts as an empty one.
List<Message> ReadHistory(const std::string& filePath);

// The history of one chat, in a file of this device: once both players have seen a message, nothing else has it.
class NewContainer {
 public:
  explicit NewContainer(const std::string& chatId);

  std::set<std::string> messageHashes;  // which messages are known
  List<Message> messages;
  std::string filePath;
  static constexpr const char* fileName = "chatMessages";
  static std::string PathOf(const std::string& chatId) { return fileName + chatId + ".json"; }

  List<Message> LoadMessages();
  // Those that it doesn't have yet. False when they can't be saved: then it has none of them.
  bool AddMessages(const List<Message>& more);
  bool AddMessage(Message message) { return AddMessages({std::move(message)}); }
  bool SaveMessages(const List<Message>& all);
};

}  // namespace ZARN_QOX
