/*
 * Declares the component behind the main menu, with its references, its state and its handlers
 * grouped by the source file that holds them. OnEnabled joins the data manager's events and
 * OnDisabled leaves them, while OnFirstFrame connects the buttons. Handlers that hang on those
 * events can therefore run many times in the life of one menu and must bear repetition. Sorting is
 * built from small methods of equal signature, which the private helpers take as pointers to
 * members.
 */
#pragma once
#include <functional>

#include "engine/Component.h"
#include "engine/Names.h"
#include "engine/Routine.h"
#include "menu/ChaperCategory.h"
#include "pages/Names.h"
#include "pages/PageEvents.h"
#include "state/LevelData.h"

namespace UTF {
// Declared with its underlying type, which is enough to pass it by value to Set_Easy_Text without
// including the header that lists its values.
enum class ChapterState : int;
}

namespace ZARN_QOX {

// The road from home into a level: the chapters in their order, the story of one, the button that plays on; beside it
// the ways to mini-games and friends. Its files are named after these.
class MainMenuUpdated : public engine::Component {
 public:
  // A genre's block of cards.
  struct DynamicChapter {
    int CurrentPlace = 0;
    ChaperCategory chaperCategory = ChaperCategory::Challenge;
    Ref<Object> rectTransform;

    // The members are named a second time here; a new one has to be added to this list, too, if it
    // is to be treated like the others.
    FIELDS(CurrentPlace, chaperCategory, rectTransform)
  };

  // The card of a chapter.
  struct CategorySort {
    // A card that is given no chapter of its own counts as QM1.
    EnumLevelCategory levelCategory = QM1;
    Ref<Object> obj;

    FIELDS(levelCategory, obj)
  };

  // The card of a mini-game that can be stored on the device.
  struct OfflineGameStatus {
    Ref<Object> offlineObj;  // the mark that it is
    int gameIndex = 0;
    std::string bundleName;
    bool isCustomGames = false;  // one file of its own, no content package
    Ref<engine::Button> DownloadBtn, DeleteBtn;
    Ref<EarnedCoinsDownloadProgressUpdater> downloadUpdater;
    float Size = 0;  // MB; that of a content package needs not be said

    FIELDS(offlineObj, gameIndex, bundleName, isCustomGames, DownloadBtn, DeleteBtn, downloadUpdater, Size)
  };

  // These two are the only single references in FIELDS that OPTIONAL leaves out, so unlike the
  // buttons and texts below they have to be set.
  Ref<MainMenuLevels> mainMenuLevels;
  Ref<MainMenuPage> mainMenuPage;

  // Where the player stands
  Ref<engine::Picture> CurrentChapterImg;
  List<std::string> allCategorySprites;  // by chapter
  Ref<Object> ChapterBadge;
  Ref<engine::Text> progressText;
  Ref<engine::Picture> progressImg;
  // Either may be missing, so OnFirstFrame checks each before it adds a handler. Continue is
  // connected to ContinuBtnFuncNew, not to ContinuBtnFunc.
  Ref<engine::Button> Continue, LevelsButton;

  // The list of chapters
  List<DynamicChapter> dynamicChapters;
  List<Ref<Object>> dynamicRectransform;
  Ref<Object> rect1, rect2;
  List<Ref<Object>> EarlyAceesRectTransforms, CommingSoonRectTransforms;
  // One list for each genre, all of the same element type, so that one sorting method of the
  // SortCategoryArray kind fits every one of them.
  List<CategorySort> DetectiveObjs, AdventureObjs, MysteryObjs, ThrillerObjs, FantacyObjs, ScienceFictionObjs,
      HistoricalObjs;
  // Each of these lists has the type that SortMiniGameNormalOrder and SortMiniGameReverseOrder
  // take as a row.
  List<Ref<Object>> MiniGamesNewToOld_1, MiniGamesNewToOld_2, MiniGamesNewToOld_3;
  List<Ref<Object>> MiniGamesEasyToHard_1, MiniGamesEasyToHard_2, MiniGamesEasyToHard_3;
  Ref<engine::DropDown> sortDropdown;
  Ref<engine::Button> moveToTop;

  // The story of a chapter
  Ref<Object> EnableStoryTellingPageObj;
  Ref<AddressableDownloadProgress> ST_DownloadProgress;
  Ref<engine::Text> ST_NumberOfLevelsText, ST_EasyText, ST_OneLineStoryText, ST_RatingText, ST_AchievementsText,
      ST_ViewersText;
  Ref<engine::Picture> ST_ChapterImg;
  List<std::string> ChapterTitleSprites;  // by chapter
  Ref<Object> ratingObj, viewersObj;
  Ref<engine::Button> ST_PlayBtn, ST_EarlyAccessPlayBtn;

