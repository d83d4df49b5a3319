/*
 * Binds the page's buttons and carries out the ways off it: the next level, the same one again,
 * home, or the level path of another chapter. A way that is really taken passes through Leave(),
 * which drops the alive listeners and marks the page as leaving, before the player's record is
 * changed. After that, OpenLevel() saves and opens a level, or the main menu scene is loaded. The
 * short methods at the end show or hide panels, several of them in answer to DataManager events.
 */
#include <algorithm>

#include "completion/CongratulationPage.h"
#include "completion/LeaderBoardEffect.h"
#include "content/AddressableDownloadManager.h"
#include "content/LoadingPage.h"
#include "engine/Button.h"
#include "engine/Scenes.h"
#include "engine/Sound.h"
#include "pages/Counters.h"
#include "pages/PopUpPage.h"
#include "platform/GameAccount.h"
#include "rewards/PiggyBank.h"
#include "rewards/StorePage.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

// The ways on from the level-complete page.

using namespace UTF;
using QM_Common::Bind;
using QM_Common::SetShown;

namespace ZARN_QOX {

namespace {

GameData& Player() { return DataManager::Instance->gameData; }

// Has to run while the record still names the finished level, so before CurrentLevel or the
// chapter is changed. Chapters count from 0 in the record but from 1 in DeleteQMLevel(): chapter 5
// is passed as 6.
void RemoveFinishedLevel() {
  if (AddressableDownloadManager::Instance)
    AddressableDownloadManager::Instance->DeleteQMLevel(Player().CurrentLevelCategory + 1, Player().CurrentLevel);
}

}  // namespace

void CongratulationPage::WireButtons() {
  using Page = CongratulationPage;
  Bind(this, HomeInternet, &Page::LoadHomePage);
  Bind(this, ResetInternet, &Page::ResetLevel);
  // After the last level of a chapter there is no next one to open, so the button is hidden
  // instead of bound.
  if (UtilityClass::CheckItIsLastLevelOfCategory(Player().CurrentLevelCategory, DataManager::Instance->levelData,
                                                 Player().CurrentLevel))
    SetShown(NextInternet, false);
  else
    Bind(this, NextInternet, &Page::NextLevel);
  Bind(this, RateUsInternet, &Page::RateUs);
  Bind(this, MoreGamesInternet, &Page::MoreGames);
  Bind(this, GamePromotionButton, &Page::RedirectToGameLink);
  WireCounters(*this);
  Bind(this, PiggyBankInternet, [this] { PiggyBank->OpenPiggyBank(); });

  const Ref<engine::Button> claims[] = {CommonClaimReward1Button, CommonClaimReward2Button, CommonClaimReward3Button};
  const Ref<engine::Button> others[] = {QM2ClaimReward1Button, QM2ClaimReward2Button, QM2ClaimReward3Button};
  for (int i = 0; i < 3; ++i) {
    // i is captured by value, so each button keeps its own number. Buttons 0 to 2 pass ids 1 to 3,
    // which are the names of the animator's triggers.
    Bind(this, claims[i], [this, i] { PlayCommonRewardAnim(i + 1); });
    Bind(this, others[i], [this, i] { PlayRewardAnim(i + 1); });
  }
  // Bound above like the third, but hidden from the start.
  SetShown(CommonClaimReward1Button, false);
  SetShown(CommonClaimReward2Button, false);
  Bind(this, ClaimBtnReward, &Page::NormalClaim);
  // One button gets two handlers: the first shows the throbber with its time limit, the second
  // asks for the advert.
  Bind(this, DoubleClaimBtnReward, &Page::ShowLoadingThrobber2);
  Bind(this, DoubleClaimBtnReward, &Page::DoubleClaim);
  Bind(this, ClaimRewardButton, &Page::ClaimReward);
  Bind(this, CommonLoginButton, [] { DataManager::Instance->StartSignIn(); });
  Bind(this, reviewYesBtn, &Page::ShowReview);
  Bind(this, reviewNoBtn, &Page::HideReviewPopUp);
  Bind(this, SubmitBtn, &Page::Submit);
  Bind(this, Link, &Page::OpenFullPromotionDynamicUrl);
}

// Several fingers may choose several ways at once. From then on the record may speak of the next level, so the page
// doesn't listen any more.
bool CongratulationPage::Leave() {
  // Returns true for the first caller alone: the exchange yields the old false then, and true on
  // every later call.
  alive.Leave();
  return !std::exchange(isLeaving, true);
}

void CongratulationPage::NextLevel() {
  // Asks the flag directly instead of calling Leave(), because the pop-ups below keep the player
  // on this page, which must go on listening.
  if (isLeaving) return;
  GameData& player = Player();
  if (UtilityClass::IsLevelStillToCome(player.CurrentLevel + 1))
    return popUpPage->ShowPopup(static_cast<int>(POPUPID::COMING_SOON_PANEL));
  // The number counts from 1 and the states from 0, so it points at the level after this one: for
  // the fifth level, states[5] is the sixth.
  const int number = UtilityClass::GetCurrentLevelNumberFromCategory(player);
  if (const ChapterFields* const chapter = ChapterFields::Of(player.CurrentLevelCategory)) {
    const List<int>& states = DataManager::Instance->levelData.*chapter->LevelState;
    if (states.IsIndex(number) && states[number] == UtilityData::LOCK_STATE) {
      // Notes which level the purchase is for before the pop-up opens.
      player.currentLevelForPurchase = player.CurrentLevel + 1;
      return popUpPage->ShowPopup(static_cast<int>(POPUPID::PURCHASENEXTLEVEL));
    }
  }
  Leave();
  RemoveFinishedLevel();
  ++player.CurrentLevel;
  OpenLevel();
}
void CongratulationPage::OpenLevel() {
  // Saved before loading starts, so the record already says that the player is in a level.
  // OnFirstFrame() takes it back at the level's end.
  Player().isPlayerInLevel = 1;
  DataManager::Instance->SaveGameData();
  loadingPage->Open(Player().CurrentLevel);
}

// The level end had moved the chapter on; a lost or won challenge had not.
void CongratulationPage::ResetLevel() {
  if (!Leave()) return;
  if (const ChapterFields* const chapter = ChapterFields::Of(Player().CurrentLevelCategory); chapter && !wasChallenge) {
    // Points the chapter back to the level just finished. Its files aren't removed as on the other
    // ways, since the same level opens again.
    DataManager::Instance->levelData.*chapter->CurrentLevel = Player().CurrentLevel;
    DataManager::Instance->SaveLevelData();
  }
  OpenLevel();
}
void CongratulationPage::LoadHomePage() {
  if (!Leave()) return;
  RemoveFinishedLevel();
  engine::Scenes::Load(UtilityData::newMainMenuSceneName);
}
void CongratulationPage::OpenNextLevelSelection() {
  // The index is the chapter just played and the value is the one to show next, both counted from
  // 0: chapter 0 leads to 7, chapter 1 to 2. There are 38 entries, so a chapter outside 0 to 37 is
  // left unchanged.
  constexpr int next[] = {7,  2, 0, 4, 1,  6,  3,  5,  9,  10, 11, 12, 6,  18, 15, 13, 11, 22, 11,
                          11, 0, 3, 0, 10, 27, 22, 26, 24, 6,  30, 31, 34, 32, 33, 31, 36, 35, 36};
  if (!Leave()) return;
  UtilityData::mainMenuId = 1;  // home opens on the level path
  RemoveFinishedLevel();
  const int chapter = Player().CurrentLevelCategory;
  if (chapter >= 0 && chapter < static_cast<int>(std::size(next)))
    Player().CurrentLevelCategory = static_cast<EnumLevelCategory>(next[chapter]);
  engine::Scenes::Load(UtilityData::newMainMenuSceneName);
}

void CongratulationPage::OpenStorePage(StorePageID storePageID) {
  // Set before the store opens, so that the wanted page is already known then.
  UtilityData::StorePageID = storePageID;
  StorePage->OpenStorePage();
}

// Boards, friends, notices

void CongratulationPage::IsDataFetched(bool isThere) {
  // The button needs all three: the data has arrived, nothing is loading, and the player is signed
  // in.
  if (isThere && !UtilityData::isLoading) SetShown(leaderBoard, platform::GameAccount::IsSignedIn());
}
void CongratulationPage::OpenLeaderBoard() {
  if (leaderBoardEffect->CanShowLeaderBoard()) SetShown(leaderBoardObjs, true);
}
void CongratulationPage::StartFuncLeaderBoard() { leaderBoard->click.Add(this, &CongratulationPage::OpenLeaderBoard); }
void CongratulationPage::OpenSlowInternetPopUp() { SetShown(SlowInternetPopUpObj, true); }
void CongratulationPage::OpenNoInternetPopUp() { SetShown(NoInternetPopDownObj, true); }
void CongratulationPage::ShowCommonLoginPanel() { SetShown(CommonLoginPanel, true); }
void CongratulationPage::CloseCommonLoginPanel() { SetShown(CommonLoginPanel, false); }
void CongratulationPage::SetCongratsPageForCategory() {
  if (Player().CurrentLevelCategory == 26) SetShown(CongratsTextObject, false);
}
void CongratulationPage::PlayMainMenuMusic() {
  // Music that is already playing isn't started again from the beginning.
  if (musicCongratulationsPage && !musicCongratulationsPage->IsPlaying()) musicCongratulationsPage->Play();
}

}  // namespace ZARN_QOX
