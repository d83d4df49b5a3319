#include "engine/Pictures.h"

#include <SDL_image.h>

#include <fstream>
#include <map>
#include <memory>
#include <set>
#include <stdexcept>

#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Object.h"
#include "engine/Resources.h"

namespace engine::Pictures {

namespace {

struct Free {
  void operator()(SDL_Surface* surface) const { SDL_FreeSurface(surface); }
};
using Surface = std::unique_ptr<SDL_Surface, Free>;

std::map<std::string, Surface, std::less<>>& Made() {
  static std::map<std::string, Surface, std::less<>> made;
  return made;
}

Surface NewSurface(int width, int height) {
  Surface surface(SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_ARGB8888));
  if (!surface) throw std::runtime_error(SDL_GetError());
  return surface;
}

void Complain(const std::string& path, const std::string& what, const Component* shownBy) {
  static std::set<std::string, std::less<>> known;
  if (!known.insert(path).second) return;
  std::string where;
  if (shownBy) where = " (" + std::string(shownBy->GetClass().name) + ".picture at " + shownBy->Owner().Path() + ")";
  Log::Error("picture " + path + " " + what + where);
}

// From the head of a PNG file.
Vector2 ReadSize(const std::string& file) {
  unsigned char head[24] = {};
  std::ifstream(file, std::ios::binary).read(reinterpret_cast<char*>(head), sizeof head);
  if (std::string_view(reinterpret_cast<char*>(head) + 12, 4) != "IHDR") return {};
  const auto number = [&](int at) { return head[at] << 24 | head[at + 1] << 16 | head[at + 2] << 8 | head[at + 3]; };
  return {static_cast<float>(number(16)), static_cast<float>(number(20))};
}

constexpr int standInSize = 64;

SDL_Surface* StandIn() {
  constexpr int field = 16;
  Surface surface = NewSurface(standInSize, standInSize);
  for (int y = 0; y < standInSize; y += field)
    for (int x = 0; x < standInSize; x += field) {
      const SDL_Rect place{x, y, field, field};
      SDL_FillRect(surface.get(), &place, (x + y) / field % 2 ? 0xFFFF00FF : 0xFF000000);
    }
  return surface.release();
}

}  // namespace

Vector2 SizeOf(const std::string& path, const Component* shownBy) {
  static std::map<std::string, Vector2, std::less<>> sizes;
  if (const auto found = sizes.find(path); found != sizes.end()) return found->second;
  if (const auto made = Made().find(path); made != Made().end())
    return {static_cast<float>(made->second->w), static_cast<float>(made->second->h)};
  const std::string file = Resources::Find(path);
  Vector2 size = file.empty() ? Vector2() : ReadSize(file);
  if (size == Vector2()) {
    Complain(path, file.empty() ? "is missing" : "is no PNG file", shownBy);
    size = {standInSize, standInSize};
  }
  return sizes[path] = size;
}

bool Exists(const std::string& path) { return Made().contains(path) || !Resources::Find(path).empty(); }

std::string Make(int width, int height, const std::vector<Color>& pixels) {
  if (width <= 0 || height <= 0 || pixels.size() != static_cast<size_t>(width) * height)
    throw std::invalid_argument("a picture needs a colour for each pixel");
  Surface surface = NewSurface(width, height);
  const auto byte = [](float part) { return static_cast<Uint32>(std::clamp(part, 0.0f, 1.0f) * 255 + 0.5f); };
  for (int y = 0; y < height; ++y) {
    auto* row = reinterpret_cast<Uint32*>(static_cast<char*>(surface->pixels) + y * surface->pitch);
    for (int x = 0; x < width; ++x) {
      const Color& color = pixels[static_cast<size_t>(y) * width + x];
      row[x] = byte(color.a) << 24 | byte(color.r) << 16 | byte(color.g) << 8 | byte(color.b);
    }
  }
  std::string name = "made/" + std::to_string(Made().size());
  Made()[name] = std::move(surface);
  return name;
}

SDL_Surface* Load(const std::string& path, const Component* shownBy) {
  if (const auto made = Made().find(path); made != Made().end()) return SDL_DuplicateSurface(made->second.get());
  const std::string file = Resources::Find(path);
  const Surface read(file.empty() ? nullptr : IMG_Load(file.c_str()));
  SDL_Surface* converted = read ? SDL_ConvertSurfaceFormat(read.get(), SDL_PIXELFORMAT_ARGB8888, 0) : nullptr;
  if (converted) return converted;
  Complain(path, file.empty() ? "is missing" : std::string("cannot be read: ") + IMG_GetError(), shownBy);
  return StandIn();
}

}  // namespace engine::Pictures
