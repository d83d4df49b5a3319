// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/MainContainerLevelManager.h"

#include "engine/Class.h"

// Supplies linkable definitions for the manager that stands between a level's buttons and its
// puzzles, solvings, mini games and hidden games. The void methods have empty bodies, and the
// queries answer with default values: false for the flag and an empty Ref for each lookup. The
// OnClick methods don't lead on to the On methods of similar name, and the two setup methods
// prepare nothing that later calls rely on.
COMPONENT(QM_Common::MainContainerLevelManager)

namespace QM_Common {

void MainContainerLevelManager::SetUpMainContainerLevelManager() {}
void MainContainerLevelManager::InitializeLevelGameManagerData() {}
// Empty braces make a bool false, so callers are told that voice-over is off.
bool MainContainerLevelManager::GetIsVoiceOverOn() const { return {}; }
// This and the three lookups below return a default-constructed Ref for whichever id is passed.
// Callers must treat a manager that isn't found as an ordinary result and test the Ref before
// using it.
Ref<PuzzleManager> MainContainerLevelManager::FindPuzzleManager(int /*puzzleID*/) const { return {}; }
Ref<SolvingManager> MainContainerLevelManager::FindSolvingManager(int /*solvingID*/) const { return {}; }
Ref<MiniGameManager> MainContainerLevelManager::FindMiniGameManager(int /*miniGameID*/) const { return {}; }
Ref<HiddenGameManager> MainContainerLevelManager::FindHiddenGameManager(int /*hiddenGameID*/) const { return {}; }
void MainContainerLevelManager::OnClickWalkthroughButton() {}
void MainContainerLevelManager::OnClickSettingsButton() {}
void MainContainerLevelManager::OnClickStoreButton() {}
void MainContainerLevelManager::OnClickHintButton() {}
// Takes the mini game itself, while OnMiniGameBuy further down takes its id; the two can't be
// exchanged at a call.
void MainContainerLevelManager::OnClickMiniGameBuy(Ref<MiniGameManager> /*miniGameManager*/) {}
// Ids of puzzles, solvings, mini games and hidden games are all plain int. The compiler accepts a
// mini game's id in a puzzle method, so only the method chosen tells which kind of id is meant.
void MainContainerLevelManager::OnClickPuzzleSkipButton(int /*puzzleID*/) {}
void MainContainerLevelManager::OnClickPuzzlePaidHint(int /*puzzleID*/) {}
void MainContainerLevelManager::OnClickPuzzleVideo(int /*puzzleID*/) {}
void MainContainerLevelManager::OnClickPuzzleOutOfMovesUseHint(int /*puzzleID*/) {}
void MainContainerLevelManager::OnClickPuzzleOutOfMovesWatchAds(int /*puzzleID*/) {}
void MainContainerLevelManager::OnClickPuzzleChallengeAccept(int /*puzzleID*/) {}
void MainContainerLevelManager::OnClickSolvingSkip(int /*solvingID*/) {}
void MainContainerLevelManager::OnClickMiniGamePaidHint(int /*miniGameID*/) {}
void MainContainerLevelManager::OnClickMiniGameSkip(int /*miniGameID*/) {}
void MainContainerLevelManager::OnClickMiniGameOutOfMovesUseHint(int /*miniGameID*/) {}
void MainContainerLevelManager::OnClickMiniGameOutOfMovesWatchAds(int /*miniGameID*/) {}
void MainContainerLevelManager::OnClickHiddenGameSkip(int /*hiddenGameID*/) {}
void MainContainerLevelManager::OnClickPuzzleEasy(int /*puzzleID*/) {}
void MainContainerLevelManager::OnClickPuzzleMedium(int /*puzzleID*/) {}
void MainContainerLevelManager::OnLevelHint() {}
void MainContainerLevelManager::OnLevelWalkthrough() {}
void MainContainerLevelManager::OnPuzzleSkip(int /*puzzleID*/) {}
void MainContainerLevelManager::OnPuzzlePaidHint(int /*puzzleID*/) {}
void MainContainerLevelManager::OnPuzzleVideo(int /*puzzleID*/) {}
void MainContainerLevelManager::OnPuzzleEasy(int /*puzzleID*/) {}
void MainContainerLevelManager::OnPuzzleMedium(int /*puzzleID*/) {}
void MainContainerLevelManager::OnPuzzleOutOfMovesUseHint(int /*puzzleID*/) {}
void MainContainerLevelManager::OnPuzzleOutOfMovesWatchAds(int /*puzzleID*/) {}
void MainContainerLevelManager::OnPuzzleChallengeAccepted(int /*puzzleID*/) {}
void MainContainerLevelManager::OnSolvingSkip(int /*solvingID*/) {}
void MainContainerLevelManager::OnMiniGamePaidHint(int /*miniGameID*/) {}
void MainContainerLevelManager::OnMiniGameSkip(int /*miniGameID*/) {}
void MainContainerLevelManager::OnMiniGameBuy(int /*miniGameID*/) {}
void MainContainerLevelManager::OnMiniGameOutOfMovesUseHint(int /*miniGameID*/) {}
void MainContainerLevelManager::OnMiniGameOutOfMovesWatchAds(int /*miniGameID*/) {}
void MainContainerLevelManager::OnHiddenGameHint(int /*hiddenGameID*/) {}
void MainContainerLevelManager::OnHiddenGameSkip(int /*hiddenGameID*/) {}
// EventOnSettingsPage objects add themselves to this manager's EventOnSettingsPages while enabled,
// and EventOnStorePage objects do the same with EventOnStorePages. The four page methods here
// don't walk those lists, so calling them raises no scene event.
void MainContainerLevelManager::OnSettingsPageOpened() {}
void MainContainerLevelManager::OnSettingsPageClosed() {}
void MainContainerLevelManager::OnStorePageOpened() {}
void MainContainerLevelManager::OnStorePageClosed() {}
void MainContainerLevelManager::OnUIUpdate() {}
void MainContainerLevelManager::OnLevelCompleted() {}
void MainContainerLevelManager::OnLevelSkip() {}
void MainContainerLevelManager::OnLevelReset() {}
void MainContainerLevelManager::OnHome() {}
void MainContainerLevelManager::OnCreated() {}
void MainContainerLevelManager::OnFirstFrame() {}
// Releases nothing by hand; whatever the members own goes with their own destructors.
void MainContainerLevelManager::OnDestroyed() {}

}  // namespace QM_Common
