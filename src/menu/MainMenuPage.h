/*
 * Declares the home page as a component through which other menu code works. MainMenuUpdated opens
 * the store with OpenStorePage, reaches the store's own script by StorePageScript, and hands
 * loadingPage to the launch of a level. Buttons, texts and panels are references named in FIELDS,
 * while what changes as the page runs, such as isPlayBtn and id, stays outside that list. The
 * public methods are targets for buttons and other scripts; the private ones prepare the page,
 * some of them as routines that can wait while the game goes on.
 */
#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "engine/Routine.h"
#include "pages/Names.h"
#include "pages/PageEvents.h"
#include "state/PageID.h"

namespace ZARN_QOX {

// Home: what the player has, the ways to all other pages, and what opens by itself when the player comes in. Its object
// is never hidden.
class MainMenuPage : public engine::Component {
 public:
  // Pages that its buttons show
  Ref<Object> piggyBankPage, spinWheelPage, FreeSpinWheelPage, settingsPanel, newsPanel, storePanel, LevelPanel,
      mainPanel, creditsPanel;
  List<Ref<Object>> menuPanels;

  // Has to be set, as REQUIRED says below: MainMenuUpdated::LoadLevel dereferences it without a
  // test when a level starts.
  Ref<LoadingPage> loadingPage;
  Ref<PopUpPage> popPopPage;
  // The types carry their namespace because StorePage, DailyGiftPage and MainMenuUpdated are also
  // names of members here. Inside the class the member would hide the type, and the plain name
  // would not compile. StorePageScript may be empty, and MainMenuUpdated::OpenCoinSharing tests it
  // before use.
  Ref<ZARN_QOX::StorePage> StorePageScript;
  Ref<ZARN_QOX::DailyGiftPage> DailyGiftPage;
  Ref<ZARN_QOX::MainMenuUpdated> MainMenuUpdated;
  Ref<CollectEffect> GoldCoinCollectEffect;

  // Seven counters, each with a button here and a text of the same stem below, such as
  // KeyCountButton and KeyCountText. A new counter needs a member in both groups and an entry for
  // both in FIELDS.
  Ref<engine::Button> GoldCoinCountButton, HintCountButton, SkipCountButton, VideoCountButton, KeyCountButton,
      SilverCoinCountButton, SilverKeyCountButton;
  Ref<engine::Text> GoldCoinCountText, HintCountText, SkipCountText, VideoCountText, KeyCountText, SilverCoinCountText,
      SilverKeyCountText;
  Ref<engine::Text> PackTimerText;  // how long a free pack still runs
  Ref<Object> PackTimerClock, PackTimerDayCount;

  Ref<engine::Button> goldTextAsBtn, playBtn, news, leaderBoard, levels, settings, storePage, moreGames,
      LeaderBoardLoginBtn, refferralBtn, KeysBtn, PiggyBankButton, SpinWheelButton, FreeSpinWheelButton;

  // The first entry of a run
  Ref<engine::Animator> titleAnimation;
  List<Ref<ButtonSlideEffect>> allButtonSlideEfect;
  List<Ref<engine::Picture>> enableImgs;  // light up after a while

  Ref<Object> brightnessPopUp;
  Ref<engine::Slider> brightnessSlider;
  Ref<engine::Picture> brightnessImage;
  Ref<Object> DifficultPanel;
  Ref<engine::Button> DifficultyBeginnerButton, DifficultyExpertButton;
  List<Ref<TextImageChanger>> TextImageChangers;
  List<Ref<ShareAnRequestSum>> shareAnRequestSums;
  List<Ref<getShareAnRequestCount>> shareAnRequestCounts;
  Ref<engine::Camera> mainCamera;
  bool isPlayBtn = false;  // a press of the play button is being answered
  Ref<Object> NewReleasePanel;
  int id = 0;  // what a sign-in leads to: 1 achievements, 2 the leaderboard

  // For whoever came by the notice of a message. What friends have sent waits for it.
  engine::RoutineHandle openingChat;

