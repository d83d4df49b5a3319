/*
 * Turns texts into lines, measures them and draws them in white, with whichever installed fonts
 * have their letters. Cut splits a line into runs of one face and one script; widths, heights and
 * pictures are all made from such runs, so a line is drawn as it was measured. The wrapping
 * functions take the text's own lines one after another and fill each up piece by piece, measuring
 * on the way. ICU finds scripts and places to break, FriBidi turns reading order into drawing
 * order, Fontconfig finds the files. Opened fonts, found files and breakers are kept in statics
 * that all calls share without a lock, so the calls must stay on one thread.
 */
#include "engine/Fonts.h"

#include <SDL_ttf.h>
#include <fontconfig/fontconfig.h>
#include <fribidi/fribidi.h>
#include <unicode/brkiter.h>
#include <unicode/uchar.h>
#include <unicode/uscript.h>

#include <algorithm>
#include <cmath>
#include <map>
#include <memory>
#include <utility>

#include "engine/Log.h"

namespace engine::Fonts {

namespace {

struct Face {
  // Spelled exactly as Fontconfig names the family, since FileOf compares the two.
  const char* family;
  int weight;
  float scale = 1;             // of letters that are smaller than those of the other fonts
  float above = 0, below = 0;  // what letters need, in sizes; none: as the font says
};
// The Arabic font claims twice the height of a line, for marks that no text has. Thai and Hindi stand on the same line
// as other letters: what their fonts claim would lift them.
constexpr Face faces[] = {{"Noto Sans", FC_WEIGHT_REGULAR},
                          {"Comfortaa", FC_WEIGHT_BOLD},
                          {"Noto Sans Arabic", FC_WEIGHT_REGULAR, 1.15f, 1.085f, 0.485f},
                          {"Noto Sans Hebrew", FC_WEIGHT_REGULAR},
                          {"Noto Sans Thai", FC_WEIGHT_REGULAR, 1, 1.069f, 0.293f},
                          {"Noto Sans Devanagari", FC_WEIGHT_REGULAR, 1, 1.069f, 0.293f},
                          {"Noto Sans CJK SC", FC_WEIGHT_REGULAR},
                          {"Noto Sans CJK JP", FC_WEIGHT_REGULAR},
                          {"Noto Sans CJK KR", FC_WEIGHT_REGULAR},
                          {"Symbola", FC_WEIGHT_REGULAR}};
// Places in `faces`, so both must keep the same order. Faces is 9, the place of the last entry,
// Symbola, and not the number of entries, which is 10.
enum : int { NotoSans, Comfortaa, Arabic, Hebrew, Thai, Devanagari, Chinese, Japanese, Korean, Faces };

// The chain of a font, by its first choice. Chinese, Japanese and Korean write the same signs differently: other
// letters in the text tell which it is.
std::vector<int> ChainOf(const std::string& font, std::string_view text) {
  static const std::map<std::string, int, std::less<>> first{{"Fonts/NotoSans-Regular", NotoSans},
                                                             {"Fonts/Merienda-New", Comfortaa}};
  const auto found = first.find(font);
  // An unknown name is no failure: the text is still written, in Noto Sans.
  if (found == first.end()) Log::Error("there is no font " + font);
  std::vector<int> chain{found == first.end() ? NotoSans : found->second};
  // Letters that the first choice lacks are looked for in Noto Sans before any other font.
  if (chain[0] != NotoSans) chain.push_back(NotoSans);
  // Signs without kana or hangul beside them count as Chinese. Only the text handed in is looked
  // at, and the last kana or hangul letter in it decides.
  int asian = Chinese;
  const icu::UnicodeString letters = icu::UnicodeString::fromUTF8({text.data(), static_cast<int>(text.size())});
  for (int i = 0; i < letters.length(); i = letters.moveIndex32(i, 1)) {
    UErrorCode status = U_ZERO_ERROR;
    const UScriptCode script = uscript_getScript(letters.char32At(i), &status);
    if (script == USCRIPT_HIRAGANA || script == USCRIPT_KATAKANA) asian = Japanese;
    if (script == USCRIPT_HANGUL) asian = Korean;
  }
  // The order matters, as Cut takes the first face that has a letter: Symbola comes last and gives
  // only what no other face of the chain has.
  chain.insert(chain.end(), {Arabic, Hebrew, Thai, Devanagari, asian, Faces});
  return chain;
}

struct File {
  std::string path;
  int index = 0;  // some files hold several fonts
};

// The entry is made before the search, so each face is searched once and a missing font is logged
// once. The reference stays valid when other faces are added, as a std::map doesn't move its
// entries.
const File& FileOf(int face) {
  static std::map<int, File> files;
  const auto [place, isNew] = files.try_emplace(face);
  File& file = place->second;
  if (!isNew) return file;
  FcPattern* wanted = FcPatternBuild(nullptr, FC_FAMILY, FcTypeString, faces[face].family, FC_WEIGHT, FcTypeInteger,
                                     faces[face].weight, nullptr);
  // Both substitutions must come before FcFontMatch, which expects a completed pattern.
  FcConfigSubstitute(nullptr, wanted, FcMatchPattern);
  FcDefaultSubstitute(wanted);
  FcResult result;
  FcPattern* match = FcFontMatch(nullptr, wanted, &result);
  FcChar8 *path = nullptr, *family = nullptr;
  if (match) {
    FcPatternGetString(match, FC_FILE, 0, &path);
    FcPatternGetString(match, FC_FAMILY, 0, &family);
    FcPatternGetInteger(match, FC_INDEX, 0, &file.index);
  }
  // Fontconfig answers with the nearest font when the wanted one is missing, so only the family's
  // name tells whether it was found. The nearest one is used all the same.
  if (!family || std::string_view(reinterpret_cast<char*>(family)) != faces[face].family)
    Log::Error("the font " + std::string(faces[face].family) + " is not installed");
  // Copied before the match is destroyed: `path` and `family` point into its memory.
  if (path) file.path = reinterpret_cast<char*>(path);
  if (match) FcPatternDestroy(match);
  FcPatternDestroy(wanted);
  return file;
}

// Rounds to the nearest whole number: 28 times 1.15 is 32.2 and gives 32.
int Times(int size, float factor) { return static_cast<int>(std::lround(static_cast<float>(size) * factor)); }

// Opens each pair of face and size once. The key holds the size that was asked for, not the scaled
// one. Throws std::runtime_error when SDL_ttf can't start or the file can't be opened.
TTF_Font* Open(int face, int size) {
  // Never closed: SDL may be gone before the program's own variables are.
  static auto& opened = *new std::map<std::pair<int, int>, TTF_Font*>;
  // A new entry is null and stays so when opening throws, so the next call tries again.
  TTF_Font*& font = opened[{face, size}];
  if (font) return font;
  if (!TTF_WasInit() && TTF_Init() != 0) throw std::runtime_error(TTF_GetError());
  const File& file = FileOf(face);
  font = TTF_OpenFontIndex(file.path.c_str(), Times(size, faces[face].scale), file.index);
  if (!font) throw std::runtime_error("the font " + std::string(faces[face].family) + " cannot be opened");
  TTF_SetFontHinting(font, TTF_HINTING_LIGHT_SUBPIXEL);
  return font;
}

constexpr int anySize = 28;  // to ask which letters a font has

// The script is a setting of the shared font and stays from the run before. It has to be set anew
// before each measuring or drawing, or a Cyrillic run would be shaped with the script of the Latin
// one before it.
TTF_Font* FontFor(const Run& run, int size) {
  TTF_Font* font = Open(run.face, size);
  TTF_SetFontScriptName(font, run.script.c_str());
  return font;
}

float WidthOf(const std::vector<Run>& runs, int size) {
  float width = 0;
  for (const Run& run : runs) {
    int w = 0;
    TTF_SizeUTF8(FontFor(run, size), run.text.c_str(), &w, nullptr);
    width += static_cast<float>(w);
  }
  return width;
}

// How far letters reach above and below the line that they stand on.
struct Reach {
  // Both grow separately: the highest letter and the lowest may come from different fonts, and all
  // stand on one line.
  int above = 0, below = 0;
  void Include(const std::vector<Run>& runs, int size) {
    for (const Run& run : runs) {
      const Face& face = faces[run.face];
      TTF_Font* font = Open(run.face, size);
      // A face's own numbers are multiplied by the size that was asked for, not by the enlarged
      // one: Arabic at size 20 needs 22 above (21.7) and 10 below (9.7). A font's descent is
      // negative, so its sign is turned.
      above = std::max(above, face.above > 0 ? Times(size, face.above) : TTF_FontAscent(font));
      below = std::max(below, face.below > 0 ? Times(size, face.below) : -TTF_FontDescent(font));
    }
  }
};

// Strips only the space character, at both ends. A line of nothing but spaces becomes empty.
std::string_view WithoutSpaces(std::string_view line) {
  const size_t begin = line.find_first_not_of(' ');
  return begin == line.npos ? std::string_view() : line.substr(begin, line.find_last_not_of(' ') + 1 - begin);
}

using Pieces = std::vector<std::string_view>;

// Not with a copy of the breaker: those know no phrases.
Pieces Split(std::string_view line, icu::BreakIterator& breaker) {
  // The pieces point into the line and, put together, give it again; whoever keeps them must keep
  // its bytes. An empty line has no pieces.
  Pieces pieces;
  UErrorCode status = U_ZERO_ERROR;
  // Read as UTF-8 in place, the breaker's positions are byte positions and can cut the line
  // directly.
  UText* text = utext_openUTF8(nullptr, line.data(), static_cast<int64_t>(line.size()), &status);
  breaker.setText(text, status);
  for (int begin = breaker.first(), end; (end = breaker.next()) != icu::BreakIterator::DONE; begin = end)
    pieces.push_back(line.substr(begin, end - begin));
  utext_close(text);
  return pieces;
}

// Nothing deletes the breaker: the statics in Words hold it until the program ends.
icu::BreakIterator& BreakerOf(const char* locale) {
  UErrorCode status = U_ZERO_ERROR;
  icu::BreakIterator* breaker = icu::BreakIterator::createLineInstance(locale, status);
  if (!breaker) throw std::runtime_error(u_errorName(status));
  return *breaker;
}

// One such letter is enough, so a mostly Latin line with a single Chinese sign is split into
// phrases, too.
bool IsEastAsian(std::string_view line) {
  const icu::UnicodeString letters = icu::UnicodeString::fromUTF8({line.data(), static_cast<int>(line.size())});
  for (int i = 0; i < letters.length(); i = letters.moveIndex32(i, 1)) {
    UErrorCode status = U_ZERO_ERROR;
    const UScriptCode script = uscript_getScript(letters.char32At(i), &status);
    if (script == USCRIPT_HAN || script == USCRIPT_HIRAGANA || script == USCRIPT_KATAKANA || script == USCRIPT_HANGUL)
      return true;
  }
  return false;
}

// The parts after which a line may end, each with the spaces behind it. Chinese, Japanese and Korean may be broken
// after nearly every letter, but are easier to read in whole phrases, as long as these fit.
template <class Fits>
Pieces Words(std::string_view line, const Fits& fits) {
  static icu::BreakIterator &words = BreakerOf("en"), &phrases = BreakerOf("ja@lw=phrase");
  if (!IsEastAsian(line)) return Split(line, words);
  Pieces pieces;
  // `fits` decides for each phrase alone. One that is too long is split again where an ordinary
  // line may break.
  for (const std::string_view phrase : Split(line, phrases))
    for (const std::string_view piece : fits(phrase) ? Pieces{phrase} : Split(phrase, words)) pieces.push_back(piece);
  return pieces;
}
Pieces WordsInDrawingOrder(std::string_view line) {
  Pieces pieces;
  for (size_t begin = 0, end; begin < line.size(); begin = end) {
    // The space goes with the word on its left: "ab cd" gives "ab " and "cd". The inner minimum
    // turns "not found" into the line's size before 1 is added, which would otherwise overflow to
    // 0 and never end the loop.
    end = std::min(line.size(), std::min(line.size(), line.find(' ', begin)) + 1);
    pieces.push_back(line.substr(begin, end - begin));
  }
  return pieces;
}

// A line of a text, cut into what stays whole when it is no longer than the width.
class Paragraph {
 public:
  // Keeps a view of the line and a reference to the font's name, so both must outlive the
  // paragraph.
  Paragraph(std::string_view line, const std::string& font, int size, float width)
      : line(line), font(font), size(size), backwards(IsInDrawingOrder(line)) {
    if (Fonts::WidthOf(line, font, size) <= width)
      pieces = {line};
    else if (backwards)
      pieces = WordsInDrawingOrder(line);
    else
      pieces =
          Words(line, [&](std::string_view part) { return Fonts::WidthOf(WithoutSpaces(part), font, size) <= width; });
    // In drawing order the word that is read first stands last. Turned round, the pieces come in
    // reading order in either case, and Wrap can begin with the first.
    if (backwards) std::ranges::reverse(pieces);
  }
  // Puts as many pieces on each line as fit. The width may be smaller than the constructor's, but
  // the pieces stay as they were cut then, so a line of one piece can be longer than this width.
  std::vector<std::string> Wrap(float width) const {
    // A line in one piece comes back unchanged, with its outer spaces; an empty one gives one
    // empty line.
    if (pieces.size() < 2) return {std::string(line)};
    std::vector<std::string> wrapped;
    std::string current;
    for (const std::string_view piece : pieces) {
      // Text in drawing order grows to the left. From "c b a", where "a" is read first, come "a",
      // then "b a"; if "c" no longer fits, the lines are "b a" and "c".
      const std::string longer = backwards ? std::string(piece) + current : current + std::string(piece);
      // The spaces at the ends don't count, as they are stripped when the line is done. Without
      // the test for empty, a first word that is too long would leave an empty line above it.
      if (!current.empty() && Fonts::WidthOf(WithoutSpaces(longer), font, size) > width) {
        wrapped.emplace_back(WithoutSpaces(current));
        current = piece;
      } else {
        current = longer;
      }
    }
    wrapped.emplace_back(WithoutSpaces(current));
    return wrapped;
  }

