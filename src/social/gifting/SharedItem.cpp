/*
 * Shows a friend's gift and pays it out when claimed. Claim hides the row, tells the list around
 * it and starts Take, which removes the gift, hands the payment along and notifies the sender.
 */
#include "social/gifting/SharedItem.h"

#include <algorithm>

#include "engine/Class.h"
#include "rewards/StorePage.h"
#include "social/gifting/Goods.h"
#include "social/gifting/SharedItemList.h"
#include "social/gifting/SharingManager.h"
#include "social/webservice/NotificationData.h"
#include "state/DataManager.h"

COMPONENT(ZARN_QOX::SharedItem)

namespace ZARN_QOX {

namespace {

engine::Task<> Take(SharingData gift, Ref<StorePage> store) {
  const Goods* goods = Goods::Find(gift.type);
  // A value of -5, or 10 of an unknown type, becomes 0. That also keeps goods from being used
  // while null, since pay returns first.
  const int amount = goods ? std::max(gift.value, 0) : 0;  // what is no gift pays nothing
  // Everything is captured by value, so the payment doesn't depend on the row. Silver coins are
  // added without an effect in the store.
  const auto pay = [=] {
    if (amount <= 0) return;
    goods->add(*DataManager::Instance, amount);
    if (store && gift.type == "Gold Coin") store->OnGoldCoinCollectEffectForSharing(amount);
    if (store && gift.type == "Key") store->OnKeyCollectEffectForSharing(amount);
  };
  // A gift worth nothing is removed as well, or it would stay in the list; its sender just isn't
  // notified.
  co_await SharingManager::RemoveShare(DataManager::Instance->userData.PlayerID, gift.SharingId, pay);
  if (amount > 0) SharingManager::SendNotification(gift.senderId, NotificationRequestType::Claim, gift);
}

}  // namespace

void SharedItem::Show(SharingData gift, Ref<StorePage> store) {
  sharingData = std::move(gift);
  storePage = store;
  GoodsView{senderNameText, TypeanValueText, GoldText, KeyText}.Show(sharingData);
}

void SharedItem::Claim() {
  // Set before anything else, so a second press can't pay the same gift again.
  if (std::exchange(isClaimed, true)) return;
  Owner().Activate(false);
  if (auto* const list = Owner().GetInParents<SharedItemList>()) list->NoteTaken();
  Take(sharingData, storePage);
}

}  // namespace ZARN_QOX
