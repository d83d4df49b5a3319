/*
 * Loads the requests made to the player and makes a row for each until the page is full. A refresh
 * is skipped while another one runs or the component isn't live.
 */
#include "social/gifting/RequestItemList.h"

#include "engine/Class.h"
#include "social/ListPage.h"
#include "social/gifting/RequestItem.h"
#include "state/DataManager.h"

COMPONENT(ZARN_QOX::RequestItemList)

namespace ZARN_QOX {

void RequestItemList::RefreshList() {
  if (!isRefersing && IsLive()) Start(Fill());
}
engine::Routine RequestItemList::Fill() {
  ListPage page({RequestItemPrefapParent, &RequestItemprefap->Owner(), LoadingAnimation, LodingStatus}, isRefersing);
  // The list is kept in a local of the coroutine, so the rows are made from data that lasts
  // through the loop.
  const List<SharingData> all = co_await SharingManager::LoadRequest(DataManager::Instance->userData.PlayerID);
  for (const SharingData& some : all)
    if (!page.IsFull()) page.Add<RequestItem>().Show(some, this);
}

}  // namespace ZARN_QOX
