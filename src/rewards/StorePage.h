/*
 * Declares the store page as one component whose public references are listed in FIELDS and whose
 * work is divided into tabs, adverts and currency exchange. Opening goes through OpenStorePage,
 * and the enable and disable hooks join and leave the events that drive UpdateUI and the collect
 * effects. The counts live in GameData; the page itself keeps little more than the stepper amount,
 * a copy of the level flag and the friends flag. Exchange buttons and rates are tied together by
 * the private Conversion table.
 */
#pragma once
#include <functional>
#include <string>

#include "engine/Component.h"
#include "engine/Names.h"
#include "pages/Names.h"
#include "pages/PageEvents.h"
#include "state/PageID.h"

namespace ZARN_QOX {

// The store. It opens on the tab in UtilityData::StorePageID, gives for adverts, and changes one currency into another.
// It also shows how anything that is won arrives, whoever gave it. Whatever a scene leaves out is skipped.
class StorePage : public engine::Component {
 public:
  Event<> OnStoreClosed;  // by its own button
  // Copied from GameData by UpdateUI; OnFrame rewrites the pack timer only while it is true.
  bool IsPlayerInLevel = false;
  // Moves in tens and goes back to 10 with each UpdateUI. Divided by ten it gives the keys to be
  // received, so 40 stands for 4 keys.
  int SilverKeyChangeValue = 10;  // of the stepper

  // Tabs: 0 gold coins, 1 keys, 2 hints, 3 skips, 4 videos, 5 earned coins
  List<Ref<Object>> StateObjects;
  // Picked by index in MarkTab, apart from the tabs: earned coins are tab 5 but use arrow 2.
  List<Ref<engine::Picture>> Arrows;
  // Passed to Picture::Show by MarkTab: the highlight for the chosen arrow, the default for the
  // rest.
  std::string defaultSprite, highlightSprite;
  Ref<engine::Button> CloseStoreButton, GoldCoinButton, KeyButton, BoosterButton, EarnedCoinsbtn;

  // Ways to other pages
  Ref<ZARN_QOX::SpinWheel> spinWheel;
  // Reached from both free spin buttons.
  Ref<FreeSpinWheel> FreeSpinWheelPage;
  Ref<PiggyBank> piggyBank;
  Ref<engine::Button> spinWheelButton, FreeSpinWheelButton, FreeSpinWheelButton2, piggyBankButton;
  // May be missing, in which case OpenForFriends returns without running its callback.
  Ref<SecondaryStorePage> secondaryStorePage;

  // What the player has
  Ref<engine::Text> GoldCoinText, HintText, SkipText, VideoText, KeyText, SilverCoinText, SilverKeyText,
      GoldCoinCountTextForSharing, KeyCountTextForSharing, ConverterPageGoldCoinText, ConverterPageKeyText,
      ConverterPageSilverCoinText, ConverterPageSilverKeyText;
  // UpdateUI shows PackTimer while IsFreeForNow is set, and hides the two silver key counters when
  // fewer than ten silver keys are left.
  Ref<Object> PackTimer, PackTimerClock, PackTimerDayCount, SilverKeyCountObject, SilverKeyCountObject2;
  Ref<engine::Text> PackTimerText;

  // How it arrives
  Ref<CollectEffect> GoldCoinCollectEffect, HintCollectEffect, SkipCollectEffect, VideoCollectEffect, KeyCollectEffect,
      SilverCoinCollectEffect, SilverKeyCollectEffect, CoinCollectEffectForSharing, KeyCollectEffectForSharing;

  // The three pop-ups are shown by DataManager events that are joined only while the store is
  // enabled.
  Ref<Object> LoadingThrobber, SlowInternetPopUpObj, NoInternetPopDownObj, NoAdsAvailablePopUp;

  // For adverts
  Ref<engine::Button> FreeHintWatchAdButton, FreeSkipWatchAdButton, FreeVideoWatchAdButton, FreeKeyWatchAdButton,
      FreeGoldCoinWatchAdButton, FreeSilverCoinWatchAdButton, SilverCoinRewardAdCollectButton;
  // VideoWatchAdImage is filled by quarters as video adverts are watched; the three count images
  // get Plus2Sprite at each update.
  Ref<engine::Picture> HintAdCountImage, SkipAdCountImage, VideoAdCountImage, VideoWatchAdImage;
  std::string Plus2Sprite;
  // UpdateUI shows the picture for ten and hides the one for five.
  Ref<Object> GoldCoinAdPlus5Image, GoldCoinAdPlus10Image, SilverCoinRewardAdPanel;
  Ref<engine::Text> VideoWatchAdCountText, SilverCoinRewardAdPanelSilverCoinText;
  Ref<CollectEffect> SilverCoinRewardedAdCollectEffect;

