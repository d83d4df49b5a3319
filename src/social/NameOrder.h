#pragma once
#include <functional>
#include <string>

#include "engine/Object.h"

namespace ZARN_QOX {

// Looks for a name in a list that is there already: rows whose name contains what is typed come first, best those that
// begin with it. The others stay behind them. Nothing typed: all by name.
enum class Top { First, Last };  // which child the list shows at its top
void OrderByName(Object& list, const std::string& typed, const std::function<std::string(const Object& row)>& nameOf,
                 Top top = Top::Last);

}  // namespace ZARN_QOX
