/*
 * Pays the gold of a watched advert from a panel, and opens the lists for giving to friends and
 * asking them. An event, or a flag left in the saved record, brings the panel up; the collect
 * button pays, plays the effect and hides the panel a little later. The labels follow
 * DataManager's UI updates for as long as the page is enabled.
 */
#include "rewards/SecondaryStorePage.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Text.h"
#include "pages/CollectEffect.h"
#include "pages/OnlineGate.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::SecondaryStorePage)

using namespace UTF;
using QM_Common::Bind;
using QM_Common::SetClickable;
using QM_Common::SetShown;

namespace ZARN_QOX {

namespace {

constexpr int base = UtilityData::GoldCoinAdValue, whole = 4 * base;  // what an advert pays
const GameData& Player() { return DataManager::Instance->gameData; }
// The first child of a button serves as its mark. A button without children counts as having
// nothing that waits.
bool Waits(const Ref<engine::Button>& button) {
  return button->Owner().ChildCount() > 0 && button->Owner().Child(0).IsActive();
}

}  // namespace

void SecondaryStorePage::OnEnabled() {
  using Page = SecondaryStorePage;
  shown.Join(&DataManager::OnUIUpdate, this, &Page::UpdateUI);
  shown.Join(&DataManager::OnFreeGoldCoinWatchedAd, this, &Page::ShowGoldCoinRewardedAdPanel);
  shown.Join(&DataManager::enableAdsBtn, this, &Page::EnableBtn);
  shown.Join(&DataManager::RewardedIntertitialAdsClosed, this, &Page::HideLoadingThrobber);
  shown.Join(&DataManager::SignInCompleted, this, &Page::CloseLoginPanel);
  // Gold that was not collected earlier brings its panel up again, without waiting for an event.
  if (DataManager::Instance->gameData.GoldOfAdvertWaits) ShowPopUp();
}
void SecondaryStorePage::OnFirstFrame() {
  GetPackedTimer();
  Bind(this, GoldCoinRewardAdCollectButton, &SecondaryStorePage::OnClickGoldCoinRewardAdCollectButton);
  SetShown(FreeGoldCoinWatchAdButton, false);  // the store has its own
  Bind(this, DonateBtn, &SecondaryStorePage::DonateCheck);
  Bind(this, BorrowBtn, &SecondaryStorePage::BorrowCheck);
  Bind(this, LoginBtn, &SecondaryStorePage::Login);
  UpdateChanges();
  CheckKeyNeed();
}

void SecondaryStorePage::UpdateUI() {
  UpdateGoldCoinRewardedAdUI();
  GetPackedTimer();
}
void SecondaryStorePage::GetPackedTimer() {
  if (PackTimerText) PackTimerText->Write(UtilityClass::SecondsToHoursFormat(static_cast<int>(Player().PackTimer)));
  SetShown(PackTimer, Player().IsFreeForNow);
}
// Only hides: once the text is off, nothing here turns it on again when silver coins come in.
void SecondaryStorePage::UpdateChanges() {
  if (Player().SilverCoinCount <= 0) SetShown(silverCoinText, false);
}
void SecondaryStorePage::CheckKeyNeed() { SetShown(keyObj, Player().KeyCount > 0); }

// Giving and asking. Whatever waits comes first.

void SecondaryStorePage::DonateCheck() {
  // The mark is read when the connection has been confirmed, not at the press, so a change in
  // between still counts.
  WhenOnline(this, [this] { Donate(Waits(DonateBtn)); });
}
void SecondaryStorePage::BorrowCheck() {
  WhenOnline(this, [this] { Borrow(Waits(BorrowBtn)); });
}
// Switches objects on and none off. With status true the player sees the requests that wait,
// otherwise the list for donating.
void SecondaryStorePage::Donate(bool status) {
  SetShown({BackPanel, SharingPanel, DonateTextObj}, true);
  status ? SetShown({RequestObj, ClaimTextObj}, true) : SetShown(DonateObj, true);
}
void SecondaryStorePage::Borrow(bool status) {
  SetShown({BackPanel, SharingPanel, BorrowTextObj}, true);
  status ? SetShown({ClaimObj, RequestTextObj}, true) : SetShown(BorrowObj, true);
}
// Shows the same as Borrow(true), but does nothing without a connection. OpenRequestPage relates
// to Donate(true) in the same way.
void SecondaryStorePage::OpenClaimPage() {
  if (UtilityClass::IsConnectedToInternet())
    SetShown({BackPanel, SharingPanel, ClaimObj, RequestTextObj, BorrowTextObj}, true);
}
void SecondaryStorePage::OpenRequestPage() {
  if (UtilityClass::IsConnectedToInternet())
    SetShown({BackPanel, SharingPanel, RequestObj, ClaimTextObj, DonateTextObj}, true);
}
void SecondaryStorePage::Login() { DataManager::Instance->StartSignIn(); }
void SecondaryStorePage::CloseLoginPanel() { SetShown(loginpanel, false); }

// The gold that an advert brought

void SecondaryStorePage::ShowPopUp() {
  engine::Log::Info("ads");
  // A DelayHide left over from the last collection would close the panel that opens now. As it is
  // also what turns the button on again, that has to be done here.
  CancelCalls(&SecondaryStorePage::DelayHide);
  SetClickable(GoldCoinRewardAdCollectButton, true);
  SetShown(GoldCoinRewardAdPanel, true);
  if (GoldCoinRewardedAdCollectEffect) SetShown(GoldCoinRewardedAdCollectEffect->CollectFrame, true);
  UpdateGoldCoinRewardedAdUI();
}
// Shows the gold the player has, and on the effect the plain and the fourfold amount.
void SecondaryStorePage::UpdateGoldCoinRewardedAdUI() {
  if (GoldCoinRewardAdPanelSilverCoinText)
    GoldCoinRewardAdPanelSilverCoinText->Write(engine::ToText(Player().GoldCoinCount));
  if (GoldCoinRewardedAdCollectEffect) GoldCoinRewardedAdCollectEffect->ShowAmounts(base, whole);
  CheckKeyNeed();
}
void SecondaryStorePage::OnClickGoldCoinRewardAdCollectButton() {
  // The button goes off before anything is paid, so a second press during the effect finds it
  // dead.
  SetClickable(GoldCoinRewardAdCollectButton, false);
  // Cleared with the payment and not after the effect: otherwise enabling the page while the coins
  // fly would offer the same gold again.
  DataManager::Instance->gameData.GoldOfAdvertWaits = false;
  DataManager::Instance->AddGoldCoinCount(whole, -1);
  if (GoldCoinRewardedAdCollectEffect)
    GoldCoinRewardedAdCollectEffect->ScaleAndMove([this] { HideKeyRewardedAdPanel(); }, base, whole);
  else
    HideKeyRewardedAdPanel();
}
void SecondaryStorePage::HideKeyRewardedAdPanel() {
  // The panel stays half a second longer, while the labels are refreshed at once.
  CallLater(&SecondaryStorePage::DelayHide, 0.5f);
  DataManager::Instance->InvokeUIUpdate();
}
// Only now the button takes presses again: before, one more would be paid.
void SecondaryStorePage::DelayHide() {
  SetShown(GoldCoinRewardAdPanel, false);
  SetClickable(GoldCoinRewardAdCollectButton, true);
}

void SecondaryStorePage::EnableBtn() { HideLoadingThrobber(); }
void SecondaryStorePage::ShowLoadingThrobber() {
  SetShown(LoadingThrobber, true);
  // The throbber goes after three seconds at the latest, even if no advert event arrives to hide
  // it.
  CallLater(&SecondaryStorePage::HideLoadingThrobber, 3);
}
void SecondaryStorePage::HideLoadingThrobber() { SetShown(LoadingThrobber, false); }

}  // namespace ZARN_QOX
