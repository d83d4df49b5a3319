/*
 * Keeps a picture of fixed size and shows it in a window of whatever size, with black bars where
 * the proportions differ. The constructor fits the window first, then tries the graphics card and
 * falls back to memory. From then on either card and texture are set or memory is, and Drawing,
 * Read and Show choose their way by that. Showing and the conversion of points both rest on Area,
 * so a point in the window matches the pixel seen there.
 */
#include "engine/Output.h"

#include <malloc.h>

#include <algorithm>
#include <cmath>
#include <filesystem>
#include <stdexcept>
#include <string_view>

#include "engine/Pointer.h"
#include "engine/Stretch.h"

namespace engine::Renderer {

namespace {

[[noreturn]] void Fail(const char* what) { throw std::runtime_error(std::string(what) + ": " + SDL_GetError()); }

// Asked without OpenGL: where a card is missing, that is computed, and its library alone costs 60 MB and 0.2 s.
bool HasGraphicsCard() {
  // A driver chosen by hint decides alone, and the devices aren't looked at.
  if (const char* chosen = SDL_GetHint(SDL_HINT_RENDER_DRIVER)) return std::string_view(chosen) != "software";
  // With an error code to fill, a missing /dev/dri gives an empty loop instead of an exception.
  std::error_code none;
  if (std::filesystem::exists("/dev/nvidia0", none)) return true;
  for (const auto& device : std::filesystem::directory_iterator("/dev/dri", none))
    if (device.path().filename().string().starts_with("renderD")) return true;
  return false;
}

// There are cards that OpenGL can't use.
bool IsOpenGLComputed() {
  using GetString = const char* (*)(unsigned name);
  constexpr unsigned rendererName = 0x1F01;
  const auto getString = reinterpret_cast<GetString>(SDL_GL_GetProcAddress("glGetString"));
  const char* const name = getString ? getString(rendererName) : nullptr;
  // Without a name nothing speaks against the card, so it is kept.
  if (!name) return false;
  return SDL_strcasestr(name, "llvmpipe") || SDL_strcasestr(name, "softpipe") || SDL_strcasestr(name, "software");
}

}  // namespace

// Texture and memory get this size in the constructor and keep it, so another screen size needs a
// new Output.
SDL_Rect Output::Whole() { return {0, 0, static_cast<int>(Pointer::screen.x), static_cast<int>(Pointer::screen.y)}; }

Output::Window Output::Open(const std::string& title) {
  if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) Fail("no window can be opened");
  Window window(SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, Whole().w, Whole().h,
                                 SDL_WINDOW_RESIZABLE));
  if (!window) Fail("no window can be opened");
  return window;
}

// DrawByCard leaves card empty when it fails, so one test covers no window, no usable card and a
// failed texture.
Output::Output(Window shows) : window(std::move(shows)) {
  if (window) FitWindow();
  if (window && HasGraphicsCard()) DrawByCard();
  if (!card) DrawInMemory();
}

