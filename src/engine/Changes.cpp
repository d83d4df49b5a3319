#include "engine/Changes.h"

#include <algorithm>
#include <utility>

#include "engine/Output.h"

namespace engine::Renderer {

namespace {

constexpr int onePart = 4096;  // pixels that are drawn in the time that one more part costs

int SizeOf(const SDL_Rect& part) { return part.w * part.h; }

// Joins it with those that it is cheaper to draw in one go with.
void Add(std::vector<SDL_Rect>& parts, SDL_Rect part) {
  if (SDL_RectEmpty(&part)) return;
  for (size_t i = 0; i < parts.size();) {
    SDL_Rect both{};
    SDL_UnionRect(&parts[i], &part, &both);
    if (SizeOf(both) > SizeOf(parts[i]) + SizeOf(part) + onePart) {
      ++i;
      continue;
    }
    part = both;
    parts.erase(parts.begin() + static_cast<ptrdiff_t>(i));
    i = 0;
  }
  parts.push_back(part);
}

// Makes one of the parts large enough for what it holds a piece of; false when there is none.
bool Grow(std::vector<SDL_Rect>& parts, const SDL_Rect& held) {
  for (SDL_Rect& part : parts) {
    SDL_Rect both{};
    if (!SDL_HasIntersection(&part, &held)) continue;
    SDL_UnionRect(&part, &held, &both);
    if (SDL_RectEquals(&both, &part)) continue;
    part = both;
    return true;
  }
  return false;
}

// The nearest places from which both go on with the same shape.
std::pair<size_t, size_t> NextCommon(const std::vector<Shape>& before, size_t i, const std::vector<Shape>& now,
                                     size_t j) {
  const size_t left = before.size() - i, right = now.size() - j;
  for (size_t distance = 0; distance < left + right; ++distance)
    for (size_t skipped = distance < right ? 0 : distance - right + 1; skipped <= distance && skipped < left; ++skipped)
      if (before[i + skipped] == now[j + distance - skipped]) return {i + skipped, j + distance - skipped};
  return {before.size(), now.size()};
}

}  // namespace

std::vector<SDL_Rect> ChangedParts(const std::vector<Shape>& before, const std::vector<Shape>& now) {
  std::vector<SDL_Rect> parts;
  for (size_t i = 0, j = 0; i < before.size() || j < now.size(); ++i, ++j) {
    const auto [nextBefore, nextNow] = NextCommon(before, i, now, j);
    for (; i < nextBefore; ++i) Add(parts, before[i].Visible());
    for (; j < nextNow; ++j) Add(parts, now[j].Visible());
  }
  // What is cut out of a picture looks a little different when only a part of it is drawn.
  while (std::any_of(now.begin(), now.end(),
                     [&](const Shape& shape) { return !shape.corners.empty() && Grow(parts, shape.Visible()); }))
    continue;
  return parts;
}

}  // namespace engine::Renderer
