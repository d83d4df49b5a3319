/*
 * Declares the list of friends to give to or ask, with the scene objects it fills and the two ways
 * to load it: from friends already held, or fetched anew.
 */
#pragma once
#include "engine/Component.h"
#include "social/Names.h"

namespace ZARN_QOX {

// Friends whom the player can give to, or ask.
class FriendsListForSharing : public engine::Component {
 public:
  Ref<ZARN_QOX::FriendItemForSharing> FriendItemForSharingPrefap;
  Ref<Object> FriendItemParent;
  // Handed to ListPage by Fill. While it is true, neither a new filling nor a search starts, since
  // both work on the same rows.
  bool isRefreshing = false;
  // May be null; picking a friend then does nothing.
  Ref<ValuePanel> valuePanel;
  Ref<Object> LoadingStatus, LoadingAnimation;
  Ref<engine::ScrollView> scrollView;
  Ref<engine::TextField> searchField;
  Ref<engine::Button> SearchfieldClearButton;

  void OnEnabled() override;
  void SetFriends();
  void FetchFriends();
  void searchFriends(std::string typed);
  void removeField();
  void selectFriend(Ref<ZARN_QOX::FriendItemForSharing> row, bool forRequest);

  FIELDS(FriendItemForSharingPrefap, FriendItemParent, valuePanel, LoadingStatus, LoadingAnimation, scrollView,
         searchField, SearchfieldClearButton)
  REQUIRED()
  OPERATIONS(FetchFriends, searchFriends, removeField)

 private:
  // With anew the friends are fetched before the rows are made, otherwise the held ones are used.
  void Begin(bool anew);
  engine::Routine Fill(bool anew);
  engine::Routine Search();
};

}  // namespace ZARN_QOX
