#pragma once
#include "engine/Component.h"
#include "social/Names.h"
#include "social/chat/ChatHistory.h"

namespace ZARN_QOX {

// The bubble of a message.
class MessagePresenter : public engine::Component {
 public:
  Ref<engine::Text> Nickname, Content, SendTime;
  Ref<engine::Button> DeleteButton;
  Ref<Object> Tail, PortraitObject;  // on the last bubble of a run alone
  Ref<engine::Picture> PortraitImage;
  Event<ZARN_QOX::Message> OnMessageDelete;

  const ZARN_QOX::Message& Message() const { return message; }
  void SetMessage(ZARN_QOX::Message value);
  void Redraw(bool asLast);

  FIELDS(Nickname, Content, SendTime, DeleteButton, Tail, PortraitObject, PortraitImage)
  REQUIRED()

 private:
  ZARN_QOX::Message message;
};

}  // namespace ZARN_QOX
