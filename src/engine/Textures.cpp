/*
 * Keeps pictures under their names so that they are made once and drawn many times. Get makes what
 * is missing and either hands it to the graphics card or keeps its pixels. Without a card, InSize,
 * Turned and Mirrored derive copies from those pixels and store them in the same Texture. Uses are
 * stamped with the frame number, which NextFrame has to raise, and ForgetUnseen goes by these
 * stamps when the whole grows too large.
 */
#include "engine/Textures.h"

#include <algorithm>
#include <cmath>
#include <span>
#include <stdexcept>

#include "engine/Stretch.h"

namespace engine {

namespace {

constexpr size_t mostBytes = 40u << 20;  // ten pictures that fill the screen
constexpr int mostHalved = 100'000;      // pixels: a close-up that opens has no time for more

Textures::Pixels Make(int width, int height) {
  Textures::Pixels made(SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_ARGB8888));
  if (!made) throw std::runtime_error(SDL_GetError());
  return made;
}

// The pitch is in bytes and a pixel takes four, hence the division. The pixels must have 32 bits,
// and IsOpaque reads the alpha from the topmost eight.
std::span<Uint32> PixelsOf(SDL_Surface& surface) {
  return {static_cast<Uint32*>(surface.pixels), static_cast<size_t>(surface.pitch) / 4 * surface.h};
}

bool IsOpaque(std::span<const Uint32> pixels) {
  return std::ranges::all_of(pixels, [](Uint32 pixel) { return pixel >> 24 == 255; });
}

}  // namespace

Textures::Texture& Textures::Get(const std::string& name, const std::function<SDL_Surface*()>& make) {
  const auto [place, isNew] = textures.try_emplace(name);
  Texture& texture = place->second;
  // Stamped before anything is made, so that ForgetUnseen further down cannot remove the very
  // texture that is returned.
  texture.lastFrame = frame;
  if (!isNew) return texture;
  Pixels pixels(make());
  // The empty entry stays, so make is not asked again for this name until the entry is forgotten.
  if (!pixels) return texture;
  texture.width = pixels->w;
  texture.height = pixels->h;
  texture.opaque = IsOpaque(PixelsOf(*pixels));
  if (card) {
    texture.onCard.reset(SDL_CreateTextureFromSurface(card, pixels.get()));
    if (!texture.onCard) throw std::runtime_error(SDL_GetError());
    SDL_SetTextureScaleMode(texture.onCard.get(), SDL_ScaleModeLinear);
  } else {
    texture.pixels = std::move(pixels);
  }
  // This is no hard limit: what was used in this frame or the last, or is expected, stays even
  // when it takes more.
  if (Bytes() > mostBytes) ForgetUnseen();
  return texture;
}

bool Textures::Expect(const std::string& name) {
  const auto known = textures.find(name);
  if (known != textures.end()) known->second.isExpected = true;
  return known != textures.end();
}

void Textures::ExpectNothing() {
  for (auto& [name, texture] : textures) texture.isExpected = false;
}

void Textures::ForgetUnseen() {
  // In frame 10, what was last used in frame 9 or 10 stays and what was last used in frame 8 goes.
  std::erase_if(textures,
                [this](const auto& entry) { return entry.second.lastFrame < frame - 1 && !entry.second.isExpected; });
  // A picture that stays may still have mirrored copies that nobody draws any more; they have
  // stamps of their own.
  for (auto& [name, texture] : textures)
    std::erase_if(texture.mirrored, [this](const auto& entry) { return entry.second->lastFrame < frame - 1; });
}

// Thin lines would get lost between the pixels of what is shown much smaller.
const SDL_Surface& Textures::Halved(Texture& texture, int width, int height) {
  const SDL_Surface* from = texture.pixels.get();
  if (texture.width * texture.height > mostHalved) return *from;
  // Halving stops before a side would fall below the wanted one. A picture of 400 by 200 that is
  // wanted in 90 by 45 is halved to 200 by 100 and then to 100 by 50, which is returned. Each step
  // is kept, so other sizes start from the same halves.
  for (size_t i = 0; width * 2 <= from->w && height * 2 <= from->h; ++i) {
    if (i == texture.halves.size()) {
      texture.halves.push_back(Make(from->w / 2, from->h / 2));
      SDL_Surface& half = *texture.halves.back();
      Renderer::Stretch(*from, half, {0, 0, half.w, half.h});
    }
    from = texture.halves[i].get();
  }
  return *from;
}

