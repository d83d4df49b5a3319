#pragma once
#include <functional>
#include <string>

#include "rewards/AdvertWait.h"
#include "rewards/BaseSpinWheel.h"

namespace ZARN_QOX {

struct Prize;

// The wheel that is free some times a day and pays gold coins. After the last free spin a day has to pass, by the clock
// of the time service; an advert gives one more.
class FreeSpinWheel : public BaseSpinWheel {
 public:
  List<float> _sectorsAngles{45, 90, 135, 225, 270, 360};
  List<float> _rareAngles{180, 315};  // the two that pay most
  float rareProbability = 0.0001f;

  // How many spins are left, or how long it takes
  Ref<Object> SpinsLeftGroup, OutOfSpinsGroup, SpinOverCountdown;
  Ref<engine::Text> SpinOverCountdownText;
  Ref<engine::Button> SpinBtn;               // spins what an advert gave
  Ref<engine::Button> watchAds, cheatedAds;  // the second one for players whose clock went back
  bool IsSpinOverCountdownShowing = false;
  float TotalTimeLeft = 0;   // seconds
  bool isTimerOver = false;  // new spins were asked for

  // What the player has, and how more arrives
  Ref<engine::Text> SilverCoinText, GoldCoinText, GoldKeyText, SilverKeyText;
  Ref<CollectEffect> GoldCoinCollectEffect, SilverKeyCollectEffect, SilverCoinCollectEffect, GoldKeyCollectEffect;
  Ref<Object> KeyObj;

  // Its look
  Ref<engine::Picture> MainSpinWheelImage, OuterSpinWheelImage, InnerSpinWheelImage, MarkerSpinWheelImage;
  List<std::string> MainSprites, OuterSprites, InnerSprites, MarkerSprites;
  List<Ref<Object>> OtherWheels, CurrentStateTexts;
  List<Ref<engine::Text>> SectorTexts, SectorTexts2;  // clockwise from the marker
  Ref<QM_Common::AudioManager> SpinWheelManager;

  Ref<Object> LoadingThrobber, SlowInternetPopUpObj, NoInternetPopDownObj;

  void OpenFreeSpinWheel();
  void OpenFreeSpinWheelCallBack(std::function<void(bool)> callback);  // whether it could open
  void RotateWheel();
  void SpinWatchunc();
  void ShowAdsForSpinWheel();
  void ShowLoadingThrobber();
  void EnableSpinBtn();
  void UpdateUI();
  void OnSlot3Keys() { OnKeySlot(16); }
  void onSlot5Keys() { OnKeySlot(40); }
  void OnSlot7Keys() { OnKeySlot(8); }
  void OnSilverCoinCollectEffect(int amount);
  void OnGoldKeyCollectEffect(int amount);

  void Check(engine::Report& report) const;
  void OnEnabled() override;
  void OnFirstFrame() override;
  void OnLateFrame() override;
  void OnDisabled() override;

  FIELDS(_sectorsAngles, _rareAngles, rareProbability, SpinsLeftGroup, OutOfSpinsGroup, SpinOverCountdown,
         SpinOverCountdownText, SpinBtn, watchAds, cheatedAds, IsSpinOverCountdownShowing, TotalTimeLeft, isTimerOver,
         SilverCoinText, GoldCoinText, GoldKeyText, SilverKeyText, GoldCoinCollectEffect, SilverKeyCollectEffect,
         SilverCoinCollectEffect, GoldKeyCollectEffect, KeyObj, MainSpinWheelImage, OuterSpinWheelImage,
         InnerSpinWheelImage, MarkerSpinWheelImage, MainSprites, OuterSprites, InnerSprites, MarkerSprites, OtherWheels,
         CurrentStateTexts, SectorTexts, SectorTexts2, SpinWheelManager, LoadingThrobber, SlowInternetPopUpObj,
         NoInternetPopDownObj)
  REQUIRED()
  OPERATIONS(OpenFreeSpinWheel, ShowAdsForSpinWheel, ShowLoadingThrobber, OnSlot3Keys, onSlot5Keys, OnSlot7Keys,
             OnSilverCoinCollectEffect, OnGoldKeyCollectEffect)

 private:
  bool CanTurn() const override;
  void GiveAwardByAngle() override;
  void OnSlot(int place);
  void OnKeySlot(int silverKeys);
  void EndSpin(const Prize& prize);
  void TurnByChance();
  void AskForTimeLeft();
  void AskForSpins();
  void AskAgain();
  void ShowLook();
  void HideLoadingThrobber();
  void SayWhenOffline();
  bool isPrizeAwaited = false, isOffline = false;  // while the last spin turns
  bool knowsTimeLeft = false;
  AdvertWait wait;
};

}  // namespace ZARN_QOX