 private:
  const std::string_view line;
  const std::string& font;
  const int size;
  const bool backwards;
  Pieces pieces;
};

// A line in drawing order, and where each letter of the reading order has come.
struct Ordered {
  std::vector<FriBidiChar> drawn;
  std::vector<FriBidiStrIndex> places;
  std::vector<FriBidiLevel> levels;  // odd: it runs from the right

  explicit Ordered(std::string_view line, FriBidiParType direction = FRIBIDI_PAR_ON) {
    const auto logical = icu::UnicodeString::fromUTF8({line.data(), static_cast<int>(line.size())});
    // Counted in code points, as FriBidi does, and not in bytes. An empty line leaves all three
    // lists empty.
    std::vector<FriBidiChar> letters(logical.countChar32());
    if (letters.empty()) return;
    drawn.resize(letters.size());
    places.resize(letters.size());
    levels.resize(letters.size());
    UErrorCode status = U_ZERO_ERROR;
    const auto count = static_cast<FriBidiStrIndex>(letters.size());
    logical.toUTF32(reinterpret_cast<UChar32*>(letters.data()), count, status);
    // `places` leads from reading to drawing position, which Stops relies on. FriBidi answers 0
    // when it fails.
    if (!fribidi_log2vis(letters.data(), count, &direction, drawn.data(), places.data(), nullptr, levels.data()))
      throw std::runtime_error("cannot order " + std::string(line));
  }

