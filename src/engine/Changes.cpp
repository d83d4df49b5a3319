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

// What is left of a part around a place in it.
std::vector<SDL_Rect> Around(const SDL_Rect& part, const SDL_Rect& place) {
  const int right = place.x + place.w, low = place.y + place.h;
  std::vector<SDL_Rect> left{{part.x, part.y, part.w, place.y - part.y},
                             {part.x, place.y, place.x - part.x, place.h},
                             {right, place.y, part.x + part.w - right, place.h},
                             {part.x, low, part.w, part.y + part.h - low}};
  std::erase_if(left, [](const SDL_Rect& strip) { return SDL_RectEmpty(&strip); });
  return left;
}

SDL_Rect Common(const SDL_Rect& a, const SDL_Rect& b) {
  SDL_Rect both{};
  return SDL_IntersectRect(&a, &b, &both) ? both : SDL_Rect{};
}

}  // namespace

std::vector<SDL_Rect> ChangedParts(const std::vector<Shape>& before, const std::vector<Shape>& now,
                                   const std::vector<SDL_Rect>& known) {
  std::vector<SDL_Rect> parts;
  for (const SDL_Rect& part : known) Add(parts, part);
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

std::vector<SDL_Rect> SplitAtCovers(const std::vector<SDL_Rect>& parts, const std::vector<Shape>& shapes) {
  std::vector<SDL_Rect> apart;
  for (SDL_Rect part : parts) {
    const auto meets = [&](const SDL_Rect& other) { return SDL_HasIntersection(&part, &other); };
    for (auto other = apart.begin(); (other = std::ranges::find_if(apart, meets)) != apart.end(); apart.erase(other))
      SDL_UnionRect(&part, &*other, &part);
    apart.push_back(part);
  }
  std::vector<SDL_Rect> split;
  for (const SDL_Rect& part : apart) {
    SDL_Rect cover{};
    for (const Shape& shape : shapes) {
      if (shape.Hides(part)) break;
      const SDL_Rect common = Common(shape.Visible(), part);
      if (SizeOf(common) > SizeOf(cover) && shape.Hides(common)) cover = common;
    }
    std::vector<SDL_Rect> pieces{part};
    if (SizeOf(cover) > SizeOf(part) / 8) {
      pieces = Around(part, cover);
      pieces.push_back(cover);
    }
    // What is cut out of a picture must not be cut once more.
    const bool isCut = std::ranges::any_of(shapes, [&](const Shape& shape) {
      const auto holdsPiece = [&](const SDL_Rect& piece) {
        const SDL_Rect visible = shape.Visible(), common = Common(visible, piece);
        return !SDL_RectEmpty(&common) && !SDL_RectEquals(&common, &visible);
      };
      return !shape.corners.empty() && std::ranges::any_of(pieces, holdsPiece);
    });
    if (isCut) pieces = {part};
    split.insert(split.end(), pieces.begin(), pieces.end());
  }
  return split;
}

}  // namespace engine::Renderer
