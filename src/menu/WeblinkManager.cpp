#include "menu/WeblinkManager.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::WeblinkManager)

namespace ZARN_QOX {

void WeblinkManager::OnLinkClick(Ref<WeblinkSO>) {}
void WeblinkManager::OnMailLinkClick() {}
void WeblinkManager::ShareMail() {}
std::string WeblinkManager::GetMailBodyText() { return {}; }
std::string WeblinkManager::GetMailSubject() { return {}; }
std::string WeblinkManager::GetMailString(int) { return {}; }

}  // namespace ZARN_QOX
