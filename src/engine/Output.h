#pragma once
#include <SDL.h>

#include <memory>
#include <string>
#include <vector>

#include "engine/Vector.h"

namespace engine::Renderer {

template <class T, void (*destroy)(T*)>
struct Destroy {
  void operator()(T* made) const { destroy(made); }
};
template <class T, void (*destroy)(T*)>
using Owned = std::unique_ptr<T, Destroy<T, destroy>>;

// What is drawn on: a graphics card or, where there is none, memory.
struct Ground {
  SDL_Renderer* card = nullptr;
  SDL_Surface* memory = nullptr;
};

// Where the picture is drawn, before a window shows it in its own size: into a texture of the graphics card or, where
// there is none, into memory.
class Output {
 public:
  using Window = Owned<SDL_Window, SDL_DestroyWindow>;
  static SDL_Rect Whole();  // the picture, as large as the pointer's screen

  static Window Open(const std::string& title);  // throws when there is no display
  explicit Output(Window window);                // or none
  Window TakeWindow() { return std::move(window); }
  Ground Drawing() const;              // whatever is drawn there goes into the picture
  bool Read(SDL_Surface& copy) const;  // the picture, in the format of the copy
  bool IsHidden() const;
  void Show(const std::vector<SDL_Rect>& changed);  // in the window, if there is one
  Vector2 ToPicture(Vector2 inWindow) const;        // both in pixels from the upper left
  Vector2 ToWindow(Vector2 inPicture) const;

 private:
  void FitWindow();
  void DrawByCard();
  void DrawInMemory();
  SDL_Rect Area() const;  // of the window that shows the picture; the rest is bars
  Vector2 Scale() const;  // pixels of the picture for one of the window
  void ShowMemory(const std::vector<SDL_Rect>& changed);

  Window window;
  Owned<SDL_Surface, SDL_FreeSurface> memory;
  Owned<SDL_Surface, SDL_FreeSurface> stretched;  // the same in the window's size, if that is another
  Owned<SDL_Renderer, SDL_DestroyRenderer> card;
  Owned<SDL_Texture, SDL_DestroyTexture> texture;
};

}  // namespace engine::Renderer
