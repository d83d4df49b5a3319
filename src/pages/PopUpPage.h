/*
 * Declares the hub component that puts one panel at a time on a shared dark background and takes
 * the player's answer to it. Requests arrive as ids through ShowPopup, CustomShowPopup or
 * CustomShowGoldPopUp, each with its own table of Request rows that lead from an id to a panel
 * field. Buttons are paired with operations through Wire lists, and the private helpers below hold
 * the steps that several answers can share. A scene may leave most references empty; popUpPage and
 * BGPanel are the ones that REQUIRED names. The statics isPopuP and open belong to all hubs
 * together, not to one scene.
 */
#pragma once
#include <initializer_list>
#include <optional>
#include <vector>

#include "engine/Component.h"
#include "engine/Names.h"
#include "engine/Routine.h"
#include "engine/Type.h"
#include "pages/Names.h"
#include "pages/PageEvents.h"
#include "state/PageID.h"

namespace ZARN_QOX {

// What the pages around the levels ask the hub for.
ENUM(POPUPID, EXITCONFORMATIONPANEL, RANDOMPURCHASEPOPUP, PURCHASENEXTLEVEL, RATEUSPOP_1, RATEUSPOPUP_2, COMMUNITYPAGE,
     QUIT_LEVEL_POP_UP, QUIT_LEVEL_POP_UP_PROGRESS, QUIT_LEVEL_POP_UP_PROGRESS_70, MORE_GAMES_CONFIRMATION_PANEL,
     PROMOTION_GAMES_CONFIRMATION_PANEL, NOT_ENOUGH_COINS, NOT_ENOUGH_COINS_HINT, NOT_ENOUGH_COINS_WALKTHROUGH,
     NOT_ENOUGH_COINS_BG_HINT, NOT_ENOUGH_COINS_PUZZLE_HINT, NOT_ENOUGH_COINS_PUZZLE_SKIP,
     NOT_ENOUGH_COINS_PUZZLE_WALKTHROUGH, CONFIRMATION_PANEL_HINT, CONFIRMATION_PANEL_WALKTHROUGH,
     CONFIRMATION_PANEL_PUZZLE_WALKTHROUGH, CONFIRMATION_PANEL_PUZZLE_SKIP, CONFIRMATION_PANEL_BG_HINT,
     CONFIRMATION_PANEL_WALKTHROUGH_PAID, CONFIRMATION_PANEL_PUZZLE_WALKTHROUGH_PAID, LEADERBOARD_PANEL, REFFERAL_PANEL,
     UPDATE_POP_UP, MINIGAME_SKIP_PANEL, EASY_PUZZLE_PANEL, MEDIUM_PUZZLE_PANEL, COMING_SOON_PANEL,
     CONFIRMATION_CLOUD_LOADING_PANEL, CONFIRMATION_DEVICE_LOADING_PANEL, REFFERAL_PANEL_GET_COINS,
     CONFIRMATION_ONLINE_PUZZLE_HINT_PANEL, CONFIRMATION_PUZZLE_PAID_HINT_PANEL, MINIGAME_SPECIAL_PANEL,
     LEVEL_SKIP_PANEL, LEVEL_SKIP_PANELPAID, LEVEL_SOLVING_SKIP, HIDDEN_GAME_SKIP, HIDDEN_GAME_HINT, EARN_COIN_EXIT,
     INAPPREVIEW_POPUP, REWARDEDINTERITIALADSPOPUP, NEXTLEVELUNLOCKPURCHASEPOPUP)

// Every question, notice and small offer of the game. A scene's hub has the panels that it can be asked for; they lie
// on one dark background and close with it.
class PopUpPage : public engine::Component {
 public:
  // One flag for the whole program, so code without a reference to a hub can read it. A single
  // flag cannot tell one open hub from two, which is what the count in open adds.
  static inline bool isPopuP = false;  // a hub is open

  // Named in REQUIRED together with BGPanel. The other references may be empty in a given scene,
  // so test them before use.
  Ref<Object> popUpPage;  // the hub itself
  Ref<Object> BGPanel;

