#pragma once
#include <optional>
#include <string>

#include "state/LocalizationManager.h"

namespace ZARN_QOX {

// The texts in a downloaded bundle of the data folder, in all languages. None when it is no good: then it is deleted,
// so that it is fetched anew the next time.
std::optional<LocalizationScriptableObject> ReadTextBundle(const std::string& file, const std::string& sheet);

}  // namespace ZARN_QOX
