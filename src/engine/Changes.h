#pragma once
#include <vector>

#include "engine/Shape.h"

namespace engine::Renderer {

// The few rectangles in which two frames differ; both are sorted from the top. Elsewhere both draw the same, pixel by
// pixel.
std::vector<SDL_Rect> ChangedParts(const std::vector<Shape>& before, const std::vector<Shape>& now);

}  // namespace engine::Renderer
