#pragma once
#include "engine/Component.h"
#include "social/Names.h"

namespace ZARN_QOX {

// Which friends the chat screen lists: those of late, all, or those of a name.
class ChatSearchFriends : public engine::Component {
 public:
  Ref<ChatScreenManager> chatScreenManager;
  bool IsRefreshing = false;  // typing starts no search
  Ref<Object> clearButtonObj;
  Ref<engine::ScrollView> scrollRect;
  Ref<Object> scrollObj;
  Ref<engine::TextField> inputField;
  Ref<engine::Button> clearButton, RecentBtn, AllPeople;
  int selectedTab = 0;  // 0 of late, 1 all
  Ref<engine::Picture> recentImg, allPeopleImg;
  std::string selectedSprite, defaultSprite;

  void SearchLevelFriendsCompletedList(std::string typed);
  void RemoveSearchLevelFriendsCompletedList();
  void RecentChatPerson();
  void AllFriends();
  void AddRecentFriends(std::string friendId);

  void OnFirstFrame() override;

  FIELDS(chatScreenManager, IsRefreshing, clearButtonObj, scrollRect, scrollObj, inputField, clearButton, RecentBtn,
         AllPeople, recentImg, allPeopleImg, selectedSprite, defaultSprite)
  REQUIRED()

 private:
  engine::Routine Search(std::string typed);
  void ShowTab(int tab);
};

}  // namespace ZARN_QOX
