#pragma once
#include <string>
#include <string_view>
#include <vector>

struct SDL_Surface;

// The fonts that texts name by resource path, each with the others that step in for letters that it lacks.
namespace engine::Fonts {

// A piece of a line that one font can write.
struct Run {
  std::string text;
  int face;            // in the list of installed fonts
  std::string script;  // "Deva": without its name, Hindi and Thai come out unshaped
};
std::vector<Run> Cut(std::string_view line, const std::string& font);

// Arabic and Hebrew are stored in the order in which they are drawn, from left to right: their first word comes last.
bool IsInDrawingOrder(std::string_view text);
// Turns a line round that is stored as it is read. It runs as its first letter does that has a direction, or from the
// right in any case.
std::string InDrawingOrder(std::string_view line, bool fromTheRight = false);

// Breaks a text into lines no longer than the width; a single word that is longer stays whole.
std::vector<std::string> Wrap(std::string_view text, const std::string& font, int size, float width);
// The same of a text that somebody typed, with its lines in drawing order; a word that is longer is broken.
std::vector<std::string> WrapTyped(std::string_view text, const std::string& font, int size, float width);
std::vector<std::string> Lines(std::string_view text);  // as they are written

float WidthOf(std::string_view line, const std::string& font, int size);
float LineHeight(std::string_view text, const std::string& font, int size);  // enough for every letter of the text
// The lines in white; each begins at that part of the free width: 0 left, 0.5 middle, 1 right. Null for an empty text.
SDL_Surface* Draw(const std::vector<std::string>& lines, const std::string& font, int size, float align);

}  // namespace engine::Fonts
