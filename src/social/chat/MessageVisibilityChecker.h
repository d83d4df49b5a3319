#pragma once
#include "engine/Component.h"
#include "social/Names.h"
#include "social/chat/ChatHistory.h"

namespace ZARN_QOX {

// Shows for a moment from which day the messages are, while they are scrolled.
class MessageVisibilityChecker : public engine::Component {
 public:
  static constexpr float SCROLL_THRESHOLD = 0.1f, DEBOUNCE_DELAY = 0.2f;

  Ref<engine::ScrollView> ScrollView;
  Ref<Object> ContainerObject;
  std::string lastLoggedMessageDate;
  float lastScrollPosition = 0, debounceTimer = 0;
  Ref<engine::Text> Datetext;
  Ref<Object> targetObject;
  bool isShowingDate = false;

  List<Message> GetVisibleMessages();
  std::string GetLastVisibleMessageDate();

  void OnFirstFrame() override;
  void OnFrame() override;

  FIELDS(ScrollView, ContainerObject, Datetext, targetObject)
  REQUIRED()

 private:
  void OnScrolled();
  void ShowDate(bool is);
};

}  // namespace ZARN_QOX
