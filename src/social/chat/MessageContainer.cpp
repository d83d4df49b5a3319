/*
 * Turns a saved chat into bubbles and recycles them. LoadMessagesIntoContainerBatch reads a
 * history, sends the bubbles on screen back to their pools and lets AddMessageUI draw the first
 * batch. A bubble is either in _presenters or in one of two pools, one for the player's own
 * messages and one for those of others, since the two kinds come from different templates. In each
 * late frame the bubbles are told whether they lie in the view.
 */
#include "social/chat/MessageContainer.h"

#include <algorithm>

#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/ScrollView.h"
#include "social/chat/ChatManager.h"
#include "social/chat/MessagePresenter.h"

COMPONENT(ZARN_QOX::MessageContainer)

namespace ZARN_QOX {

// Set once, so LoadMessages without a number keeps reading this path even if friendID changes
// later.
void MessageContainer::OnFirstFrame() { filePath = NewContainer::PathOf(engine::ToText(friendID)); }

std::deque<Ref<MessagePresenter>>& MessageContainer::PoolOf(const Message& message, const std::string& playerId) {
  return message.Sender == playerId ? _ownerMessagePool : _messagePool;
}

void MessageContainer::AddMessageUI(const Message& message, const std::string& playerId) {
  auto& pool = PoolOf(message, playerId);
  if (pool.empty()) {
    const auto& pattern = message.Sender == playerId ? ChatOwnerMessageTemplate : MessageTemplate;
    pool.emplace_back(Object::Copy(pattern->Owner(), ContainerObject.Get()).Get<MessagePresenter>());
  }
  // The one that has waited longest: a chat that is drawn again gets each bubble with its old text.
  const Ref<MessagePresenter> bubble = pool.front();
  pool.pop_front();
  // The run goes on, so the bubble above gives up its tail and portrait to the new one.
  if (!_presenters.IsEmpty() && _presenters.Last()->Message().Sender == message.Sender)
    _presenters.Last()->Redraw(false);
  bubble->SetMessage(message);
  bubble->Redraw(true);
  bubble->Owner().Activate(true);
  bubble->Owner().MoveLast();
  _presenters.Add(bubble);
  // ReturnToPool removes this again; otherwise a bubble used twice would call DeleteMessage twice.
  bubble->OnMessageDelete.Add(this, &MessageContainer::DeleteMessage);
}

void MessageContainer::ReturnToPool(const Ref<MessagePresenter>& bubble) {
  bubble->OnMessageDelete.Remove(this, &MessageContainer::DeleteMessage);
  bubble->Owner().Activate(false);
  // The pool is chosen by the message the bubble still holds. userId must be the playerId that
  // AddMessageUI was given, or the bubble would land among those of the other template.
  PoolOf(bubble->Message(), ChatManager::Instance->userId).push_back(bubble);
}

void MessageContainer::ClearMessages() {
  // From the top down, so that the pool hands the bubbles out again in the same order.
  for (const Ref<MessagePresenter>& bubble : _presenters) ReturnToPool(bubble);
  _presenters.Clear();
}

// Only here: the history keeps the message, and shows it again when the chat is drawn anew.
void MessageContainer::DeleteMessage(Message message) {
  const int place = _presenters.IndexWhere(
      [&](const Ref<MessagePresenter>& bubble) { return bubble->Message().Key() == message.Key(); });
  if (place < 0) return;
  // Keeps hold of the bubble while its entry in the list is removed.
  const Ref<MessagePresenter> bubble = _presenters[place];
  // With A1, A2, B1 on screen, deleting A2 finds B1 next, so A1 now ends the run and gets the
  // tail. Deleting A1 changes nothing for A2, which has it already.
  const bool endsRun = place + 1 == _presenters.Count() || _presenters[place + 1]->Message().Sender != message.Sender;
  if (place > 0 && endsRun) _presenters[place - 1]->Redraw(true);
  _presenters.RemoveAt(place);
  ReturnToPool(bubble);
}

// What lies outside the view need not be drawn, nor its time written.
void MessageContainer::OnLateFrame() {
  if (!ScrollView) return;
  const engine::Box view = ScrollView->WindowBox();
  // Adding this to a height inside the container gives one that can be compared with the window
  // box.
  const float origin = ScrollView->ContentBox().at.y - ContainerObject->LocalBox().at.y;
  for (const Ref<MessagePresenter>& bubble : _presenters) {
    const engine::Box box = bubble->Owner().LocalBox();
    const float low = origin + bubble->Owner().LocalPosition().y + box.at.y;
    // In a view from 0 to 600, a bubble that starts at -40 and is 60 high is seen, as it reaches
    // up to 20; one that starts at 600 is not.
    bubble->SetSeen(low < view.End().y && low + box.size.y > view.at.y);
  }
}

// Histories by number

List<Message> MessageContainer::LoadMessages() { return ReadHistory(filePath); }
List<Message> MessageContainer::LoadMessages(int number) {
  return ReadHistory(NewContainer::PathOf(engine::ToText(number)));
}
void MessageContainer::LoadMessagesIntoContainerBatch(int number) {
  allMessages = LoadMessages(number);
  // Before the check for an empty history, so that a chat without messages does not keep the
  // bubbles of the one before.
  ClearMessages();
  loadedMessageCount = 0;
  if (allMessages.IsEmpty()) return engine::Log::Info("No saved messages found.");
  // With 10 to a batch, 25 saved messages draw the first 10, and 4 saved messages draw all 4.
  const int end = std::min(messagesPerBatch, allMessages.Count());
  while (loadedMessageCount < end) AddMessageUI(allMessages[loadedMessageCount++], ChatManager::Instance->userId);
  engine::Log::Info("Loaded " + engine::ToText(loadedMessageCount) + " messages into chat.");
}

}  // namespace ZARN_QOX
