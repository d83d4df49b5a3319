#pragma once
#include <functional>
#include <memory>

#include "engine/Component.h"
#include "engine/Task.h"
#include "social/gifting/SharingData.h"

namespace platform::Documents {
struct Listening;
}
namespace ZARN_QOX {

enum class NotificationRequestType : int;

// Gifts and requests on their way: each lies with its receiver until it is taken or answered. Whatever becomes of the
// page that asked, and wherever the game is killed, a gift is paid once and arrives once.
class SharingManager {
 public:
  struct Price {
    std::function<void()> pay, giveBack;  // the latter when the gift could not be stored
  };
  // Both answer whether it is stored.
  static engine::Task<bool> CreateShare(std::string receiverUserID, SharingData gift, Price price = {});
  static engine::Task<bool> CreateRequest(std::string receiverUserID, SharingData request);
  // What was taken or answered is left out, even while nobody can be told of it.
  static engine::Task<List<SharingData>> LoadShares(std::string receiverUserID);
  static engine::Task<List<SharingData>> LoadRequest(std::string receiverUserID);
  // `pay` puts the gift into the player's purse, unless it is there already.
  static engine::Task<> RemoveShare(std::string receiverUserID, std::string sharingID,
                                    std::function<void()> pay = nullptr);
  static engine::Task<> RemoveRequest(std::string receiverUserID, std::string requestID);
  // For who answers a request: its removal belongs to the price of the gift.
  static void NoteAnswer(const std::string& receiverUserID, const std::string& requestID);
  static void ForgetAnswer(const std::string& receiverUserID, const std::string& requestID);

  // Tells the other player what was given, taken or asked for.
  static void SendNotification(std::string receiverUserID, NotificationRequestType what, const SharingData& shared);

  // Tell the number, now and whenever it changes, as long as the owner lives. A new listener of a kind replaces the
  // old.
  using Counted = std::function<void(int)>;
  void ListenToSharesCount(Ref<engine::Component> owner, std::string receiverUserID, Counted callback);
  void ListenToRequestCount(Ref<engine::Component> owner, std::string receiverUserID, Counted callback);
  void ListenToSharesAndRequestsCount(Ref<engine::Component> owner, std::string receiverUserID, Counted callback);

 private:
  using Listener = std::shared_ptr<platform::Documents::Listening>;
  Listener sharesListener1, requestListener1;  // of the separate counts
  Listener sharesListener2, requestListener2;  // of their sum
};

}  // namespace ZARN_QOX
