#pragma once
#include <string>

// What the player has copied, here or in another program. A game without a window keeps it to itself.
namespace engine::Clipboard {

void Write(const std::string& text);
std::string Read();

}  // namespace engine::Clipboard
