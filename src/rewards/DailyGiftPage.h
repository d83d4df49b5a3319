/*
 * Declares the daily gift page, whose fields come in four parallel sets, in the order gold coins,
 * keys, timer, life. The four handlers for advert steps all lead into WatchFor, and one field
 * holds the step that waits for its advert. Three private methods take an entry of a table of
 * tracks, so one body can serve all four, while the public methods are split by kind. Events are
 * joined in two groups, of which `alive` is left when the component is destroyed.
 */
#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "pages/Names.h"
#include "pages/PageEvents.h"
#include "rewards/AdvertWait.h"

namespace ZARN_QOX {

// A gift for each day: coins or keys at once, and more of them for adverts. Leaving the page takes the day's gift, too.
class DailyGiftPage : public engine::Component {
 public:
  // One of a track's steps: so many adverts bring its reward. Its ID says which track it belongs to.
  struct RewardType {
    int ID = 0, RewardValue = 0, AdCount = 0;
    Ref<engine::Button> ClaimButton;
    Ref<Object> Locked;
    Ref<engine::Text> AdCountText, WatchedCountText;
    int TotalWatched = 0;
    Ref<Object> Claimed;
    FIELDS(ID, RewardValue, AdCount, ClaimButton, Locked, AdCountText, WatchedCountText, TotalWatched, Claimed)
    OPTIONAL(AdCountText, WatchedCountText)
  };
  using Step = Shared<RewardType>;

  // Four tracks. A track that the scene leaves out is skipped.
  List<RewardType> GoldDailyGiftType, KeyDailyGiftType, TimerDailyGiftType, LifeDailyGiftType;
  // 0: nothing yet, 1: the free gift is taken, 2 to 5: so many steps and that
  int GoldCoinCollectCount = 0, KeyCollectCount = 0, TimerCollectCount = 0, LifeCollectCount = 0;
  Ref<engine::Button> GoldCoinFreeClaimButton, KeyFreeClaimButton, TimerFreeClaimButton, LifeFreeClaimButton;
  Ref<Object> GoldCoinFreeClaimed, keyFreeClaimed, TimerFreeClaimed, LifeFreeClaimed;
  List<Ref<Object>> GoldCurrentPosition, KeyCurrentPosition, TimerCurrentPosition, LifeCurrentPosition;
  Ref<Object> GoldCurrentPoint, KeyCurrentPoint, TimerCurrentPoint, LifeCurrentPoint;  // stands at one of these
  Ref<engine::Picture> GoldFillImage, KeyFillImage, TimerFillImage, LifeFillImage;
  Ref<engine::Text> GoldCoinCountText, KeyCountText, TimerCountText, LifeCountText;
  Ref<CollectEffect> GoldCoinCollectEffect, KeyCollectEffect, TimerCollectEffect, LifeCollectEffect;

  int GoldCountValue = 0, KeyCountValue = 0;  // the free gifts: more for who has little
  Ref<engine::Text> goldCoinRewardText, KeyValueText;
  int claimCount = 0;      // of free coins and keys
  // One slot serves all four tracks, so no two steps can wait at once. The ID inside the step is
  // what still tells its track when the advert is over.
  Step CurrentRewardType;  // waits for its advert
  Ref<engine::Button> Bonus50Button, Bonus100Button;
  Ref<Object> Bonus50Claimed, Bonus100Claimed;

  List<Ref<Object>> DailyGiftPages;  // five panels, shown two at a time
  int PageIndex = 0;
  Ref<Object> LeftPoint, RightPoint;
  Ref<engine::Button> LeftNavButton, RightNavButton;

  Ref<Object> DailyPagePanel, LoadingThrobber, DailyPanelClosePopUp;
  Ref<engine::Button> CloseButton, DailyPanelClosePopUpClose, DailyPanelClosePopUpCloseOk;
  // The member bears the name of its type, so the type is written with its namespace; inside the
  // class the bare name means the member.
  Ref<ZARN_QOX::TextImageChanger> TextImageChanger;

  void ShowDailyGift();
  void HideDailyGift();
  void CompleteDailyGift();
  void CloseBtnCheck() { HideDailyGift(); }
  void CheckAutoClose();
  void UpdateUI();
  void InvokeUIUpdate();

