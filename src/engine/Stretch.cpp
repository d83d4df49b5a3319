/*
 * Resizes and turns pictures of 32 bits a pixel by mixing neighbouring pixels with shares of 256.
 * Stretch takes row after row from StretchedRows, which finds the neighbours of the columns once
 * and those of a row on demand. Turn walks over the target and looks up where each pixel comes
 * from, mixing four neighbours. StretchInside mixes nothing and copies the nearest pixels, so that
 * borders stay sharp.
 */
#include "engine/Stretch.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>
#include <span>
#include <stdexcept>
#include <vector>

namespace engine::Renderer {

namespace {

// The two neighbours that a pixel lies between, and the share of the second one of 256.
struct Between {
  int first, second;
  Uint32 share;
};

// Works with pixel centres, in 256ths of a source pixel. From 4 pixels to 8, place 3 gives 448 -
// 128 = 320: neighbours 1 and 2, with a share of 64 for the second. Before the first centre the
// value is negative and becomes 0; at the far end both neighbours are the last pixel.
Between Find(int place, int from, int to) {
  const Sint64 middle = (2 * Sint64{place} + 1) * from * 128 / to - 128;
  const int first = static_cast<int>(std::max<Sint64>(middle, 0) / 256);
  return {std::min(first, from - 1), std::min(first + 1, from - 1),
          static_cast<Uint32>(std::max<Sint64>(middle, 0) % 256)};
}

// Handles two channels in one multiplication. The weights add up to 256, so a channel reaches at
// most 255 * 256 = 65280 and never spills into the one above it.
Uint32 Mix(Uint32 a, Uint32 b, Uint32 share) {
  constexpr Uint32 odd = 0xFF00FF;
  const Uint32 low = ((a & odd) * (256 - share) + (b & odd) * share) >> 8 & odd;
  const Uint32 high = ((a >> 8 & odd) * (256 - share) + (b >> 8 & odd) * share) & ~odd;
  return low | high;
}

// The same for many pixels, byte by byte: the compiler handles sixteen at once.
template <class Share>
void Mix(const Uint32* a, const Uint32* b, Share shareOf, Uint32* mixed, size_t pixels) {
  const auto *first = reinterpret_cast<const Uint8*>(a), *second = reinterpret_cast<const Uint8*>(b);
  auto* const bytes = reinterpret_cast<Uint8*>(mixed);
  for (size_t i = 0; i < 4 * pixels; ++i) {
    const Uint16 share = shareOf(i), rest = 256 - share;
    // The sum is at most 65280 too, so 16 bits are enough; the casts undo the promotion to int.
    bytes[i] = static_cast<Uint16>(static_cast<Uint16>(first[i] * rest) + static_cast<Uint16>(second[i] * share)) >> 8;
  }
}

}  // namespace

// Changes only pixels that are 0 as a whole, and leaves their alpha 0. The first pass looks left
// and right, the second up and down. As a filled pixel serves as the source of the next, a colour
// runs on to the right and downwards, but only one pixel the other way.
void SpreadColors(SDL_Surface& picture) {
  const size_t width = static_cast<size_t>(picture.pitch) / 4;
  const std::span<Uint32> pixels(RowOf(picture, 0), width * picture.h);
  const size_t first = std::ranges::find(pixels, 0u) - pixels.begin();
  for (const size_t step : {size_t{1}, width})
    for (size_t i = std::max(first, step); i + step < pixels.size(); ++i)
      if (pixels[i] == 0) pixels[i] = (pixels[i - step] ? pixels[i - step] : pixels[i + step]) & 0xFFFFFF;
}

StretchedRows::StretchedRows(const SDL_Surface& from, int width, int height, int begin, int end)
    : from(from), height(height), mixed(from.w), left(end - begin), right(end - begin), row(end - begin) {
  for (int x = begin; x < end; ++x) {
    const Between near = Find(x, from.w, width);
    columns.push_back({near.first, near.second});
    // Four times, since Mix asks for a share by byte and not by pixel.
    shares.insert(shares.end(), 4, static_cast<Uint16>(near.share));
  }
}

// Mixes the two source rows first, only between the outermost columns needed, and then the left
// and right neighbours within the result. The range must not be empty, because the first and last
// column are read.
const Uint32* StretchedRows::operator[](int y) {
  const Between near = Find(y, from.h, height);
  const int begin = columns.front().left, end = columns.back().right + 1;
  Mix(
      RowOf(from, near.first) + begin, RowOf(from, near.second) + begin,
      [share = static_cast<Uint16>(near.share)](size_t) { return share; }, &mixed[begin], end - begin);
  // Laid out side by side, the neighbours can go through the same bytewise Mix.
  for (size_t x = 0; x < columns.size(); ++x) {
    left[x] = mixed[columns[x].left];
    right[x] = mixed[columns[x].right];
  }
  Mix(
      left.data(), right.data(), [all = shares.data()](size_t i) { return all[i]; }, row.data(), row.size());
  return row.data();
}

// Widens the part by a pixel on each side, because mixing carries its colours that far. From width
// 100 to 200, a part at 10 with width 5 covers columns 18 to 32. What lies outside the picture is
// cut off.
SDL_Rect Stretched(const SDL_Rect& part, const SDL_Surface& from, const SDL_Surface& to) {
  const int left = (part.x - 1) * to.w / from.w, top = (part.y - 1) * to.h / from.h;
  const int right = (part.x + part.w + 1) * to.w / from.w + 1, bottom = (part.y + part.h + 1) * to.h / from.h + 1;
  const SDL_Rect place{left, top, right - left, bottom - top}, whole{0, 0, to.w, to.h};
  SDL_Rect inside{};
  SDL_IntersectRect(&place, &whole, &inside);
  return inside;
}

void Stretch(const SDL_Surface& from, SDL_Surface& to, const SDL_Rect& part) {
  if (SDL_RectEmpty(&part)) return;
  StretchedRows rows(from, to.w, to.h, part.x, part.x + part.w);
  for (int y = part.y; y < part.y + part.h; ++y) std::copy_n(rows[y], part.w, RowOf(to, y) + part.x);
}

void Turn(const SDL_Surface& from, SDL_Surface& to, int width, int height, double angle, bool isUpsideDown) {
  constexpr int one = 1 << 16;  // a pixel of the first picture
  const double across = static_cast<double>(from.w) / width, down = (isUpsideDown ? -1.0 : 1.0) * from.h / height;
  const double cosine = std::cos(angle * std::numbers::pi / 180), sine = std::sin(angle * std::numbers::pi / 180);
  // The first halving is in whole numbers, so the unturned picture starts on a whole pixel: width
  // 8 in 11 starts at 1 and has its middle at 5.
  const double middleX = (to.w - width) / 2 + width / 2.0, middleY = (to.h - height) / 2 + height / 2.0;
  // One pixel to the right always moves the source position by the same amount, so the inner loop
  // only adds. Each row starts from exact values again, which keeps rounding errors from piling
  // up.
  const int stepX = static_cast<int>(std::lround(cosine * across * one));
  const int stepY = static_cast<int>(std::lround(-sine * down * one));
  // Beyond the edge lies the same colour, unseen.
  const auto pixelAt = [&](int x, int y) {
    const bool isInside = x >= 0 && y >= 0 && x < from.w && y < from.h;
    return RowOf(from, std::clamp(y, 0, from.h - 1))[std::clamp(x, 0, from.w - 1)] & (isInside ? 0xFFFFFFFF : 0xFFFFFF);
  };
  for (int row = 0; row < to.h; ++row) {
    const double left = 0.5 - middleX, above = row + 0.5 - middleY;
    int x = static_cast<int>(std::lround(((left * cosine + above * sine) * across + from.w / 2.0 - 0.5) * one));
    int y = static_cast<int>(std::lround(((above * cosine - left * sine) * down + from.h / 2.0 - 0.5) * one));
    Uint32* const pixels = RowOf(to, row);
    for (int i = 0; i < to.w; ++i, x += stepX, y += stepY) {
      // The shift rounds down, also below zero: -0.5 gives -1, whose right or lower neighbour is
      // still in the picture.
      const int firstX = x >> 16, firstY = y >> 16;
      pixels[i] = 0;
      if (firstX < -1 || firstY < -1 || firstX >= from.w || firstY >= from.h) continue;
      std::array<Uint32, 4> near;
      // Reads directly where all four neighbours exist; only the border needs the slower pixelAt.
      if (firstX >= 0 && firstY >= 0 && firstX < from.w - 1 && firstY < from.h - 1) {
        const Uint32 *const upper = RowOf(from, firstY) + firstX, *const lower = RowOf(from, firstY + 1) + firstX;
        near = {upper[0], upper[1], lower[0], lower[1]};
      } else {
        near = {pixelAt(firstX, firstY), pixelAt(firstX + 1, firstY), pixelAt(firstX, firstY + 1),
                pixelAt(firstX + 1, firstY + 1)};
      }
      if ((near[0] | near[1] | near[2] | near[3]) >> 24 == 0) continue;
      const Uint32 shareX = x >> 8 & 255, shareY = y >> 8 & 255;
      pixels[i] = Mix(Mix(near[0], near[1], shareX), Mix(near[2], near[3], shareX), shareY);
    }
  }
}

SDL_Surface* StretchInside(const SDL_Surface& from, int edge, int width, int height) {
  SDL_Surface* const to = SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, from.format->format);
  if (!to) throw std::runtime_error(SDL_GetError());
  // With edge 10, from 50 to 100, place 5 stays 5, place 95 reads 45, and place 55 reads 10 + 45 *
  // 30 / 80 = 26. If the new size is less than two edges, each side gets half of it.
  const auto source = [edge](int place, int before, int now) {
    if (place < std::min(edge, now / 2)) return place;
    if (place >= now - std::min(edge, now / 2)) return before - now + place;
    return edge + (place - edge) * (before - 2 * edge) / (now - 2 * edge);
  };
  for (int y = 0; y < height; ++y) {
    const Uint32* const row = RowOf(from, source(y, from.h, height));
    Uint32* const pixels = RowOf(*to, y);
    for (int x = 0; x < width; ++x) pixels[x] = row[source(x, from.w, width)];
  }
  // The caller owns the new surface and has to free it.
  return to;
}

}  // namespace engine::Renderer
