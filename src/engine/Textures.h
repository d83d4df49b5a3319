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

// The pictures and written texts that were drawn lately, ready for the renderer.
class Textures {
 public:
  // A copy that is turned, once it was drawn so before.
  struct Turn {
    int width, height;
    double angle;
    SDL_RendererFlip flip;
    int wantedSince, lastFrame;
    Renderer::Owned<SDL_Texture, SDL_DestroyTexture> pixels;
  };
  struct Texture {
    Renderer::Owned<SDL_Texture, SDL_DestroyTexture> pixels, scaled;
    int width = 0, height = 0;
    bool opaque = false;  // no pixel lets anything through
    struct {
      int begin = 0, end = 0;
    } fullRows;  // the most that lie together and let nothing through
    std::vector<Turn> turns;
    Renderer::Owned<SDL_Surface, SDL_FreeSurface> readable;  // the same pixels, once it was turned
    std::map<int, std::unique_ptr<Texture>> mirrored;        // by SDL_RendererFlip
    int lastFrame = 0;
    bool isExpected = false;
    int wantedWidth = 0, wantedHeight = 0, wantedSince = 0;  // the size in which it is shown, and since which frame
  };
  // What to draw in place of a picture.
  struct Scaled {
    SDL_Texture* texture;
    SDL_Rect part;
  };

  explicit Textures(SDL_Renderer* renderer);
  // Makes the texture when there is none of that name. `make` may answer null: then there is nothing to draw.
  Texture& Get(const std::string& name, const std::function<SDL_Surface*()>& make);
  // Keeps the texture, if there is one, until ExpectNothing(): it may soon be shown again.
  bool Expect(const std::string& name);
  void ExpectNothing();
  // What to draw where the picture is shown in that size. The processor scales it once, not in each frame, and as a
  // whole, so that any part of it comes out the same. The answer holds until the next call.
  Scaled InSize(Texture& texture, int width, int height);
  // The same for a picture that is turned about the middle of its place, and where that is drawn. No texture when a
  // card draws it, or when it is too large.
  Scaled Turned(Texture& texture, const SDL_FRect& place, double angle, SDL_RendererFlip flip);
  static SDL_Rect PlaceOfTurned(const SDL_FRect& place);
  // What the picture looks like in a mirror, copied once; none when a card draws it.
  Texture* Mirrored(Texture& texture, int flip);
  // As large as the screen, for others to be drawn on; without pixels when a card draws.
  Texture MakeSheet() const;
  bool Forget(const std::string& name) { return textures.erase(name) > 0; }
  void ForgetUnseen();  // what the last picture did not need
  void NextFrame() { ++frame; }

 private:
  static size_t BytesOf(const Texture& texture);
  size_t Bytes() const;
  SDL_Texture* Make(int width, int height) const;
  bool FitsMoving(int width, int height) const;
  bool Read(Texture& texture);
  void BeginCopy(Texture& texture, SDL_Texture* into);
  void EndCopy() { SDL_SetRenderTarget(renderer, drawnBefore); }
  void Scale(Texture& texture, SDL_Texture* into, int width, int height);

  SDL_Renderer* const renderer;
  bool isCard;  // drawn by a graphics card, which scales while it draws
  std::unordered_map<std::string, Texture> textures;
  Renderer::Owned<SDL_Texture, SDL_DestroyTexture> moving;  // for pictures whose size changes from frame to frame
  SDL_Texture* drawnBefore = nullptr;                       // what is drawn on when no copy is made
  int frame = 0;
};

}  // namespace engine
