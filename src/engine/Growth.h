#pragma once
#include <cmath>

#include "engine/Output.h"

namespace engine::Renderer {

// How something lies on the screen that is drawn larger than in its own size.
struct Growth {
  Vector2 middle;  // the pixel that stays where it is
  float factor = 1;

  // Where a pixel lies in the own size: at the same place in each frame, whatever the factor.
  Vector2 Undo(Vector2 pixel) const {
    constexpr float exactness = 64;
    const Vector2 place = (middle + (pixel - middle) * (1 / factor)) * exactness;
    return Vector2{std::round(place.x), std::round(place.y)} * (1 / exactness);
  }

  // The part of the screen in which a part of the own size has a share, with the neighbours that are mixed into it.
  SDL_Rect Apply(const SDL_Rect& part) const {
    constexpr int around = 2;
    const auto at = [this](int place, float fixed) { return fixed + (static_cast<float>(place) - fixed) * factor; };
    const int left = static_cast<int>(std::floor(at(part.x - around, middle.x)));
    const int top = static_cast<int>(std::floor(at(part.y - around, middle.y)));
    const int right = static_cast<int>(std::ceil(at(part.x + part.w + around, middle.x)));
    const int low = static_cast<int>(std::ceil(at(part.y + part.h + around, middle.y)));
    const SDL_Rect grown{left, top, right - left, low - top}, screen = Output::Whole();
    SDL_Rect seen{};
    SDL_IntersectRect(&grown, &screen, &seen);
    return seen;
  }
};

}  // namespace engine::Renderer
