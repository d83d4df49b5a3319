#pragma once
#include <SDL.h>

// Drawing into memory, where no graphics card does it. What the game draws most, SDL's own drawing takes several times
// as long for: pictures that grow or fade, and the dark in front of a room. Colours have 8 bits each for opacity, red,
// green and blue.
namespace engine::Paint {

void Fill(SDL_Surface& to, const SDL_Rect& part, Uint32 color);

// Draws a picture at a place of any size, but only what of it lies in the wanted part of the surface. Its colours are
// multiplied by one. What is opaque hides what was there, whatever its own opacity.
void Draw(const SDL_Surface& picture, SDL_Surface& to, const SDL_Rect& place, const SDL_Rect& wanted, Uint32 color,
          bool isOpaque);

}  // namespace engine::Paint
