#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "pages/Names.h"
#include "pages/PageEvents.h"
#include "rewards/AdvertWait.h"
#include "state/PageID.h"

namespace ZARN_QOX {

class LeaderBoardEffect;
class ChallengeFriendsCongratulationsPage;

// A game that the page recommends.
struct ImageData {
  std::string imageName, imageSprite, imageLink;
  FIELDS(imageName, imageSprite, imageLink)
};

// The page at the end of a level: what was reached, what it pays, and the ways on. The level end has noted its time and
// which way it ended; GameData::CurrentLevel is still the finished level. Whatever a scene leaves out is skipped.
class CongratulationPage : public engine::Component {
 public:
  static inline bool isInCongratulationPage = false;
  // Set for the next page
  static inline bool ChallengeTimeOver = false;  // a challenge was lost, the level not finished
  static inline int NewStars = 0;                // counted already, and to be seen only with the stars

  int star = 0;
  bool bHasHintReward = false;  // there are coins to claim
  int coinReward = 0, silverCoinReward = 0, silverKeyReward = 0;
  List<ImageData> PromoImgListAndroid, PromoImgListIOS;
  ImageData CurrentImageData;
  std::string currentLink;

  // Ways on
  Ref<engine::Button> HomeInternet, ResetInternet, NextInternet, RateUsInternet, MoreGamesInternet, GamePromotionButton;
  Ref<Object> FinalLevelObject;   // after the last level of a chapter
  Ref<Object> ChapterDoneObject;  // in it, for who has solved all others, too
  Ref<LoadingPage> loadingPage;

  // What the player has
  Ref<engine::Button> GoldCoinCountButton, KeyCountButton, HintCountButton, SkipCountButton, VideoCountButton,
      SilverCoinCountButton, SilverKeyCountButton, PiggyBankInternet;
  Ref<engine::Text> GoldCoinCountText, HintCountText, SkipCountText, VideoCountText, KeyCountText, SilverCoinCountText,
      SilverKeyCountText, StarCountText, GoldText, keyText, lateGoldText, lateKeyText;
  Ref<Object> PackTimer;
  Ref<engine::Text> PackTimerText;

  // The result
  Ref<Object> CongratsTextObject, StarAnimPage;
  List<Ref<Object>> Stars;
  Ref<engine::Text> CurrentLevelText, CurrentLevelScoreText, CurrentLevelTimeText;
  Ref<engine::SoundSource> musicCongratulationsPage;
  Ref<Object> ClickBlock;  // while something must not be disturbed

  // Other pages
  Ref<PopUpPage> popUpPage;
  Ref<ZARN_QOX::StorePage> StorePage;
  Ref<ZARN_QOX::PiggyBank> PiggyBank;
  Ref<Object> SlowInternetPopUpObj, NoInternetPopDownObj, CommonLoginPanel;
  Ref<engine::Button> CommonLoginButton, leaderBoard;
  Ref<Object> leaderBoardObjs;
  Ref<LeaderBoardEffect> leaderBoardEffect;
  Ref<ZARN_QOX::ChallengeFriendsCongratulationsPage> ChallengeFriendsCongratulationsPage;
  Ref<Object> GamePromotionObject;
  Ref<engine::Picture> GamePromotionImage;

  // Coins for a level in which help was used
  Ref<Object> CommonClaimRewardObject;
  Ref<engine::Animator> CommonClaimRewardAnimator;
  Ref<engine::Button> CommonClaimReward1Button, CommonClaimReward2Button, CommonClaimReward3Button;
  Ref<engine::Text> CommonGoldCoinRewardText, CommonSilverCoinRewardText, CommonSilverKeyRewardText;
  Ref<CollectEffect> CommonGoldCoinCollectEffect, CommonSilverCoinCollectEffect, CommonSilverKeyCollectEffect;

  // Keys
  Ref<engine::Button> ClaimBtnReward, DoubleClaimBtnReward;
  Ref<Object> LoadingThrobber2;
  Ref<CollectEffect> CommonGoldKeyCollectEffect;

  // Keys and coins at once, and the second panel: for other chapters
  Ref<engine::Button> ClaimRewardButton, QM2ClaimReward1Button, QM2ClaimReward2Button, QM2ClaimReward3Button;
  Ref<engine::Animator> QM2ClaimRewardAnimator;
  Ref<CollectEffect> KeyCollectEffect, CoinCollectEffect, QM2CoinCollectEffect, QM2KeyCollectEffect,
      QM2SilverCoinCollectEffect, QM2SilverKeyCollectEffect;

  // Questions and news
  Ref<Object> reviewObj, rateUsObj, ThankyouText, levelCompletedObj, newReleasePanel;
  Ref<engine::Button> reviewYesBtn, reviewNoBtn, SubmitBtn, Link;
  List<Ref<Object>> allStars;
  Ref<engine::Text> levelText, UserNameText, gameTypeText;
  Ref<engine::Picture> gamePromotionImg;
  List<Ref<engine::Picture>> appStoreImgChanger;
  std::string appStore;

  // Raises the best stars of the level that was just finished in so many seconds, and the player's total by as many as
  // are new.
  static int NoteStars(int seconds);
  static void KeepCoins();  // those that the level pays: they wait until somebody collects them
  void UpdateUI();
  void GetPackedTimer();
  void NextLevel();
  void OpenNextLevelOnUnlock() { NextLevel(); }
  void ResetLevel();
  void LoadHomePage();
  void OpenNextLevelSelection();
  void OpenStorePage(StorePageID storePageID);
  void IsDataFetched(bool isThere);
  void OpenLeaderBoard();
  void StartFuncLeaderBoard();
  void OpenSlowInternetPopUp();
  void OpenNoInternetPopUp();
  void ShowCommonLoginPanel();
  void CloseCommonLoginPanel();
  void CheckOpenChallengeFriendsListPanel();
  void OpenChallengeFriendsListPanel(bool status);
  void SetCongratsPageForCategory();
  void PlayMainMenuMusic();
  void ShowStars();

