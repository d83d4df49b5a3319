// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/QMGameManager.h"

#include "engine/Class.h"

// Supplies linkable definitions for the game-wide manager of pages, coins, keys, hints and skips,
// and names it to the engine through COMPONENT. The void methods have empty bodies, and the two
// bool methods return false. An OnClick method doesn't call the Show method of similar name, and
// no page, count or level is remembered between calls.
COMPONENT(QM_Common::QMGameManager)

namespace QM_Common {

void QMGameManager::InitiateGameManager() {}
void QMGameManager::SetCurrentLevel(int /*levelID*/) {}
// Both arguments are int, so exchanging id and time compiles without complaint; the id comes
// first.
void QMGameManager::LoadCongratulationsPage(int /*id*/, int /*time*/) {}
void QMGameManager::OnHintUsed() {}
void QMGameManager::OnCoinUsed(int /*addCoinUsed*/) {}
void QMGameManager::OpenSettingsPage() {}
void QMGameManager::CloseSettingsPage() {}
void QMGameManager::OpenStorePage() {}
void QMGameManager::CloseStorePage() {}
// The two overloads differ only in their enum, PopUpPageID here and PopPageID below, so the type
// of the constant decides which one a call reaches.
void QMGameManager::ShowPopUp(ZARN_QOX::PopUpPageID /*popUpPageID*/) {}
void QMGameManager::ShowPopUp(ZARN_QOX::PopPageID /*panelID*/) {}
void QMGameManager::ClosePopUpPage() {}
// Empty braces make a bool false, the same answer that MainContainerLevelManager::GetIsVoiceOverOn
// gives.
bool QMGameManager::GetIsVoiceOverOn() const { return {}; }
void QMGameManager::OnGoldCoinCollectEffectMove(int /*goldCoinAmount*/) {}
// Silver coins and silver keys have the same signature, so only the method's name keeps the two
// amounts apart.
void QMGameManager::OnAddSilverCoinCount(int /*silverCoinAmount*/, bool /*showEffect*/) {}
void QMGameManager::OnAddSilverKeyCount(int /*silverKeyAmount*/, bool /*showEffect*/) {}
// Returns false each time, so a caller that branches on the result takes its path for no reward.
bool QMGameManager::OnLevelRewarded() { return {}; }
void QMGameManager::OnClickHintButton() {}
void QMGameManager::OnClickLevelWalkthroughButton() {}
void QMGameManager::OnClickLevelSkip() {}
void QMGameManager::OnClickPuzzleSkip(int /*puzzleID*/) {}
void QMGameManager::OnClickPuzzlePaidHint(int /*puzzleID*/) {}
void QMGameManager::OnClickPuzzleVideo(int /*puzzleID*/) {}
void QMGameManager::OnClickPuzzleOutOfMovesUseHint(int /*puzzleID*/) {}
void QMGameManager::OnClickPuzzleOutOfMovesWatchAds(int /*puzzleID*/) {}
void QMGameManager::OnClickPuzzleChallengeAccept(int /*puzzleID*/) {}
void QMGameManager::OnPuzzleChallengeCompleted() {}
void QMGameManager::OnClickSolvingSkip(int /*solvingID*/) {}
void QMGameManager::OnClickMiniGamePaidHint(int /*miniGameID*/) {}
void QMGameManager::OnClickMiniGameSkip(int /*miniGameID*/) {}
void QMGameManager::OnClickMiniGameOutOfMovesUseHint(int /*miniGameID*/) {}
void QMGameManager::OnClickMiniGameOutOfMovesWatchAds(int /*miniGameID*/) {}
// Alone among the OnClick methods here in taking a string besides the id; it comes by value, so
// the caller's own text stays untouched.
void QMGameManager::OnClickMiniGameBuy(int /*miniGameID*/, std::string /*buySprite*/) {}
void QMGameManager::OnClickHiddenGameSkip(int /*hiddenGameID*/) {}
void QMGameManager::OnClickPuzzleEasy(int /*puzzleID*/) {}
void QMGameManager::OnClickPuzzleMedium(int /*puzzleID*/) {}
void QMGameManager::OnHint() {}
void QMGameManager::ShowLevelWalkthrough() {}
void QMGameManager::ShowLevelSkip() {}
void QMGameManager::ShowPuzzleVideo() {}
void QMGameManager::ShowPuzzleOutOfMovesWatchAds() {}
void QMGameManager::ShowMiniGameOutOfMovesWatchAds() {}
void QMGameManager::ShowPuzzleSkip() {}
void QMGameManager::ShowPuzzlePaidHint() {}
void QMGameManager::ShowPuzzleOutOfMovesUseHint() {}
void QMGameManager::ShowSolvingSkip() {}
void QMGameManager::ShowMiniGamePaidHint() {}
void QMGameManager::ShowMiniGameSkip() {}
void QMGameManager::ShowMiniGameOutOfMovesUseHint() {}
void QMGameManager::ShowHiddenGameSkip() {}
void QMGameManager::OnFirstFrame() {}
// Leaves Instance-like or shared state alone: nothing is unregistered or saved at this point.
void QMGameManager::OnDestroyed() {}
void QMGameManager::ShowHint() {}
void QMGameManager::RedirectStore(ZARN_QOX::StorePageID /*storePageID*/) {}
void QMGameManager::SetNeedHintConfirmation(bool /*value*/) {}

}  // namespace QM_Common