  // One currency for another
  Ref<Object> ConverterPage, convertSilverObj, convertKeyObj;
  // These three open the same converter page. ConverterButton is also hidden by
  // StartFuncConvertKey when the player has no keys.
  Ref<engine::Button> ConverterButton, SilverCoinGoldCoinCovertButton, SilverKeyToKeyConvertButton,
      ConverterPageCloseButton;
  // Each is paired with a price and a gain in the conversions table. A button added here does
  // nothing until it has a row there.
  Ref<engine::Button> SilverCoinConverter1Button, SilverCoinConverter2Button, SilverCoinConverter3Button,
      SilverCoinConverter4Button, SilverCoinConverter5Button, SilverCoinConverter6Button, SilverKeyConverter1Button,
      SilverKeyConverter2Button, SilverKeyConverter3Button, SilverKeyConverter4Button, SilverKeyConverter5Button,
      SilverKeyConverter6Button, keyConvertOne, keyConvertTwo, keyConvertThree;
  // The stepper is bound apart from the table because its amount varies.
  Ref<engine::Button> SilverKeyConvertButton, SilverKeyConvertMinusButton, SilverKeyConvertPlusButton;
  // The first shows the silver keys to be paid, the second the keys they bring, such as 30 and 3.
  Ref<engine::Text> SilverKeyChangeText, KeyChangeKeyText;
  Ref<CollectEffect> ConverterPageGoldCoinCollectEffect, ConverterPageKeyCollectEffect;

  // Activates the page without choosing a tab; the overload with an ID calls this first.
  void OpenStorePage();
  void OpenStorePage(int id);  // a StorePageID
  // Same as opening with the SilverCoin ID; also answers the DataManager event of that name.
  void OpenConvertPage();
  void CloseStorePage();
  // The callback receives the secondary page and opens the view it wants. Whether SharingPanel is
  // active afterwards decides if LeaveFriends will have anything to close.
  void OpenForFriends(const std::function<void(SecondaryStorePage&)>& open);  // one of the views of what friends give
  void LeaveFriends();  // back to where the player came from: the store, or whatever opened the view
  void UpdateUI();
  // Updates the exchange buttons, then asks DataManager to pass the update on. The collect effects
  // get it as their callback.
  void InvokeUIUpdate();
  void OnGoldCoinCollectEffect(int GoldCoinCount);
  void OnKeyCollectEffect(int KeyCount);
  void OnSilverCoinCollectEffect(int SilverCoinCount);
  void OnSilverKeyCollectEffect(int SilverKeyCount);
  void OnHintCollectEffect();
  void OnSkipCollectEffect();
  void OnVideoCollectEffect();
  // The two variants for sharing use their own effects and do nothing when the scene has none.
  void OnGoldCoinCollectEffectForSharing(int GoldCoinCount);
  void OnKeyCollectEffectForSharing(int KeyCount);
  void ShowLoadingThrobber();
  void HideLoadingThrobber();
  void OpenSpinWheel();
  void EarnCoinRewardBtnFunc();

  void FreeHintWatchAd();
  void FreeSkipWatchAd();
  void FreeVideoWatchAd();
  void FreeKeyWatchAd();
  void FreeGoldCoinWatchAd();
  void FreeSilverCoinWatchAd();
  void LoadAd(bool status);
  void ShowSilverCoinRewardedAdPanel();
  void UpdateSilverCoinRewardedAdUI();
  void OnClickSilverCoinRewardAdCollectButton();
  void HideSilverCoinRewardedAdPanel();
  void enableBtn();
  void enableKeysBtn();

  void OpenConverterPage();
  void OpenSilverKeyConverterPage() { OpenConverterPage(); }
  // Resets the stepper and works out the button states again; runs when the converter opens and in
  // each UpdateUI.
  void ResetConverterPage();
  void CheckInteractable();
  void StartFuncConvertKey();
  void ConvertSilverKey();
  void ConvertSilverKeyMinus();
  void ConvertSilverKeyPlus();

