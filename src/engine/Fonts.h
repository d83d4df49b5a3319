#pragma once
#include <string>
#include <string_view>
#include <vector>

struct SDL_Surface;

// The fonts that texts name by resource path. Letters that a font lacks are taken from other installed fonts.
namespace engine::Fonts {

// A piece of a line that one font can write.
struct Run {
  std::string text;
  int face;            // place of the font in the list of installed ones
  std::string script;  // "Deva": the script's name, without which Hindi and Thai letters are not joined
};
std::vector<Run> Cut(std::string_view line, const std::string& font);

// Arabic and Hebrew are stored in the order in which they are drawn, from left to right: their first word comes last.
bool IsInDrawingOrder(std::string_view text);
// Turns a line that is stored in reading order into drawing order. Its direction is that of its first letter that has
// one, or from the right in any case.
std::string InDrawingOrder(std::string_view line, bool fromTheRight = false);

// Whether a line that is stored in reading order begins at the right.
bool RunsFromTheRight(std::string_view line);

// Breaks a text into lines no longer than the width; a single word that is longer stays whole.
std::vector<std::string> Wrap(std::string_view text, const std::string& font, int size, float width);
// The same into as many lines that are about equally long: no word stands alone on the last one.
std::vector<std::string> WrapEvenly(std::string_view text, const std::string& font, int size, float width);
// Wrap for a text that somebody typed: lines come in drawing order, and words longer than the width are broken.
std::vector<std::string> WrapTyped(std::string_view text, const std::string& font, int size, float width);
std::vector<std::string> Lines(std::string_view text);         // the text's own lines, unwrapped
std::vector<std::string_view> Letters(std::string_view text);  // each with its marks
std::string_view FirstLetters(std::string_view text, size_t count);
std::string_view Fitting(std::string_view text, int most);  // counts marks, too: a letter may have thousands

// Where the cursor stands in a line that somebody types, counted from the left end, with so many bytes before it; and
// the bytes before the place that is nearest to x.
float CursorPlace(std::string_view line, size_t before, const std::string& font, int size);
size_t CursorAt(std::string_view line, float x, const std::string& font, int size);

float WidthOf(std::string_view line, const std::string& font, int size);
float LineHeight(std::string_view text, const std::string& font, int size);  // enough for every letter of the text
// A picture of the lines in white, or null when there is nothing to draw. `align` is 0 for lines on the left, 0.5 for
// the middle, 1 for the right.
SDL_Surface* Draw(const std::vector<std::string>& lines, const std::string& font, int size, float align);

}  // namespace engine::Fonts
