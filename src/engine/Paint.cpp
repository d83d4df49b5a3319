/*
 * Lays colours and pictures over a surface row by row, with arithmetic on single bytes. Draw cuts
 * the place down to the wanted part, takes rows from the picture or its stretched form, multiplies
 * them by the colour if that isn't white, and then copies or mixes them. Fill shares the mixing.
 * Pixels must have 32 bits with the opacity in the highest eight, and neither function clips to
 * the surface, so the caller has to.
 */
#include "engine/Paint.h"

#include <algorithm>
#include <array>
#include <optional>
#include <vector>

#include "engine/Stretch.h"

namespace engine::Paint {

namespace {

constexpr Uint32 full = 255, opacity = full << 24, white = ~0u;

// Puts one byte into all four places: 0x80 becomes 0x80808080.
Uint32 FourTimes(Uint32 byte) {
  byte |= byte << 8;
  return byte | byte << 16;
}

// A product of two bytes as a share of 255.
Uint8 Share(Uint16 product) {
  // Divides by 255 with rounding, without a division: 255 * 128 = 32640 gives 32768, then 32896 >>
  // 8 = 128. Even 255 * 255 stays within 16 bits.
  product += 128;
  return static_cast<Uint16>(product + (product >> 8)) >> 8;
}

// What lies above has its share of each byte. All go byte by byte: the compiler handles sixteen at once.
void Mix(const Uint32* above, const Uint32* shares, Uint32* below, int count) {
  const auto *first = reinterpret_cast<const Uint8*>(above), *part = reinterpret_cast<const Uint8*>(shares);
  auto* const mixed = reinterpret_cast<Uint8*>(below);
  // The two shares add up to 255, so the sum of both products is at most 255 * 255 and fits into
  // 16 bits.
  for (int i = 0; i < 4 * count; ++i)
    mixed[i] = Share(static_cast<Uint16>(static_cast<Uint16>(first[i] * part[i]) +
                                         static_cast<Uint16>(mixed[i] * static_cast<Uint8>(full - part[i]))));
}

void Multiply(const Uint32* pixels, const Uint32* colors, Uint32* products, int count) {
  const auto *first = reinterpret_cast<const Uint8*>(pixels), *second = reinterpret_cast<const Uint8*>(colors);
  auto* const product = reinterpret_cast<Uint8*>(products);
  for (int i = 0; i < 4 * count; ++i) product[i] = Share(static_cast<Uint16>(first[i] * second[i]));
}

// Most pictures are empty here and opaque there, and only a few pixels between have to be mixed.
template <int count>
void Lay(const Uint32* above, Uint32* below) {
  Uint32 all = white, any = 0;
  for (int i = 0; i < count; ++i) {
    all &= above[i];
    any |= above[i];
  }
  // The opacity is the highest byte, so this holds only if it is 255 in all the pixels. If it is 0
  // in all of them, what lies below stays untouched.
  if (all >= opacity) {
    std::copy_n(above, count, below);
  } else if (any >> 24 != 0) {
    std::array<Uint32, count> opaque, shares;
    for (int i = 0; i < count; ++i) {
      // With 255 as the upper opacity, the opacities add up rightly: half opaque over opaque gives
      // (255 * 128 + 255 * 127) / 255 = 255.
      opaque[i] = above[i] | opacity;
      shares[i] = FourTimes(above[i] >> 24);
    }
    Mix(opaque.data(), shares.data(), below, count);
  }
}

void Lay(const Uint32* above, Uint32* below, int count) {
  constexpr int atOnce = 16;
  int i = 0;
  // Of 40 pixels, 32 go in two blocks and the last 8 singly.
  for (; i + atOnce <= count; i += atOnce) Lay<atOnce>(above + i, below + i);
  for (; i < count; ++i) Lay<1>(above + i, below + i);
}

}  // namespace

void Fill(SDL_Surface& to, const SDL_Rect& part, Uint32 color) {
  const std::vector<Uint32> opaque(part.w, color | opacity), shares(part.w, FourTimes(color >> 24));
  for (int y = part.y; y < part.y + part.h; ++y) {
    Uint32* const row = Renderer::RowOf(to, y) + part.x;
    if (color >= opacity)
      std::fill_n(row, part.w, color);
    else
      Mix(opaque.data(), shares.data(), row, part.w);
  }
}

void Draw(const SDL_Surface& picture, SDL_Surface& to, const SDL_Rect& place, const SDL_Rect& wanted, Uint32 color,
          bool isOpaque) {
  SDL_Rect part{};
  if (!SDL_IntersectRect(&place, &wanted, &part)) return;
  const int left = part.x - place.x;
  std::optional<Renderer::StretchedRows> stretched;
  // Only the visible columns are stretched: a place that begins 100 pixels left of the wanted part
  // starts at column 100.
  if (place.w != picture.w || place.h != picture.h) stretched.emplace(picture, place.w, place.h, left, left + part.w);
  // Multiplying by white changes nothing, so the empty vector marks that this step is left out.
  std::vector<Uint32> coloured(color == white ? 0 : part.w);
  const std::vector<Uint32> colors(coloured.size(), color);
  for (int y = part.y; y < part.y + part.h; ++y) {
    const Uint32* row = stretched ? (*stretched)[y - place.y] : Renderer::RowOf(picture, y - place.y) + left;
    if (!coloured.empty()) {
      Multiply(row, colors.data(), coloured.data(), part.w);
      row = coloured.data();
    }
    if (isOpaque)
      std::copy_n(row, part.w, Renderer::RowOf(to, y) + part.x);
    else
      Lay(row, Renderer::RowOf(to, y) + part.x, part.w);
  }
}

}  // namespace engine::Paint