  // Mini-games
  List<OfflineGameStatus> offlineGameStatuses;
  Ref<Object> offlinePanel;
  Ref<engine::Button> CommonDownloadBtn, CommonDeleteBtn;
  Ref<engine::Text> SizeText, DownloadText;
  Ref<engine::Toggle> miniGameToggle;  // not to be asked again
  // State of the running menu, so it is not in FIELDS. DownloadOrDeleteBtn takes no argument,
  // while SetOfflineCurrentGame takes a game of this type.
  Shared<OfflineGameStatus> currentGame;
  Ref<engine::Text> EyesBlastertext, Hexagontext, CarText, ScrewText, FruitText, DotText, TileMatchText,
      BubbleShooterText, TapToBlastText, BusTrafficText;

  // Friends, store, sign-in
  Ref<engine::Button> OpenStoreBtn, achievementsBtn;
  // The member has the name of its own type, hence the qualified type here. Within the class the
  // bare name means the member from now on, so the type must be written with its namespace.
  Ref<ZARN_QOX::ChallengeFriendsMainMenu> ChallengeFriendsMainMenu;
  Ref<QMUserProfileManager> UserProfileManager;
  Ref<engine::Button> OpenChallengeFriendsListButton, OpenChallengesButton, OpenUserProfilePageButton,
      OpenUserFriendsPageButton, OpenUserRankPageButton, OpenBorrowCoinPageButton, OpenDonateCoinPageButton,
      OpenChatPageButton;
  Ref<Object> SlowInternetPopUpObj, NoInternetPopDownObj;
  Ref<Object> CommonLoginPanel;
  Ref<engine::Button> CommonLoginButton;
  Ref<Object> NotificationPromptObj;
  Ref<engine::Button> NotificationPromptBtn2;
  Ref<engine::Button> iosloginBtn;
  Ref<engine::Toggle> iosloginToggle;
  Ref<Object> IosLoginPrompt;

  // Into a level: menu/MainMenuUpdated.Launch.cpp
  void OnClickPlayContinueLevel();
  void LoadLevel(int level);
  void ContinuBtnFunc();
  // This is what a click on Continue runs. Unlike ContinuBtnFunc it is not in OPERATIONS, so
  // OnFirstFrame has to connect it in code.
  void ContinuBtnFuncNew();
  void PlayFunc();
  // Runs on each OnUIUpdate while the menu is enabled, whatever the change was, so it must be able
  // to run again with nothing new to show.
  void SetCategory();
  void SetImg();

  // Order of the chapters: menu/MainMenuUpdated.List.cpp
  void SetChapterPos();
  void SetChapters(int place, ChaperCategory chaperCategory);
  void SwapChapters(int place, ChaperCategory chaperCategory);
  void SwapAnchoredPositions(Ref<Object> a, Ref<Object> b);
  void SetFirstRecords(const List<Ref<Object>>& rectangles);
  void SetListenerDropDown();
  void DropChat(int value);
  void OnDropdownChanged(int value);
  void SetNewToOld();
  void SetExpert();
  void SetBeginner();
  void SetSortOldToNew();
  void SetSortNewToOld();
  void SetSortExpert();
  void SetSortBeginner();
  void SortOldToNew();
  // The four sorts from here on share one signature, which is what lets SortChapters take any of
  // them as its argument. A further order needs the same signature to fit.
  void SortCategoryArrayNewToOld(const List<CategorySort>& cards);
  void SortCategoryArrayOldToNew(const List<CategorySort>& cards);
  void SortCategoryArrayBtoE(const List<CategorySort>& cards);
  void SortCategoryArrayEtoB(const List<CategorySort>& cards);
  // Takes a single row, so each of the MiniGames lists needs a call of its own.
  void SortMiniGameNormalOrder(const List<Ref<Object>>& row);
  void SortMiniGameReverseOrder(const List<Ref<Object>>& row);
  void MoveToTopValue();
  void ShowMoveToTop();  // only while the list isn't there
  void SetListenterMoveToTop();
  engine::Routine SmoothScrollToTop();
  engine::Routine SmoothScrollToCategory();
  bool IsScrollAtTop();
  bool IsDivisibleBy10(int value);

