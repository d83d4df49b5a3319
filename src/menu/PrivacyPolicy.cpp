#include "menu/PrivacyPolicy.h"

#include <algorithm>

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Object.h"
#include "engine/ScrollView.h"
#include "menu/SupportMail.h"
#include "platform/Device.h"
#include "state/UtilityClass.h"

COMPONENT(ZARN_QOX::PrivacyPolicy)

namespace ZARN_QOX {

void PrivacyPolicy::OnEnabled() { privacyScrollView->SetVerticalPosition(1); }
void PrivacyPolicy::OnFirstFrame() {
  if (contactUs) contactUs->click.Add(this, &PrivacyPolicy::OnContactUsClick);
  cloase->click.Add(this, &PrivacyPolicy::Close);
}

std::string PrivacyPolicy::Say(const Ref<LocalizeText>& label, int key) const {
  return SupportMail::Say(label, mailTextLocalize[key]);
}
void PrivacyPolicy::OnContactUsClick() {
  platform::Device::OpenAddress(SupportMail::Address(Say(MailSubjectText, 1), Say(MailBodyText, 0)));
  UTF::UtilityClass::AnalyticsForMail();
}
void PrivacyPolicy::ShareMail() {
  platform::Device::OpenAddress(SupportMail::ShortAddress(Say(MailBodyText, 1), Say(MailBodyText, 2)));
}
void PrivacyPolicy::Close() { PrivacyPanel->Activate(false); }
void PrivacyPolicy::MoveScrollViewHorizontally(float position) {
  privacyScrollView->SetVerticalPosition(std::clamp(position, 0.0f, 1.0f));
}

}  // namespace ZARN_QOX
