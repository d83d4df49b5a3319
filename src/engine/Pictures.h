#pragma once
#include <string>
#include <vector>

#include "engine/Vector.h"

struct SDL_Surface;

namespace engine {
class Component;
}

// Picture files by their asset path, and pictures that code makes. Without a window only their size is read.
namespace engine::Pictures {

// In pixels. A missing picture has the size of its stand-in; it is logged once, with the component that shows it.
Vector2 SizeOf(const std::string& path, const Component* shownBy = nullptr);
bool Exists(const std::string& path);
// A picture out of pixels, rows from the top; answers the name to show it by.
std::string Make(int width, int height, const std::vector<Color>& pixels);

// Takes the bytes of a PNG or JPEG file that came from outside and answers the name to show the picture by: the same
// for the same bytes, and empty when they are no picture or one above 4096 × 4096.
std::string Receive(std::string bytes);
void Forget(const std::string& received);
std::string ToPng(const std::string& path);  // the bytes of its PNG file; empty when it is missing

// The picture's pixels with 8 bits each for opacity, red, green and blue; the caller frees them. A missing or broken
// picture has a loud chequered stand-in.
SDL_Surface* Load(const std::string& path, const Component* shownBy = nullptr);

}  // namespace engine::Pictures
