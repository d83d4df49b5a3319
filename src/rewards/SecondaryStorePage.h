/*
 * Declares the part of the store that pays advert gold and opens the sharing lists. What it shows
 * is read from DataManager's record, and it keeps no amounts of its own. DataManager's events
 * drive it while it is enabled, and the buttons are bound on the first frame.
 */
#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "pages/Names.h"
#include "pages/PageEvents.h"

namespace ZARN_QOX {

// A part of the store: pays the gold that an advert brought, and leads to what friends give and ask for.
class SecondaryStorePage : public engine::Component {
 public:
  Ref<engine::Button> DonateBtn, BorrowBtn;  // the first child is on while something waits
  Ref<engine::Button> LoginBtn, FreeGoldCoinWatchAdButton, GoldCoinRewardAdCollectButton;
  Ref<Object> loginpanel, BackPanel, SharingPanel;
  Ref<Object> DonateObj, BorrowObj, RequestObj, ClaimObj;                  // lists
  Ref<Object> DonateTextObj, BorrowTextObj, RequestTextObj, ClaimTextObj;  // their headings
  Ref<Object> PackTimer, silverCoinText, keyObj, LoadingThrobber, GoldCoinRewardAdPanel;
  Ref<engine::Text> PackTimerText, GoldCoinRewardAdPanelSilverCoinText;
  Ref<CollectEffect> GoldCoinRewardedAdCollectEffect;

  void UpdateUI();
  void GetPackedTimer();
  void DonateCheck();
  void BorrowCheck();
  // The status tells whether something waits: true opens the waiting entries, false the list to
  // start from.
  void Donate(bool status);
  void Borrow(bool status);
  void OpenClaimPage();
  void OpenRequestPage();
  void Login();
  void CloseLoginPanel();
  void UpdateChanges();
  void CheckKeyNeed();
  void ShowLoadingThrobber();
  void HideLoadingThrobber();

  void ShowGoldCoinRewardedAdPanel() { ShowPopUp(); }
  void ShowPopUp();
  // Opens the panel for gold as well; there is no separate one for keys.
  void ShowKeyPopUp() { ShowPopUp(); }
  void UpdateGoldCoinRewardedAdUI();
  void OnClickGoldCoinRewardAdCollectButton();
  // Doesn't hide at once but schedules DelayHide, which ShowPopUp cancels if the panel is needed
  // again before that.
  void HideKeyRewardedAdPanel();
  void DelayHide();
  void EnableBtn();

  void OnEnabled() override;
  void OnFirstFrame() override;
  // Without this the page would go on answering events while disabled, and join them twice when
  // enabled again.
  void OnDisabled() override { shown.Leave(); }

  FIELDS(DonateBtn, BorrowBtn, LoginBtn, FreeGoldCoinWatchAdButton, GoldCoinRewardAdCollectButton, loginpanel,
         BackPanel, SharingPanel, DonateObj, BorrowObj, RequestObj, ClaimObj, DonateTextObj, BorrowTextObj,
         RequestTextObj, ClaimTextObj, PackTimer, silverCoinText, keyObj, LoadingThrobber, GoldCoinRewardAdPanel,
         PackTimerText, GoldCoinRewardAdPanelSilverCoinText, GoldCoinRewardedAdCollectEffect)
  REQUIRED()
  OPERATIONS(Donate, Borrow, OpenClaimPage, OpenRequestPage, ShowLoadingThrobber, ShowKeyPopUp)

 private:
  PageEvents shown;
};

}  // namespace ZARN_QOX
