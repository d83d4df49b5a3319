/*
 * Loads, shows and destroys one rewarded advert at a time. Load replaces the held advert and
 * listens for its closing or failure; Show uses a ready advert or loads one first, and pays the
 * reward only on the Earned notice. The two flags tell which of these routines is under way.
 */
#include "services/AdvertUnit.h"

#include "engine/Class.h"
#include "engine/Log.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::AdvertUnit)

namespace ZARN_QOX {

using platform::AdvertNotice;

void AdvertUnit::DestroyAd() {
  if (advert) advert->Destroy();
  advert = nullptr;
}

engine::Routine AdvertUnit::Load() {
  DestroyAd();
  _isLoadingAd = true;
  try {
    advert =
        co_await platform::Adverts::Load(platform::AdvertNetwork::Primary, platform::AdvertKind::Rewarded, _adUnitId);
    advert->Noticed.Add(this, &AdvertUnit::Hear);
    // An advert asked for earlier is shown now if the store is still open; clearing showAdId keeps
    // the next load from showing one again.
    if (showAdId != 0 && UTF::UtilityData::storePageOpen) {
      ShowToStore();
      showAdId = 0;
    }
    OnLoaded();
  } catch (const platform::AdvertError& error) {
    OnLoadFailed(error);
  }
  _isLoadingAd = false;
}

engine::Routine AdvertUnit::Show(Request request) {
  _isShowingAd = true;
  bool isWanted = true;
  if (!HasAdvert()) {
    co_await Load();
    // Loading takes time, so the advert is shown only if the request agreed to wait and the store
    // is open.
    isWanted = request.waits && UTF::UtilityData::storePageOpen;
  }
  if (isWanted && HasAdvert()) {
    OnShown();
    advert->Noticed.Add(this, [reward = request.reward](AdvertNotice notice) {
      if (notice.what == AdvertNotice::Earned) reward();
    });
    advert->Show();
  }
  // Awaited even when nothing was shown, so _isShowingAd stays true until the window ends.
  co_await request.window;
  if (!request.atEnd.empty()) engine::Log::Info(request.atEnd);
  _isShowingAd = false;
}

void AdvertUnit::Hear(AdvertNotice notice) {
  if (notice.what == AdvertNotice::Closed) OnClosed();
  if (notice.what == AdvertNotice::ShowFailed) OnShowFailed(notice);
}

}  // namespace ZARN_QOX
