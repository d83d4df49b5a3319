#include "social/webservice/QMPushManager.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::QMPushManager)

namespace ZARN_QOX {

void QMPushManager::SendNotification(NotificationData) {}
void QMPushManager::SendInGameNotification(std::string) {}
void QMPushManager::SendCustomInGameNotification(std::string) {}
void QMPushManager::ShowInGameNotification() {}
void QMPushManager::HideInGameNotification() {}
void QMPushManager::SendLocalNotification(std::string, std::string) {}
void QMPushManager::UpdateUI() {}
void QMPushManager::OnSignInCompleted() {}

}  // namespace ZARN_QOX
