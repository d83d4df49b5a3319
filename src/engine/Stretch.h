#pragma once
#include <SDL.h>

namespace engine::Renderer {

// Where a part of a picture lies when the picture is shown in another size, with all pixels that it has a share in.
SDL_Rect Stretched(const SDL_Rect& part, const SDL_Surface& from, const SDL_Surface& to);

// Fills that part of the second picture with the first one, in the second one's size. Each pixel is the same, whatever
// part is filled; SDL's own stretching can't do that. Both have 32 bits a pixel.
void Stretch(const SDL_Surface& from, SDL_Surface& to, const SDL_Rect& part);

// Draws the first picture in the middle of the second one, in that size, turned clockwise by an angle in degrees.
// Several times faster than SDL.
void Turn(const SDL_Surface& from, SDL_Surface& to, int width, int height, double angle, bool isUpsideDown);

// A new picture of that size, in which so many pixels at each side are the same as before.
SDL_Surface* StretchInside(const SDL_Surface& from, int edge, int width, int height);

}  // namespace engine::Renderer
