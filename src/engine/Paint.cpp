#include "engine/Paint.h"

#include <algorithm>
#include <optional>
#include <vector>

#include "engine/Stretch.h"

namespace engine::Paint {

namespace {

constexpr Uint32 full = 255, opacity = full << 24, white = ~0u;

// The sum of both, each multiplied by its share of 255.
Uint32 Mix(Uint32 below, Uint32 above, Uint32 share) {
  constexpr Uint32 odd = 0xFF00FF, half = 0x800080;
  Uint32 low = (above & odd) * share + (below & odd) * (full - share) + half;
  Uint32 high = (above >> 8 & odd) * share + (below >> 8 & odd) * (full - share) + half;
  low = (low + (low >> 8 & odd)) >> 8 & odd;
  high = (high + (high >> 8 & odd)) & ~odd;
  return low | high;
}

Uint32 Multiply(Uint32 a, Uint32 b) {
  Uint32 product = 0;
  for (int bits = 0; bits < 32; bits += 8) {
    const Uint32 part = (a >> bits & full) * (b >> bits & full) + 128;
    product |= (part + (part >> 8)) >> 8 << bits;
  }
  return product;
}

// Most pictures are empty here and opaque there, and only a few pixels between have to be mixed.
void Lay(const Uint32* above, Uint32* below, int count) {
  constexpr int atOnce = 16;
  for (int begin = 0; begin < count; begin += atOnce) {
    const int end = std::min(begin + atOnce, count);
    Uint32 all = white, any = 0;
    for (int i = begin; i < end; ++i) {
      all &= above[i];
      any |= above[i];
    }
    if (all >= opacity)
      std::copy(above + begin, above + end, below + begin);
    else if (any >> 24 != 0)
      for (int i = begin; i < end; ++i) below[i] = Mix(below[i], above[i] | opacity, above[i] >> 24);
  }
}

}  // namespace

void Fill(SDL_Surface& to, const SDL_Rect& part, Uint32 color) {
  for (int y = part.y; y < part.y + part.h; ++y) {
    Uint32* const row = Renderer::RowOf(to, y) + part.x;
    if (color >= opacity)
      std::fill_n(row, part.w, color);
    else
      for (int x = 0; x < part.w; ++x) row[x] = Mix(row[x], color | opacity, color >> 24);
  }
}

void Draw(const SDL_Surface& picture, SDL_Surface& to, const SDL_Rect& place, const SDL_Rect& wanted, Uint32 color,
          bool isOpaque) {
  SDL_Rect part{};
  if (!SDL_IntersectRect(&place, &wanted, &part)) return;
  const int left = part.x - place.x;
  std::optional<Renderer::StretchedRows> stretched;
  if (place.w != picture.w || place.h != picture.h) stretched.emplace(picture, place.w, place.h, left, left + part.w);
  std::vector<Uint32> coloured(color == white ? 0 : part.w);
  for (int y = part.y; y < part.y + part.h; ++y) {
    const Uint32* row = stretched ? (*stretched)[y - place.y] : Renderer::RowOf(picture, y - place.y) + left;
    if (!coloured.empty()) {
      std::transform(row, row + part.w, coloured.begin(), [color](Uint32 pixel) { return Multiply(pixel, color); });
      row = coloured.data();
    }
    if (isOpaque)
      std::copy_n(row, part.w, Renderer::RowOf(to, y) + part.x);
    else
      Lay(row, Renderer::RowOf(to, y) + part.x, part.w);
  }
}

}  // namespace engine::Paint