  // Panels of the pages around the levels
  Ref<Object> QuitGamePanel, LevelQuitPanel, ProgressLevelPanel, CommunityPanel, RateUsPanel;
  Ref<Object> RandomPurchasePanel, PurchaseNextLevelPanel;  // the chosen or the next level, for keys
  Ref<Object> NextLevelUnlockPopUp;                         // the next level, for coins
  Ref<Object> MoreGamesPanel, PromotionGamesPanel, ReferralPanel, GetCoinsPanel, UpdatePopUpPanel, LeaderboardPanel;
  Ref<Object> ComingSoonPanel, ConfirmationLoadingCloudPanel, ConfirmationLoadingDevicePanel;
  Ref<Object> EarnCoinExitConvertPanel, InAppReviewConfirmPanel;
  Ref<Object> DifficultPanelBeginnerPanel, DifficultPanelExpertPanel;

  // Panels of a level
  Ref<Object> NotEnoughCoin1Panel, NotEnoughCoin2Panel, NotEnoughCoin3Panel, NotEnoughRefillPanel;
  Ref<Object> BothNormalAndBgHintPanel, PuzzleSkipPanel, PuzzleVideoPanel, PuzzleVideoPaid, ConfirmationHintPanel;
  Ref<Object> WalkThroughVideo, WalkThroughPaid, MiniGamePaidHintPanel, MiniGameSkipPanel, EasyPuzzlePanel;
  Ref<Object> MediumPuzzlePanel, OnlinePuzzleHintPanel, ConfirmationPuzzleHintPanel, MiniGameSpecialPanel;
  Ref<Object> LevelSkipPanel, LevelSkipPanel_Paid, SolvingSkipPanel, HiddenGameSkipPanel, HiddenGameHintPanel;
  // Each of these panels has a count text of its own below, so a number has to go to the text that
  // belongs to the panel on show. Panel and text are separate references, and finding one says
  // nothing about the other.
  Ref<Object> PuzzleNeedSkipCount, MiniGameNeedSkipCount, SolvingNeedSkipCount, HiddenGameNeedSkipCount;
  Ref<engine::Text> PuzzleNeedSkipCountText, MiniGameNeedSkipCountText, SolvingNeedSkipCountText,
      HiddenGameNeedSkipCountText;

  // Adverts
  Ref<Object> RewardedIntertitialAdsPopUp, InLevelAd, adAndContinue, LoadingThrobber;
  Ref<engine::Text> RewardedIntertitialAdsTimerText, GoldCoinText;
  Ref<CollectEffect> GoldCoinCollectEffect;
  Ref<engine::Button> SkipRewardedAdsIntertitialBtn, ClaimBtn, ContinueBtn;
  // It stays true until something writes false again, so it has to be cleared before a new
  // countdown starts, or that one would find the old request. A routine can see the flag only when
  // it next runs, not at the moment of writing.
  bool stopAdTimer = false;  // asks a countdown to end
  // Run-time state like stopAdTimer, and therefore not in FIELDS.
  engine::RoutineHandle showRewardedIntertitialAdsCor;

  // Texts that the hub writes
  Ref<engine::Text> progressText, LevelUnlockNumberText, LevelUnlockKeyText, LevelUnlockKeyText_2;
  Ref<LocalizeText> RefillPopUpText;
  Ref<engine::Text> walkThroughText, LevelHintText, puzzleSkipText, puzzleVideoText, puzzlehintText, solvingSkipText,
      solvingHintText;  // prices
  Ref<Object> iosLoginTextLeaderBoard, androidLoginTextLeaderBoard;
  Ref<engine::Toggle> dontShowAgainForConfirmationHint;
  // A plain Text, not a number field: ReturnIntFromInput has to turn its characters into an int.
  Ref<engine::Text> inputField;
  Ref<StorePage> storePage;

