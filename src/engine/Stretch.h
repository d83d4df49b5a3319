#pragma once
#include <SDL.h>

#include <vector>

// Pictures in other sizes and angles. All have 32 bits a pixel.
namespace engine::Renderer {

inline Uint32* RowOf(const SDL_Surface& picture, int y) {
  return reinterpret_cast<Uint32*>(static_cast<char*>(picture.pixels) + static_cast<ptrdiff_t>(y) * picture.pitch);
}

// Unseen pixels take the colour beside them; otherwise turned and scaled pictures would get dark edges.
void SpreadColors(SDL_Surface& picture);

// A picture in another size, from one column to another. Each pixel is the same, whatever part is asked for; SDL's own
// stretching can't do that.
class StretchedRows {
 public:
  StretchedRows(const SDL_Surface& from, int width, int height, int begin, int end);
  const Uint32* operator[](int y);  // holds until the next call

 private:
  const SDL_Surface& from;
  const int height;
  struct Column {
    int left, right;  // the neighbours that it lies between
  };
  std::vector<Column> columns;
  std::vector<Uint16> shares;  // of the right neighbours, once for each byte
  std::vector<Uint32> mixed, left, right, row;
};

// Where a part of a picture lies when the picture is shown in another size, with all pixels that it has a share in.
SDL_Rect Stretched(const SDL_Rect& part, const SDL_Surface& from, const SDL_Surface& to);

// Fills that part of the second picture with the first one, in the second one's size.
void Stretch(const SDL_Surface& from, SDL_Surface& to, const SDL_Rect& part);

// Draws the first picture in the middle of the second one, in that size, turned clockwise by an angle in degrees.
// Several times faster than SDL.
void Turn(const SDL_Surface& from, SDL_Surface& to, int width, int height, double angle, bool isUpsideDown);

// A new picture of that size, in which so many pixels at each side are the same as before.
SDL_Surface* StretchInside(const SDL_Surface& from, int edge, int width, int height);

}  // namespace engine::Renderer