  // The story of a chapter: menu/MainMenuUpdated.Story.cpp
  void StoryTellingListener();
  void OpenStoryTelling();
  void Update_Story_State();
  void Set_Easy_Text(UTF::ChapterState chapterState);
  // The counterpart of OnRatingFailure: an average arrives here, an error text there.
  void OnRatingSuccess(float average);
  void OnRatingFailure(std::string error);
  void ST_PlayBtnFunc();
  void StoryContinueBtnFunc();

  // Mini-games on this device: menu/MainMenuUpdated.MiniGames.cpp
  void SetLevelCompleted();
  // Has three ways in: OnUIUpdate, MiniGamesDownloadStatusChecker and OnFirstFrame. It may run
  // twice in close succession, so it has to set the marks anew rather than add to them.
  void StartOfflineMiniGamewStatus();
  // The last step of OnFirstFrame, after StartOfflineMiniGamewStatus has run for the first time.
  void AddListerMiniGmaeStatus();
  void SetOfflineCurrentGame(Shared<OfflineGameStatus> offlineGame, bool isDeleteBtn);
  void DownloadOrDeleteBtn();
  void MiniGameToggle(bool isOn);

  // Friends, store, sign-in: menu/MainMenuUpdated.Entries.cpp
  void openStore();
  void CheckOpenChallengeFriendsListPanel();
  void CheckOpenUserProfilePage();
  void CheckOpenUserFriendsPage();
  void CheckOpenUserFriendsRequestPage();
  void CheckOpenUserRankPage();
  void CheckOpenBorrowCoinPage();
  void CheckOpenDonateCoinPage();
  void CheckOpenChatPage();
  void LoadChat();
  // Answers DataManager::NoInternetPopUp. The join lasts from OnEnabled to OnDisabled, so a menu
  // that is disabled does not react.
  void OpenNoInternetPopUp();
  // Joined and left together with OpenNoInternetPopUp, but on an event of its own,
  // InternetSlowPopUp.
  void OpenSlowInternetPopUp();
  void CommonLogin();
  void ShowCommonLoginPanel();
  // Also runs on DataManager::SignInCompleted, so it can be called when the panel was never
  // opened.
  void CloseCommonLoginPanel();
  void OpenAppSettings();
  void RequestAuthorization();
  bool CheckNotificationStatus();
  // Runs on the first frame and not on each enabling, so a menu that is hidden and shown again
  // does not repeat it.
  void StartFuncNotification();
  void StartFuncIOSLOGIN();
  void IOSLogin();
  void ToggleCheckerForDontShowAgain(bool on);
  void GetCode();                  // by which other services know the player
  List<std::string> SetFriends();  // their ids

  void OnEnabled() override;
  void OnFirstFrame() override;
  // Leaves through the one events member, so a join added to OnEnabled needs no line of its own
  // here.
  void OnDisabled() override;

