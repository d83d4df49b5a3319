/*
 * Keeps a chat's messages in memory and in one file, with a set of keys beside the list to
 * recognize duplicates. List and set have to change together. Adding saves the whole list and
 * takes the new messages back if that fails.
 */
#include "social/chat/ChatHistory.h"

#include <stdexcept>

#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Record.h"
#include "platform/Services.h"

namespace ZARN_QOX {

Message::Message(std::string id, std::string sender, std::string content, engine::DateTime sendTime)
    : MessageId(std::move(id)),
      Sender(std::move(sender)),
      Content(std::move(content)),
      SendTime(sendTime.Write()),
      Timestamp(platform::Services::Now().Write("yyyy-MM-ddTHH:mm:ss") + ".0000000Z") {}

std::string Message::SentAt(std::string_view pattern) const {
  engine::DateTime time;
  // A time that cannot be read gives an empty text.
  return engine::DateTime::Read(SendTime, time) ? time.Write(pattern) : "";
}

// A file that fails to load leads to a warning, not an exception, so the caller gets a list in any
// case.
List<Message> ReadHistory(const std::string& filePath) {
  MessageList all;
  try {
    engine::Files::Load(filePath, [&](const std::string& text) {
      if (!engine::FromText(text, all)) throw std::runtime_error("it holds no messages");
    });
  } catch (const std::exception& error) {
    engine::Log::Warning("a chat begins anew: " + std::string(error.what()));
  }
  return std::move(all.messages);
}

NewContainer::NewContainer(const std::string& chatId) : filePath(PathOf(chatId)) {
  messages = LoadMessages();
  for (const Message& message : messages) messageHashes.insert(message.Key());
}

List<Message> NewContainer::LoadMessages() { return ReadHistory(filePath); }

bool NewContainer::AddMessages(const List<Message>& more) {
  const int before = messages.Count();
  // The insertion fails for a known key, which also skips repeats within the new messages
  // themselves.
  for (const Message& message : more)
    if (messageHashes.insert(message.Key()).second) messages.Add(message);
  // With nothing new the file is not written, and that counts as success.
  if (messages.Count() == before || SaveMessages(messages)) return true;
  // With 10 messages before and 3 added, a failed save removes the last 3 and their keys, so the
  // same messages can be added again later. The key is erased first because it is read from the
  // message.
  while (messages.Count() > before) {
    messageHashes.erase(messages.Last().Key());
    messages.RemoveAt(messages.Count() - 1);
  }
  return false;
}

bool NewContainer::SaveMessages(const List<Message>& all) {
  MessageList list;
  list.messages = all;
  return engine::Files::Write(filePath, engine::ToText(list));
}

}  // namespace ZARN_QOX