  // Buttons of the panels of a level, the refill panel, the panels that say what is missing, and all others
  Ref<engine::Button> ConfirmationPanelHintYesBtn, ConfirmationPanelHintNoBtn, WalkthroughPanelYesBtn,
      WalkThroughPanelNoBtn, WalkthroughPaidYesBtn, WalkThroughPaidPanelNoBtn, PuzzleSkipYesBtn, PuzzleSkipNoBtn,
      PuzzleVideoYesBtn, PuzzleVideoNoBtn, PuzzleVideoPaidYesBtn, PuzzleVideoPaidNoBtn,
      ConfirmationPanelPuzzlePaidHintYesBtn, ConfirmationPanelPuzzlePaidHintNoBtn,
      ConfirmationPanelOnlinePuzzleHintYesBtn, ConfirmationPanelOnlinePuzzleHintNoBtn, MiniGamePaidHintYesBtn,
      MiniGamePaidHintNoBtn, MiniGameSkipYesBtn, MiniGameSkipNoBtn, MiniGameSpecialYesBtn, MiniGameSpecialNoBtn,
      EasyPuzzlePanelYesBtn, EasyPuzzlePanelNoBtn, MediumPuzzlePanelYesBtn, MediumPuzzlePanelNoBtn, LevelSkipYesBtn,
      LevelSkipNoBtn, LevelSkipPaidYesBtn, LevelSkipPaidNoBtn, LevelSolvingYesBtn, LevelSolvingNoBtn,
      HiddenGameSkipYesBtn, HiddenGameSkipNoBtn, HiddenGameHintYesBtn, HiddenGameHintNoBtn;
  Ref<engine::Button> StorePageButton, SilverKeyConvertButton, SilverCoinConvertButton, EarnCoinsButton,
      NoEnoughCoinsExitBtn;
  // The four panels about missing skips have a store button and an advert button each. The advert
  // buttons have one WatchAd operation per kind, because the kind decides the reward, while
  // OpenSkipStorePage is a single operation for going to the store.
  Ref<engine::Button> PuzzleNeedSkipStoreButton, MiniGameNeedSkipStoreButton, SolvingNeedSkipStoreButton,
      HiddenGameNeedSkipStoreButton, PuzzleNeedSkipWatchAdButton, MiniGameNeedSkipWatchAdButton,
      SolvingNeedSkipWatchAdButton, HiddenGameNeedSkipWatchAdButton;
  Ref<engine::Button> QuitYesBtn, QuitNoBtn, LevelQuitYesBtn, LevelQuitNoBtn, ProgressYesBtn, ProgressNoBtn, RateUsBtn,
      MayBeLaterBtn, UpdgradeBtn, UpgradeExitBtn, CommunityPanelExitBtn, MoreGamesYesBtn, MoreGamesExitBtn,
      PromotionGamesYesBtn, PromotionGamesExitBtn, LevelUnlockBtn, RandomPurchaseExitBtn, NextLevelUnlockBtn,
      PurchaseNextLevelExitBtn, NextLevelUnlockPurchaseButton, NextLevelUnlockPurchaseExitButton,
      ClaimFreeOfferPackBeginner, ClaimFreeOfferPackExpert, DifficultPanelBeginnerCloseButton,
      DifficultPanelExpertCloseButton, ConfirmationLoadCloudYesBtn, ConfirmationLoadCloudNoBtn,
      ConfirmationLoadDeviceYesBtn, ConfirmationLoadDeviceNoBtn, InAppReviewConfirmPanelYesButton,
      InAppReviewConfirmPanelNoButton, EarnCoinsPuzzleConvertYesButton, EarnCoinsPuzzleConvertNoButton, ComingSoonBtn,
      ReferalExitBtn, GetCoinsExitBtn, leaderBoardExitBtn;
  Ref<engine::Picture> gamePromotionImg, gamePromotionImgLevel;  // another game, beside the two questions about leaving
  Ref<engine::Text> gameTypeText, gameTypeTextLevel;
  Ref<engine::Button> Link, LinkLevel, LinkCongratulationsPage;
  Ref<Object> LinkCongratulationPageObj;

  // They show one panel on the dark background. An id that nobody knows, or whose panel this scene lacks, is logged;
  // the last one closes the hub instead.
  void ShowPopup(int panelId);                // a POPUPID
  // All three entry points take a plain int, so the compiler accepts an id of the wrong kind. The
  // number is then looked up in another table, where it may be unknown or may stand for a
  // different panel.
  void CustomShowPopup(int panelId);          // a PopPageID
  void CustomShowGoldPopUp(int popUpPageID);  // a PopUpPageID
  void OpenPopUpPage();
  void ClosePopUpPage();
  void Close();
  void UnAdditive();
  void LoadGameExit();
  void LoadLevelExit();
  void LoadRateUsPopUp();
  void UiUpdate();
  void SetPuzzleNeedSkipCountText(std::string value);
  void SetPuzzleSkipText(std::string value);
  void SetSolvingSkipText(std::string value);
  void SetLevelUnlockKeyText(std::string value);
  // Takes no string, unlike the setters above, because RefillPopUpText is a LocalizeText and not
  // an engine::Text.
  void SetRefillPopUpText();
  void SetLevelUiText();
  void UpdateToggleState();
  // This overload is given the toggle's new state; the one below has no argument and so also fits
  // Operation. Taking the address of the name works only where the target type picks one of the
  // two.
  void ToggleCheckerForDontShowAgain(bool on);
  void ToggleCheckerForDontShowAgain();
  void HideLoadingThrobber();
  // The result is a bare int, so a caller gets no separate sign that the text was empty or not a
  // number.
  int ReturnIntFromInput();

