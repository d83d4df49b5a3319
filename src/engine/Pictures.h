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

// In pixels. When it is missing, that of its stand-in; this is logged once, with the component that shows it.
Vector2 SizeOf(const std::string& path, const Component* shownBy = nullptr);
bool Exists(const std::string& path);
// A picture out of pixels, rows from the top; answers the name to show it by.
std::string Make(int width, int height, const std::vector<Color>& pixels);

// A PNG or JPEG file that came from outside; answers the name to show it by, for the same bytes always the same one.
// Empty when they are no picture, or one above 4096 × 4096.
std::string Receive(std::string bytes);
void Forget(const std::string& received);
std::string ToPng(const std::string& path);  // the bytes of its PNG file; empty when it is missing

// Its pixels with 8 bits each for opacity, red, green and blue; the caller frees them. What is missing or broken has a
// loud chequered stand-in.
SDL_Surface* Load(const std::string& path, const Component* shownBy = nullptr);

}  // namespace engine::Pictures
