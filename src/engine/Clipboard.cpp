/*
 * Keeps the last written text in a variable and, once SDL's video part is running, shares it with
 * the system clipboard, from which reads then come.
 */
#include "engine/Clipboard.h"

#include <SDL2/SDL.h>

namespace engine::Clipboard {

namespace {
std::string own;
bool HasWindow() { return SDL_WasInit(SDL_INIT_VIDEO); }
}  // namespace

void Write(const std::string& text) {
  own = text;
  if (HasWindow()) SDL_SetClipboardText(text.c_str());
}

std::string Read() {
  if (!HasWindow()) return own;
  char* const copied = SDL_GetClipboardText();
  const std::string text = copied ? copied : "";
  SDL_free(copied);
  return text;
}

}  // namespace engine::Clipboard