  // Answers within a level: pages/PopUpPage.Level.cpp
  void ConfirmationPanelHintYes();
  // The answers take no argument and return nothing, which lets them serve as the operation of a
  // Wire or as a step of a Request. Whatever an answer needs to know must therefore come from
  // members or from shared state, and must be in place before its panel is shown.
  void ConfirmationPanelHintNo();
  void WalkthroughPanelYes();
  void WalkThroughPanelNo();
  void WalkthroughPaidYes();
  void WalkThroughPaidPanelNo();
  void PuzzleSkipYes();
  void PuzzleSkipNo();
  void PuzzleVideoYes();
  void PuzzleVideoNo();
  void PuzzleVideoPaidYes();
  void PuzzleVideoPaidNo();
  void ConfirmationPanelPuzzlePaidHintYes();
  void ConfirmationPanelPuzzlePaidHintNo();
  void ConfirmationPanelOnlinePuzzleHintYes();
  void ConfirmationPanelOnlinePuzzleHintNo();
  void MiniGamePaidHintYes();
  void MiniGamePaidHintNo();
  void MiniGameSkipYes();
  void MiniGameSkipNo();
  void MiniGameSpecialYes();
  void MiniGameSpecialNo();
  void EasyPuzzlePanelYes();
  void EasyPuzzlePanelNo();
  void MediumPuzzlePanelYes();
  void MediumPuzzlePanelNo();
  void LevelSkipYes();
  void LevelSkipNo();
  void LevelSkipPaidYes();
  void LevelSkipPaidNo();
  void LevelSolvingYes();
  void LevelSolvingNo();
  void HiddenGameSkipYes();
  void HiddenGameSkipNo();
  void HiddenGameHintYes();
  void HiddenGameHintNo();
  void BothNormalAndBgHintYes();
  void BothNormalAndBgHintPnlExit();
  void NotEnoughRefillPurchaseButton();
  void NotEnoughRefillExit();
  // A button's operation carries no argument and cannot say what the advert is for, so each kind
  // of skip has its own method here, whereas WatchAdvertFor takes the reward as a number.
  void WatchAdPuzzleNeedSkip();
  void WatchAdMiniGameNeedSkip();
  void WatchAdSolvingNeedSkip();
  void WatchAdHiddenGameNeedSkip();
  // One way out for the whole group of need panels, while the three NotEnoughCoin panels below
  // have an exit each.
  void CloseNeedSkipPopUp();
  void NotEnoughCoin1Exit();
  void NotEnoughCoin2Exit();
  void NotEnoughCoin3Exit();
  void NotEnoughCoin1WatchAds();
  void NotEnoughCoin2WatchAds();
  void NotEnoughCoin3WatchAds();