  // MainMenuUpdated comes here with StorePageID::Coin for a plain visit and with
  // StorePageID::EarnedCoins when something waits at the entrance or coins are to be shared with
  // friends.
  void OpenStorePage(ZARN_QOX::StorePageID storePageID);
  void StorePage();
  void KeysStore();
  void PlayButton();
  void LoadNewsPage();
  void ShowLeaderBoardUI();
  void LoadLevelPanel();
  void LoadSettingsPage();
  void LoadPiggyBank();
  void LoadSpinWheel();
  void LoadFreeSpinWheel();
  void MoreGames();
  void LoginLeaderboard();
  void loginBtn();
  void OpenRefferral();
  void OnBrightnessChanged(float value);
  void OnDifficultyBeginner();
  void OnDifficultyExpert();
  void CheckBrightnessPopUp();
  void PlayBallGlow();
  void ShowCurrentStateOfMainMenu(int panel);
  void showPopUp(int popUp);
  // Also bound from outside: MainMenuUpdated::BindEntries adds it to the click of its own
  // achievements button, with this page as the target.
  void ShowAchievementsUI();
  void ShowLeaderBoard();
  void OpenCreditsPage();
  void CloseCreditsPage();
  void LoadHomePage();
  void LoadPromo();
  void LoadLeaderBoard();
  void LoadPuzzle();
  void LoadReferralCodePage();
  void Delete(int i);
  void IOSLogin();
  void InvokeUIUpdate();
  void UpdateUi();
  void OnGoldCoinCollectEffect(int amount);
  void OnClickNotification();
  void SetAuthenticationInformation();
  void notificationCount();
  void OnInternetSpeedChecked(bool good);
  void DelayEnableImg();

  void OnCreated() override;
  void OnEnabled() override;
  void OnFirstFrame() override;
  void OnDisabled() override;

  // When to show a new game: menu/MainMenuPage.Promotion.cpp
  void LoadPopScene(bool delayed);
  void DelayLoadPopUp();
  void PromotionCheck();
  void NewPromotionAddon();
  void NewPromotionAddonIOS();
  void NewPromotionAddonPart2();

  // Every reference above has to appear here by its exact name. isPlayBtn, id, openingChat and
  // events are left out because they hold the state of a running page and not links to parts of
  // the scene.
  FIELDS(piggyBankPage, spinWheelPage, FreeSpinWheelPage, settingsPanel, newsPanel, storePanel, LevelPanel, mainPanel,
         creditsPanel, menuPanels, loadingPage, popPopPage, StorePageScript, DailyGiftPage, MainMenuUpdated,
         GoldCoinCollectEffect, GoldCoinCountButton, HintCountButton, SkipCountButton, VideoCountButton, KeyCountButton,
         SilverCoinCountButton, SilverKeyCountButton, GoldCoinCountText, HintCountText, SkipCountText, VideoCountText,
         KeyCountText, SilverCoinCountText, SilverKeyCountText, PackTimerText, PackTimerClock, PackTimerDayCount,
         goldTextAsBtn, playBtn, news, leaderBoard, levels, settings, storePage, moreGames, LeaderBoardLoginBtn,
         refferralBtn, KeysBtn, PiggyBankButton, SpinWheelButton, FreeSpinWheelButton, titleAnimation,
         allButtonSlideEfect, enableImgs, brightnessPopUp, brightnessSlider, brightnessImage, DifficultPanel,
         DifficultyBeginnerButton, DifficultyExpertButton, TextImageChangers, shareAnRequestSums, shareAnRequestCounts,
         mainCamera, NewReleasePanel)
  REQUIRED(loadingPage, popPopPage)
  OPERATIONS(OpenStorePage, StorePage, KeysStore, PlayButton, LoadNewsPage, ShowLeaderBoardUI, LoadLevelPanel,
             LoadSettingsPage, LoadPiggyBank, LoadSpinWheel, LoadFreeSpinWheel, MoreGames, LoginLeaderboard,
             OpenRefferral, CheckBrightnessPopUp, PlayBallGlow, ShowCurrentStateOfMainMenu, showPopUp,
             ShowAchievementsUI, ShowLeaderBoard, OpenCreditsPage, CloseCreditsPage, LoadHomePage, LoadPromo,
             LoadLeaderBoard, LoadPuzzle, LoadReferralCodePage, Delete, IOSLogin, InvokeUIUpdate, PromotionCheck,
             NewPromotionAddon, NewPromotionAddonIOS, NewPromotionAddonPart2)

 private:
  void BindButtons();
  void AuthenticateCheck();
  engine::Routine OpenChat();
  void DelayStart();
  engine::Routine CheckIfDifficultPanelShown();
  engine::Routine CheckDailyGiftPageAvailable();
  // Takes a pointer to a bool member of GameData, so the caller names the flag that stands for the
  // choice and one method can serve several choices.
  void ChooseDifficulty(bool GameData::*difficulty);
  engine::Routine DisplayTime();
  void DelayPlayEffect();

  PageEvents events;
};

}  // namespace ZARN_QOX
