#pragma once
#include <functional>

#include "engine/Component.h"
#include "engine/Task.h"
#include "social/gifting/SharingData.h"

namespace ZARN_QOX {

// Gifts and requests on their way: each lies with its receiver until it is taken or answered.
class SharingManager {
 public:
  engine::Task<bool> CreateShare(std::string receiverUserID, SharingData gift);  // whether it is stored
  engine::Task<bool> CreateRequest(std::string receiverUserID, SharingData request);
  engine::Task<List<SharingData>> LoadShares(std::string receiverUserID);
  engine::Task<List<SharingData>> LoadRequest(std::string receiverUserID);
  engine::Task<> RemoveShare(std::string receiverUserID, std::string sharingID);
  engine::Task<> RemoveRequest(std::string receiverUserID, std::string requestID);
  // Tell the number, now and whenever it changes, as long as the owner lives. A new listener of a kind replaces the
  // old.
  void ListenToSharesCount(Ref<engine::Component> owner, std::string receiverUserID, std::function<void(int)> callback);
  void ListenToRequestCount(Ref<engine::Component> owner, std::string receiverUserID,
                            std::function<void(int)> callback);
  void ListenToSharesAndRequestsCount(Ref<engine::Component> owner, std::string receiverUserID,
                                      std::function<void(int)> callback);
};

}  // namespace ZARN_QOX
