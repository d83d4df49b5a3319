#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/Vector.h"

// Picture files by their asset path, and pictures that code makes. Without a window only their size is read.
namespace engine::Pictures {

Vector2 SizeOf(const std::string& path);  // in pixels; none when it is missing, which is logged once
bool Exists(const std::string& path);
// A picture out of pixels, rows from the top; answers the name to show it by.
std::string Make(int width, int height, const std::vector<Color>& pixels);

}  // namespace engine::Pictures
