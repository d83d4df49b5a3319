#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "engine/Routine.h"
#include "pages/Names.h"
#include "state/LevelData.h"

namespace ZARN_QOX {

// The card of a chapter that opens its story, with how many of its levels are completed.
struct EarlyAccess {
  EnumLevelCategory category = QM1;
  Ref<engine::Button> EarlyAccessBtn;
  Ref<engine::Text> EarlyAccessText;

  FIELDS(category, EarlyAccessBtn, EarlyAccessText)
};

// The card of a chapter that is still being written.
struct CommingSoon {
  EnumLevelCategory category = QM1;
  Ref<engine::Button> CommingSoonBtn;

  FIELDS(category, CommingSoonBtn)
};

// The ways from home to a chapter: its story, its path of levels, the credits.
class MainMenuLevels : public engine::Component {
 public:
  // A chapter's entry with its counts.
  struct QMTypes {
    Ref<engine::Button> OpenQMLevelPageButton;
    Ref<engine::Text> CompletedQMLevel, TotalQMLevel;

    FIELDS(OpenQMLevelPageButton, CompletedQMLevel, TotalQMLevel)
    REQUIRED()
  };

  // A page of the credits.
  struct QMCredits {
    Ref<Object> CreditsPage;
    Ref<engine::Button> CloseButton;

    FIELDS(CreditsPage, CloseButton)
    REQUIRED()
  };

  QMTypes QM39Type;
  Ref<engine::Button> CreditsButton;
  Ref<engine::ScrollView> LevelChaptersScrollRect;  // the list of chapters
  Ref<Object> LevelSelectionPage;
  Ref<ZARN_QOX::LevelSelectionManager> LevelSelectionManager;
  Ref<ZARN_QOX::PopUpPage> PopUpPage;
  Ref<MainMenuUpdated> mainMenuUpdated;
  Ref<LoadingPage> loadingPage;
  float targetHorizontalPosition = 0;
  Ref<engine::Button> RecommendedBtn1, RecommendedBtn2, RecommendedBackBtn;
  Ref<Object> RecommendedPopUp;
  List<EarlyAccess> earlyAccesses;
  List<CommingSoon> commingSoons;

  // The index says nothing: the chapter does.
  void OpenQMLevelSelectionPage(int index, EnumLevelCategory levelCategory);
  void OpenQMLevelSelectionPageForPlay(EnumLevelCategory levelCategory);
  void NewOpenQMLevelSelectionPage(int index, EnumLevelCategory levelCategory);
  void ShowCreditsPageButton(EnumLevelCategory levelCategory);
  void LoadQMData();
  void UpdateCompletedLevels();
  void UpdateUI();
  void CheckOpenLevelSelection();
  void StartFuncRecommoned();
  void RecommendedOne();
  void RecommendedTwo();
  void DisableRecommendedPopUp();
  void EnableRecommendedPopUp();
  void CheckPopUp();
  void EarlyAccessStart();
  void CommingSoonListener();
  void ShowComingSoonPopUp();
  void LoadCreditPage();
  int GetIndex(Ref<engine::Button> button);
  float GetScrollRectPosition(Ref<engine::Button> button);
  void MoveScrollViewHorizontally(float position);
  engine::Routine SmoothScrollToTop();
  engine::Routine ScrollTo(float place, float seconds);  // 1: the top

  void OnFirstFrame() override;
  void OnDestroyed() override;

  FIELDS(QM39Type, CreditsButton, LevelChaptersScrollRect, LevelSelectionPage, LevelSelectionManager, PopUpPage,
         mainMenuUpdated, loadingPage, targetHorizontalPosition, RecommendedBtn1, RecommendedBtn2, RecommendedBackBtn,
         RecommendedPopUp, earlyAccesses, commingSoons)
  OPTIONAL(CreditsButton, LevelChaptersScrollRect, LevelSelectionManager, PopUpPage, RecommendedBtn1, RecommendedBtn2,
           RecommendedBackBtn, RecommendedPopUp)
  OPERATIONS(OpenQMLevelSelectionPage, OpenQMLevelSelectionPageForPlay, NewOpenQMLevelSelectionPage,
             CheckOpenLevelSelection, RecommendedOne, RecommendedTwo, DisableRecommendedPopUp, EnableRecommendedPopUp,
             CheckPopUp, ShowComingSoonPopUp, LoadCreditPage, MoveScrollViewHorizontally)
};

}  // namespace ZARN_QOX