  // Answers around the levels: menu/PopUpPage.Menu.cpp
  void QuitButtonYes();
  void QuitButtonNo();
  void LevelQuitYes();
  void LevelQuitNo();
  void ProgressYes();
  void ProgressNo();
  void RateUs();
  void MayBeLater();
  void Upgrade();
  void UpdatePopUpExit();
  void CommunityPanelExit();
  void FaceBookLink();
  void WhatsAppLink();
  void TwitterLink();
  void InstaGramLink();
  void MoreGamesYes();
  void MoreGamesConfirmationExit();
  void PromotionGameYes();
  void PromotionGamesConfirmationExit();
  void purchaseLevelUsingKey();
  void RandomPurchasesPanelExit();
  void RandomPurchase();
  void PurchaseNextLevelUsingKey();
  void PurchaseNextLevelExit();
  void NextLevelUnlockPurchase();
  void NextLevelUnlockPurchaseExit();
  void OnClickClaimFreeOfferPackBeginner();
  void OnClickClaimFreeOfferPackExpert();
  void CloseDifficultPanel();
  void ConfirmationLoadingCloudYes();
  void ConfirmationLoadingCloudNo();
  void ConfirmationLoadingDeviceYes();
  void ConfirmationLoadingDeviceNo();
  void InAppReviewConfirmYes();
  void InAppReviewConfirmNo();
  void EarnCoinPuzzleConvertNo();
  void CloseComingSoon();
  void RefferalExit();
  void GetCoinsExit();
  void LeaderBoardExit();
  // The promotion methods come in two forms because the question about leaving the game and the
  // one about leaving a level have separate pictures, texts and links, and a scene need not have
  // both sets.
  void OpenExitPopUpForPromotion();
  void OpenExitPopUpForPromotionLevel();
  void UpdateFullPromotionUI();
  void StartFullPromotionDynamic();
  void OpenFullPromotionDynamicUrl();
  void OpenFullPromotionCongratulationsPageUrl();

  // To the store: rewards/PopUpPage.Store.cpp
  void OpenStorePage();
  void OpenSilverKeyConvertPage();
  void OpenSilverCoinConvertPage();
  void OpenEarnedCoinsPage();
  void OpenSkipStorePage();
  void OpenFreeCoinStorePage();
  // The matching EarnCoinPuzzleConvertNo is with the menu answers, so a change to how this panel
  // is answered concerns two sources.
  void EarnCoinPuzzleConvertYes();

  // Adverts: pages/PopUpPage.Adverts.cpp
  void ShowAdsAfterPopUp();
  void SkipFuncRIAds();
  void Claim();
  void Continue();
  void RewardedIntertialAdsTaskClaim();
  void TaskAdsReward();
  void TaskRewardUI();
  // Collect takes its next step as an Operation, so a stage of the reward that is to follow it
  // must keep this shape: no argument and no result.
  void CollectOneUI();
  void CollectTwoUI();
  void InvokeUIUpdate();
  void CallAds();
  void ShowInLevelAdPopUp();
  void HideInLevelAdPopUp();
  // HideLoadingThrobber can be called from outside as well, so a delayed hide may find the
  // throbber hidden already and has to put up with that.
  void ShowLoadingThrobber();
  void ClosePanel();

  void OnEnabled() override;
  void OnFirstFrame() override;
  void OnDisabled() override;

