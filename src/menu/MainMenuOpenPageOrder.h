#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "menu/Names.h"

namespace ZARN_QOX {

// Opens, once in a run, what friends have sent: gifts, then requests, then challenges, each when the last is closed.
class MainMenuOpenPageOrder : public engine::Component {
 public:
  Ref<MainMenuPage> mainMenuPage;
  Ref<engine::Button> SharePageCloseButton, FriendRequestCloseButton, RequestPageCloseButton;
  bool IsShareDone = false, IsFriendRequestDone = false, IsRequestDone = false, IsChallengesDone = false;

  void CheckShare();
  void CheckFriendRequest();
  void CheckRequest();
  void CheckChallenge();
  void ShowShareCoins(int count);
  void ShowFriendRequest(int count);
  void ShowRequest(int count);
  void ShowChallengesPage(int count);
  void OnCloseSharePage();
  void CloseFriendRequestPage();
  void OnCloseRequestPage();

  FIELDS(mainMenuPage, SharePageCloseButton, FriendRequestCloseButton, RequestPageCloseButton)
  REQUIRED()
};

}  // namespace ZARN_QOX