  void CheckNeedToGiveLevelCompleteReward();
  void RewardKeyOnComplete();
  void PlayCommonRewardAnim(int id);
  void CollectGoldCoinReward();
  void ShowCommonGoldCoinCollectEffect();
  void OnCommonRewardCompleted();
  void CloseRewardPanel();
  void NormalClaim();
  void DoubleClaim();
  void DoubleAdCompleted();
  void ClaimReward();
  void PlayRewardAnim(int id);
  void ShowQM2KeyCollectEffect();
  void ShowLoadingThrobber2();
  void HideLoadingThrobber2();
  void ClosePanel() { HideLoadingThrobber2(); }
  void OnRewardCollectedCompleted();
  void ShowReview();
  void HideReviewPopUp();
  void RateUs();
  void EnableObj(int ID);
  void Submit();
  void delayOffRateUs();
  void CheckLevelCompleted();
  void RedirectToGameLink();
  void OpenPromotionGame();
  void MoreGames();
  void StartFullPromotionDynamic();
  void UpdateFullPromotionUI();
  void OpenFullPromotionDynamicUrl();
  void LoadPopScene();
  void OpenML();
  void StartAppStoreChanges();

  void OnEnabled() override;
  void OnFirstFrame() override;
  void OnDisabled() override;
  void OnDestroyed() override;
  void Check(engine::Report& report) const;

  FIELDS(silverCoinReward, silverKeyReward, PromoImgListAndroid, PromoImgListIOS, HomeInternet, ResetInternet,
         NextInternet, RateUsInternet, MoreGamesInternet, GamePromotionButton, FinalLevelObject, loadingPage,
         GoldCoinCountButton, KeyCountButton, HintCountButton, SkipCountButton, VideoCountButton, SilverCoinCountButton,
         SilverKeyCountButton, PiggyBankInternet, GoldCoinCountText, HintCountText, SkipCountText, VideoCountText,
         KeyCountText, SilverCoinCountText, SilverKeyCountText, StarCountText, GoldText, keyText, lateGoldText,
         lateKeyText, PackTimer, PackTimerText, CongratsTextObject, StarAnimPage, Stars, CurrentLevelText,
         CurrentLevelScoreText, CurrentLevelTimeText, musicCongratulationsPage, ClickBlock, popUpPage, StorePage,
         PiggyBank, SlowInternetPopUpObj, NoInternetPopDownObj, CommonLoginPanel, CommonLoginButton, leaderBoard,
         leaderBoardObjs, leaderBoardEffect, ChallengeFriendsCongratulationsPage, GamePromotionObject,
         GamePromotionImage, CommonClaimRewardObject, CommonClaimRewardAnimator, CommonClaimReward1Button,
         CommonClaimReward2Button, CommonClaimReward3Button, CommonGoldCoinRewardText, CommonSilverCoinRewardText,
         CommonSilverKeyRewardText, CommonGoldCoinCollectEffect, CommonSilverCoinCollectEffect,
         CommonSilverKeyCollectEffect, ClaimBtnReward, DoubleClaimBtnReward, LoadingThrobber2,
         CommonGoldKeyCollectEffect, ClaimRewardButton, QM2ClaimReward1Button, QM2ClaimReward2Button,
         QM2ClaimReward3Button, QM2ClaimRewardAnimator, KeyCollectEffect, CoinCollectEffect, QM2CoinCollectEffect,
         QM2KeyCollectEffect, QM2SilverCoinCollectEffect, QM2SilverKeyCollectEffect, reviewObj, rateUsObj, ThankyouText,
         levelCompletedObj, newReleasePanel, reviewYesBtn, reviewNoBtn, SubmitBtn, Link, allStars, levelText,
         UserNameText, gameTypeText, gamePromotionImg, appStoreImgChanger, appStore, ChapterDoneObject)
  REQUIRED()
  OPERATIONS(NextLevel, ResetLevel, LoadHomePage, OpenNextLevelSelection, OpenLeaderBoard, StartFuncLeaderBoard,
             ShowCommonLoginPanel, CheckOpenChallengeFriendsListPanel, OpenChallengeFriendsListPanel,
             SetCongratsPageForCategory, PlayMainMenuMusic, PlayCommonRewardAnim, CollectGoldCoinReward,
             ShowCommonGoldCoinCollectEffect, CloseRewardPanel, NormalClaim, DoubleClaim, ClaimReward, PlayRewardAnim,
             ShowQM2KeyCollectEffect, ShowLoadingThrobber2, HideLoadingThrobber2, ClosePanel, ShowReview,
             HideReviewPopUp, RateUs, EnableObj, Submit, CheckLevelCompleted, RedirectToGameLink, OpenPromotionGame,
             MoreGames, OpenFullPromotionDynamicUrl, LoadPopScene, OpenML, StartAppStoreChanges)

 private:
  void WireButtons();
  void ShowResult();
  void CleanUp();
  void LogCompletion();
  void ShowEndOfChapter();
  bool Leave();
  void OpenLevel();
  void ScaleStars();
  int TakeCoins();
  void FlyKeys(int keys);
  void CreditSecondPanel();
  void FlySilver();
  void Refresh();  // closes the claim panel, and tells everybody
  bool wasChallenge = false, isLeaving = false, hasDeclined = false;
  PageEvents shown, alive;
  AdvertWait wait;
};

}  // namespace ZARN_QOX