  // The members are named by hand, so adding, renaming or removing a reference above calls for the
  // same change here. State that arises while the game runs, such as stopAdTimer, the routine
  // handle and quitPanel, is left out.
  FIELDS(popUpPage, BGPanel, QuitGamePanel, LevelQuitPanel, ProgressLevelPanel, CommunityPanel, RateUsPanel,
         RandomPurchasePanel, PurchaseNextLevelPanel, NextLevelUnlockPopUp, MoreGamesPanel, PromotionGamesPanel,
         ReferralPanel, GetCoinsPanel, UpdatePopUpPanel, LeaderboardPanel, ComingSoonPanel,
         ConfirmationLoadingCloudPanel, ConfirmationLoadingDevicePanel, EarnCoinExitConvertPanel,
         InAppReviewConfirmPanel, DifficultPanelBeginnerPanel, DifficultPanelExpertPanel, NotEnoughCoin1Panel,
         NotEnoughCoin2Panel, NotEnoughCoin3Panel, NotEnoughRefillPanel, BothNormalAndBgHintPanel, PuzzleSkipPanel,
         PuzzleVideoPanel, PuzzleVideoPaid, ConfirmationHintPanel, WalkThroughVideo, WalkThroughPaid,
         MiniGamePaidHintPanel, MiniGameSkipPanel, EasyPuzzlePanel, MediumPuzzlePanel, OnlinePuzzleHintPanel,
         ConfirmationPuzzleHintPanel, MiniGameSpecialPanel, LevelSkipPanel, LevelSkipPanel_Paid, SolvingSkipPanel,
         HiddenGameSkipPanel, HiddenGameHintPanel, PuzzleNeedSkipCount, MiniGameNeedSkipCount, SolvingNeedSkipCount,
         HiddenGameNeedSkipCount, PuzzleNeedSkipCountText, MiniGameNeedSkipCountText, SolvingNeedSkipCountText,
         HiddenGameNeedSkipCountText, RewardedIntertitialAdsPopUp, InLevelAd, adAndContinue, LoadingThrobber,
         RewardedIntertitialAdsTimerText, GoldCoinText, GoldCoinCollectEffect, SkipRewardedAdsIntertitialBtn, ClaimBtn,
         ContinueBtn, progressText, LevelUnlockNumberText, LevelUnlockKeyText, LevelUnlockKeyText_2, RefillPopUpText,
         walkThroughText, LevelHintText, puzzleSkipText, puzzleVideoText, puzzlehintText, solvingSkipText,
         solvingHintText, iosLoginTextLeaderBoard, androidLoginTextLeaderBoard, dontShowAgainForConfirmationHint,
         inputField, storePage, ConfirmationPanelHintYesBtn, ConfirmationPanelHintNoBtn, WalkthroughPanelYesBtn,
         WalkThroughPanelNoBtn, WalkthroughPaidYesBtn, WalkThroughPaidPanelNoBtn, PuzzleSkipYesBtn, PuzzleSkipNoBtn,
         PuzzleVideoYesBtn, PuzzleVideoNoBtn, PuzzleVideoPaidYesBtn, PuzzleVideoPaidNoBtn,
         ConfirmationPanelPuzzlePaidHintYesBtn, ConfirmationPanelPuzzlePaidHintNoBtn,
         ConfirmationPanelOnlinePuzzleHintYesBtn, ConfirmationPanelOnlinePuzzleHintNoBtn, MiniGamePaidHintYesBtn,
         MiniGamePaidHintNoBtn, MiniGameSkipYesBtn, MiniGameSkipNoBtn, MiniGameSpecialYesBtn, MiniGameSpecialNoBtn,
         EasyPuzzlePanelYesBtn, EasyPuzzlePanelNoBtn, MediumPuzzlePanelYesBtn, MediumPuzzlePanelNoBtn, LevelSkipYesBtn,
         LevelSkipNoBtn, LevelSkipPaidYesBtn, LevelSkipPaidNoBtn, LevelSolvingYesBtn, LevelSolvingNoBtn,
         HiddenGameSkipYesBtn, HiddenGameSkipNoBtn, HiddenGameHintYesBtn, HiddenGameHintNoBtn, StorePageButton,
         SilverKeyConvertButton, SilverCoinConvertButton, EarnCoinsButton, NoEnoughCoinsExitBtn,
         PuzzleNeedSkipStoreButton, MiniGameNeedSkipStoreButton, SolvingNeedSkipStoreButton,
         HiddenGameNeedSkipStoreButton, PuzzleNeedSkipWatchAdButton, MiniGameNeedSkipWatchAdButton,
         SolvingNeedSkipWatchAdButton, HiddenGameNeedSkipWatchAdButton, QuitYesBtn, QuitNoBtn, LevelQuitYesBtn,
         LevelQuitNoBtn, ProgressYesBtn, ProgressNoBtn, RateUsBtn, MayBeLaterBtn, UpdgradeBtn, UpgradeExitBtn,
         CommunityPanelExitBtn, MoreGamesYesBtn, MoreGamesExitBtn, PromotionGamesYesBtn, PromotionGamesExitBtn,
         LevelUnlockBtn, RandomPurchaseExitBtn, NextLevelUnlockBtn, PurchaseNextLevelExitBtn,
         NextLevelUnlockPurchaseButton, NextLevelUnlockPurchaseExitButton, ClaimFreeOfferPackBeginner,
         ClaimFreeOfferPackExpert, DifficultPanelBeginnerCloseButton, DifficultPanelExpertCloseButton,
         ConfirmationLoadCloudYesBtn, ConfirmationLoadCloudNoBtn, ConfirmationLoadDeviceYesBtn,
         ConfirmationLoadDeviceNoBtn, InAppReviewConfirmPanelYesButton, InAppReviewConfirmPanelNoButton,
         EarnCoinsPuzzleConvertYesButton, EarnCoinsPuzzleConvertNoButton, ComingSoonBtn, ReferalExitBtn,
         GetCoinsExitBtn, leaderBoardExitBtn, gamePromotionImg, gamePromotionImgLevel, gameTypeText, gameTypeTextLevel,
         Link, LinkLevel, LinkCongratulationsPage, LinkCongratulationPageObj)
  REQUIRED(popUpPage, BGPanel)
  OPERATIONS(ShowPopup, CustomShowPopup, CustomShowGoldPopUp, OpenPopUpPage, ClosePopUpPage, Close, UnAdditive,
             LoadRateUsPopUp, ToggleCheckerForDontShowAgain, HideLoadingThrobber, ConfirmationPanelHintYes,
             ConfirmationPanelHintNo, WalkthroughPanelYes, WalkThroughPanelNo, WalkthroughPaidYes,
             WalkThroughPaidPanelNo, PuzzleSkipYes, PuzzleSkipNo, PuzzleVideoYes, PuzzleVideoNo, PuzzleVideoPaidYes,
             PuzzleVideoPaidNo, ConfirmationPanelPuzzlePaidHintYes, ConfirmationPanelPuzzlePaidHintNo,
             ConfirmationPanelOnlinePuzzleHintYes, ConfirmationPanelOnlinePuzzleHintNo, MiniGamePaidHintYes,
             MiniGamePaidHintNo, MiniGameSkipYes, MiniGameSkipNo, MiniGameSpecialYes, MiniGameSpecialNo,
             EasyPuzzlePanelYes, EasyPuzzlePanelNo, MediumPuzzlePanelYes, MediumPuzzlePanelNo, LevelSkipYes,
             LevelSkipNo, LevelSkipPaidYes, LevelSkipPaidNo, LevelSolvingYes, LevelSolvingNo, HiddenGameSkipYes,
             HiddenGameSkipNo, HiddenGameHintYes, HiddenGameHintNo, BothNormalAndBgHintYes, BothNormalAndBgHintPnlExit,
             OpenStorePage, OpenSilverKeyConvertPage, OpenSilverCoinConvertPage, OpenEarnedCoinsPage,
             NotEnoughRefillPurchaseButton, NotEnoughRefillExit, OpenSkipStorePage, OpenFreeCoinStorePage,
             WatchAdPuzzleNeedSkip, WatchAdMiniGameNeedSkip, WatchAdSolvingNeedSkip, WatchAdHiddenGameNeedSkip,
             CloseNeedSkipPopUp, NotEnoughCoin1Exit, NotEnoughCoin2Exit, NotEnoughCoin3Exit, NotEnoughCoin1WatchAds,
             NotEnoughCoin2WatchAds, NotEnoughCoin3WatchAds, QuitButtonYes, QuitButtonNo, LevelQuitYes, LevelQuitNo,
             ProgressYes, ProgressNo, RateUs, MayBeLater, Upgrade, UpdatePopUpExit, CommunityPanelExit, FaceBookLink,
             WhatsAppLink, TwitterLink, InstaGramLink, MoreGamesYes, MoreGamesConfirmationExit, PromotionGameYes,
             PromotionGamesConfirmationExit, purchaseLevelUsingKey, RandomPurchasesPanelExit, RandomPurchase,
             PurchaseNextLevelUsingKey, PurchaseNextLevelExit, NextLevelUnlockPurchase, NextLevelUnlockPurchaseExit,
             OnClickClaimFreeOfferPackBeginner, OnClickClaimFreeOfferPackExpert, CloseDifficultPanel,
             ConfirmationLoadingCloudYes, ConfirmationLoadingCloudNo, ConfirmationLoadingDeviceYes,
             ConfirmationLoadingDeviceNo, InAppReviewConfirmYes, InAppReviewConfirmNo, EarnCoinPuzzleConvertYes,
             EarnCoinPuzzleConvertNo, CloseComingSoon, RefferalExit, GetCoinsExit, LeaderBoardExit, SkipFuncRIAds,
             Claim, Continue, ShowInLevelAdPopUp, HideInLevelAdPopUp, ShowLoadingThrobber, ClosePanel)

