#include "engine/Pictures.h"

#include <SDL_image.h>
#include <webp/decode.h>

#include <map>
#include <memory>
#include <optional>
#include <set>
#include <stdexcept>

#include "engine/Cipher.h"
#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Object.h"
#include "engine/Renderer.h"
#include "engine/Resources.h"
#include "engine/Stretch.h"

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

// Kept packed, so each Read decodes it anew.
struct ReceivedPicture {
  std::string bytes;
  Vector2 size;
};
std::map<std::string, ReceivedPicture, std::less<>>& Received() {
  static std::map<std::string, ReceivedPicture, std::less<>> received;
  return received;
}

Surface NewSurface(int width, int height) {
  Surface surface(SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_ARGB8888));
  if (!surface) throw std::runtime_error(SDL_GetError());
  return surface;
}

// One path is logged once, whatever goes wrong with it later and whoever shows it.
void Complain(const std::string& path, const std::string& what, const Component* shownBy) {
  static std::set<std::string, std::less<>> known;
  if (!known.insert(path).second) return;
  std::string where;
  if (shownBy) where = " (" + std::string(shownBy->GetClass().name) + ".picture at " + shownBy->Owner().Path() + ")";
  Log::Error("picture " + path + " " + what + where);
}

// Neither text holds a zero byte, at which a string_view made from a literal would end.
constexpr std::string_view pngBegins = "\x89PNG\r\n\x1a\n", jpegBegins = "\xFF\xD8\xFF";
constexpr size_t headSize = 32;

// From the head of a PNG or JPEG file; nothing for all others.
Vector2 ReadSize(std::string_view file) {
  // Places past the end read as 0, so a file that is cut short ends the loop below.
  const auto byte = [&](size_t at) { return at < file.size() ? static_cast<unsigned char>(file[at]) : 0u; };
  const auto number = [&](size_t at) { return byte(at) << 8 | byte(at + 1); };
  const auto size = [](unsigned width, unsigned height) {
    return Vector2{static_cast<float>(width), static_cast<float>(height)};
  };
  if (file.starts_with(pngBegins)) return size(number(16) << 16 | number(18), number(20) << 16 | number(22));
  if (!file.starts_with(jpegBegins)) return {};
  // The size stands in the head of the frame, behind any number of other segments.
  for (size_t at = 2; byte(at) == 0xFF; at += 2 + number(at + 2)) {
    // The length counts its own two bytes but not the two of the marker: a segment at 2 of length
    // 16 leads to 20. In a frame the height stands before the width. C4, C8 and CC lie in the same
    // range but begin no frame.
    const unsigned kind = byte(at + 1);
    if (kind >= 0xC0 && kind <= 0xCF && kind != 0xC4 && kind != 0xC8 && kind != 0xCC)
      return size(number(at + 7), number(at + 5));
  }
  return {};
}

// Built pictures are WebP files.
Vector2 SizeOfFile(std::string head) {
  head.resize(headSize);
  int width = 0, height = 0;
  if (WebPGetInfo(reinterpret_cast<const uint8_t*>(head.data()), headSize, &width, &height))
    return {static_cast<float>(width), static_cast<float>(height)};
  return ReadSize(head);
}

Surface Decode(const std::string& bytes) {
  // SDL reads the bytes in place, so they must stay until decoding is over; the 1 lets it close
  // the stream.
  return Surface(IMG_Load_RW(SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size())), 1));
}

// None when it is missing or broken.
Surface Read(const std::string& path) {
  if (const auto made = Made().find(path); made != Made().end())
    return Surface(SDL_DuplicateSurface(made->second.get()));
  if (const auto received = Received().find(path); received != Received().end()) return Decode(received->second.bytes);
  const std::optional<std::string> file = Resources::Read(path);
  return file ? Decode(*file) : nullptr;
}

std::map<std::string, Vector2, std::less<>>& Sizes() {
  static auto& sizes = *new std::map<std::string, Vector2, std::less<>>;  // outlives the last bundle
  return sizes;
}
[[maybe_unused]] const bool forgets =
    (Resources::WhenChanged([](const std::string& path) { Sizes().erase(path); }), true);

constexpr int standInSize = 64;

SDL_Surface* StandIn() {
  constexpr int field = 16;
  Surface surface = NewSurface(standInSize, standInSize);
  for (int y = 0; y < standInSize; y += field)
    for (int x = 0; x < standInSize; x += field) {
      const SDL_Rect place{x, y, field, field};
      // The field at (16, 0) gives 1 and is magenta, the one at (16, 16) gives 2 and is black.
      SDL_FillRect(surface.get(), &place, (x + y) / field % 2 ? 0xFFFF00FF : 0xFF000000);
    }
  return surface.release();
}

}  // namespace

