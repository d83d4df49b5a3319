/*
 * Takes a page from "this content is wanted" to "its scene is opening": choose a server, ask for
 * the size, download with progress, then pass the key to the step named in Wanted. The running
 * download is shared through DataManager::downloadDependenciesAddressables, so a new one releases
 * the one before. Failures are handled by the callback in Wanted, which replaces or stops the
 * page's routine through LoadingPageCoroutine.
 */
#include "content/LoadingPage.h"
#include "content/AddressableDownloadManager.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Text.h"
#include "engine/Web.h"
#include "platform/ContentCatalogue.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"

// The steps that all loads from the content servers share.
namespace ZARN_QOX {

using engine::Log::Info;
using platform::ContentCatalogue::Handle;
namespace Catalogue = platform::ContentCatalogue;

engine::Routine LoadingPage::Fetch(Wanted wanted) {
  Handle& running = DataManager::downloadDependenciesAddressables;
  wanted.chooseServer(wanted.isSecond);
  const Handle size = Catalogue::Size({wanted.key});
  co_await platform::EndOf(size);
  if (!size->HasSucceeded()) {
    // Not the end: after a failed size query, as with a size of 0, the routine goes on to
    // wanted.next, which can still open what is stored.
    Info("Failed to get download size: " + size->error);
  } else if (size->bytes <= 0) {
    Info("Download size is 0. No dependencies to download.");
  } else {
    // Whole megabytes, rounded down: 3500000 bytes are shown as 3.
    const int megabytes = static_cast<int>(size->bytes >> 20);
    if (DownloadMbSize) DownloadMbSize->Write(engine::ToText(megabytes));
    ShowRetry(!UTF::UtilityClass::IsConnectedToInternet());
    if (!engine::Web::IsReachable()) co_return StayWithoutNetwork();
    isProcessing = true;
    // Only levels are kept in this list; the next step tells a level from a mini-game.
    if (wanted.next == &LoadingPage::OpenLevel)
      DataManager::Instance->gameData.DownloadingQMLevels.AddOnce(DataManager::Instance->gameData.CurrentLevel);
    // This also lets go of a download that was left behind when the network went away.
    if (running) running->Release();
    wanted.chooseServer(wanted.isSecond);  // another download may have chosen its own meanwhile
    // The local copy keeps this loop on its own download even if another one takes over the shared
    // handle.
    const Handle download = running = Catalogue::Fetch(wanted.key);
    download->Then(wanted.ended);
    while (!download->IsDone()) {
      if (!engine::Web::IsReachable()) co_return StayWithoutNetwork();
      const int percent = Remap(download->Fraction(), wanted.from, wanted.to);
      ShowProgress(percent, static_cast<float>(percent) / 100);
      if (DownloadMbSizeMover) DownloadMbSizeMover->Write(engine::ToText(Remap(download->Fraction(), 0, megabytes)));
      co_await engine::NextFrame();
    }
    // Success isn't tested here. When a download fails, the handlers of the level and the
    // mini-game pages stop LoadingPageCoroutine, which keeps this routine from opening the scene.
    co_await engine::NextFrame();
    download->Release();
    isProcessing = false;
  }
  if (!wanted.next) co_return;
  if (running) running->Release();
  co_await (this->*wanted.next)(wanted.key);
}

engine::Routine LoadingPage::ShowOpening(Handle scene) {
  while (!scene->IsDone()) {
    // Fills the last fifth, after a download that ends at 80: a fraction of 0.5 shows 90.
    const int percent = engine::FloorToInt(80 + 20 * scene->Fraction());
    ShowProgress(percent, static_cast<float>(percent) / 100);
    co_await engine::NextFrame();
  }
}

// The range of a download's fraction that is shown
int LoadingPage::Remap(float fraction, int from, int to) {
  // The target range is free, so the same call serves percentages, 0 to 80 or 30 to 80, and the
  // count of megabytes.
  return AddressableDownloadManager::RemapToInteger(fraction, 0.9f, 0.99f, from, to);
}

void LoadingPage::GoOnWith(engine::Routine routine) {
  // The old routine is stopped first, so that two of them never move the same progress bar.
  LoadingPageCoroutine.Stop();
  LoadingPageCoroutine = Start(std::move(routine));
}

void LoadingPage::StayWithoutNetwork() {
  ShowRetry(true);
  Info("No internet connection available.");
}

}  // namespace ZARN_QOX
