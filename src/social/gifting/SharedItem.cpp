#include "social/gifting/SharedItem.h"

#include <algorithm>
#include <limits>

#include "engine/Class.h"
#include "rewards/StorePage.h"
#include "social/gifting/Goods.h"
#include "social/gifting/SharingManager.h"
#include "social/webservice/NotificationData.h"
#include "state/DataManager.h"

COMPONENT(ZARN_QOX::SharedItem)

namespace ZARN_QOX {

namespace {

// The amount comes from another player: what is no gift pays nothing, and a purse holds only so much.
int Payable(const SharingData& gift, const Goods* goods) {
  if (!goods) return 0;
  const int balance = DataManager::Instance->gameData.*goods->balance;
  return std::clamp(gift.value, 0, std::numeric_limits<int>::max() - std::max(balance, 0));
}

engine::Task<> Take(SharingData gift, Ref<StorePage> store) {
  const Goods* goods = Goods::Find(gift.type);
  const int amount = Payable(gift, goods);
  const auto pay = [=] {
    if (amount <= 0) return;
    goods->add(*DataManager::Instance, amount);
    if (store && gift.type == "Gold Coin") store->OnGoldCoinCollectEffectForSharing(amount);
    if (store && gift.type == "Key") store->OnKeyCollectEffectForSharing(amount);
  };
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
  if (std::exchange(isClaimed, true)) return;
  Owner().Activate(false);
  Take(sharingData, storePage);
}

}  // namespace ZARN_QOX
