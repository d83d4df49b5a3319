/*
 * Opens the mini-games in one of two ways, both starting with the catalogue and both naming the
 * game by UtilityData::dailyPuzzleState. LoadPuzzleAddressableScene downloads through Fetch,
 * repeats failed downloads by itself and opens the scene on top of the page.
 * LoadAddressablePuzzleScene first looks for a newer catalogue, updates it if there is one, and
 * then loads the scene in place of the page. The handles are members, so that a later step can
 * release them or read their progress.
 */
#include <algorithm>

#include "content/LoadingPage.h"
#include "engine/Button.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Text.h"
#include "platform/ContentCatalogue.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

// The mini-games that earn coins. Their scene opens on top of the page with the overlay, which is there again behind
// it.
namespace ZARN_QOX {

using engine::Log::Error;
using engine::Log::Info;
using platform::ContentDownload;
using platform::ContentCatalogue::Handle;
namespace Catalogue = platform::ContentCatalogue;

namespace {

// Worked out anew for each use, so a repeated download follows the puzzle state of that moment.
std::string Key() { return UTF::UtilityClass::GetTheAddressableKeyForMiniGame(UTF::UtilityData::dailyPuzzleState); }

}  // namespace

void LoadingPage::LoadPuzzleAddressableScene() {
  LoadingPageCoroutine.Stop();
  ShowProgress(0);
  // A new start waits briefly again, however long the waits of the last one had become.
  pause = 1;
  DataManager::ChangeAddressableEarndedCoinsLoadMethod(false);
  Catalogue::Initialise()->Then([page = Ref(this)](const ContentDownload& end) {
    if (page) page->AddressablesManagerPuzzzle_Completed(end);
  });
}
// The result isn't looked at: even if the catalogue failed to start, the download is tried, and
// its own failure leads to the repeats.
void LoadingPage::AddressablesManagerPuzzzle_Completed(const ContentDownload&) { GoOnWith(CheckCatalogsPuzzle(Key())); }

engine::Routine LoadingPage::CheckCatalogsPuzzle(std::string LevelName) { co_await FetchMiniGame(LevelName, false); }
engine::Routine LoadingPage::FetchMiniGame(std::string key, bool isSecond) {
  co_await Fetch({DataManager::ChangeAddressableEarndedCoinsLoadMethod, isSecond, key, 0, 80,
                  [page = Ref(this)](const ContentDownload& end) {
                    if (page) page->SaveEarnedCoinsPuzzleDownload(end);
                  },
                  &LoadingPage::OpenMiniGame});
}

void LoadingPage::SaveEarnedCoinsPuzzleDownload(const ContentDownload& handle) {
  // Success needs nothing here, because Fetch goes on to OpenMiniGame by itself. On failure
  // GoOnWith stops that Fetch before the scene would be opened.
  if (!handle.HasSucceeded()) GoOnWith(PuzzleLinkChangeLoadAgain());
}
// As often as needed, but a server that is down gets time to come back.
engine::Routine LoadingPage::PuzzleLinkChangeLoadAgain() {
  constexpr float longest = 30;
  // The old value is waited for and the doubled one stored, which gives waits of 1, 2, 4, 8, 16
  // and then 30 seconds each time.
  const float wait = pause;
  pause = std::min(2 * pause, longest);
  co_await engine::RealSeconds(wait);
  // Repeats always go to the second server; the first is asked again only after a new start.
  co_await FetchMiniGame(Key(), true);
}

engine::Routine LoadingPage::OpenMiniGame(std::string key) {
  isLoadingAddressable = true;
  // The handle of the last mini-game has to be released before the member is overwritten below, or
  // nothing here could release it any more.
  ReleaseloadedScene();
  DataManager::ChangeAddressableEarndedCoinsLoadMethod(false);  // a damaged one is fetched anew
  // The true puts the scene on top of the page; LoadPuzzleScene passes false to replace it.
  loadSceneHandlePuzzleAddressable = Catalogue::LoadScene(key, true);
  loadSceneHandlePuzzleAddressable->Then([page = Ref(this)](const ContentDownload& end) {
    if (!end.HasSucceeded()) Info("Failed to load the addressable scene: " + end.error);
    if (!page) return;
    // Cleared on success and failure alike, since the page lives on behind the scene and may load
    // again.
    page->isLoadingAddressable = false;
    page->LoadingPage_Completed(end);
  });
  co_await ShowOpening(loadSceneHandlePuzzleAddressable);
}

void LoadingPage::ReleaseloadedScene() {
  // Empty until the first mini-game has been opened, hence the test.
  if (loadSceneHandlePuzzleAddressable) loadSceneHandlePuzzleAddressable->Release();
}

// The same in place of the page, with a look for a newer catalogue first

void LoadingPage::LoadAddressablePuzzleScene() {
  LoadingPageGameObject->Activate(true);
  // Without a connection the retry button appears, but the start goes on, as the scene may already
  // be stored.
  ShowRetry(!UTF::UtilityClass::IsConnectedToInternet());
  Catalogue::Initialise()->Then([page = Ref(this)](const ContentDownload& end) {
    if (page) page->AddressablesManager_Puzzles_Completed(end);
  });
}
void LoadingPage::AddressablesManager_Puzzles_Completed(const ContentDownload&) { CheckForPuzzlesUpdates(); }

void LoadingPage::CheckForPuzzlesUpdates() {
  // Kept as a member so that OnCheckPuzzleCompleted can release it.
  checkPuzzleHandle = Catalogue::CheckForUpdates();
  checkPuzzleHandle->Then([page = Ref(this)](const ContentDownload& end) {
    if (page) page->OnCheckPuzzleCompleted(end);
  });
}
void LoadingPage::OnCheckPuzzleCompleted(const ContentDownload& handle) {
  const std::string key = Key();
  Info(key);
  // A failed check counts as "nothing new", so the scene is loaded with the catalogue at hand
  // instead of being given up.
  const bool isOld = handle.HasSucceeded() && !handle.catalogues.IsEmpty();
  Start(isOld ? UpdateAndLoadPuzzleScene(key) : LoadPuzzleScene(key));
  // Released last, because the list of catalogues is read from its result above.
  checkPuzzleHandle->Release();
}

engine::Routine LoadingPage::UpdateAndLoadPuzzleScene(std::string assetReference) {
  LoadingPageGameObject->Activate(true);
  updatePuzzleHandle = Catalogue::Update();
  while (!updatePuzzleHandle->IsDone()) {
    // The same fraction is passed twice, as a whole percentage and as the length of the bar: 0.375
    // gives 37 and 0.375.
    ShowProgress(engine::FloorToInt(updatePuzzleHandle->Fraction() * 100), updatePuzzleHandle->Fraction());
    co_await engine::NextFrame();
  }
  if (updatePuzzleHandle->HasSucceeded()) {
    // The load starts only after the update has succeeded, so the scene is looked up in the new
    // catalogue.
    Start(LoadPuzzleScene(assetReference));
  } else {
    Error("Failed to update assets: " + updatePuzzleHandle->error);
    // A failed update ends the attempt and hides the page, whereas a failed check goes on to the
    // scene.
    LoadingPageGameObject->Activate(false);
  }
}

engine::Routine LoadingPage::LoadPuzzleScene(std::string assetReference) {
  homeBtn->Owner().Activate(false);
  const Handle size = Catalogue::Size({assetReference});
  co_await platform::EndOf(size);
  const int megabytes = static_cast<int>(size->bytes >> 20);
  // With 0 bytes to fetch the text is left as it is.
  if (DownloadMbSize && size->bytes > 0) DownloadMbSize->Write(engine::ToText(megabytes));
  DataManager::ChangeAddressableEarndedCoinsLoadMethod(false);
  // There is no separate Fetch on this way: the scene is asked for directly, and ShowLoad follows
  // that one handle with the size found above.
  loadPuzzleSceneHandle = Catalogue::LoadScene(assetReference, false);
  co_await ShowLoad(loadPuzzleSceneHandle, megabytes);
}

}  // namespace ZARN_QOX
