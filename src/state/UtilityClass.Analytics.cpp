#include "state/UtilityClass.h"
#include "platform/Analytics.h"
#include "state/UtilityData.h"

namespace UTF::UtilityClass {

namespace {

void LogEvent(std::string name, platform::Analytics::Parameters parameters) {
  if (UtilityData::firebaseInstantiated == 1) platform::Analytics::Log(std::move(name), std::move(parameters));
}

}  // namespace

void AnalyticsCheatedPerson() { LogEvent("CHEATEDPERSON", {{"CHEATEDPERSON", "CHEATEDPERSON"}}); }

}  // namespace UTF::UtilityClass
