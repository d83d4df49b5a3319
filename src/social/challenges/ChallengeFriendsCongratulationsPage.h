#pragma once
#include "engine/Component.h"
#include "engine/Task.h"
#include "pages/PageEvents.h"
#include "social/Names.h"
#include "state/ChallengeFriends.h"

namespace ZARN_QOX {

// At the end of a level: how a friend's challenge ended, and whom to dare next. The friends have a file of their own,
// social/challenges/ChallengeFriendsCongratulationsPage.Friends.cpp. Whatever a scene leaves out is skipped.
class ChallengeFriendsCongratulationsPage : public engine::Component {
 public:
  List<std::string> ChallengedFriendsID;      // whom the player has dared from this page
  int FriendsTabPageIndex = -1;               // 0 world, 1 country, 2 region, 3 city
  Shared<ChallengeFriends> currentChallenge;  // what the rows send
  bool IsRefreshing = false;

  Ref<ZARN_QOX::CongratulationPage> CongratulationPage;
  // The result
  Ref<Object> ChallengeFriendsCongratsPanel;
  Ref<engine::Text> ChallengerNameText, OurNameText, LevelNumberText, ChallengeTargetText, OurTimerText,
      ChallengeResultText;
  Ref<engine::Picture> OurImage, ChallengerImage, ChallengeResultImage;
  std::string VictorySprite, DefeatSprite;
  Ref<Object> VictoryEffect, DefeatEffect;
  List<Ref<engine::Text>> GoldCoinText, StarText;
  Ref<Object> VictoryPopUp, DefeatPopUp;
  List<Ref<Object>> VictoryTexts;  // one of them is shown
  Ref<engine::Button> ClaimVictoryRewardButton, RetryDefeatChallengeButton, HomeButton, MoreChallengesButton,
      RetryChallengeButton;
  Ref<CollectEffect> VictoryRewardEffect, VictoryStarRewardEffect;
  // Friends to dare
  Ref<engine::Button> OpenChallengeButton;
  Ref<Object> ChallengeFriendsListPanel, ChallengeFriendsListContent, NoFriendsText, LoadingAnimation;
  Ref<engine::ScrollView> UserFriendsScrollRect;
  Ref<ChallengeFriendsItem> ChallengeFriendsItemTemplate;
  Ref<engine::TextField> SearchOurFriendsSearchInputField;
  Ref<engine::Button> SearchOurFriendsSearchClearButton;
  Ref<engine::Button> OpenFriendsWorldTabButton, OpenFriendsCountryTabButton, OpenFriendsStateTabButton,
      OpenFriendsCityTabButton;
  Ref<engine::Text> OpenFriendsCountryTabText, OpenFriendsStateTabText, OpenFriendsCityTabText;
  List<std::string> ButtonTabSprite;  // as they are, chosen

  void OpenChallengeFriendsList();
  void HideChallengeFriendsList();
  void ShowChallengeFriendsCongratsPage();
  void ClickRefreshChallengeFriends();
  void SearchOurFriendsList(std::string typed);
  void RemoveSearchFriendsList();
  engine::Task<> Challenge(std::string friendID);

  void OnCreated() override;
  void OnFirstFrame() override;
  void OnDestroyed() override;

  FIELDS(CongratulationPage, ChallengeFriendsCongratsPanel, ChallengerNameText, OurNameText, LevelNumberText,
         ChallengeTargetText, OurTimerText, ChallengeResultText, OurImage, ChallengerImage, ChallengeResultImage,
         VictorySprite, DefeatSprite, VictoryEffect, DefeatEffect, GoldCoinText, StarText, VictoryPopUp, DefeatPopUp,
         VictoryTexts, ClaimVictoryRewardButton, RetryDefeatChallengeButton, HomeButton, MoreChallengesButton,
         RetryChallengeButton, VictoryRewardEffect, VictoryStarRewardEffect, OpenChallengeButton,
         ChallengeFriendsListPanel, ChallengeFriendsListContent, NoFriendsText, LoadingAnimation, UserFriendsScrollRect,
         ChallengeFriendsItemTemplate, SearchOurFriendsSearchInputField, SearchOurFriendsSearchClearButton,
         OpenFriendsWorldTabButton, OpenFriendsCountryTabButton, OpenFriendsStateTabButton, OpenFriendsCityTabButton,
         OpenFriendsCountryTabText, OpenFriendsStateTabText, OpenFriendsCityTabText, ButtonTabSprite)
  REQUIRED()
  OPERATIONS(OpenChallengeFriendsList, HideChallengeFriendsList, ShowChallengeFriendsCongratsPage,
             ClickRefreshChallengeFriends, SearchOurFriendsList, RemoveSearchFriendsList)

 private:
  void ShowPlayers();
  void ShowBalance();
  engine::Routine ShowChallenger(Shared<ChallengeFriends> challenge);
  void Compare();
  void ShowVictoryPopUp();
  void ShowDefeatPopUp();
  void HideVictoryPopUp();
  void ClaimReward();
  void Retry();
  void GoHome();
  void GoToChallenges();
  int coinsToFly = 0, starsToFly = 0;  // the player has them, but the page doesn't count them yet
  bool isLeaving = false;
  PageEvents shown;

  void OpenPlace(int place);
  void FetchFriends();
  engine::Routine GetFriendsListFromDB(std::string player);
  void ListFriends();
  void ShowSent(const std::string& player);
  engine::Routine OrderFriends(std::string typed);
};

}  // namespace ZARN_QOX
