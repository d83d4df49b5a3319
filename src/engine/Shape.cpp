/*
 * Draws one shape either through SDL's renderer or straight into a surface in memory, cut to the
 * part of the screen asked for. Draw narrows that part to the pixels the shape may touch, and both
 * ways then choose between a fan of triangles, a plain fill, an upright copy and a turned copy.
 * Upright shapes that are no fans take their pixels from PlaceOf when drawn, measured and
 * compared, so these three agree. Fill only sets corners and colour, so it has to come before
 * Draw.
 */
#include "engine/Shape.h"

#include <algorithm>
#include <array>
#include <numbers>

#include "engine/Paint.h"

namespace engine::Renderer {

namespace {

bool IsNone(float pixels) { return std::abs(pixels) < 0.05f; }

int Round(float value) { return static_cast<int>(std::lround(value)); }

// Of an upright picture: a whole number of pixels wherever it lies, so that what is shown in its own size is copied as
// it is.
SDL_Rect PlaceOf(const Quad& quad) {
  // Edges are not rounded one by one: a picture 20.3 wide at 10.4 gets 10 and 20, where rounding
  // its right edge, 30.7, would make it 21 wide.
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
  // The hand is stretched until its longer side is 0.5, which puts its tip on the square's edge.
  // For 0.3 the angle is 108 degrees, only the corner {1, 0} has been passed, and the tip lies at
  // about {1, 0.66}.
  corners.push_back(Vector2{0.5f, 0.5f} + hand * (0.5f / std::max(std::abs(hand.x), std::abs(hand.y))));
  return corners;
}

// A picture that is turned about its middle.
struct Turned {
  explicit Turned(const Quad& quad) {
    const Vector2 size{quad.across.Length(), quad.down.Length()}, middle = quad({0.5f, 0.5f});
    place = {middle.x - size.x / 2, middle.y - size.y / 2, size.x, size.y};
    angle = std::atan2(quad.across.y, quad.across.x) * 180 / std::numbers::pi;
    // The angle comes from the upper edge alone, so a mirrored picture shows in the sign of the
    // area. Across {-10, 0} and down {0, 10} give 180 degrees and a flip, which together swap left
    // and right.
    isMirrored = quad.across.x * quad.down.y < quad.across.y * quad.down.x;
  }
  SDL_FRect place;
  double angle;
  bool isMirrored;  // upside down, before it is turned
};

}  // namespace

Box Quad::Bounds() const { return Box::Around({at, at + across, at + down, at + across + down}); }
bool Quad::IsUpright() const { return IsNone(across.y) && IsNone(down.x) && across.x > 0 && down.y > 0; }
bool Quad::IsRectangle() const {
  // Divided by the longer edge, the product tells roughly how many pixels the corners are off a
  // right angle; the 1 keeps an empty quad from dividing by zero.
  return IsNone((across.x * down.x + across.y * down.y) / std::max({1.0f, across.Length(), down.Length()}));
}

bool operator==(const Shape& a, const Shape& b) {
  // Colours count as the bytes that get drawn: 0.5 and 0.501 both become 128.
  const auto bytes = [](const Color& color) {
    return std::array{Byte(color.r), Byte(color.g), Byte(color.b), Byte(color.a)};
  };
  if (a.texture != b.texture || a.opaque != b.opaque || !SDL_RectEquals(&a.window, &b.window) ||
      a.corners != b.corners || (a.color != b.color && bytes(a.color) != bytes(b.color)))
    return false;
  if (a.quad == b.quad) return true;
  // Only upright shapes without corners are rounded to whole pixels; the others are drawn at
  // fractions of a pixel, so there the slightest move counts as a change.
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
    // One more pixel on each side: bounds from 10.2 to 20.5 give 9 and a width of 13.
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

void Shape::Draw(const Ground& ground, Textures& textures, const SDL_Rect& part) const {
  const SDL_Rect visible = Visible();
  SDL_Rect drawn{};
  if (!SDL_IntersectRect(&visible, &part, &drawn)) return;
  if (ground.memory) return DrawInMemory(*ground.memory, textures, drawn);
  // The shape's window is already part of this rectangle, so one clip serves both limits.
  SDL_RenderSetClipRect(ground.card, &drawn);
  DrawOnCard(ground.card);
}

void Shape::DrawOnCard(SDL_Renderer* card) const {
  SDL_Texture* const pixels = texture ? texture->onCard.get() : nullptr;
  if (IsFan()) return DrawFan(card, pixels);
  const SDL_BlendMode blend = opaque ? SDL_BLENDMODE_NONE : SDL_BLENDMODE_BLEND;
  const SDL_Rect place = PlaceOf(quad);
  if (!pixels) {
    SDL_SetRenderDrawBlendMode(card, blend);
    SDL_SetRenderDrawColor(card, Byte(color.r), Byte(color.g), Byte(color.b), Byte(color.a));
    SDL_RenderFillRect(card, &place);
    return;
  }
  // These settings stay on the texture, which other shapes may share, so they are set anew before
  // each copy.
  SDL_SetTextureBlendMode(pixels, blend);
  SDL_SetTextureColorMod(pixels, Byte(color.r), Byte(color.g), Byte(color.b));
  SDL_SetTextureAlphaMod(pixels, Byte(color.a));
  if (quad.IsUpright()) {
    SDL_RenderCopy(card, pixels, nullptr, &place);
  } else {
    const Turned turned(quad);
    SDL_RenderCopyExF(card, pixels, nullptr, &turned.place, turned.angle, nullptr,
                      turned.isMirrored ? SDL_FLIP_VERTICAL : SDL_FLIP_NONE);
  }
}

void Shape::DrawInMemory(SDL_Surface& memory, Textures& textures, const SDL_Rect& part) const {
  // Alpha is the highest byte, then red, green and blue: opaque {1, 0.5, 0} becomes 0xFFFF8000.
  const Uint32 tint = Byte(color.a) << 24 | Byte(color.r) << 16 | Byte(color.g) << 8 | Byte(color.b);
  if (IsFan()) {
    const Owned<SDL_Renderer, SDL_DestroyRenderer> renderer(SDL_CreateSoftwareRenderer(&memory));
    // An SDL texture belongs to its renderer. Declared after it, this one is destroyed first.
    const Owned<SDL_Texture, SDL_DestroyTexture> pixels(
        texture ? SDL_CreateTextureFromSurface(renderer.get(), texture->pixels.get()) : nullptr);
    SDL_RenderSetClipRect(renderer.get(), &part);
    DrawFan(renderer.get(), pixels.get());
    // SDL may hold drawing commands back; they have to reach the surface before the renderer goes.
    SDL_RenderFlush(renderer.get());
  } else if (!texture) {
    Paint::Fill(memory, part, tint);
  } else if (quad.IsUpright()) {
    const SDL_Rect place = PlaceOf(quad);
    Paint::Draw(textures.InSize(*texture, place.w, place.h), memory, place, part, tint, opaque);
  } else {
    const Turned turned(quad);
    const SDL_Surface& pixels = textures.Turned(*texture, turned.place, turned.angle, turned.isMirrored);
    Paint::Draw(pixels, memory, Textures::PlaceOfTurned(turned.place), part, tint, false);  // beside it, it is empty
  }
}

void Shape::Fill(engine::Fill way, float filled) {
  // A full picture gets no corners and so keeps to the quicker copies.
  if (way == engine::Fill::Whole || filled >= 1) return;
  const float top = 1 - filled;
  if (filled <= 0) color.a = 0;
  if (way == engine::Fill::Sideways) corners = {{0, 0}, {filled, 0}, {filled, 1}, {0, 1}};
  // Corners are shares of the picture's own edges, so the cut turns along with it. Upwards with
  // 0.25 starts at 0.75 and leaves the lowest quarter.
  if (way == engine::Fill::Upwards) corners = {{0, top}, {1, top}, {1, 1}, {0, 1}};
  if (way == engine::Fill::Round) corners = Swept(filled);
}

// SDL draws nothing else that is neither upright nor a turned rectangle.
bool Shape::IsFan() const { return !corners.empty() || !quad.IsRectangle() || (!texture && !quad.IsUpright()); }

void Shape::DrawFan(SDL_Renderer* renderer, SDL_Texture* pixels) const {
  const std::vector<Vector2> fan = corners.empty() ? std::vector<Vector2>{{0, 0}, {1, 0}, {1, 1}, {0, 1}} : corners;
  std::vector<SDL_Vertex> vertices;
  std::vector<int> triangles;
  for (size_t i = 0; i < fan.size(); ++i) {
    const Vector2 place = quad(fan[i]);
    vertices.push_back(
        {{place.x, place.y}, {Byte(color.r), Byte(color.g), Byte(color.b), Byte(color.a)}, {fan[i].x, fan[i].y}});
    // All triangles share corner 0, so four corners give 0 1 2 and 0 2 3. This is why Swept puts
    // the middle first.
    if (i >= 2) triangles.insert(triangles.end(), {0, static_cast<int>(i) - 1, static_cast<int>(i)});
  }
  if (pixels) {
    SDL_SetTextureBlendMode(pixels, SDL_BLENDMODE_BLEND);
    SDL_SetTextureScaleMode(pixels, SDL_ScaleModeLinear);
  }
  SDL_SetRenderDrawBlendMode(renderer, SDL_BLENDMODE_BLEND);
  SDL_RenderGeometry(renderer, pixels, vertices.data(), static_cast<int>(vertices.size()), triangles.data(),
                     static_cast<int>(triangles.size()));
}

}  // namespace engine::Renderer
