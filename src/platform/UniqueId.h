#pragma once
#include <string>
#include <string_view>

namespace platform {

// 32 hexadecimal digits that nobody else has and nobody can guess. They don't come from engine::Chance, which tests
// start alike in every copy of the game.
std::string MakeUniqueId();
bool IsUniqueId(const std::string& text);

// Whether an id that others made may become part of a path or a file's name: letters, digits, "-" and "_".
bool IsPlainId(std::string_view id);

}  // namespace platform
