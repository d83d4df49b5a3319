/*
 * Shows a friend's request for goods and lets the player answer it in the value panel or decline
 * it. Declining removes the request and then has the list load again.
 */
#include "social/gifting/RequestItem.h"

#include "engine/Class.h"
#include "social/gifting/Goods.h"
#include "social/gifting/RequestItemList.h"
#include "social/gifting/ValuePanel.h"
#include "state/DataManager.h"

COMPONENT(ZARN_QOX::RequestItem)

namespace ZARN_QOX {

namespace {
engine::Task<> Decline(std::string request, Ref<RequestItemList> list) {
  // Both arguments are copies, because the row may be gone when the removal is done; the list is
  // checked for the same reason.
  co_await SharingManager::RemoveRequest(DataManager::Instance->userData.PlayerID, request);
  if (list) list->RefreshList();
}
}  // namespace

void RequestItem::Show(SharingData request, Ref<ZARN_QOX::RequestItemList> list) {
  sharingData = std::move(request);
  requestItemList = list;
  GoodsView{username, typeAnValue, GoldCoinText, KeyText}.Show(sharingData);
}

void RequestItem::selectuser() {
  if (isCompleted || !requestItemList->valuePanel) return;
  const SharingData& asked = sharingData;
  requestItemList->valuePanel->OpenForAcceptRequest(asked.value, asked.type, asked.senderId, asked.senderName, this);
}
void RequestItem::decline() {
  // The exchange sets the flag and returns its old value, so a second press finds true and removes
  // nothing twice.
  if (!std::exchange(isCompleted, true)) Decline(sharingData.SharingId, requestItemList);
}

}  // namespace ZARN_QOX
