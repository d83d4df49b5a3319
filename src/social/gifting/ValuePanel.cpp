#include "social/gifting/ValuePanel.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::ValuePanel)

namespace ZARN_QOX {

void ValuePanel::OpenForShareItems(std::string, std::string) {}
void ValuePanel::OpenForRequestItems(std::string, std::string) {}
void ValuePanel::OpenForAcceptRequest(int, std::string, std::string, std::string, Ref<RequestItem>) {}
void ValuePanel::setsharingType(std::string) {}
void ValuePanel::incrementValue() {}
void ValuePanel::decreamentvalue() {}
void ValuePanel::share() {}
void ValuePanel::request() {}
void ValuePanel::deActivateObject() {}

}  // namespace ZARN_QOX
