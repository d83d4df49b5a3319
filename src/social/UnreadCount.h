#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// The badge of the way to the chats: how many friends have written what isn't read yet.
class UnreadCount : public engine::Component {
 public:
  Ref<Object> badge;
  Ref<engine::Text> number;

  void OnFirstFrame() override;

  FIELDS(badge, number)

 private:
  void Show();
};

}  // namespace ZARN_QOX
