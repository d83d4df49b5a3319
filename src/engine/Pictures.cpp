#include "engine/Pictures.h"

namespace engine::Pictures {

Vector2 SizeOf(const std::string&) { return {}; }

}  // namespace engine::Pictures