  void OnGoldCoinFreeClaim();
  void OnKeyFreeClaim();
  void OnTimerFreeClaim();
  void OnLifeFreeClaim();
  void CollectGoldCoinReward(int amount);
  void CollectKeyReward(int amount);
  // The number is in minutes here and in OnTimerCollectEffect, unlike the plain amounts of the
  // other kinds.
  void CollectTimerReward(int minutes);
  void CollectLifeReward(int amount);
  // Fixed amounts under names of their own, listed in OPERATIONS below. The keys go the same way
  // as any other amount, through CollectKeyReward.
  void Key5Claim() { CollectKeyReward(5); }
  void Key10Claim() { CollectKeyReward(10); }
  void OnGoldCoinCollectEffect(int amount);
  void OnKeyCollectEffect(int amount);
  void OnTimerCollectEffect(int minutes);
  void OnLifeCollectEffect(int amount);

  // The four bodies are the same: the step's ID decides the track, not the handler that was
  // called. A rule for one track alone therefore needs a check of the ID or a body of its own
  // here.
  void OnGoldCoinDailyGiftClaim(const Step& step) { WatchFor(step); }
  void OnKeyDailyGiftClaim(const Step& step) { WatchFor(step); }
  void OnTimerDailyGiftClaim(const Step& step) { WatchFor(step); }
  void OnLifeDailyGiftClaim(const Step& step) { WatchFor(step); }
  void OnDailyGiftAdWatched();
  void ShowLoadingThrobber();
  void HideLoadingThrobber();

  void GoToLeftPage();
  void GoToRightPage();
  void SetPages();

  void OnCreated() override;
  void OnEnabled() override;
  void OnFirstFrame() override;
  void OnDisabled() override;
  // Gives up what was joined through `alive`, so that no event calls into a page that is gone.
  void OnDestroyed() override { alive.Leave(); }
  void Check(engine::Report& report) const;

  // The public fields are named one by one, so a new one has to be added by hand.
  // CurrentRewardType is left out, as are the private members.
  FIELDS(GoldDailyGiftType, KeyDailyGiftType, TimerDailyGiftType, LifeDailyGiftType, GoldCoinCollectCount,
         KeyCollectCount, TimerCollectCount, LifeCollectCount, GoldCoinFreeClaimButton, KeyFreeClaimButton,
         TimerFreeClaimButton, LifeFreeClaimButton, GoldCoinFreeClaimed, keyFreeClaimed, TimerFreeClaimed,
         LifeFreeClaimed, GoldCurrentPosition, KeyCurrentPosition, TimerCurrentPosition, LifeCurrentPosition,
         GoldCurrentPoint, KeyCurrentPoint, TimerCurrentPoint, LifeCurrentPoint, GoldFillImage, KeyFillImage,
         TimerFillImage, LifeFillImage, GoldCoinCountText, KeyCountText, TimerCountText, LifeCountText,
         GoldCoinCollectEffect, KeyCollectEffect, TimerCollectEffect, LifeCollectEffect, GoldCountValue, KeyCountValue,
         goldCoinRewardText, KeyValueText, claimCount, Bonus50Button, Bonus100Button, Bonus50Claimed, Bonus100Claimed,
         DailyGiftPages, PageIndex, LeftPoint, RightPoint, LeftNavButton, RightNavButton, DailyPagePanel,
         LoadingThrobber, DailyPanelClosePopUp, CloseButton, DailyPanelClosePopUpClose, DailyPanelClosePopUpCloseOk,
         TextImageChanger)
  REQUIRED(DailyPagePanel)
  OPERATIONS(ShowDailyGift, HideDailyGift, CheckAutoClose, Key5Claim, Key10Claim)

 private:
  // Only declared here, which is enough for a static array's declaration; the type must be
  // complete where the array is defined. A fifth track needs the size changed as well as its own
  // set of fields above.
  struct Track;
  static const Track tracks[4];
  void Collect(const Track& track, int amount);
  void Fly(const Track& track, int amount);
  void TakeBonus(const Ref<engine::Button>& button, int coins);
  void WatchFor(const Step& step);
  void Show(const Track& track);
  void TurnTo(int view);
  PageEvents alive, shown;
  AdvertWait wait;
};

}  // namespace ZARN_QOX
