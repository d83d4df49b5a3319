/*
 * Fills a page with the gifts that wait for the player, one row per gift, and fills it anew some
 * time after a gift was taken if no row is left. OnEnabled and RefreshWhenEmpty both go through
 * RefreshList, which starts nothing while isRefersing is set.
 */
#include "social/gifting/SharedItemList.h"

#include <algorithm>

#include "engine/Class.h"
#include "social/ListPage.h"
#include "social/gifting/SharedItem.h"
#include "state/DataManager.h"

COMPONENT(ZARN_QOX::SharedItemList)

namespace ZARN_QOX {

void SharedItemList::RefreshList() {
  if (!isRefersing && IsLive()) Start(Fill());
}
engine::Routine SharedItemList::Fill() {
  ListPage page({sharingItemPrefapParent, &sharingItemprefap->Owner(), LoadingAnimation, LodingStatus}, isRefersing);
  const List<SharingData> all = co_await SharingManager::LoadShares(DataManager::Instance->userData.PlayerID);
  for (const SharingData& some : all)
    if (!page.IsFull()) page.Add<SharedItem>().Show(some, storePage);
}

void SharedItemList::NoteTaken() {
  constexpr float flight = 3;  // seconds, until the gift has reached its counter
  CallLater(&SharedItemList::RefreshWhenEmpty, flight);
}
void SharedItemList::RefreshWhenEmpty() {
  const auto isLeft = [](const Ref<Object>& row) { return row->IsSetActive(); };
  // One active row is enough to leave the list alone; a parent without children passes too, since
  // none_of is true for nothing.
  if (std::ranges::none_of(sharingItemPrefapParent->Children(), isLeft)) RefreshList();  // more may have come meanwhile
}

}  // namespace ZARN_QOX
