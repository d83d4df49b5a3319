#include "engine/Shape.h"

#include <algorithm>
#include <array>
#include <numbers>

namespace engine::Renderer {

namespace {

bool IsNone(float pixels) { return std::abs(pixels) < 0.05f; }

int Round(float value) { return static_cast<int>(std::lround(value)); }

// Of an upright picture: a whole number of pixels wherever it lies, so that what is shown in its own size is copied as
// it is.
SDL_Rect PlaceOf(const Quad& quad) {
  return {Round(quad.at.x), Round(quad.at.y), Round(quad.across.x), Round(quad.down.y)};
}

Uint8 Byte(float part) { return static_cast<Uint8>(Round(std::clamp(part, 0.0f, 1.0f) * 255)); }

// The corners of the part of a square that a hand sweeps, clockwise from the top: the middle first.
std::vector<Vector2> Swept(float part) {
  std::vector<Vector2> corners{{0.5f, 0.5f}, {0.5f, 0}};
  constexpr Vector2 square[] = {{1, 0}, {1, 1}, {0, 1}, {0, 0}};
  for (int i = 0; i < 4 && part > 0.125f + 0.25f * static_cast<float>(i); ++i) corners.push_back(square[i]);
  const float angle = part * 2 * std::numbers::pi_v<float>;
  const Vector2 hand{std::sin(angle), -std::cos(angle)};
  corners.push_back(Vector2{0.5f, 0.5f} + hand * (0.5f / std::max(std::abs(hand.x), std::abs(hand.y))));
  return corners;
}

}  // namespace

Box Quad::Bounds() const { return Box::Around({at, at + across, at + down, at + across + down}); }
bool Quad::IsUpright() const { return IsNone(across.y) && IsNone(down.x) && across.x > 0 && down.y > 0; }
bool Quad::IsRectangle() const {
  return IsNone((across.x * down.x + across.y * down.y) / std::max({1.0f, across.Length(), down.Length()}));
}

bool operator==(const Shape& a, const Shape& b) {
  const auto bytes = [](const Color& color) {
    return std::array{Byte(color.r), Byte(color.g), Byte(color.b), Byte(color.a)};
  };
  if (a.texture != b.texture || a.opaque != b.opaque || !SDL_RectEquals(&a.window, &b.window) ||
      a.corners != b.corners || (a.color != b.color && bytes(a.color) != bytes(b.color)))
    return false;
  if (a.quad == b.quad) return true;
  if (!a.corners.empty() || !a.quad.IsUpright() || !b.quad.IsUpright()) return false;
  const SDL_Rect one = PlaceOf(a.quad), other = PlaceOf(b.quad);
  return SDL_RectEquals(&one, &other);
}

SDL_Rect Shape::Visible() const {
  SDL_Rect visible = PlaceOf(quad);
  if (!quad.IsUpright() || !corners.empty()) {
    // What is turned may touch pixels beside its outline.
    const Box bounds = quad.Bounds();
    const int left = static_cast<int>(std::floor(bounds.at.x)), top = static_cast<int>(std::floor(bounds.at.y));
    const int right = static_cast<int>(std::ceil(bounds.End().x)), low = static_cast<int>(std::ceil(bounds.End().y));
    visible = {left - 1, top - 1, right - left + 2, low - top + 2};
  }
  SDL_IntersectRect(&visible, &window, &visible);
  return visible;
}

bool Shape::Hides(const SDL_Rect& part) const {
  if (!opaque || !quad.IsUpright()) return false;
  const SDL_Rect filled = Visible();
  SDL_Rect both{};
  return SDL_IntersectRect(&filled, &part, &both) && SDL_RectEquals(&both, &part);
}

void Shape::Draw(SDL_Renderer* renderer, Textures& textures, const std::vector<SDL_Rect>& parts) const {
  const SDL_Rect visible = Visible();
  std::function<void()> draw;
  for (const SDL_Rect& part : parts) {
    SDL_Rect clip{};
    if (!SDL_IntersectRect(&visible, &part, &clip)) continue;
    SDL_IntersectRect(&window, &part, &clip);
    if (!draw) draw = Prepare(renderer, textures);
    SDL_RenderSetClipRect(renderer, &clip);
    draw();
  }
}

std::function<void()> Shape::Prepare(SDL_Renderer* renderer, Textures& textures) const {
  SDL_Texture* const pixels = texture ? texture->pixels.get() : nullptr;
  if (!corners.empty()) return [=, this] { DrawFan(renderer, pixels, corners); };
  const SDL_BlendMode blend = opaque ? SDL_BLENDMODE_NONE : SDL_BLENDMODE_BLEND;
  const SDL_Rect place = PlaceOf(quad);
  if (!pixels && quad.IsUpright())
    return [=, this] {
      SDL_SetRenderDrawBlendMode(renderer, blend);
      SDL_SetRenderDrawColor(renderer, Byte(color.r), Byte(color.g), Byte(color.b), Byte(color.a));
      SDL_RenderFillRect(renderer, &place);
    };
  if (!pixels || !quad.IsRectangle()) return [=, this] { DrawFan(renderer, pixels, {{0, 0}, {1, 0}, {1, 1}, {0, 1}}); };
  const auto prepare = [&](SDL_Texture* drawn) {
    SDL_SetTextureBlendMode(drawn, blend);
    SDL_SetTextureColorMod(drawn, Byte(color.r), Byte(color.g), Byte(color.b));
    SDL_SetTextureAlphaMod(drawn, Byte(color.a));
    return drawn;
  };
  if (quad.IsUpright()) {
    const Textures::Scaled scaled = textures.InSize(*texture, place.w, place.h);
    prepare(scaled.texture);
    const auto [first, last] = texture->fullRows;
    if (scaled.texture != pixels || place.h != texture->height || first == last || color.a < 1)
      return [=] { SDL_RenderCopy(renderer, scaled.texture, &scaled.part, &place); };
    return [=, begin = first, end = last] {
      const auto copyRows = [&](int from, int to, SDL_BlendMode how) {
        if (from == to) return;
        const SDL_Rect rows{0, from, place.w, to - from}, there{place.x, place.y + from, place.w, to - from};
        SDL_SetTextureBlendMode(pixels, how);
        SDL_RenderCopy(renderer, pixels, &rows, &there);
      };
      copyRows(0, begin, blend);
      copyRows(begin, end, SDL_BLENDMODE_NONE);
      copyRows(end, place.h, blend);
    };
  }
  const Vector2 length{quad.across.Length(), quad.down.Length()};
  const Vector2 middle = quad({0.5f, 0.5f});
  const SDL_FRect around{middle.x - length.x / 2, middle.y - length.y / 2, length.x, length.y};
  const bool isMirrored = quad.across.x * quad.down.y < quad.across.y * quad.down.x;
  const double angle = std::atan2(quad.across.y, quad.across.x) * 180 / std::numbers::pi;
  const SDL_RendererFlip flip = isMirrored ? SDL_FLIP_VERTICAL : SDL_FLIP_NONE;
  if (const Textures::Scaled turned = textures.Turned(*texture, around, angle, flip); turned.texture) {
    prepare(turned.texture);
    SDL_SetTextureBlendMode(turned.texture, SDL_BLENDMODE_BLEND);  // beside the picture it is empty
    return [=, there = Textures::PlaceOfTurned(around)] {
      SDL_RenderCopy(renderer, turned.texture, &turned.part, &there);
    };
  }
  prepare(pixels);
  return [=] { SDL_RenderCopyExF(renderer, pixels, nullptr, &around, angle, nullptr, flip); };
}

void Shape::Fill(engine::Fill way, float filled) {
  if (way == engine::Fill::Whole || filled >= 1) return;
  const float top = 1 - filled;
  if (filled <= 0) color.a = 0;
  if (way == engine::Fill::Sideways) corners = {{0, 0}, {filled, 0}, {filled, 1}, {0, 1}};
  if (way == engine::Fill::Upwards) corners = {{0, top}, {1, top}, {1, 1}, {0, 1}};
  if (way == engine::Fill::Round) corners = Swept(filled);
}

void Shape::DrawFan(SDL_Renderer* renderer, SDL_Texture* pixels, const std::vector<Vector2>& fan) const {
  std::vector<SDL_Vertex> vertices;
  std::vector<int> triangles;
  for (size_t i = 0; i < fan.size(); ++i) {
    const Vector2 place = quad(fan[i]);
    vertices.push_back(
        {{place.x, place.y}, {Byte(color.r), Byte(color.g), Byte(color.b), Byte(color.a)}, {fan[i].x, fan[i].y}});
    if (i >= 2) triangles.insert(triangles.end(), {0, static_cast<int>(i) - 1, static_cast<int>(i)});
  }
  if (pixels) SDL_SetTextureBlendMode(pixels, SDL_BLENDMODE_BLEND);
  SDL_SetRenderDrawBlendMode(renderer, SDL_BLENDMODE_BLEND);
  SDL_RenderGeometry(renderer, pixels, vertices.data(), static_cast<int>(vertices.size()), triangles.data(),
                     static_cast<int>(triangles.size()));
}

}  // namespace engine::Renderer
