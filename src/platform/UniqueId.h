#pragma once
#include <string>

namespace platform {

// 32 hexadecimal digits that nobody else has and nobody can guess. They don't come from engine::Chance, which tests
// start alike in every copy of the game.
std::string MakeUniqueId();
bool IsUniqueId(const std::string& text);

}  // namespace platform
