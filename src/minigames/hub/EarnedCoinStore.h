#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "pages/PageEvents.h"
#include "rewards/AdvertWait.h"

namespace ZARN_QOX {

class EarnCoinManager;

// The small store inside a mini-game: an advert for a hint or for more moves.
class EarnedCoinStore : public engine::Component {
 public:
  Ref<EarnCoinManager> earnCoinManager;
  Ref<engine::Text> starsCountText;
  Ref<Object> starCountObj, homeObj;  // not in downloaded games, which have their own
  Ref<Object> LoadingThrobber;
  List<Ref<engine::Button>> WatchAdsBtns;
  List<Ref<Object>> panels;  // one is shown: each says what its game gives

  void AddWatchAds();
  void GiveWatchAdsReward();
  void UpdateUI();
  void ShowPanel(int number);  // from 1
  void ShowLoadingThrobber();
  void HideLoadingThrobber();
  void ClosePanel() { HideLoadingThrobber(); }

  void OnEnabled() override;
  void OnFirstFrame() override;
  void OnDisabled() override;

  FIELDS(earnCoinManager, starsCountText, starCountObj, homeObj, LoadingThrobber, WatchAdsBtns, panels)
  OPTIONAL(starsCountText, starCountObj, homeObj)
  OPERATIONS(AddWatchAds, ShowPanel, HideLoadingThrobber, ClosePanel)

 private:
  engine::Routine ShowWhenLoaded();

  PageEvents events;
  AdvertWait wait;
};

}  // namespace ZARN_QOX
