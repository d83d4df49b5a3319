#pragma once
#include "engine/Picture.h"
#include "engine/Textures.h"
#include "engine/Vector.h"

namespace engine::Renderer {

// A picture's outline on the screen, in pixels from the upper left: its upper left corner and its two edges. It may be
// turned, mirrored and slanted.
struct Quad {
  Vector2 at, across, down;
  Vector2 operator()(Vector2 part) const { return at + across * part.x + down * part.y; }
  Box Bounds() const;
  bool IsUpright() const;
  bool IsRectangle() const;
  friend bool operator==(const Quad&, const Quad&) = default;
};

// One thing on the screen: a picture, or a plain rectangle of one colour.
struct Shape {
  Textures::Texture* texture = nullptr;
  Quad quad;
  Color color;
  SDL_Rect window{};    // pixels outside are not drawn
  bool opaque = false;  // nothing shines through
  // What is drawn of it where that is not all: a fan of corners, each a part of the edges. Slow.
  std::vector<Vector2> corners;

  // Only the pixels in that part of the screen.
  void Draw(const Ground& ground, Textures& textures, const SDL_Rect& part) const;
  void Fill(engine::Fill way, float filled);               // leaves only the filled part of it
  SDL_Rect Visible() const;                                // the pixels that it may touch
  bool Hides(const SDL_Rect& part) const;                  // whether nothing behind it can be seen in that part
  friend bool operator==(const Shape& a, const Shape& b);  // draw the same pixels

 private:
  bool IsFan() const;
  void DrawOnCard(SDL_Renderer* card) const;
  void DrawInMemory(SDL_Surface& memory, Textures& textures, const SDL_Rect& part) const;
  void DrawFan(SDL_Renderer* renderer, SDL_Texture* pixels) const;
};

}  // namespace engine::Renderer