 private:
  using Panel = Ref<Object> PopUpPage::*;
  using Operation = void (PopUpPage::*)();
  // One row of a table. With its two defaults a row can be as short as an id and a panel, for
  // example {id, &PopUpPage::QuitGamePanel}.
  struct Request {
    int id;
    // A pointer to member and not a Ref: the tables are static, so a row can only say which field
    // to look at. The hub applies it to itself, as in this->*panel, and may find an empty
    // reference there because its scene lacks that panel.
    Panel panel;
    // Null means that there is no such step, so test each before calling it. Like panel, they are
    // bound to no object until a hub applies them to itself.
    Operation before = nullptr, after = nullptr;
  };
  // Meant to live only for the call to Join. The array behind an initializer_list ends with the
  // full expression that made it, so neither a Wire nor its address may be kept for later.
  struct Wire {
    // Refers to the hub's own field and makes no copy of it. The field may hold nothing in this
    // scene, which has to be tested before the button is used.
    const Ref<engine::Button>& button;
    Operation operation;
  };
  // The tables are static and returned as const references: callers share the same rows, cannot
  // change them and do not pay for a copy. Since no hub is at hand when a table is built, it
  // cannot leave out the panels that one scene lacks; that is found out when a request is made.
  static const std::vector<Request>& AroundLevels();  // by POPUPID
  static const std::vector<Request>& OfLevels();      // by PopPageID
  static const std::vector<Request>& ForCoins();      // by PopUpPageID
  // Fields without ids, for work on the panels as a group, whichever request showed one. A panel
  // that is not in this list is passed over by such work, so a new panel belongs here as well as
  // in a table.
  static const std::vector<Panel>& Panels();

