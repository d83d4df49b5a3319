#include "engine/Textures.h"

#include <algorithm>
#include <cmath>
#include <span>
#include <stdexcept>

#include "engine/Stretch.h"

namespace engine {

namespace {

constexpr size_t mostBytes = 40u << 20;  // ten pictures that fill the screen

size_t SizeOf(SDL_Texture* texture) {
  int width = 0, height = 0;
  if (texture) SDL_QueryTexture(texture, nullptr, nullptr, &width, &height);
  return size_t{4} * width * height;
}

std::span<Uint32> PixelsOf(SDL_Surface& surface) {
  return {static_cast<Uint32*>(surface.pixels), static_cast<size_t>(surface.pitch) / 4 * surface.h};
}

bool IsOpaque(std::span<const Uint32> pixels) {
  return std::ranges::all_of(pixels, [](Uint32 pixel) { return pixel >> 24 == 255; });
}

void FindFullRows(SDL_Surface& surface, Textures::Texture& texture) {
  const size_t row = static_cast<size_t>(surface.pitch) / 4;
  for (int begin = 0, y = 0; y < surface.h; ++y) {
    if (!IsOpaque(PixelsOf(surface).subspan(y * row, surface.w)))
      begin = y + 1;
    else if (y + 1 - begin > texture.fullRows.end - texture.fullRows.begin)
      texture.fullRows = {begin, y + 1};
  }
}

// Unseen pixels take the colour beside them; otherwise turned and scaled pictures would get dark edges.
void SpreadColors(SDL_Surface& surface) {
  const std::span<Uint32> pixels = PixelsOf(surface);
  for (const size_t step : {size_t{1}, static_cast<size_t>(surface.pitch) / 4})
    for (size_t i = step; i + step < pixels.size(); ++i)
      if (pixels[i] == 0) pixels[i] = (pixels[i - step] ? pixels[i - step] : pixels[i + step]) & 0xFFFFFF;
}

}  // namespace

Textures::Textures(SDL_Renderer* renderer) : renderer(renderer) {
  SDL_RendererInfo info{};
  SDL_GetRendererInfo(renderer, &info);
  isCard = !(info.flags & SDL_RENDERER_SOFTWARE);
  if (isCard) return;
  const SDL_Rect screen = Renderer::Output::Whole();
  moving.reset(Make(screen.w * 5 / 4, screen.h * 5 / 4));  // a room grows behind what opens
}

SDL_Texture* Textures::Make(int width, int height) const {
  return SDL_CreateTexture(renderer, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_TARGET, width, height);
}

Textures::Texture Textures::MakeSheet() const {
  Texture sheet;
  const SDL_Rect screen = Renderer::Output::Whole();
  sheet.width = screen.w;
  sheet.height = screen.h;
  if (!isCard) sheet.pixels.reset(Make(screen.w, screen.h));
  if (sheet.pixels) SDL_SetTextureScaleMode(sheet.pixels.get(), SDL_ScaleModeLinear);
  return sheet;
}

Textures::Texture& Textures::Get(const std::string& name, const std::function<SDL_Surface*()>& make) {
  const auto [place, isNew] = textures.try_emplace(name);
  Texture& texture = place->second;
  texture.lastFrame = frame;
  if (!isNew) return texture;
  const Renderer::Owned<SDL_Surface, SDL_FreeSurface> surface(make());
  if (!surface) return texture;
  texture.opaque = IsOpaque(PixelsOf(*surface));
  if (!texture.opaque) FindFullRows(*surface, texture);
  if (!texture.opaque) SpreadColors(*surface);
  texture.pixels.reset(SDL_CreateTextureFromSurface(renderer, surface.get()));
  if (!texture.pixels) throw std::runtime_error(SDL_GetError());
  texture.width = surface->w;
  texture.height = surface->h;
  SDL_SetTextureScaleMode(texture.pixels.get(), SDL_ScaleModeLinear);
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
  std::erase_if(textures,
                [this](const auto& entry) { return entry.second.lastFrame < frame - 1 && !entry.second.isExpected; });
  for (auto& [name, texture] : textures)
    std::erase_if(texture.mirrored, [this](const auto& entry) { return entry.second->lastFrame < frame - 1; });
}

Textures::Scaled Textures::InSize(Texture& texture, int width, int height) {
  SDL_Texture* const whole = texture.pixels.get();
  const SDL_Rect all{0, 0, width, height};
  if (isCard || (width == texture.width && height == texture.height))
    return {whole, {0, 0, texture.width, texture.height}};
  const bool isSame = width == texture.wantedWidth && height == texture.wantedHeight;
  if (!isSame) {
    texture.scaled.reset();
    texture.wantedWidth = width;
    texture.wantedHeight = height;
    texture.wantedSince = frame;
  }
  if (texture.scaled) return {texture.scaled.get(), all};
  // Fresh memory costs more than scaling: what flies in takes none.
  if (texture.wantedSince == frame && FitsMoving(width, height)) {
    Scale(texture, moving.get(), width, height);
    return {moving.get(), all};
  }
  texture.scaled.reset(Make(width, height));
  if (!texture.scaled) return {whole, {0, 0, texture.width, texture.height}};
  Scale(texture, texture.scaled.get(), width, height);
  return {texture.scaled.get(), all};
}

// SDL places what it turns at whole pixels. The copy has room for every angle around the middle.
SDL_Rect Textures::PlaceOfTurned(const SDL_FRect& place) {
  const int width = static_cast<int>(place.w), height = static_cast<int>(place.h);
  const int side = static_cast<int>(std::hypot(width, height)) + 4;
  return {static_cast<int>(place.x) - (side - width) / 2, static_cast<int>(place.y) - (side - height) / 2, side, side};
}

Textures::Scaled Textures::Turned(Texture& texture, const SDL_FRect& place, double angle, SDL_RendererFlip flip) {
  const int width = static_cast<int>(place.w), height = static_cast<int>(place.h);
  const SDL_Rect there = PlaceOfTurned(place), all{0, 0, there.w, there.h};
  if (isCard || width <= 0 || height <= 0 || !FitsMoving(there.w, there.h) || !Read(texture)) return {nullptr, all};
  auto turn = std::ranges::find_if(texture.turns, [&](const Turn& known) {
    return known.width == width && known.height == height && known.angle == angle && known.flip == flip;
  });
  if (turn == texture.turns.end()) {
    std::erase_if(texture.turns, [&](const Turn& known) { return known.lastFrame < frame - 1; });
    turn = texture.turns.insert(texture.turns.end(), {width, height, angle, flip, frame, frame, nullptr});
  }
  turn->lastFrame = frame;
  if (turn->pixels) return {turn->pixels.get(), all};
  // Only what keeps its angle gets memory of its own.
  if (turn->wantedSince != frame) turn->pixels.reset(Make(there.w, there.h));
  SDL_Texture* const into = turn->pixels ? turn->pixels.get() : moving.get();
  const Renderer::Owned<SDL_Surface, SDL_FreeSurface> turned(
      SDL_CreateRGBSurfaceWithFormat(0, there.w, there.h, 32, SDL_PIXELFORMAT_ARGB8888));
  if (!turned) return {nullptr, all};
  Renderer::Turn(*texture.readable, *turned, width, height, angle, flip & SDL_FLIP_VERTICAL);
  SDL_UpdateTexture(into, &all, turned->pixels, turned->pitch);
  return {into, all};
}

bool Textures::FitsMoving(int width, int height) const {
  int mostWidth = 0, mostHeight = 0;
  if (moving) SDL_QueryTexture(moving.get(), nullptr, nullptr, &mostWidth, &mostHeight);
  return width <= mostWidth && height <= mostHeight;
}

// SDL gives back only what is drawn.
bool Textures::Read(Texture& texture) {
  if (texture.readable) return true;
  const SDL_Rect all{0, 0, texture.width, texture.height};
  if (!FitsMoving(all.w, all.h)) return false;
  texture.readable.reset(SDL_CreateRGBSurfaceWithFormat(0, all.w, all.h, 32, SDL_PIXELFORMAT_ARGB8888));
  if (!texture.readable) return false;
  SDL_Surface& pixels = *texture.readable;
  BeginCopy(texture, moving.get());
  SDL_RenderCopy(renderer, texture.pixels.get(), nullptr, &all);
  const bool isRead = SDL_RenderReadPixels(renderer, &all, pixels.format->format, pixels.pixels, pixels.pitch) == 0;
  EndCopy();
  if (!isRead) texture.readable.reset();
  return isRead;
}

Textures::Texture* Textures::Mirrored(Texture& texture, int flip) {
  if (isCard || !texture.pixels) return nullptr;
  std::unique_ptr<Texture>& mirrored = texture.mirrored[flip];
  if (!mirrored) {
    mirrored = std::make_unique<Texture>();
    mirrored->width = texture.width;
    mirrored->height = texture.height;
    mirrored->opaque = texture.opaque;
    mirrored->fullRows = texture.fullRows;
    if (flip & SDL_FLIP_VERTICAL)
      mirrored->fullRows = {texture.height - texture.fullRows.end, texture.height - texture.fullRows.begin};
    mirrored->pixels.reset(Make(texture.width, texture.height));
    if (!mirrored->pixels) throw std::runtime_error(SDL_GetError());
    SDL_SetTextureScaleMode(mirrored->pixels.get(), SDL_ScaleModeLinear);
    BeginCopy(texture, mirrored->pixels.get());
    SDL_RenderCopyEx(renderer, texture.pixels.get(), nullptr, nullptr, 0, nullptr, static_cast<SDL_RendererFlip>(flip));
    EndCopy();
  }
  mirrored->lastFrame = frame;
  return mirrored.get();
}

void Textures::BeginCopy(Texture& texture, SDL_Texture* into) {
  SDL_Texture* const whole = texture.pixels.get();
  SDL_SetTextureBlendMode(whole, SDL_BLENDMODE_NONE);
  SDL_SetTextureColorMod(whole, 255, 255, 255);
  SDL_SetTextureAlphaMod(whole, 255);
  drawnBefore = SDL_GetRenderTarget(renderer);
  SDL_SetRenderTarget(renderer, into);
}

void Textures::Scale(Texture& texture, SDL_Texture* into, int width, int height) {
  BeginCopy(texture, into);
  const SDL_Rect place{0, 0, width, height};
  SDL_RenderCopy(renderer, texture.pixels.get(), nullptr, &place);
  EndCopy();
}

size_t Textures::BytesOf(const Texture& texture) {
  size_t bytes = SizeOf(texture.pixels.get()) + SizeOf(texture.scaled.get());
  for (const Turn& turn : texture.turns) bytes += SizeOf(turn.pixels.get());
  if (texture.readable) bytes += SizeOf(texture.pixels.get());
  for (const auto& [flip, mirrored] : texture.mirrored) bytes += BytesOf(*mirrored);
  return bytes;
}

size_t Textures::Bytes() const {
  size_t bytes = 0;
  for (const auto& [name, texture] : textures) bytes += BytesOf(texture);
  return bytes;
}

}  // namespace engine
