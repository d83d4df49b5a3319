#pragma once
#include "engine/Component.h"
#include "social/Names.h"
#include "social/gifting/SharingManager.h"

namespace ZARN_QOX {

// Gifts of friends that wait to be taken.
class SharedItemList : public engine::Component {
 public:
  bool isRefersing = false;
  Ref<Object> sharingItemPrefapParent;
  Ref<SharedItem> sharingItemprefap;
  Ref<Object> LodingStatus, LoadingAnimation;
  Ref<StorePage> storePage;

  void RefreshList();
  void NoteTaken();  // whoever has taken all is told what to do next
  void OnEnabled() override { RefreshList(); }

  FIELDS(sharingItemPrefapParent, sharingItemprefap, LodingStatus, LoadingAnimation, storePage)
  REQUIRED()
  OPERATIONS(RefreshList)

 private:
  void RefreshWhenEmpty();
  engine::Routine Fill();
};

}  // namespace ZARN_QOX
