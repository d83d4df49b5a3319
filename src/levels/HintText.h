#pragma once
#include <string_view>

namespace QM_Common {

class BaseHintManager;

// Adds a hint for each line of a text, for whoever writes a level: "Box key IN.2,0" points at what step (2, 0) needs.
// Returns the id behind the last one.
int ImportHints(BaseHintManager& hints, std::string_view text, int firstID);

// The same for levels whose lines are written another way: the letters stand before the first comma, "Box key IN,.2,0".
int SetUpHints(BaseHintManager& hints, std::string_view text, int firstID);

}  // namespace QM_Common
