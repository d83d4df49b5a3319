#include "engine/Textures.h"

#include <algorithm>
#include <span>
#include <stdexcept>

namespace engine {

namespace {

constexpr size_t mostBytes = 96u << 20;

size_t SizeOf(const Textures::Texture& texture) { return 4u * texture.width * texture.height; }

std::span<Uint32> PixelsOf(SDL_Surface& surface) {
  return {static_cast<Uint32*>(surface.pixels), static_cast<size_t>(surface.pitch) / 4 * surface.h};
}

bool IsOpaque(SDL_Surface& surface) {
  return std::ranges::all_of(PixelsOf(surface), [](Uint32 pixel) { return pixel >> 24 == 255; });
}

// Unseen pixels take the colour beside them; otherwise turned and scaled pictures would get dark edges.
void SpreadColors(SDL_Surface& surface) {
  const std::span<Uint32> pixels = PixelsOf(surface);
  for (const size_t step : {size_t{1}, static_cast<size_t>(surface.pitch) / 4})
    for (size_t i = step; i + step < pixels.size(); ++i)
      if (pixels[i] == 0) pixels[i] = (pixels[i - step] ? pixels[i - step] : pixels[i + step]) & 0xFFFFFF;
}

}  // namespace

const Textures::Texture& Textures::Get(const std::string& name, const std::function<SDL_Surface*()>& make) {
  const auto [place, isNew] = textures.try_emplace(name);
  Texture& texture = place->second;
  texture.lastFrame = frame;
  if (!isNew) return texture;
  const std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)> surface(make(), SDL_FreeSurface);
  if (!surface) return texture;
  texture.opaque = IsOpaque(*surface);
  if (!texture.opaque) SpreadColors(*surface);
  texture.pixels.reset(SDL_CreateTextureFromSurface(renderer, surface.get()));
  if (!texture.pixels) throw std::runtime_error(SDL_GetError());
  texture.width = surface->w;
  texture.height = surface->h;
  SDL_SetTextureScaleMode(texture.pixels.get(), SDL_ScaleModeLinear);
  bytes += SizeOf(texture);
  if (bytes > mostBytes) MakeRoom();
  return texture;
}

// Drops what the last picture did not need.
void Textures::MakeRoom() {
  std::erase_if(textures, [this](const auto& entry) {
    const bool isOld = entry.second.lastFrame < frame - 1;
    if (isOld) bytes -= SizeOf(entry.second);
    return isOld;
  });
}

}  // namespace engine