Vector2 SizeOf(const std::string& path, const Component* shownBy) {
  if (const auto received = Received().find(path); received != Received().end()) return received->second.size;
  if (const auto found = Sizes().find(path); found != Sizes().end()) return found->second;
  if (const auto made = Made().find(path); made != Made().end())
    return {static_cast<float>(made->second->w), static_cast<float>(made->second->h)};
  const std::optional<std::string> head = Resources::Read(path, headSize);
  Vector2 size = head ? SizeOfFile(*head) : Vector2();
  if (size == Vector2()) {
    Complain(path, !head ? "is missing" : "is no picture", shownBy);
    size = {standInSize, standInSize};
  }
  return Sizes()[path] = size;
}

bool Exists(const std::string& path) {
  return Made().contains(path) || Received().contains(path) || Resources::Exists(path);
}

std::string Make(int width, int height, const std::vector<Color>& pixels) {
  // The cast comes before the multiplication, so that the product does not overflow an int.
  if (width <= 0 || height <= 0 || pixels.size() != static_cast<size_t>(width) * height)
    throw std::invalid_argument("a picture needs a colour for each pixel");
  Surface surface = NewSurface(width, height);
  const auto byte = [](float part) { return static_cast<Uint32>(std::clamp(part, 0.0f, 1.0f) * 255 + 0.5f); };
  for (int y = 0; y < height; ++y) {
    // A row may take more bytes than its pixels, so pitch and not width leads to the next.
    auto* row = reinterpret_cast<Uint32*>(static_cast<char*>(surface->pixels) + y * surface->pitch);
    for (int x = 0; x < width; ++x) {
      const Color& color = pixels[static_cast<size_t>(y) * width + x];
      row[x] = byte(color.a) << 24 | byte(color.r) << 16 | byte(color.g) << 8 | byte(color.b);
    }
  }
  // Nothing is taken out of the table, so its size is a number not yet used: the first name is
  // made/0.
  std::string name = "made/" + ToText(Made().size());
  Made()[name] = std::move(surface);
  return name;
}

std::string Receive(std::string bytes) {
  constexpr float largest = 4096;
  const Vector2 size = ReadSize(bytes);
  // Checked on the head, before decoding takes memory for the pixels: 4096 wide passes, 4097 does
  // not.
  if (size.x < 1 || size.y < 1 || size.x > largest || size.y > largest) return "";
  if (Renderer::IsOpen() && !Decode(bytes)) return "";
  const std::string name = "received/" + Sha256().Add(bytes).Digits();
  // The name had to be made before the bytes are moved away. Bytes that came before keep their
  // entry.
  Received().try_emplace(name, ReceivedPicture{std::move(bytes), size});
  return name;
}
void Forget(const std::string& received) { Received().erase(received); }

std::string ToPng(const std::string& path) {
  if (const auto received = Received().find(path); received != Received().end())
    if (received->second.bytes.starts_with(pngBegins)) return received->second.bytes;
  const Surface picture = Read(path);
  if (!picture) return "";
  // Room for pixels that can't be packed.
  std::string bytes(size_t{5} * picture->w * picture->h + 4096, '\0');
  SDL_RWops* const file = SDL_RWFromMem(bytes.data(), static_cast<int>(bytes.size()));
  // The 0 leaves the stream open, as its position tells how many bytes were written.
  const bool isWritten = IMG_SavePNG_RW(picture.get(), file, 0) == 0;
  bytes.resize(isWritten ? SDL_RWtell(file) : 0);
  SDL_RWclose(file);
  return bytes;
}

SDL_Surface* Load(const std::string& path, const Component* shownBy) {
  const Surface read = Read(path);
  SDL_Surface* converted = read ? SDL_ConvertSurfaceFormat(read.get(), SDL_PIXELFORMAT_ARGB8888, 0) : nullptr;
  if (converted) {
    Renderer::SpreadColors(*converted);
    return converted;
  }
  // Read answers null for a missing and a broken picture alike; Exists tells them apart for the
  // log.
  Complain(path, Exists(path) ? std::string("cannot be read: ") + IMG_GetError() : "is missing", shownBy);
  return StandIn();
}

}  // namespace engine::Pictures
