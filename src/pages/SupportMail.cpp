/*
 * Builds mailto: addresses from the supportMail setting and an encoded subject and body, and
 * fetches localized text either directly or through a label.
 */
#include "pages/SupportMail.h"

#include "engine/Object.h"
#include "engine/Text.h"
#include "engine/Web.h"
#include "platform/Settings.h"
#include "state/LocalizationManager.h"
#include "state/LocalizeText.h"

namespace ZARN_QOX::SupportMail {

namespace {
// What people read must reach their letter whole, whatever signs are in it.
std::string Letter(const std::string& subject, const std::string& body) {
  // An "&" inside the subject or body would otherwise start a new field of the address.
  return "subject=" + engine::Web::Encode(subject) + "&body=" + engine::Web::Encode(body);
}
}  // namespace

std::string Address(const std::string& subject, const std::string& body) {
  return AddressOf("Regarding " + subject, body);
}
std::string AddressOf(const std::string& subject, const std::string& body) {
  std::string copies;
  // A comma goes before each address but the first: a and b give "a,b". With no copies the cc
  // field stays, empty.
  for (const std::string& other : platform::Settings::Texts("supportCopies"))
    copies += (copies.empty() ? "" : ",") + other;
  return "mailto:" + platform::Settings::Text("supportMail") + "?cc=" + copies + "&" + Letter(subject, body);
}
std::string ShortAddress(const std::string& subject, const std::string& body) {
  return "mailto:" + platform::Settings::Text("supportMail") + "?" + Letter("Regarding " + subject, body);
}

std::string Say(const Ref<LocalizeText>& label, const std::string& key) {
  // Without a label the text is only looked up; with one, the label changes its key first and its
  // shown text is read back.
  if (!label) return LocalizationManager::Localize(key);
  label->LocalizationKey(key);
  return label->TextUI->Shown();
}

}  // namespace ZARN_QOX::SupportMail