  // The first `count` letters from the left as UTF-8; `count` must not exceed the size of `drawn`.
  // The fillers are taken out only here, so that `places` still matches `drawn`.
  std::string Beginning(size_t count) const {
    std::vector<FriBidiChar> letters(drawn.begin(), drawn.begin() + static_cast<std::ptrdiff_t>(count));
    std::erase(letters, 0xFEFFu);  // left behind by ligatures
    std::string text;
    const auto length = static_cast<int>(letters.size());
    return icu::UnicodeString::fromUTF32(reinterpret_cast<const UChar32*>(letters.data()), length).toUTF8String(text);
  }

  // A place for a cursor: the bytes before it, and how many drawn letters lie on its left.
  struct Stop {
    size_t bytes;
    int drawn;
  };
  // One stop before each letter and one behind the last, with rising bytes; an empty line has the
  // single stop 0, 0. The place before a letter that runs from the right is its right edge. Three
  // Hebrew letters of two bytes each have the places 2, 1, 0 and so the stops (0, 3), (2, 2), (4,
  // 1), (6, 0).
  std::vector<Stop> Stops(std::string_view line) const {
    std::vector<Stop> stops;
    Stop end{0, 0};
    size_t first = 0;
    for (const std::string_view letter : Letters(line)) {
      const size_t next =
          first + icu::UnicodeString::fromUTF8({letter.data(), static_cast<int>(letter.size())}).countChar32();
      // A letter with marks takes up several places; the cursor stands outside of them all.
      const auto [low, high] = std::minmax_element(places.begin() + first, places.begin() + next);
      const bool isBackwards = levels[first] % 2 == 1;
      stops.push_back({end.bytes, isBackwards ? *high + 1 : *low});
      end = {end.bytes + letter.size(), isBackwards ? *low : *high + 1};
      first = next;
    }
    stops.push_back(end);
    return stops;
  }
};

}  // namespace

// A base letter with its marks is one piece, so cutting between pieces never tears them apart. The
// pieces point into the text.
Pieces Letters(std::string_view text) {
  UErrorCode status = U_ZERO_ERROR;
  static auto& breaker = *icu::BreakIterator::createCharacterInstance(icu::Locale::getEnglish(), status);
  return Split(text, breaker);
}

std::string_view FirstLetters(std::string_view text, size_t count) {
  const Pieces letters = Letters(text);
  // Cuts where letter number `count` begins. With no more letters than that the text comes back
  // whole.
  return count < letters.size() ? text.substr(0, static_cast<size_t>(letters[count].data() - text.data())) : text;
}

// `most` counts code points and must not be negative. Whole letters are taken as long as they fit:
// with 2 left, "e" with a separate accent uses up both.
std::string_view Fitting(std::string_view text, int most) {
  constexpr int bytesOfOne = 4;  // at most
  size_t end = 0;
  // Looks at a beginning only, so a huge text costs no more than a short one. If that cuts the
  // text, it holds at least `most` + 1 code points of up to 4 bytes each; the count therefore runs
  // out at the last letter at the latest, and a letter cut in two is never taken.
  for (const std::string_view letter : Letters(text.substr(0, static_cast<size_t>(bytesOfOne * (most + 1))))) {
    // Each code point has exactly one byte that is no trail byte.
    most -= static_cast<int>(std::ranges::count_if(letter, [](char byte) { return !U8_IS_TRAIL(byte); }));
    if (most < 0) break;
    end += letter.size();
  }
  return text.substr(0, end);
}

float CursorPlace(std::string_view line, size_t before, const std::string& font, int size) {
  const Ordered ordered(line);
  const auto stops = ordered.Stops(line);
  // A position inside a letter moves to the stop behind it, one past the end to the last stop.
  const auto stop = std::ranges::lower_bound(stops, before, {}, &Ordered::Stop::bytes);
  return WidthOf(ordered.Beginning(stop == stops.end() ? stops.back().drawn : stop->drawn), font, size);
}

size_t CursorAt(std::string_view line, float x, const std::string& font, int size) {
  const Ordered ordered(line);
  auto stops = ordered.Stops(line);
  // In mixed text the stops don't rise from left to right, but the search by width below needs
  // them to. Stable, so that stops at the same place stay in reading order.
  std::ranges::stable_sort(stops, {}, &Ordered::Stop::drawn);
  const auto widthBefore = [&](const Ordered::Stop& stop) {
    return WidthOf(ordered.Beginning(stop.drawn), font, size);
  };
  const auto right = std::ranges::lower_bound(stops, x, {}, widthBefore);
  if (right == stops.begin()) return right->bytes;
  const auto left = std::prev(right);
  // Past the last stop the rightmost one is taken. Otherwise the nearer one wins, and the right
  // one at equal distance: between stops at 10 and 20, 14 gives the left one and 15 the right one.
  return right == stops.end() || x - widthBefore(*left) < widthBefore(*right) - x ? left->bytes : right->bytes;
}

// Goes through the code points and begins a new run when the face or the script changes. "Да, ok"
// is all in Noto Sans, but becomes "Да, " as Cyrl and "ok" as Latn.
std::vector<Run> Cut(std::string_view line, const std::string& font) {
  const std::vector<int> chain = ChainOf(font, line);
  std::vector<Run> runs;
  const icu::UnicodeString letters = icu::UnicodeString::fromUTF8({line.data(), static_cast<int>(line.size())});
  for (int i = 0, next; i < letters.length(); i = next) {
    next = letters.moveIndex32(i, 1);
    const UChar32 letter = letters.char32At(i);
    if (u_hasBinaryProperty(letter, UCHAR_EMOJI_MODIFIER))
      continue;  // small pictures have no skin: they are one colour
    UErrorCode status = U_ZERO_ERROR;
    const UScriptCode code = uscript_getScript(letter, &status);
    // Spaces, digits and most punctuation belong to no script of their own and join the run before
    // them if its face has them.
    const bool isCommon = code == USCRIPT_COMMON || code == USCRIPT_INHERITED;
    // A mark stays with its letter, whatever other font has it too.
    const bool isMark = u_hasBinaryProperty(letter, UCHAR_GRAPHEME_EXTEND) || letter == 0x200D;
    const auto has = [&](int face) { return TTF_GlyphIsProvided32(Open(face, anySize), letter) != 0; };
    // Stops at the first face that has the letter, so later fonts are not even opened; one that
    // can't be opened throws only when a letter gets that far.
    const auto found = std::find_if(chain.begin(), chain.end(), has);
    // A letter that no face has goes to the first choice.
    const int face = isMark && !runs.empty() ? runs.back().face : found == chain.end() ? chain[0] : *found;
    const std::string script = isCommon ? "" : uscript_getShortName(code);
    if (runs.empty() || runs.back().face != face ||
        (!script.empty() && !runs.back().script.empty() && runs.back().script != script))
      runs.push_back({"", face, ""});
    letters.tempSubStringBetween(i, next).toUTF8String(runs.back().text);
    // A run that began with a digit or a space takes the script of its first real letter: "1a" is
    // one run, Latn.
    if (!script.empty()) runs.back().script = script;
  }
  for (Run& run : runs)
    if (run.script.empty()) run.script = "Latn";
  return runs;
}

// The majority of the letters decides, not the first: five Hebrew and three Latin letters give 2,
// so true. A tie or no letters at all gives false. It can't tell in which order the bytes really
// are, so ask it only about stored texts, not about typed ones.
bool IsInDrawingOrder(std::string_view text) {
  const icu::UnicodeString letters = icu::UnicodeString::fromUTF8({text.data(), static_cast<int>(text.size())});
  int balance = 0;
  for (int i = 0; i < letters.length(); i = letters.moveIndex32(i, 1)) {
    const UCharDirection direction = u_charDirection(letters.char32At(i));
    if (direction == U_LEFT_TO_RIGHT) --balance;
    if (direction == U_RIGHT_TO_LEFT || direction == U_RIGHT_TO_LEFT_ARABIC) ++balance;
  }
  return balance > 0;
}

std::string InDrawingOrder(std::string_view line, bool fromTheRight) {
  const Ordered ordered(line, fromTheRight ? FRIBIDI_PAR_RTL : FRIBIDI_PAR_ON);
  return ordered.Beginning(ordered.drawn.size());
}

// The first letter with a direction decides; digits and spaces are passed over, and a line without
// such letters begins at the left.
bool RunsFromTheRight(std::string_view line) {
  const icu::UnicodeString letters = icu::UnicodeString::fromUTF8({line.data(), static_cast<int>(line.size())});
  for (int i = 0; i < letters.length(); i = letters.moveIndex32(i, 1)) {
    const UCharDirection direction = u_charDirection(letters.char32At(i));
    if (direction == U_LEFT_TO_RIGHT) return false;
    if (direction == U_RIGHT_TO_LEFT || direction == U_RIGHT_TO_LEFT_ARABIC) return true;
  }
  return false;
}

std::vector<std::string> Lines(std::string_view text) {
  std::vector<std::string> lines;
  // Runs once more when `begin` equals the size: "a\n" gives "a" and an empty line, and an empty
  // text gives one empty line.
  for (size_t begin = 0; begin <= text.size();) {
    const size_t end = std::min(text.size(), text.find('\n', begin));
    lines.emplace_back(text.substr(begin, end - begin));
    if (lines.back().ends_with('\r')) lines.back().pop_back();
    begin = end + 1;
  }
  return lines;
}

std::vector<std::string> Wrap(std::string_view text, const std::string& font, int size, float width) {
  std::vector<std::string> wrapped;
  for (const std::string& line : Lines(text))
    std::ranges::move(Paragraph(line, font, size, width).Wrap(width), std::back_inserter(wrapped));
  return wrapped;
}

// Wraps at the full width first, then searches by halves for the smallest width that needs no more
// lines. `lines` always belongs to `most`, so the last good result remains.
std::vector<std::string> WrapEvenly(std::string_view text, const std::string& font, int size, float width) {
  std::vector<std::string> wrapped;
  for (const std::string& line : Lines(text)) {
    const Paragraph paragraph(line, font, size, width);
    std::vector<std::string> lines = paragraph.Wrap(width);
    // Ends when the bounds are at most 4 apart: from 400 the range shrinks from 200 to 3.125 in
    // six rounds. A single line is left alone.
    for (float least = width / 2, most = width; lines.size() > 1 && most - least > 4;) {
      const float middle = (least + most) / 2;
      std::vector<std::string> narrower = paragraph.Wrap(middle);
      const bool isGood =
          narrower.size() == lines.size() &&
          std::ranges::all_of(narrower, [&](const std::string& some) { return WidthOf(some, font, size) <= middle; });
      (isGood ? most : least) = middle;
      if (isGood) lines = std::move(narrower);
    }
    std::ranges::move(lines, std::back_inserter(wrapped));
  }
  return wrapped;
}

// Words are put on lines in reading order, and only a finished line is turned. Turning the whole
// line first would bring its end onto the first line.
std::vector<std::string> WrapTyped(std::string_view text, const std::string& font, int size, float width) {
  const auto fits = [&](std::string_view line) {
    // Measured as it will be drawn, since joined letters may have other widths than single ones.
    return WidthOf(InDrawingOrder(WithoutSpaces(line)), font, size) <= width;
  };
  std::vector<std::string> wrapped;
  for (const std::string& line : Lines(text)) {
    if (std::string whole = InDrawingOrder(line); WidthOf(whole, font, size) <= width) {
      wrapped.push_back(std::move(whole));
      continue;
    }
    std::string current;
    // Empties `current` for the next line. The old text lives until the statement ends, so the
    // view of it holds.
    const auto end = [&] { wrapped.push_back(InDrawingOrder(WithoutSpaces(std::exchange(current, "")))); };
    for (const std::string_view word : Words(line, fits))
      for (const std::string_view part : fits(word) ? Pieces{word} : Letters(word)) {
        // At least one letter goes on each line, even if it alone is wider than the width.
        if (!current.empty() && !fits(current + std::string(part))) end();
        current += part;
      }
    end();
  }
  return wrapped;
}

// Takes the line in drawing order: neither this nor Draw turns anything.
float WidthOf(std::string_view line, const std::string& font, int size) { return WidthOf(Cut(line, font), size); }

float LineHeight(std::string_view text, const std::string& font, int size) {
  Reach reach;
  // Without the space an empty text would have no runs and so no height; with it, it is as high as
  // an empty line in that font.
  reach.Include(Cut(text.empty() ? " " : text, font), size);
  return static_cast<float>(reach.above + reach.below);
}

// Measures all lines before drawing any, since the picture's size and the common line height
// depend on all of them. The caller owns the surface and frees it.
SDL_Surface* Draw(const std::vector<std::string>& lines, const std::string& font, int size, float align) {
  std::vector<std::vector<Run>> cut;
  std::vector<float> widths;
  Reach reach;
  for (const std::string& line : lines) {
    widths.push_back(WidthOf(cut.emplace_back(Cut(line, font)), size));
    reach.Include(cut.back(), size);
  }
  const float width = widths.empty() ? 0 : *std::max_element(widths.begin(), widths.end());
  if (width == 0) return nullptr;
  const int height = reach.above + reach.below;
  SDL_Surface* drawn = SDL_CreateRGBSurfaceWithFormat(0, static_cast<int>(width), height * static_cast<int>(cut.size()),
                                                      32, SDL_PIXELFORMAT_ARGB8888);
  if (!drawn) throw std::runtime_error(SDL_GetError());
  // Transparent, but white: with black below, the soft edges of the letters would turn grey.
  SDL_FillRect(drawn, nullptr, 0x00FFFFFF);
  for (size_t i = 0; i < cut.size(); ++i) {
    // In a picture 100 wide, a line of 60 with `align` 0.5 begins at 20.
    int x = static_cast<int>(std::lround((width - widths[i]) * align));
    for (const Run& run : cut[i]) {
      TTF_Font* const opened = FontFor(run, size);
      SDL_Surface* written = TTF_RenderUTF8_Blended(opened, run.text.c_str(), {255, 255, 255, 255});
      if (!written) continue;  // only marks without a width
      // Puts every run's base line `above` pixels below the top of its line, whatever the font's
      // own ascent. Where that is greater than `above`, the run begins higher than its line, and
      // rows above the picture are cut off.
      SDL_Rect at{x, static_cast<int>(i) * height + reach.above - TTF_FontAscent(opened), 0, 0};
      SDL_BlitSurface(written, nullptr, drawn, &at);
      // Counted apart from `at`, which the blit changes to the part that was really drawn.
      x += written->w;
      SDL_FreeSurface(written);
    }
  }
  return drawn;
}

}  // namespace engine::Fonts
