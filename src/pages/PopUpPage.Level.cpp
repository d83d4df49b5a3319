/*
 * Handles the yes, no and exit buttons of the panels that a level opens. A yes goes through
 * Answer, which hides the panel, closes the hub and then raises the events that the level listens
 * to; some then report the coins spent or the walkthrough to analytics. A no goes through the
 * shorter Answer and raises none of those events. The need-skip panels close through
 * CloseNeedSkipPopUp instead. WireLevelPanels ties the buttons to their methods, so it has to run
 * before a click does anything.
 */
#include "pages/PopUpPage.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Object.h"
#include "services/RewardedAdManager.h"
#include "state/AdvertReward.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

// Answers within a level. The hub charges nothing here: the level hears the answer, and takes the price itself.
namespace ZARN_QOX {

using engine::Log::Info;
namespace UtilityClass = UTF::UtilityClass;
namespace UtilityData = UTF::UtilityData;

namespace {

// Dereferences with no check, so the methods that use it need a living DataManager.
DataManager& Data() { return *DataManager::Instance; }

// After the answer was heard, so that this charge is among them.
void ReportCoinsSpent() {
  // Levels count from 1 and the list from 0: level 3 reads spent[2]. Level 0 would ask for index
  // -1, and an index outside the list reports nothing.
  const int level = Data().gameData.CurrentLevel;
  const List<int>& spent = Data().levelData.GoldCoinsSpent;
  if (spent.IsIndex(level - 1))
    UtilityClass::AnalyticsCoinsSpent(engine::ToText(spent[level - 1]), engine::ToText(level));
}
void ReportWalkthrough() { UtilityClass::AnalyticsWalkthrough(Data().gameData.CurrentLevel); }

}  // namespace

void PopUpPage::Answer(const Ref<Object>& panel) {
  // The panel may be absent; the hub is closed all the same.
  if (panel) panel->Activate(false);
  Close();
}
void PopUpPage::Answer(const Ref<Object>& panel, std::initializer_list<Event<>*> told) {
  // Closing comes before the events, because a listener may open another panel, and a Close after
  // that would hide it again. The events are raised in the order they are listed.
  Answer(panel);
  for (Event<>* event : told) event->Raise();
}

void PopUpPage::ConfirmationPanelHintYes() {
  // Both events are told of the same yes, showHint first, so a listener of OnHint can count on
  // showHint having been raised.
  Answer(ConfirmationHintPanel, {&Data().showHint, &Data().OnHint});
  ReportCoinsSpent();
}
void PopUpPage::WalkthroughPanelYes() {
  // Unlike WalkthroughPaidYes this reports no coins. ShowLevelWalkthrough is raised last, after
  // the panel is gone and the analytics call was made.
  Answer(WalkThroughVideo, {&Data().showWalkthrough});
  ReportWalkthrough();
  Data().ShowLevelWalkthrough.Raise();
}
void PopUpPage::WalkthroughPaidYes() {
  Answer(WalkThroughPaid, {&Data().OnWalkthrough});
  ReportCoinsSpent();
  ReportWalkthrough();
}
void PopUpPage::PuzzleSkipYes() {
  Answer(PuzzleSkipPanel, {&Data().skipPuzzle, &Data().OnPuzzleSkipYes});
  ReportCoinsSpent();
}
// One event and no coin report, in contrast to PuzzleVideoPaidYes, which raises two and then
// reports.
void PopUpPage::PuzzleVideoYes() { Answer(PuzzleVideoPanel, {&Data().ShowPuzzleVideo}); }
void PopUpPage::PuzzleVideoPaidYes() {
  Answer(PuzzleVideoPaid, {&Data().showPuzzleVideoPaid, &Data().OnPuzzleVideoPayYes});
  ReportCoinsSpent();
}
void PopUpPage::ConfirmationPanelPuzzlePaidHintYes() {
  Answer(ConfirmationPuzzleHintPanel, {&Data().showPuzzleHint, &Data().OnPuzzlePaidHintYes});
  ReportCoinsSpent();
}
void PopUpPage::ConfirmationPanelOnlinePuzzleHintYes() {
  Answer(OnlinePuzzleHintPanel, {&Data().showOnlinePuzzleHint});
}
void PopUpPage::BothNormalAndBgHintYes() { Answer(BothNormalAndBgHintPanel, {&Data().bgHint}); }
void PopUpPage::MiniGamePaidHintYes() { Answer(MiniGamePaidHintPanel, {&Data().OnMiniGamePaidHintYes}); }
void PopUpPage::MiniGameSkipYes() {
  Answer(MiniGameSkipPanel, {&Data().miniGameSkip, &Data().OnMiniGameSkipYes});
  ReportCoinsSpent();
}
void PopUpPage::MiniGameSpecialYes() {
  Info("confirmationPanelHintYes");
  Answer(MiniGameSpecialPanel, {&Data().showMiniGameSpecial});
}
void PopUpPage::EasyPuzzlePanelYes() {
  Info("easy puzzle Panel");
  Answer(EasyPuzzlePanel, {&Data().showPuzzleEasy});
}
void PopUpPage::MediumPuzzlePanelYes() {
  Info("easy puzzle Panel");
  Answer(MediumPuzzlePanel, {&Data().showPuzzleMedium});
}
void PopUpPage::LevelSkipYes() {
  Info("LevelSkip Yes");
  // Raises levelSkip and ShowLevelSkip; LevelSkipPaidYes raises only levelSkipPaid, so a listener
  // can tell the two apart.
  Answer(LevelSkipPanel, {&Data().levelSkip, &Data().ShowLevelSkip});
}
void PopUpPage::LevelSkipPaidYes() {
  Info("LevelSkip Yes");
  Answer(LevelSkipPanel_Paid, {&Data().levelSkipPaid});
}
void PopUpPage::LevelSolvingYes() {
  Info("LevelSkip Yes");
  Answer(SolvingSkipPanel, {&Data().solvingSkip, &Data().OnSolvingSkipYes});
}
void PopUpPage::HiddenGameSkipYes() { Answer(HiddenGameSkipPanel, {&Data().OnHiddenGameSkipYes}); }
void PopUpPage::HiddenGameHintYes() { Answer(HiddenGameHintPanel, {&Data().OnHiddenGameHintYes}); }

// The refusals raise no event of their own. Whoever waits for an answer hears only
// OnPopUpPageClosed, which Close raises, and nothing is reported to analytics.
void PopUpPage::ConfirmationPanelHintNo() { Answer(ConfirmationHintPanel); }
void PopUpPage::WalkThroughPanelNo() { Answer(WalkThroughVideo); }
void PopUpPage::WalkThroughPaidPanelNo() { Answer(WalkThroughPaid); }
void PopUpPage::PuzzleSkipNo() { Answer(PuzzleSkipPanel); }
void PopUpPage::PuzzleVideoNo() { Answer(PuzzleVideoPanel); }
void PopUpPage::PuzzleVideoPaidNo() { Answer(PuzzleVideoPaid); }
void PopUpPage::ConfirmationPanelPuzzlePaidHintNo() { Answer(ConfirmationPuzzleHintPanel); }
void PopUpPage::ConfirmationPanelOnlinePuzzleHintNo() { Answer(OnlinePuzzleHintPanel); }
void PopUpPage::BothNormalAndBgHintPnlExit() { Answer(BothNormalAndBgHintPanel); }
void PopUpPage::MiniGamePaidHintNo() { Answer(MiniGamePaidHintPanel); }
void PopUpPage::MiniGameSkipNo() {
  Info("MiniGameSkipNo");
  Answer(MiniGameSkipPanel);
}
void PopUpPage::MiniGameSpecialNo() {
  Info("confirmationPanelHintno");
  Answer(MiniGameSpecialPanel);
}
void PopUpPage::EasyPuzzlePanelNo() {
  Info("easyPanelNo");
  Answer(EasyPuzzlePanel);
}
void PopUpPage::MediumPuzzlePanelNo() {
  Info("mediumPanelNo");
  Answer(MediumPuzzlePanel);
}
void PopUpPage::LevelSkipNo() { Answer(LevelSkipPanel); }
void PopUpPage::LevelSkipPaidNo() { Answer(LevelSkipPanel_Paid); }
void PopUpPage::LevelSolvingNo() { Answer(SolvingSkipPanel); }
void PopUpPage::HiddenGameSkipNo() { Answer(HiddenGameSkipPanel); }
void PopUpPage::HiddenGameHintNo() { Answer(HiddenGameHintPanel); }

// Bound to NoEnoughCoinsExitBtn in WireLevelPanels: it closes the panel and opens no store, just
// as NotEnoughRefillExit does.
void PopUpPage::NotEnoughRefillPurchaseButton() { Answer(NotEnoughRefillPanel); }
void PopUpPage::NotEnoughRefillExit() { Answer(NotEnoughRefillPanel); }

void PopUpPage::HideNeedPanels() {
  // A scene may lack some of the four panels, so each is checked before it is switched off.
  for (const auto& panel : {PuzzleNeedSkipCount, MiniGameNeedSkipCount, SolvingNeedSkipCount, HiddenGameNeedSkipCount})
    if (panel) panel->Activate(false);
}
void PopUpPage::CloseNeedSkipPopUp() {
  // Close would hide these four as well, since ForCoins lists them and Panels gathers its entries.
  HideNeedPanels();
  ClosePopUpPage();
  Close();
}

void PopUpPage::WatchAdvertFor(int reward) {
  // The id says what the advert pays for, so it is set before the advert is asked for. PuzzleSkip,
  // for example, marks an advert watched from the puzzle's need-skip panel.
  Data().gameData.RewardedAdID = reward;
  // Without a RewardedAdManager no advert is asked for, yet the panel closes and the id stays set.
  if (RewardedAdManager::Instance) RewardedAdManager::Instance->ShowRewardedAdsCorLevels();
  CloseNeedSkipPopUp();
}
// The four differ only in the id that they leave in RewardedAdID.
void PopUpPage::WatchAdPuzzleNeedSkip() { WatchAdvertFor(AdvertReward::PuzzleSkip); }
void PopUpPage::WatchAdMiniGameNeedSkip() { WatchAdvertFor(AdvertReward::MiniGameSkip); }
void PopUpPage::WatchAdSolvingNeedSkip() { WatchAdvertFor(AdvertReward::SolvingSkip); }
void PopUpPage::WatchAdHiddenGameNeedSkip() { WatchAdvertFor(AdvertReward::HuntSkip); }

void PopUpPage::NotEnoughCoin1Exit() { Answer(NotEnoughCoin1Panel); }
void PopUpPage::NotEnoughCoin2Exit() { Answer(NotEnoughCoin2Panel); }
void PopUpPage::NotEnoughCoin3Exit() { Answer(NotEnoughCoin3Panel); }
void PopUpPage::NotEnoughCoin1WatchAds() { Info("NotEnoughCoin1WatchAds"); }
void PopUpPage::NotEnoughCoin2WatchAds() { Info("NotEnoughCoin2WatchAds"); }
void PopUpPage::NotEnoughCoin3WatchAds() { Info("NotEnoughCoin3WatchAds"); }

void PopUpPage::WireLevelPanels() {
  using P = PopUpPage;
  // Each pair ties a button to a method, and Join skips the buttons that the scene lacks. A new
  // panel needs its yes and its no here, or its buttons do nothing. The four need-skip panels
  // share two operations: their store buttons open the skip store page and their advert buttons
  // the free coin page.
  Join({
      {ConfirmationPanelHintYesBtn, &P::ConfirmationPanelHintYes},
      {ConfirmationPanelHintNoBtn, &P::ConfirmationPanelHintNo},
      {WalkthroughPanelYesBtn, &P::WalkthroughPanelYes},
      {WalkThroughPanelNoBtn, &P::WalkThroughPanelNo},
      {WalkthroughPaidYesBtn, &P::WalkthroughPaidYes},
      {WalkThroughPaidPanelNoBtn, &P::WalkThroughPaidPanelNo},
      {PuzzleSkipYesBtn, &P::PuzzleSkipYes},
      {PuzzleSkipNoBtn, &P::PuzzleSkipNo},
      {PuzzleVideoYesBtn, &P::PuzzleVideoYes},
      {PuzzleVideoNoBtn, &P::PuzzleVideoNo},
      {PuzzleVideoPaidYesBtn, &P::PuzzleVideoPaidYes},
      {PuzzleVideoPaidNoBtn, &P::PuzzleVideoPaidNo},
      {ConfirmationPanelPuzzlePaidHintYesBtn, &P::ConfirmationPanelPuzzlePaidHintYes},
      {ConfirmationPanelPuzzlePaidHintNoBtn, &P::ConfirmationPanelPuzzlePaidHintNo},
      {ConfirmationPanelOnlinePuzzleHintYesBtn, &P::ConfirmationPanelOnlinePuzzleHintYes},
      {ConfirmationPanelOnlinePuzzleHintNoBtn, &P::ConfirmationPanelOnlinePuzzleHintNo},
      {MiniGamePaidHintYesBtn, &P::MiniGamePaidHintYes},
      {MiniGamePaidHintNoBtn, &P::MiniGamePaidHintNo},
      {MiniGameSkipYesBtn, &P::MiniGameSkipYes},
      {MiniGameSkipNoBtn, &P::MiniGameSkipNo},
      {MiniGameSpecialYesBtn, &P::MiniGameSpecialYes},
      {MiniGameSpecialNoBtn, &P::MiniGameSpecialNo},
      {EasyPuzzlePanelYesBtn, &P::EasyPuzzlePanelYes},
      {EasyPuzzlePanelNoBtn, &P::EasyPuzzlePanelNo},
      {MediumPuzzlePanelYesBtn, &P::MediumPuzzlePanelYes},
      {MediumPuzzlePanelNoBtn, &P::MediumPuzzlePanelNo},
      {LevelSkipYesBtn, &P::LevelSkipYes},
      {LevelSkipNoBtn, &P::LevelSkipNo},
      {LevelSkipPaidYesBtn, &P::LevelSkipPaidYes},
      {LevelSkipPaidNoBtn, &P::LevelSkipPaidNo},
      {LevelSolvingYesBtn, &P::LevelSolvingYes},
      {LevelSolvingNoBtn, &P::LevelSolvingNo},
      {HiddenGameSkipYesBtn, &P::HiddenGameSkipYes},
      {HiddenGameSkipNoBtn, &P::HiddenGameSkipNo},
      {HiddenGameHintYesBtn, &P::HiddenGameHintYes},
      {HiddenGameHintNoBtn, &P::HiddenGameHintNo},
      {StorePageButton, &P::OpenStorePage},
      {SilverKeyConvertButton, &P::OpenSilverKeyConvertPage},
      {SilverCoinConvertButton, &P::OpenSilverCoinConvertPage},
      {EarnCoinsButton, &P::OpenEarnedCoinsPage},
      {NoEnoughCoinsExitBtn, &P::NotEnoughRefillPurchaseButton},
      {PuzzleNeedSkipStoreButton, &P::OpenSkipStorePage},
      {PuzzleNeedSkipWatchAdButton, &P::OpenFreeCoinStorePage},
      {MiniGameNeedSkipStoreButton, &P::OpenSkipStorePage},
      {MiniGameNeedSkipWatchAdButton, &P::OpenFreeCoinStorePage},
      {SolvingNeedSkipStoreButton, &P::OpenSkipStorePage},
      {SolvingNeedSkipWatchAdButton, &P::OpenFreeCoinStorePage},
      {HiddenGameNeedSkipStoreButton, &P::OpenSkipStorePage},
      {HiddenGameNeedSkipWatchAdButton, &P::OpenFreeCoinStorePage},
  });
}

}  // namespace ZARN_QOX
