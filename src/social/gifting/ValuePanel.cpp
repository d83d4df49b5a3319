/*
 * Runs the panel on which the player sets a kind and an amount to give to a friend, to ask for, or
 * to answer a request with. The OpenFor methods prepare it through Open; share and request check
 * what is shown and start Give or Ask, which work on copies and report back through Finish.
 * isProcessing bars a second press from the start of either until Finish. OnDisabled puts back
 * gold, an amount of 0 and no answered request, and the next opening relies on that.
 */
#include "social/gifting/ValuePanel.h"

#include <algorithm>
#include <limits>

#include "engine/Class.h"
#include "engine/DropDown.h"
#include "engine/TextField.h"
#include "social/gifting/Goods.h"
#include "social/gifting/PopUpDisplay.h"
#include "social/gifting/RequestItem.h"
#include "social/gifting/RequestItemList.h"
#include "social/webservice/NotificationData.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"

COMPONENT(ZARN_QOX::ValuePanel)

using engine::ToText;
using QM_Common::SetClickable;
using QM_Common::SetShown;

namespace ZARN_QOX {

namespace {

constexpr const char *coins = "Gold Coin", *keys = "Key";
constexpr long most = std::numeric_limits<int>::max();

// One plus sign before a number is dropped, so "+5" is read as 5. In "+-5" it stays, as dropping
// it would turn the text into -5.
bool ReadAmount(std::string_view text, int& amount) {
  std::string_view typed = engine::Trimmed(text);
  if (typed.size() > 1 && typed[0] == '+' && typed[1] != '-') typed.remove_prefix(1);
  return engine::ReadWhole(typed, amount);
}

// The panel may be gone when the answer comes, so the pop-up about the connection doesn't depend
// on it. isProcessing is cleared on a closed panel too, or it would refuse every press after the
// next opening.
void Finish(const Ref<ValuePanel>& panel, bool isStored) {
  if (!isStored) DataManager::Instance->NoInternetPopUp.Raise();
  if (!panel) return;
  panel->isProcessing = false;
  if (isStored && panel->IsLive()) panel->Say("Success");
}

// The player may close the panel meanwhile, or choose something else there: the gift is what it was at the press.
engine::Task<> Give(Ref<ValuePanel> panel, std::string receiver, SharingData gift, std::string answered) {
  // share has looked up the same type before it starts this, which is why the result is used
  // unchecked.
  const Goods& goods = *Goods::Find(gift.type);
  const std::string own = gift.senderId;
  const SharingManager::Price price{[=, &goods] {
                                      goods.remove(*DataManager::Instance, gift.value);
                                      if (!answered.empty()) SharingManager::NoteAnswer(own, answered);
                                    },
                                    [=, &goods] {
                                      // Removing a negative amount gives it back: a gift of 10
                                      // takes 10 in `pay`, and removing -10 here returns them.
                                      goods.remove(*DataManager::Instance, -gift.value);
                                      if (!answered.empty()) SharingManager::ForgetAnswer(own, answered);
                                    }};
  const bool isGiven = co_await SharingManager::CreateShare(receiver, gift, price);
  Finish(panel, isGiven);
  // The panel closes only if it still holds this request, as the player may have opened another
  // one meanwhile.
  if (isGiven && !answered.empty()) {
    // The request is answered: whatever is given next would be a present of its own.
    if (panel && panel->RequestedItemObjet == answered) panel->deActivateObject();
    // The list can be filled before the document is deleted: the removal was noted with the
    // payment, and Load leaves such a request out.
    if (panel && panel->requestItemList) panel->requestItemList->RefreshList();
    co_await SharingManager::RemoveRequest(own, answered);
  }
  if (isGiven) {
    UTF::UtilityClass::AnalyticsDonate();
    SharingManager::SendNotification(receiver, NotificationRequestType::Donate, gift);
  }
}

engine::Task<> Ask(Ref<ValuePanel> panel, std::string receiver, SharingData request) {
  const bool isAsked = co_await SharingManager::CreateRequest(receiver, request);
  if (isAsked) {
    UTF::UtilityClass::AnalyticsBorrow();
    SharingManager::SendNotification(receiver, NotificationRequestType::Borrow, request);
  }
  Finish(panel, isAsked);
}

}  // namespace

void ValuePanel::OpenForShareItems(std::string friendID, std::string userName) {
  Open(std::move(friendID), std::move(userName), true, 0);
}
void ValuePanel::OpenForRequestItems(std::string friendID, std::string userName) {
  Open(std::move(friendID), std::move(userName), false, 0);
}
// The friend has said how much of what.
void ValuePanel::OpenForAcceptRequest(int amount, std::string type, std::string requesterID, std::string userName,
                                      Ref<RequestItem> row) {
  // Mark and not setsharingType, which would put the amount to 0 when the kind changes.
  Mark(type);
  // Locks the kind that was not asked for: a request for "Gold Coin" locks KeySelectButton.
  // OnDisabled frees both again.
  SetClickable(type == coins ? KeySelectButton : GoldSelectButton, false);
  SetFree(false);
  if (valueField) valueField->Write(ToText(amount));
  RequestedItemObjet = row->sharingData.SharingId;
  Open(std::move(requesterID), std::move(userName), true, Dropdown ? Dropdown->options.IndexOf(type) : -1);
}
void ValuePanel::Open(std::string friendID, std::string userName, bool gives, int option) {
  if (Dropdown) {
    // Clearing the choice first makes the option a new choice even if it is the one from last
    // time.
    Dropdown->Choose(-1);
    Dropdown->Choose(option);
  }
  selectedFriend = std::move(friendID);
  QM_Common::Write(sendTousernameText, std::move(userName));
  SetShown(ShareButton, gives);
  SetShown(RequestButton, !gives);
  // Nobody has typed yet when the panel opens, so the buttons are set from what the field holds
  // already.
  OfferWhatCounts(valueField ? valueField->Typed() : "");
  Owner().Activate(true);
}

void ValuePanel::deActivateObject() { Owner().Activate(false); }
void ValuePanel::OnDisabled() {
  SetFree(true);
  SetClickable(GoldSelectButton, true);
  SetClickable(KeySelectButton, true);
  if (valueField) valueField->Write("0");
  setsharingType(coins);
  // If the id stayed, the next present from this panel would count as the answer and remove that
  // request.
  RequestedItemObjet.clear();
  Owner().Activate(false);  // also when the store around it was closed
}

// What, and how much of it

void ValuePanel::setsharingType(std::string type) {
  // Pressing the kind that is chosen already keeps the amount; another kind starts at 0 again.
  if (SharingType->Shown() == type) return;
  Mark(type);
  if (valueField) valueField->Write("0");
}
void ValuePanel::Mark(const std::string& type) {
  SharingType->Write(type);
  // Another type is shown as text, but both glows stay as they were.
  if (type != coins && type != keys) return;
  SetShown(GoldButtonGlow, type == coins);
  SetShown(keyButtonGlow, type == keys);
}
void ValuePanel::SetFree(bool is) {
  if (Dropdown) Dropdown->SetClickable(is);
  if (valueField) valueField->SetClickable(is);
  SetClickable(IncrementButton, is);
  SetClickable(DecrementButton, is);
}

void ValuePanel::incrementValue() { Step(1); }
void ValuePanel::decreamentvalue() { Step(-1); }
void ValuePanel::Step(int direction) {
  int amount = 0;
  if (!ReadAmount(SharingValue->Shown(), amount)) valueField->Write("0");
  if (direction < 0 && amount <= 0) return;
  const long step = SharingType->Shown() == coins ? incrementCountForGold : incrementCountForKey;
  // With gold's default step of 10, 25 goes up to 35, and 5 goes down to 0 instead of -5.
  valueField->Write(ToText(static_cast<int>(std::clamp(amount + direction * step, 0L, most))));
}
// Nothing can't be given. What is no number can be pressed, and is told then.
void ValuePanel::OfferWhatCounts(const std::string& typed) {
  int amount = 0;
  const bool isNothing = ReadAmount(typed, amount) && amount <= 0;
  for (const auto& button : {ShareButton, RequestButton}) SetClickable(button, !isNothing);
}
// Whoever types beside the nought means the number without it.
void ValuePanel::OnTyped(std::string text) {
  OfferWhatCounts(text);
  // Kept before any return, so that the next call compares with the latest text even when nothing
  // is corrected here.
  const std::string before = std::exchange(lastTyped, text);
  // From "0", both "05" and "50" become "5". The test for the current field spares amounts that
  // code has written: a step from "0" to "10" would otherwise end as "1".
  if (before != "0" || text.size() != 2 || engine::TextField::Current() != valueField) return;
  valueField->Write(text[0] == '0' ? text.substr(1) : text.substr(0, 1));
}

// Giving and asking

void ValuePanel::share() {
  int amount = 0;
  if (isProcessing || selectedFriend.empty()) return;
  if (!ReadAmount(SharingValue->Shown(), amount)) return Say("NumbersOnly");
  const Goods* goods = Goods::Find(SharingType->Shown());
  if (amount <= 0 || !goods) return;
  if (DataManager::Instance->gameData.*goods->balance < amount) {
    if (goods->type == std::string(coins)) Say("AmountHeigherGold");
    if (goods->type == std::string(keys)) Say("AmountHeigherKey");
    return;
  }
  // Set before Give starts, because Finish clears it: set afterwards, it would stay on if Give had
  // ended at once.
  isProcessing = true;
  Give(this, selectedFriend, Chosen(amount), RequestedItemObjet);
}
void ValuePanel::request() {
  int amount = 0;
  if (isProcessing || selectedFriend.empty()) return;
  if (!ReadAmount(SharingValue->Shown(), amount)) return Say("NumbersOnly");
  // Asking is bounded by MAX_SHARE and giving by the balance: 20000 passes here, 20001 doesn't.
  if (amount > MAX_SHARE) return Say("MaxShare");
  if (amount <= 0) return;
  isProcessing = true;
  Ask(this, selectedFriend, Chosen(amount));
}
SharingData ValuePanel::Chosen(int amount) const {
  const UserData& own = DataManager::Instance->userData;
  // The id stays empty and the time 0, as both are settled only when the document is written.
  return {amount, own.PlayerID, own.PlayerUserName, SharingType->Shown(), "", 0};
}
void ValuePanel::Say(const char* message) {
  if (Popup) Popup->openpopup(message);
}

}  // namespace ZARN_QOX