  void OnEnabled() override;
  void OnFirstFrame() override;
  void OnFrame() override;
  void OnDisabled() override;
  // Reports a tab list that is neither empty nor six long.
  void Check(engine::Report& report) const;

  // A reference added to the class has to be named here as well to be among the listed fields.
  FIELDS(StateObjects, Arrows, defaultSprite, highlightSprite, CloseStoreButton, GoldCoinButton, KeyButton,
         BoosterButton, EarnedCoinsbtn, spinWheel, FreeSpinWheelPage, piggyBank, spinWheelButton, FreeSpinWheelButton,
         FreeSpinWheelButton2, piggyBankButton, secondaryStorePage, GoldCoinText, HintText, SkipText, VideoText,
         KeyText, SilverCoinText, SilverKeyText, GoldCoinCountTextForSharing, KeyCountTextForSharing,
         ConverterPageGoldCoinText, ConverterPageKeyText, ConverterPageSilverCoinText, ConverterPageSilverKeyText,
         PackTimer, PackTimerClock, PackTimerDayCount, SilverKeyCountObject, SilverKeyCountObject2, PackTimerText,
         GoldCoinCollectEffect, HintCollectEffect, SkipCollectEffect, VideoCollectEffect, KeyCollectEffect,
         SilverCoinCollectEffect, SilverKeyCollectEffect, CoinCollectEffectForSharing, KeyCollectEffectForSharing,
         LoadingThrobber, SlowInternetPopUpObj, NoInternetPopDownObj, NoAdsAvailablePopUp, FreeHintWatchAdButton,
         FreeSkipWatchAdButton, FreeVideoWatchAdButton, FreeKeyWatchAdButton, FreeGoldCoinWatchAdButton,
         FreeSilverCoinWatchAdButton, SilverCoinRewardAdCollectButton, HintAdCountImage, SkipAdCountImage,
         VideoAdCountImage, VideoWatchAdImage, Plus2Sprite, GoldCoinAdPlus5Image, GoldCoinAdPlus10Image,
         SilverCoinRewardAdPanel, VideoWatchAdCountText, SilverCoinRewardAdPanelSilverCoinText,
         SilverCoinRewardedAdCollectEffect, ConverterPage, convertSilverObj, convertKeyObj, ConverterButton,
         SilverCoinGoldCoinCovertButton, SilverKeyToKeyConvertButton, ConverterPageCloseButton,
         SilverCoinConverter1Button, SilverCoinConverter2Button, SilverCoinConverter3Button, SilverCoinConverter4Button,
         SilverCoinConverter5Button, SilverCoinConverter6Button, SilverKeyConverter1Button, SilverKeyConverter2Button,
         SilverKeyConverter3Button, SilverKeyConverter4Button, SilverKeyConverter5Button, SilverKeyConverter6Button,
         keyConvertOne, keyConvertTwo, keyConvertThree, SilverKeyConvertButton, SilverKeyConvertMinusButton,
         SilverKeyConvertPlusButton, SilverKeyChangeText, KeyChangeKeyText, ConverterPageGoldCoinCollectEffect,
         ConverterPageKeyCollectEffect)
  REQUIRED()
  OPERATIONS(OpenStorePage, OpenConvertPage, CloseStorePage, LeaveFriends, ShowLoadingThrobber, FreeKeyWatchAd)

 private:
  // Only declared here. Its definition sits beside the table, so code that loops over conversions
  // has to be in that source file.
  struct Conversion;
  static const Conversion conversions[];
  void Convert(const Conversion& conversion);
  void ShowSteps();
  void ShowPackTime();
  void ShowTab(int id);
  void MarkTab(int id);
  void Wire();
  void WireConverters();
  void WireAdverts();
  engine::Routine ShowGoldAdvertWhenLoaded();
  void Play(const Ref<CollectEffect>& effect, int amount);
  void PlayPlain(const Ref<CollectEffect>& effect);
  // Holds the subscriptions made in OnEnabled so that one Leave call can end them.
  PageEvents shown;
  // Set by OpenForFriends and cleared by the first LeaveFriends, which closes the page only if it
  // was set.
  bool isForFriends = false;  // nobody has asked for the store itself
};

}  // namespace ZARN_QOX
