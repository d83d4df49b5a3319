/*
 * Declares the list of requests from friends, which loads anew whenever it is enabled or
 * RefreshList is called.
 */
#pragma once
#include "engine/Component.h"
#include "social/Names.h"
#include "social/gifting/SharingManager.h"

namespace ZARN_QOX {

// Friends who ask for something.
class RequestItemList : public engine::Component {
 public:
  // Handed to ListPage by Fill; RefreshList starts nothing while it is true.
  bool isRefersing = false;
  Ref<Object> RequestItemPrefapParent;
  Ref<RequestItem> RequestItemprefap;
  Ref<Object> LodingStatus, LoadingAnimation;
  // Rows reach the panel through this field and do nothing on selection if it is null.
  Ref<ValuePanel> valuePanel;

  void RefreshList();
  void OnEnabled() override { RefreshList(); }

  FIELDS(RequestItemPrefapParent, RequestItemprefap, LodingStatus, LoadingAnimation, valuePanel)
  REQUIRED()
  OPERATIONS(RefreshList)

 private:
  engine::Routine Fill();
};

}  // namespace ZARN_QOX
