#include "content/LoadingPage.h"

#include "engine/Numbers.h"
#include "state/UtilityData.h"

namespace ZARN_QOX {

void LoadingPage::LoadPuzzleAddressableScene() {
  SayNotAvailable("daily puzzle " + engine::ToText(UTF::UtilityData::dailyPuzzleState));
}
void LoadingPage::AddressablesManagerPuzzzle_Completed(platform::ContentDownload& /*handle*/) {}
engine::Routine LoadingPage::CheckCatalogsPuzzle(std::string /*LevelName*/) { co_return; }
void LoadingPage::SaveEarnedCoinsPuzzleDownload(platform::ContentDownload& /*handle*/) {}
engine::Routine LoadingPage::PuzzleLinkChangeLoadAgain() { co_return; }
void LoadingPage::ReleaseloadedScene() {}

void LoadingPage::LoadAddressablePuzzleScene() {}
void LoadingPage::AddressablesManager_Puzzles_Completed(platform::ContentDownload& /*handle*/) {}
void LoadingPage::CheckForPuzzlesUpdates() {}
void LoadingPage::OnCheckPuzzleCompleted(platform::ContentDownload& /*handle*/) {}
engine::Routine LoadingPage::UpdateAndLoadPuzzleScene(std::string /*assetReference*/) { co_return; }
engine::Routine LoadingPage::LoadPuzzleScene(std::string /*assetReference*/) { co_return; }

}  // namespace ZARN_QOX
