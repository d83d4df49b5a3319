#pragma once
#include "engine/Component.h"
#include "engine/Vector.h"
#include "social/Names.h"
#include "social/chat/ChatHistory.h"

namespace ZARN_QOX {

// The bubble of a message, as large as its text.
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
  void SetSeen(bool is);  // whether any of it lies in the view

  void OnCreated() override;

  FIELDS(Nickname, Content, SendTime, DeleteButton, Tail, PortraitObject, PortraitImage, Seen, Bubble, around)
  REQUIRED()

 private:
  void Fit();

  Ref<Object> Seen;        // all that is drawn of it
  Ref<Object> Bubble;      // as high as its owner
  engine::Vector2 around;  // how much larger the bubble is than its text
  ZARN_QOX::Message message;
};

}  // namespace ZARN_QOX