  // Reports by its result whether a panel could be shown and leaves the rest to the caller,
  // because the three entry points do not treat a failed request alike.
  bool Show(const std::vector<Request>& requests, int id);
  // The number alone would not identify a request, since three kinds of id are in use; name adds
  // what the log needs to tell them apart.
  void SayUnhandled(std::string_view name, int id);
  // Has to run before quitPanel is used for a new request; otherwise the hub would show the
  // question chosen for an earlier state of the level, or find no panel at all.
  void ChooseQuitPanel();
  void Join(std::initializer_list<Wire> wires);
  // The buttons are split into three groups, much as the answers are. A new button needs a Wire in
  // one of them if code is to connect it to its operation.
  void WireLevelPanels();
  void WireMenuPanels();
  void WireAdvertPanels();

  void Answer(const Ref<Object>& panel);  // hides it and closes the hub, which lets a level's puzzles go on
  // Also takes the events that the answer has to raise. They are passed as pointers because a list
  // cannot hold references, and a single event still needs braces, as in Answer(panel, {&event}).
  void Answer(const Ref<Object>& panel, std::initializer_list<Event<>*> told);
  // Choose between this and Answer by whether the level may go on: after HideOnly it has not heard
  // that the question is over.
  void HideOnly(const Ref<Object>& panel);  // the same without a word to the level
  // An empty tab means that no particular tab was asked for, which differs from a StorePageID
  // whose number is zero. GoToStore(panel) is thus a complete call.
  void GoToStore(const Ref<Object>& panel, std::optional<StorePageID> tab = {});
  // Takes no panel, so a caller need not know which of the need panels is on show.
  void HideNeedPanels();
  void WatchAdvertFor(int reward);
  // One flow for different currencies: the caller picks the DataManager method that pays, its bool
  // tells whether that worked, and missing names the store page for when it did not. Asking pay is
  // itself the attempt to pay, so it must not be called once to test and again to act.
  void Unlock(const Ref<Object>& panel, bool (DataManager::*pay)(), StorePageID missing);
  // The picture is an argument so that both questions about leaving can use the same loading;
  // either picture may be absent.
  void LoadPromotion(const Ref<engine::Picture>& picture);
  // next is bound to the hub only when it is called, so the stages can be put in a row without
  // Collect knowing their order.
  void Collect(int coins, Operation next);
  // A coroutine that gives way to the rest of the game at each wait. What it read before a wait
  // may be out of date afterwards, so stopAdTimer has to be read anew each time.
  engine::Routine CountDown();
  // A routine too, because waiting in an ordinary method would hold up the whole frame loop.
  engine::Routine HideThrobberLater();

  PageEvents events;
  // Refers to one of the panels above and is not a further panel. Keeping the choice lets the
  // answer hide the panel that was really shown, even if the level has moved on since.
  Ref<Object> quitPanel;       // the question that fits how far the level is
  // A count and not a flag, because hubs of two scenes can overlap. Enabling A gives 1, enabling B
  // gives 2, and disabling A gives 1, so B still counts as enabled. This holds only if each
  // OnEnabled is matched by one OnDisabled.
  static inline int open = 0;  // hubs that are enabled
};

}  // namespace ZARN_QOX
