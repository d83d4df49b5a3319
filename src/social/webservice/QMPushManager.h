#pragma once
#include <deque>

#include "engine/Component.h"
#include "engine/Names.h"
#include "level/Names.h"
#include "platform/PushMessages.h"
#include "social/webservice/NotificationData.h"

namespace ZARN_QOX {

// Tells other players what the player did, and shows here what they did.
class QMPushManager : public engine::Component {
 public:
  static inline Ref<QMPushManager> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  bool bOnDeviceTokenSet = false, bLoggedIn = false;  // the device can be told; the player has an id
  std::string TokenID;                                // never logged
  bool bIsInProcess = false;                          // in this run the service was told of it
  NotificationData currentNotificationData;

  Ref<engine::Text> InGameNotificationText;
  Ref<Object> InGameNotificationObject;
  std::deque<std::string> InGameNotifications;  // keys of texts, which wait for the one on screen to go
  bool IsShowingInGameNotifications = false;
  Ref<QM_Common::AudioManager> Sounds;  // of all news, and of a message in the chat

  void OnEnabled() override;
  void OnDisabled() override;
  void OnFirstFrame() override;

  void SendNotification(NotificationData data);
  void SendInGameNotification(std::string typeName);
  void SendCustomInGameNotification(std::string text);
  void ShowInGameNotification();
  void HideInGameNotification();
  void HideNoticeOfMessages();  // the player sees them
  void SendLocalNotification(std::string title, std::string text);
  void UpdateUI();
  void OnSignInCompleted();
  void OnTokenReceived(std::string token);
  void OnMessageReceived(platform::PushMessages::Message message);
  void BeginAnew();  // after the account was deleted: the next one has to be told of, too

  FIELDS(InGameNotificationText, InGameNotificationObject, Sounds)
  REQUIRED()
  OPERATIONS(SendCustomInGameNotification)

 private:
  engine::Routine AskForToken();
  void CheckUserIsInDB();
  void SetUpUserData();
  std::string onScreen;  // the notice shown last
};

}  // namespace ZARN_QOX
