#include "social/gifting/SharedItemList.h"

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
  for (const SharingData& some : all) page.Add<SharedItem>().Show(some, storePage);
}

}  // namespace ZARN_QOX
