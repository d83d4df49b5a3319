#pragma once
#include <functional>
#include <memory>

#include "engine/Component.h"
#include "engine/Names.h"
#include "pages/Names.h"

namespace platform::Documents {
struct Listening;
}
namespace ZARN_QOX {

// Opens, once in a run, what friends have sent: gifts, then requests, then challenges, each when the last is closed.
class MainMenuOpenPageOrder : public engine::Component {
 public:
  Ref<MainMenuPage> mainMenuPage;
  Ref<engine::Button> SharePageCloseButton, FriendRequestCloseButton, RequestPageCloseButton;
  bool IsShareDone = false, IsFriendRequestDone = false, IsRequestDone = false, IsChallengesDone = false;

  void OnFirstFrame() override;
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
  REQUIRED(mainMenuPage)

 private:
  void Count(const char* top, const char* name, bool MainMenuOpenPageOrder::*isDone,
             void (MainMenuOpenPageOrder::*show)(int count));
  engine::Routine ShowInTurn(void (MainMenuOpenPageOrder::*show)(int count));
  void OpenInStore(void (SecondaryStorePage::*open)());

  std::shared_ptr<platform::Documents::Listening> inbox;  // of the step that is open
  std::function<int()> count;                             // what waits there now
};

}  // namespace ZARN_QOX
