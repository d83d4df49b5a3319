#pragma once
#include <vector>

#include "engine/Shape.h"

namespace engine::Renderer {

// The few rectangles in which two frames differ, beside those that are known already; both frames are sorted from the
// top. Elsewhere both draw the same, pixel by pixel.
std::vector<SDL_Rect> ChangedParts(const std::vector<Shape>& before, const std::vector<Shape>& now,
                                   const std::vector<SDL_Rect>& known = {});

// The same area in parts that share no pixel. Where something large and opaque lies in one, it gets a part of its own:
// nothing below has to be drawn there.
std::vector<SDL_Rect> SplitAtCovers(const std::vector<SDL_Rect>& parts, const std::vector<Shape>& shapes);

}  // namespace engine::Renderer
