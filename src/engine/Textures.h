#pragma once
#include <SDL.h>

#include <functional>
#include <memory>
#include <string>
#include <unordered_map>

namespace engine {

// The pictures and written texts that were drawn lately, ready for the renderer.
class Textures {
 public:
  struct Texture {
    std::unique_ptr<SDL_Texture, void (*)(SDL_Texture*)> pixels{nullptr, SDL_DestroyTexture};
    int width = 0, height = 0;
    bool opaque = false;  // no pixel lets anything through
    int lastFrame = 0;
  };

  explicit Textures(SDL_Renderer* renderer) : renderer(renderer) {}
  // Makes it when it is not there. The surface may be null: then there is nothing to draw.
  const Texture& Get(const std::string& name, const std::function<SDL_Surface*()>& make);
  void NextFrame() { ++frame; }

 private:
  void MakeRoom();

  SDL_Renderer* renderer;
  std::unordered_map<std::string, Texture> textures;
  size_t bytes = 0;
  int frame = 0;
};

}  // namespace engine