const SDL_Surface& Textures::InSize(Texture& texture, int width, int height) {
  if (width == texture.width && height == texture.height) return *texture.pixels;
  const SDL_Surface& nearest = Halved(texture, width, height);
  // A new size drops the old copy and starts the count again. While the size changes from frame to
  // frame no exact copy is made, and the caller gets a surface that it still has to stretch.
  if (width != texture.wantedWidth || height != texture.wantedHeight) {
    texture.scaled.reset();
    texture.wantedWidth = width;
    texture.wantedHeight = height;
    texture.wantedSince = frame;
  }
  // Only a size that is asked for again in a later frame is worth a copy of its own.
  if (texture.wantedSince == frame) return nearest;
  if (!texture.scaled) {
    texture.scaled = Make(width, height);
    Renderer::Stretch(nearest, *texture.scaled, {0, 0, width, height});
  }
  return *texture.scaled;
}

// What is turned begins at a whole pixel. The copy has room for every angle around the middle.
SDL_Rect Textures::PlaceOfTurned(const SDL_FRect& place) {
  const int width = static_cast<int>(place.w), height = static_cast<int>(place.h);
  // The diagonal is the widest that a turned picture can get, and 4 pixels are added to it. A
  // place of 30 by 40 at (100, 100) has the diagonal 50, so the copy is 54 wide and high and
  // begins at (88, 93).
  const int side = static_cast<int>(std::hypot(width, height)) + 4;
  return {static_cast<int>(place.x) - (side - width) / 2, static_cast<int>(place.y) - (side - height) / 2, side, side};
}

const SDL_Surface& Textures::Turned(Texture& texture, const SDL_FRect& place, double angle, bool isMirrored) {
  const int width = std::max(1, static_cast<int>(place.w)), height = std::max(1, static_cast<int>(place.h));
  // The position is not compared, so a picture that moves without turning further uses the same
  // copy.
  auto turn = std::ranges::find_if(texture.turns, [&](const Turn& known) {
    return known.width == width && known.height == height && known.angle == angle && known.isMirrored == isMirrored;
  });
  if (turn == texture.turns.end()) {
    // Copies of angles no longer shown go whenever a new one is needed; otherwise a picture that
    // keeps turning would gather one for each angle. This invalidates the iterator, which the
    // insertion below sets anew.
    std::erase_if(texture.turns, [&](const Turn& known) { return known.lastFrame < frame - 1; });
    const SDL_Rect there = PlaceOfTurned(place);
    turn = texture.turns.insert(texture.turns.end(), {width, height, angle, isMirrored, frame, Make(there.w, there.h)});
    Renderer::Turn(*texture.pixels, *turn->pixels, width, height, angle, isMirrored);
  }
  turn->lastFrame = frame;
  return *turn->pixels;
}

Textures::Texture* Textures::Mirrored(Texture& texture, int flip) {
  if (card || !texture.pixels) return nullptr;
  // The copy is a full Texture, so it can have halves, scaled and turned copies of its own. Both
  // flips together are a key of their own too.
  std::unique_ptr<Texture>& mirrored = texture.mirrored[flip];
  if (!mirrored) {
    mirrored = std::make_unique<Texture>();
    mirrored->width = texture.width;
    mirrored->height = texture.height;
    mirrored->opaque = texture.opaque;
    mirrored->pixels = Make(texture.width, texture.height);
    for (int y = 0; y < texture.height; ++y) {
      const Uint32* const row = Renderer::RowOf(*texture.pixels, flip & SDL_FLIP_VERTICAL ? texture.height - 1 - y : y);
      Uint32* const copy = Renderer::RowOf(*mirrored->pixels, y);
      if (flip & SDL_FLIP_HORIZONTAL)
        std::reverse_copy(row, row + texture.width, copy);
      else
        std::copy_n(row, texture.width, copy);
    }
  }
  mirrored->lastFrame = frame;
  return mirrored.get();
}

Textures::Texture Textures::MakeSheet() const {
  Texture sheet;
  const SDL_Rect screen = Renderer::Output::Whole();
  sheet.width = screen.w;
  sheet.height = screen.h;
  if (!card) sheet.pixels = Make(screen.w, screen.h);
  return sheet;
}

// Copies count as well, those of mirrored textures by recursion. What lies on the card is reckoned
// at four bytes a pixel. The factors of type size_t keep the products from being computed as int.
size_t Textures::BytesOf(const Texture& texture) {
  const auto sizeOf = [](const Pixels& pixels) { return pixels ? size_t{1} * pixels->pitch * pixels->h : 0; };
  size_t bytes = sizeOf(texture.pixels) + sizeOf(texture.scaled);
  for (const Pixels& half : texture.halves) bytes += sizeOf(half);
  if (texture.onCard) bytes += size_t{4} * texture.width * texture.height;
  for (const Turn& turn : texture.turns) bytes += sizeOf(turn.pixels);
  for (const auto& [flip, mirrored] : texture.mirrored) bytes += BytesOf(*mirrored);
  return bytes;
}

size_t Textures::Bytes() const {
  size_t bytes = 0;
  for (const auto& [name, texture] : textures) bytes += BytesOf(texture);
  return bytes;
}

}  // namespace engine