// One that showed a picture of the other way round turns with it. None is larger than the display.
void Output::FitWindow() {
  int w = 0, h = 0;
  SDL_GetWindowSize(window.get(), &w, &h);
  // A window of 1280x720 for a picture of 720x1280 is turned to 720x1280.
  const bool turns = (w < h) != (Whole().w < Whole().h);
  if (turns) std::swap(w, h);
  // Begins as the window's own size: where SDL can't tell the bounds, the window doesn't count as
  // too large.
  SDL_Rect room{0, 0, w, h};
  SDL_GetDisplayUsableBounds(SDL_GetWindowDisplayIndex(window.get()), &room);
  const bool isTooLarge = w > room.w || h > room.h;
  // Width and height are cut separately, so the proportions may change: 720x1280 in a room of
  // 1920x1040 becomes 720x1040. Area makes up for that with bars.
  if (turns || isTooLarge) SDL_SetWindowSize(window.get(), std::min(w, room.w), std::min(h, room.h));
  if (isTooLarge) SDL_SetWindowPosition(window.get(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED);
}

void Output::DrawByCard() {
  const SDL_Rect whole = Whole();
  card.reset(SDL_CreateRenderer(window.get(), -1, SDL_RENDERER_ACCELERATED | SDL_RENDERER_TARGETTEXTURE));
  // This has to follow SDL_CreateRenderer, because OpenGL tells its name only when there is a
  // context. A driver chosen by hint is kept, even a computed one.
  if (card && !SDL_GetHint(SDL_HINT_RENDER_DRIVER) && IsOpenGLComputed()) card.reset();
  if (!card) return;
  texture.reset(SDL_CreateTexture(card.get(), SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_TARGET, whole.w, whole.h));
  // A card without the texture is of no use; giving it up sends the constructor to DrawInMemory.
  if (!texture) return card.reset();
  SDL_SetTextureScaleMode(texture.get(), SDL_ScaleModeLinear);
  // The finished picture replaces what is in the window, whatever opacity its pixels have
  // gathered.
  SDL_SetTextureBlendMode(texture.get(), SDL_BLENDMODE_NONE);
}

void Output::DrawInMemory() {
  const SDL_Rect whole = Whole();
  // What grows on the screen is scaled anew in each frame. The memory for it is kept; otherwise the system takes and
  // clears it each time, which costs four times as much as the drawing.
  mallopt(M_MMAP_THRESHOLD, 32 << 20);
  // Blocks below 32 MiB now come from the heap, and its free end is kept up to 64 MiB.
  mallopt(M_TRIM_THRESHOLD, 64 << 20);  // more than all that is given back at once
  mallopt(M_ARENA_MAX, 1);              // what other threads give back is for the drawing, too
  memory.reset(SDL_CreateRGBSurfaceWithFormat(0, whole.w, whole.h, 32, SDL_PIXELFORMAT_ARGB8888));
  if (!memory) Fail("nothing can be drawn");
  SDL_SetSurfaceBlendMode(memory.get(), SDL_BLENDMODE_NONE);
  // Otherwise SDL shows the memory through OpenGL. Only X can do without.
  const char* const display = window ? SDL_GetCurrentVideoDriver() : nullptr;
  // SDL reads this hint when the window's surface is first made, so it must be set before
  // ShowMemory asks for one.
  if (display && std::string_view(display) == "x11") SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
}

Ground Output::Drawing() const {
  // Set anew at each call, since Show leaves the window as the target.
  if (card) SDL_SetRenderTarget(card.get(), texture.get());
  return {card.get(), memory.get()};
}

bool Output::Read(SDL_Surface& copy) const {
  if (memory) return SDL_BlitSurface(memory.get(), nullptr, &copy, nullptr) == 0;
  // SDL reads from the current target; calling Drawing makes that the texture and not the window.
  return SDL_RenderReadPixels(Drawing().card, nullptr, copy.format->format, copy.pixels, copy.pitch) == 0;
}

bool Output::IsHidden() const {
  // Without a window the answer is false.
  return window && SDL_GetWindowFlags(window.get()) & (SDL_WINDOW_HIDDEN | SDL_WINDOW_MINIMIZED);
}

SDL_Rect Output::Area() const {
  const SDL_Rect whole = Whole();
  int w = whole.w, h = whole.h;
  if (window) SDL_GetWindowSize(window.get(), &w, &h);
  // The smaller ratio lets the whole picture fit. For a picture of 1280x640 in a window of
  // 1000x800 the ratios are 0.78125 and 1.25, so it is shown as 1000x500, with bars of 150 above
  // and below.
  const double scale = std::min(static_cast<double>(w) / whole.w, static_cast<double>(h) / whole.h);
  const int shownWidth = static_cast<int>(std::lround(whole.w * scale));
  const int shownHeight = static_cast<int>(std::lround(whole.h * scale));
  // At least one pixel each way, because Scale divides by these.
  return {(w - shownWidth) / 2, (h - shownHeight) / 2, std::max(1, shownWidth), std::max(1, shownHeight)};
}

Vector2 Output::Scale() const {
  const SDL_Rect whole = Whole(), area = Area();
  return {static_cast<float>(whole.w) / static_cast<float>(area.w),
          static_cast<float>(whole.h) / static_cast<float>(area.h)};
}

Vector2 Output::ToPicture(Vector2 inWindow) const {
  const SDL_Rect area = Area();
  // Points on the bars come out beyond the picture: with bars of 150 and a scale of 1.28, a y of
  // 100 becomes -64.
  return (inWindow - Vector2{static_cast<float>(area.x), static_cast<float>(area.y)}) * Scale();
}

Vector2 Output::ToWindow(Vector2 inPicture) const {
  const SDL_Rect area = Area();
  const Vector2 scale = Scale();
  return {static_cast<float>(area.x) + inPicture.x / scale.x, static_cast<float>(area.y) + inPicture.y / scale.y};
}

// The list matters only for memory. With a card the window is drawn in full, as its old contents
// can't be relied on after SDL_RenderPresent.
void Output::Show(const std::vector<SDL_Rect>& changed) {
  if (memory) {
    if (window) ShowMemory(changed);
    return;
  }
  const SDL_Rect area = Area();
  SDL_SetRenderTarget(card.get(), nullptr);
  SDL_SetRenderDrawColor(card.get(), 0, 0, 0, 255);
  SDL_RenderClear(card.get());
  SDL_RenderCopy(card.get(), texture.get(), nullptr, &area);
  SDL_RenderPresent(card.get());
}

void Output::ShowMemory(const std::vector<SDL_Rect>& changed) {
  const SDL_Rect whole = Whole();
  // Asked for in each call, because a change of the window's size makes the earlier surface
  // invalid.
  SDL_Surface* const screen = SDL_GetWindowSurface(window.get());
  if (!screen) return;
  // The window's pixels have unused bits. Told that those hold something, SDL copies whole rows.
  Owned<SDL_Surface, SDL_FreeSurface> rows;
  // This surface shares the window's pixels and copies nothing, so it may not be used beyond this
  // call.
  if (screen->format->format == SDL_PIXELFORMAT_RGB888)
    rows.reset(SDL_CreateRGBSurfaceWithFormatFrom(screen->pixels, screen->w, screen->h, 32, screen->pitch,
                                                  SDL_PIXELFORMAT_ARGB8888));
  const SDL_Rect area = Area();
  const bool isStretched = area.w != whole.w || area.h != whole.h;
  // Kept from call to call, and made anew when the shown size changes.
  if (isStretched && (!stretched || stretched->w != area.w || stretched->h != area.h)) {
    stretched.reset(SDL_CreateRGBSurfaceWithFormat(0, area.w, area.h, 32, memory->format->format));
    SDL_SetSurfaceBlendMode(stretched.get(), SDL_BLENDMODE_NONE);
  }
  // The list must hold at least one rectangle. A redraw of everything is recognised by the first
  // being the whole picture.
  const bool isAll = SDL_RectEquals(&changed[0], &whole);
  if (isAll && (area.x > 0 || area.y > 0)) SDL_FillRect(screen, nullptr, 0);  // the bars
  std::vector<SDL_Rect> places;
  for (SDL_Rect part : changed) {
    if (isStretched) {
      part = Stretched(part, *memory, *stretched);
      Stretch(*memory, *stretched, part);
    }
    // Moves the part past the bars: with an area that begins at y 150, a part at y 10 goes to 160.
    SDL_Rect place{area.x + part.x, area.y + part.y, part.w, part.h};
    // SDL writes the clipped rectangle back into place, so the list for the update holds what was
    // really copied.
    SDL_BlitSurface(isStretched ? stretched.get() : memory.get(), &part, rows ? rows.get() : screen, &place);
    places.push_back(place);
  }
  // The bars may have been cleared as well, so the whole window is updated and not just the
  // picture.
  if (isAll) places = {{0, 0, screen->w, screen->h}};
  SDL_UpdateWindowSurfaceRects(window.get(), places.data(), static_cast<int>(places.size()));
}

}  // namespace engine::Renderer
