#include "engine/Stretch.h"

#include <algorithm>
#include <stdexcept>
#include <vector>

namespace engine::Renderer {

namespace {

// The two neighbours that a pixel lies between, and the share of the second one of 256.
struct Between {
  int first, second;
  Uint32 share;
};

Between Find(int place, int from, int to) {
  const Sint64 middle = (2 * Sint64{place} + 1) * from * 128 / to - 128;
  const int first = static_cast<int>(std::max<Sint64>(middle, 0) / 256);
  return {std::min(first, from - 1), std::min(first + 1, from - 1),
          static_cast<Uint32>(std::max<Sint64>(middle, 0) % 256)};
}

Uint32 Mix(Uint32 a, Uint32 b, Uint32 share) {
  constexpr Uint32 odd = 0xFF00FF;
  const Uint32 low = ((a & odd) * (256 - share) + (b & odd) * share) >> 8 & odd;
  const Uint32 high = ((a >> 8 & odd) * (256 - share) + (b >> 8 & odd) * share) & ~odd;
  return low | high;
}

Uint32* Row(const SDL_Surface& surface, int y) {
  return reinterpret_cast<Uint32*>(static_cast<char*>(surface.pixels) + static_cast<ptrdiff_t>(y) * surface.pitch);
}

}  // namespace

SDL_Rect Stretched(const SDL_Rect& part, const SDL_Surface& from, const SDL_Surface& to) {
  const int left = (part.x - 1) * to.w / from.w, top = (part.y - 1) * to.h / from.h;
  const int right = (part.x + part.w + 1) * to.w / from.w + 1, bottom = (part.y + part.h + 1) * to.h / from.h + 1;
  const SDL_Rect place{left, top, right - left, bottom - top}, whole{0, 0, to.w, to.h};
  SDL_Rect inside{};
  SDL_IntersectRect(&place, &whole, &inside);
  return inside;
}

void Stretch(const SDL_Surface& from, SDL_Surface& to, const SDL_Rect& part) {
  std::vector<Between> columns;
  for (int x = part.x; x < part.x + part.w; ++x) columns.push_back(Find(x, from.w, to.w));
  if (columns.empty()) return;
  std::vector<Uint32> mixed(from.w);
  for (int y = part.y; y < part.y + part.h; ++y) {
    const Between rows = Find(y, from.h, to.h);
    const Uint32 *above = Row(from, rows.first), *below = Row(from, rows.second);
    for (int x = columns.front().first; x <= columns.back().second; ++x) mixed[x] = Mix(above[x], below[x], rows.share);
    Uint32* pixel = Row(to, y) + part.x;
    for (const Between& column : columns) *pixel++ = Mix(mixed[column.first], mixed[column.second], column.share);
  }
}

SDL_Surface* StretchInside(const SDL_Surface& from, int edge, int width, int height) {
  SDL_Surface* const to = SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, from.format->format);
  if (!to) throw std::runtime_error(SDL_GetError());
  const auto source = [edge](int place, int before, int now) {
    if (place < std::min(edge, now / 2)) return place;
    if (place >= now - std::min(edge, now / 2)) return before - now + place;
    return edge + (place - edge) * (before - 2 * edge) / (now - 2 * edge);
  };
  for (int y = 0; y < height; ++y) {
    const Uint32* const row = Row(from, source(y, from.h, height));
    Uint32* const pixels = Row(*to, y);
    for (int x = 0; x < width; ++x) pixels[x] = row[source(x, from.w, width)];
  }
  return to;
}

}  // namespace engine::Renderer