  // Three lists that must keep step with the members: FIELDS names those the engine is told of,
  // OPTIONAL those of them that may stay empty, and OPERATIONS the methods it is told of. Code
  // that uses a reference named in OPTIONAL has to check it first, as OnFirstFrame does with
  // Continue and LevelsButton.
  FIELDS(mainMenuLevels, mainMenuPage, CurrentChapterImg, allCategorySprites, ChapterBadge, progressText, progressImg,
         Continue, LevelsButton, dynamicChapters, dynamicRectransform, rect1, rect2, EarlyAceesRectTransforms,
         CommingSoonRectTransforms, DetectiveObjs, AdventureObjs, MysteryObjs, ThrillerObjs, FantacyObjs,
         ScienceFictionObjs, HistoricalObjs, MiniGamesNewToOld_1, MiniGamesNewToOld_2, MiniGamesNewToOld_3,
         MiniGamesEasyToHard_1, MiniGamesEasyToHard_2, MiniGamesEasyToHard_3, sortDropdown, moveToTop,
         EnableStoryTellingPageObj, ST_DownloadProgress, ST_NumberOfLevelsText, ST_EasyText, ST_OneLineStoryText,
         ST_RatingText, ST_AchievementsText, ST_ViewersText, ST_ChapterImg, ChapterTitleSprites, ratingObj, viewersObj,
         ST_PlayBtn, ST_EarlyAccessPlayBtn, offlineGameStatuses, offlinePanel, CommonDownloadBtn, CommonDeleteBtn,
         SizeText, DownloadText, miniGameToggle, EyesBlastertext, Hexagontext, CarText, ScrewText, FruitText, DotText,
         TileMatchText, BubbleShooterText, TapToBlastText, BusTrafficText, OpenStoreBtn, achievementsBtn,
         ChallengeFriendsMainMenu, UserProfileManager, OpenChallengeFriendsListButton, OpenChallengesButton,
         OpenUserProfilePageButton, OpenUserFriendsPageButton, OpenUserRankPageButton, OpenBorrowCoinPageButton,
         OpenDonateCoinPageButton, OpenChatPageButton, SlowInternetPopUpObj, NoInternetPopDownObj, CommonLoginPanel,
         CommonLoginButton, NotificationPromptObj, NotificationPromptBtn2, iosloginBtn, iosloginToggle, IosLoginPrompt)
  OPTIONAL(CurrentChapterImg, ChapterBadge, progressText, progressImg, Continue, LevelsButton, rect1, rect2,
           sortDropdown, moveToTop, EnableStoryTellingPageObj, ST_DownloadProgress, ST_NumberOfLevelsText, ST_EasyText,
           ST_OneLineStoryText, ST_RatingText, ST_AchievementsText, ST_ViewersText, ST_ChapterImg, ratingObj,
           viewersObj, ST_PlayBtn, ST_EarlyAccessPlayBtn, offlinePanel, CommonDownloadBtn, CommonDeleteBtn, SizeText,
           DownloadText, miniGameToggle, EyesBlastertext, Hexagontext, CarText, ScrewText, FruitText, DotText,
           TileMatchText, BubbleShooterText, TapToBlastText, BusTrafficText, OpenStoreBtn, achievementsBtn,
           ChallengeFriendsMainMenu, UserProfileManager, OpenChallengeFriendsListButton, OpenChallengesButton,
           OpenUserProfilePageButton, OpenUserFriendsPageButton, OpenUserRankPageButton, OpenBorrowCoinPageButton,
           OpenDonateCoinPageButton, OpenChatPageButton, SlowInternetPopUpObj, NoInternetPopDownObj, CommonLoginPanel,
           CommonLoginButton, NotificationPromptObj, NotificationPromptBtn2, iosloginBtn, iosloginToggle,
           IosLoginPrompt)
  OPERATIONS(OnClickPlayContinueLevel, LoadLevel, ContinuBtnFunc, PlayFunc, SetCategory, SetImg, SetChapterPos,
             SetListenerDropDown, DropChat, SetNewToOld, SetExpert, SetBeginner, SetSortOldToNew, MoveToTopValue,
             ShowMoveToTop, SetListenterMoveToTop, OpenStoryTelling, ST_PlayBtnFunc, StoryContinueBtnFunc,
             SetLevelCompleted, StartOfflineMiniGamewStatus, DownloadOrDeleteBtn, MiniGameToggle, openStore,
             CheckOpenChallengeFriendsListPanel, CheckOpenUserProfilePage, CheckOpenUserFriendsPage,
             CheckOpenUserFriendsRequestPage, CheckOpenUserRankPage, CheckOpenBorrowCoinPage, CheckOpenDonateCoinPage,
             CheckOpenChatPage, LoadChat, CommonLogin, ShowCommonLoginPanel, CloseCommonLoginPanel, OpenAppSettings,
             RequestAuthorization, StartFuncIOSLOGIN, IOSLogin, ToggleCheckerForDontShowAgain, GetCode, SetFriends)

 private:
  // Takes the sort as a pointer to a method without parameters, so SetSortOldToNew or
  // SetSortExpert fits, but not the sorts that work on one list of cards.
  void KeepOrder(int order, const char* name, void (MainMenuUpdated::*sort)());
  // Takes a sort that works on one list of cards, such as SortCategoryArrayBtoE, so the genre
  // lists need not be named again for every order.
  void SortChapters(void (MainMenuUpdated::*sort)(const List<CategorySort>& cards));
  // Called from OnFirstFrame rather than OnEnabled, so that showing the menu again does not
  // connect the entries a second time.
  void BindEntries();
  // Takes the action by value, so it can be kept and run after the caller has returned. Whatever
  // the action captures must live as long.
  void WhenKnown(std::function<void()> open);
  // The page to open is chosen by a pointer to a method of the store page, which lets different
  // entrances share this code.
  void OpenCoinSharing(const Ref<engine::Button>& entrance, void (SecondaryStorePage::*open)(bool hasNews));
  engine::Routine SignInFromPrompt();

  // Holds the joins made in OnEnabled until OnDisabled calls Leave. A join made through it
  // elsewhere would end there, too, and not come back with the next OnEnabled.
  PageEvents events;
};

}  // namespace ZARN_QOX
