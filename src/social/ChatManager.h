#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Talks between two players.
class ChatManager : public engine::Component {
 public:
  static inline Ref<ChatManager> Instance;
  List<std::string> otherUserIds;  // whom the player has talked to
};

}  // namespace ZARN_QOX
