#include "menu/PrivacyPolicy.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::PrivacyPolicy)

namespace ZARN_QOX {

void PrivacyPolicy::OnContactUsClick() {}
void PrivacyPolicy::ShareMail() {}
void PrivacyPolicy::Close() {}

}  // namespace ZARN_QOX
