/*
 * Opens, switches and closes the pages of the challenge menu and decides when the open page gets
 * its list. OpenPage shows the panel first and then calls FillPage, or sets isBehind if another
 * list is still loading; CatchUp makes up for that when the loading ends. The file also binds the
 * buttons and keeps the badges in step with the number of waiting challenges. IsRefreshing is
 * shared by the pages, so the code that fills a list has to clear it before it calls CatchUp.
 */
#include "social/challenges/ChallengeFriendsMainMenu.h"

#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Report.h"
#include "engine/TextField.h"
#include "pages/OnlineGate.h"
#include "platform/PushMessages.h"
#include "social/ListPage.h"
#include "social/Places.h"
#include "social/webservice/NotificationData.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::ChallengeFriendsMainMenu)

using QM_Common::Bind;
using QM_Common::SetShown;

namespace ZARN_QOX {

// Page numbers 0 to 4 are used as indices into ChallengesPanel, hence at least five panels. Badges
// and numbers belong together in pairs.
void ChallengeFriendsMainMenu::Check(engine::Report& report) const {
  if (ChallengesPanel.Count() < 5) report.Problem("ChallengesPanel", "has fewer than 5 panels");
  if (CountObject.Count() != CountText.Count()) report.Problem("CountText", "is not as long as CountObject");
}

void ChallengeFriendsMainMenu::OnCreated() {
  ChallengeFriendsManager::ClearCurrentActiveChallenge();  // at home none is played
}
void ChallengeFriendsMainMenu::OnEnabled() {
  // No page counts as open, so the next OpenPage is not taken for a repeat, whichever page it asks
  // for.
  CurrentActivePageIndex = -1;
  if (!PlayButton) return;
  // Enabling can happen more than once. Without the removal PlayLevel would be attached again each
  // time, and one tap would run it repeatedly.
  PlayButton->click.Remove(this, &ChallengeFriendsMainMenu::PlayLevel);
  PlayButton->click.Add(this, &ChallengeFriendsMainMenu::PlayLevel);
}
void ChallengeFriendsMainMenu::OnFirstFrame() {
  Bind(this, OpenChallengesPanelButton, &ChallengeFriendsMainMenu::OpenChallengesList);
  Bind(this, OpenChallengesLevelPanelButton, &ChallengeFriendsMainMenu::OpenChallengeLevelList);
  Bind(this, OpenChallengesFriendsPanelButton, &ChallengeFriendsMainMenu::OpenChallengeFriendsList);
  Bind(this, OpenChallengesAddFriendButton, &ChallengeFriendsMainMenu::OpenChallengeAddFriendList);
  Bind(this, OpenChallengesHistoryPanelButton, &ChallengeFriendsMainMenu::OpenChallengesHistoryList);
  Bind(this, RefreshButton, &ChallengeFriendsMainMenu::ClickRefresh);
  Bind(this, CloseButton, &ChallengeFriendsMainMenu::ClickClose);
  Bind(this, OpenFriendsWorldTabButton, &ChallengeFriendsMainMenu::OpenFriendsWorldTabPanel);
  Bind(this, OpenFriendsCountryTabButton, &ChallengeFriendsMainMenu::OpenFriendsCountryTabPanel);
  Bind(this, OpenFriendsStateTabButton, &ChallengeFriendsMainMenu::OpenFriendsStateTabPanel);
  Bind(this, OpenFriendsCityTabButton, &ChallengeFriendsMainMenu::OpenFriendsCityTabPanel);
  // Does nothing while there is no player ID; the PlayerFound handler below then starts the
  // listening later.
  AddCountListener();
  DataManager::Instance->PlayerFound.Add(this, &ChallengeFriendsMainMenu::AddCountListener);
  CheckForChallengesVictoryClaimCount();
  // Whoever loses while the player is here pays at once.
  platform::PushMessages::OnReceived.Add(this, [this](const platform::PushMessages::Message& message) {
    // Tests the beginning of the type: "ChallengeFriendsDefeat" would pass,
    // "DeclineChallengeFriends" would not.
    if (message.type.starts_with("ChallengeFriends")) CheckForChallengesVictoryClaimCount();
  });
}

// Whoever is dared sees that first, everybody else whom to dare.

void ChallengeFriendsMainMenu::OnClickChallengeButton() { CheckChallengeAvailable(); }
engine::Task<> ChallengeFriendsMainMenu::CheckChallengeAvailable() {
  return [](Ref<ChallengeFriendsMainMenu> page) -> engine::Task<> {
    // Stays false when the request fails, so the player then gets the page for sending.
    bool isDared = false;
    try {
      // Just asks whether there are any; OpenChallengesList loads the list again for itself.
      isDared = !(co_await ChallengeFriendsManager::LoadChallenge(DataManager::Instance->userData.PlayerID)).IsEmpty();
    } catch (const std::exception& error) {
      engine::Log::Warning(std::string("TQ : Error while refreshing list : ") + error.what());
    }
    if (page) isDared ? page->OpenChallengesList() : page->OpenChallengeLevelList();
  }(this);
}

// The panels

void ChallengeFriendsMainMenu::OpenChallengesList() { OpenPage(0); }
void ChallengeFriendsMainMenu::OpenChallengeLevelList() { OpenPage(1); }
void ChallengeFriendsMainMenu::OpenChallengeFriendsList() { OpenPage(2); }
void ChallengeFriendsMainMenu::OpenChallengeAddFriendList() { OpenPage(3); }
void ChallengeFriendsMainMenu::OpenChallengesHistoryList() { OpenPage(4); }
void ChallengeFriendsMainMenu::OpenPage(int page) {
  if (CurrentActivePageIndex == page) return;
  CurrentActivePageIndex = page;
  OpenChallengesPage();
  // If the friends are still loading when the player opens page 0, the panel appears at once and
  // its list follows through CatchUp.
  isBehind = IsRefreshing;
  if (!isBehind) FillPage();
}
void ChallengeFriendsMainMenu::OpenChallengesPage() {
  SetShown(ChallengesPage, true);
  QM_Common::ShowOnly(ChallengesPanel, CurrentActivePageIndex);
  // Counts along with the tabs, so their order here must match the page numbers: the third button
  // is compared with 2.
  int page = 0;
  for (const auto* tab :
       {&OpenChallengesPanelButton, &OpenChallengesLevelPanelButton, &OpenChallengesFriendsPanelButton,
        &OpenChallengesAddFriendButton, &OpenChallengesHistoryPanelButton})
    MarkTab(*tab, ButtonTabSprite, page++ == CurrentActivePageIndex);
}

// Goes by the page that is open now. If the player has moved on twice during a wait, just the last
// page is filled. Page 3 has no list to get here, and -1 matches nothing.
void ChallengeFriendsMainMenu::FillPage() {
  if (CurrentActivePageIndex == 0) FetchChallengesList();
  if (CurrentActivePageIndex == 1) ShowLevelsAndFriends();
  if (CurrentActivePageIndex == 2) FetchFriendsList();
  if (CurrentActivePageIndex == 4) SetChallengesHistoryList();
}
// A page that was opened while another one's list was still loading gets its own as soon as that is there.
void ChallengeFriendsMainMenu::CatchUp() {
  // The flag is reset before FillPage runs, so that a fill which itself ends in CatchUp does not
  // start over.
  if (std::exchange(isBehind, false)) FillPage();
}

void ChallengeFriendsMainMenu::ClickRefresh() {
  // The page is read when this runs, not when the button is tapped. Unlike FillPage, page 1 asks
  // for the friends again and leaves the levels and the choice as they are.
  WhenOnline(this, [this] {
    if (CurrentActivePageIndex == 0) FetchChallengesList();
    if (CurrentActivePageIndex == 1) FetchLevelFriendsList();
    if (CurrentActivePageIndex == 2) FetchFriendsList();
    if (CurrentActivePageIndex == 4) FetchChallengesHistoryList();
  });
}
void ChallengeFriendsMainMenu::ClickClose() {
  CurrentActivePageIndex = -1;
  // Otherwise a list that finishes after closing would still try to fill a page.
  isBehind = false;
  SetShown(ChallengesPage, false);
  // No panel has the index -1, so none is left on show.
  QM_Common::ShowOnly(ChallengesPanel, -1);
  RemoveSearchLevelCompletedList();
  RemoveSearchLevelFriendsCompletedList();
  SetShown(ChallengeLevelSearchClearButton, false);
  SetShown(ChallengeLevelFriendsSearchClearButton, false);
}

void ChallengeFriendsMainMenu::ShowLoadingAnimation() { SetShown(LoadingAnimation, true); }
void ChallengeFriendsMainMenu::HideLoadingAnimation() { SetShown(LoadingAnimation, false); }

void ChallengeFriendsMainMenu::FetchFriendsList() {
  if (IsRefreshing || !ChallengesAllFriendsListContent) return;
  const ListPage list({ChallengesAllFriendsListContent, {}, LoadingAnimation, ChallengesAllFriendsNoFriendsText},
                      IsRefreshing);
}

// Others, and what waits

void ChallengeFriendsMainMenu::SendNotification(std::string ReceiverPlayerID, NotificationRequestType requestType,
                                                std::string TargetName) {
  DataManager::Instance->SendNotification(std::move(ReceiverPlayerID), requestType, std::move(TargetName));
}
// The callback gets the number of waiting challenges: 3 shows the badges and writes 3 on them, 0
// hides them.
void ChallengeFriendsMainMenu::AddCountListener() {
  const std::string& player = DataManager::Instance->userData.PlayerID;
  if (player.empty()) return;
  challengeFriendsManager.ListenToChallengeRequest(this, player, [this](int count) {
    for (const Ref<Object>& badge : CountObject) SetShown(badge, count > 0);
    for (const Ref<engine::Text>& number : CountText) QM_Common::Write(number, count);
  });
}

}  // namespace ZARN_QOX
