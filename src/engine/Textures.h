#pragma once
#include <SDL.h>

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/Output.h"

namespace engine {

// The pictures and written texts that were drawn lately, ready to be drawn again.
class Textures {
 public:
  using Pixels = Renderer::Owned<SDL_Surface, SDL_FreeSurface>;
  // A copy that is turned.
  struct Turn {
    int width, height;
    double angle;
    bool isMirrored;
    int lastFrame;
    Pixels pixels;
  };
  struct Texture {
    Renderer::Owned<SDL_Texture, SDL_DestroyTexture> onCard;
    Pixels pixels, scaled;       // without a card
    std::vector<Pixels> halves;  // half as large, a quarter …
    int width = 0, height = 0;
    bool opaque = false;  // no pixel lets anything through
    std::vector<Turn> turns;
    std::map<int, std::unique_ptr<Texture>> mirrored;  // by SDL_RendererFlip
    int lastFrame = 0;
    bool isExpected = false;
    int wantedWidth = 0, wantedHeight = 0, wantedSince = 0;  // the size in which it is shown, and since which frame
  };

  explicit Textures(SDL_Renderer* card) : card(card) {}
  // Makes the texture when there is none of that name. `make` may answer null: then there is nothing to draw.
  Texture& Get(const std::string& name, const std::function<SDL_Surface*()>& make);
  // Keeps the texture, if there is one, until ExpectNothing(): it may soon be shown again.
  bool Expect(const std::string& name);
  void ExpectNothing();
  bool Forget(const std::string& name) { return textures.erase(name) > 0; }
  void ForgetUnseen();  // what the last picture did not need
  void NextFrame() { ++frame; }

  // A graphics card scales, turns and mirrors while it draws. Without one, copies that are made once save time.

  // What to draw where the picture is shown in that size: the picture itself as long as the size changes.
  const SDL_Surface& InSize(Texture& texture, int width, int height);
  // The same for a picture that is turned about the middle of its place, and where that is drawn.
  const SDL_Surface& Turned(Texture& texture, const SDL_FRect& place, double angle, bool isMirrored);
  static SDL_Rect PlaceOfTurned(const SDL_FRect& place);
  Texture* Mirrored(Texture& texture, int flip);  // none when a card draws it
  Texture MakeSheet() const;  // as large as the screen, for others to be drawn on; without pixels when a card draws

 private:
  static const SDL_Surface& Halved(Texture& texture, int width, int height);
  static size_t BytesOf(const Texture& texture);
  size_t Bytes() const;

  SDL_Renderer* const card;  // or null
  std::unordered_map<std::string, Texture> textures;
  int frame = 0;
};

}  // namespace engine
