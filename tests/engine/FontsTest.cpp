/*
 * Checks how text gets from letters to pixels: a line is cut into runs of one font, broken to a
 * width, put into drawing order and drawn, and Text does this within the box of its object. Two
 * kinds of text are kept apart. Texts of the game are stored as they are drawn, while typed ones
 * are stored as they are read and turned round only after breaking. Widths come from sample
 * strings measured in the same font, so hardly any expectation depends on pixels.
 */
#include "engine/Fonts.h"

#include <SDL_surface.h>
#include <gtest/gtest.h>

#include "engine/Text.h"

namespace Fonts = engine::Fonts;

namespace {

const std::string plain = "Fonts/NotoSans-Regular", rounded = "Fonts/Merienda-New";

// Each run becomes its text in brackets followed by its script, so one string shows both where a
// line was cut and how.
std::string Runs(const std::string& line, const std::string& font = plain) {
  std::string all;
  for (const Fonts::Run& run : Fonts::Cut(line, font)) all += "[" + run.text + "]" + run.script;
  return all;
}

// The size is the box in which the text wraps and shrinks; the object behind it can be reached
// through Owner().
engine::Text& MakeText(engine::Vector2 size) {
  Object& object = Object::Make("text");
  object.SetSize(size);
  return object.Add<engine::Text>();
}

}  // namespace

TEST(Fonts, CutALineByTheFirstFontThatHasItsLetters) {
  EXPECT_EQ(Runs("Key 12"), "[Key 12]Latn");
  // The space goes with the digits into the Latin run. In the Cyrillic line below, one font has
  // everything, so there is no cut at all.
  EXPECT_EQ(Runs("ผู้เล่น 15"), "[ผู้เล่น]Thai[ 15]Latn") << "the Thai font has no digits";
  EXPECT_EQ(Runs("क्षत्रिय Key"), "[क्षत्रिय]Deva[ Key]Latn");
  EXPECT_EQ(Runs("12 ключ", rounded), "[12 ключ]Cyrl") << "digits and spaces go with any letters";
  EXPECT_EQ(Fonts::Cut("Tiếng Việt", rounded).size(), 1u);
  // The same character gets another face when kana stand beside it, so the choice depends on the
  // whole line and not on single letters.
  EXPECT_NE(Fonts::Cut("直", plain)[0].face, Fonts::Cut("直す", plain)[0].face) << "Chinese and Japanese forms";
  // The sign for the skin colour after the thumb is dropped. The script stays Latn, and only the
  // face tells the picture from the word.
  EXPECT_EQ(Runs("Done👍🏽"), "[Done]Latn[👍]Latn");
  EXPECT_NE(Fonts::Cut("👍", plain)[0].face, Fonts::Cut("Done", plain)[0].face) << "chats are full of small pictures";
}

TEST(Fonts, BreakLinesWhereTheLanguageAllowsIt) {
  const auto wrap = [](const std::string& text, const std::string& longest) {
    std::string lines;
    // The width is that of the longest line meant to fit, so a line exactly as wide as the limit
    // must still be accepted.
    for (const std::string& line : Fonts::Wrap(text, plain, 20, Fonts::WidthOf(longest, plain, 20)))
      lines += line + "|";
    return lines;
  };
  EXPECT_EQ(wrap("one two three", "one two"), "one two|three|");
  EXPECT_EQ(wrap("one\ntwo three", "two three"), "one|two three|");
  // A word wider than the line is left whole and sticks out; WrapTyped cuts it instead.
  EXPECT_EQ(wrap("immovable", "im"), "immovable|");
  EXPECT_EQ(wrap("ค้นหากุญแจ", "ค้นหากุ"), "ค้นหา|กุญแจ|") << "between words, though nothing stands between them";
  EXPECT_EQ(wrap("無料でスピン", "無料でスピ"), "無料で|スピン|") << "words stay whole";
  EXPECT_EQ(wrap("내 말 들려?", "내 말 들"), "내 말|들려?|");
  // Two characters fit. Breaking after them would put the full stop at the beginning of a line, so
  // the second one moves down with it.
  EXPECT_EQ(wrap("鍵を探す。", "探す"), "鍵を|探|す。|") << "unless they don't fit; no line begins with a full stop";
  // Stored as it is drawn: the last word of the text is the first to be read.
  EXPECT_EQ(wrap("החתפמ תא ואצמ", "תא ואצמ"), "תא ואצמ|החתפמ|");
}

TEST(Fonts, LeaveNoWordAlone) {
  const auto wrap = [](const std::string& text, const std::string& longest) {
    return Fonts::WrapEvenly(text, plain, 20, Fonts::WidthOf(longest, plain, 20));
  };
  using Lines = std::vector<std::string>;
  // Filling each line would give "one two three four" and a lonely "five". One word less above
  // makes two words below.
  EXPECT_EQ(wrap("one two three four five", "one two three four"), Lines({"one two three", "four five"}));
  EXPECT_EQ(wrap("one two", "one two"), Lines({"one two"}));
  // The "a" may stand alone because the text itself ends its line there; only the part after that
  // is evened out.
  EXPECT_EQ(wrap("a\none two three four", "one two three"), Lines({"a", "one two", "three four"}));
  EXPECT_EQ(wrap("最初から始めますか？", "最初から始めます"), Lines({"最初から", "始めますか？"}));
  EXPECT_EQ(wrap("最後まで見るとプレゼントがあります。", "最後まで見るとプレゼントがあり"),
            Lines({"最後まで見ると", "プレゼントがあります。"}));
}

TEST(Fonts, TurnTypedLinesRoundAfterBreakingThem) {
  const auto wrap = [](const std::string& text, const std::string& longest) {
    // Measured in drawing order, as the lines will be, since joined letters differ in width from
    // single ones.
    const float width = Fonts::WidthOf(Fonts::InDrawingOrder(longest), plain, 20);
    std::string lines;
    for (const std::string& line : Fonts::WrapTyped(text, plain, 20, width)) lines += line + "|";
    return lines;
  };
  EXPECT_EQ(wrap("Ann Lee", "Ann Lee"), "Ann Lee|");
  // Breaking comes first and turning second. The other way round, the words read last would land
  // on the first line.
  EXPECT_EQ(wrap("מצאו את המפתח", "מצאו את"), "תא ואצמ|חתפמה|") << "its first words are read first";
  EXPECT_EQ(wrap("משה 12", "wide enough"), "12 השמ|") << "numbers run from the left";
  EXPECT_EQ(wrap("Ann משה!", "wide enough"), "Ann השמ!|") << "an English line with a Hebrew name";
  EXPECT_EQ(wrap("محمد", "wide enough"), "ﺪﻤﺤﻣ|") << "letters are joined";
  EXPECT_EQ(wrap("Ann\n\nLee", "wide enough"), "Ann||Lee|");
  // An empty text still has one line, so a field without text keeps its height and its cursor.
  EXPECT_EQ(wrap("", "wide enough"), "|");
  EXPECT_EQ(wrap("immovable", "immov"), "immov|able|");
  EXPECT_EQ(wrap("नीनीनी", "नीनी"), "नीनी|नी|") << "marks stay with their letter";
  // The width is 0 here. Each line takes at least one letter, or the breaking would never end.
  EXPECT_EQ(wrap("WW", ""), "W|W|") << "each line holds something";
}

TEST(Fonts, FindTheCursorBetweenTheLettersThatAreRead) {
  // Marks above and below, right to left with numbers, joined letters, and an empty line, for
  // which only the check after the inner loop counts.
  for (const std::string line : {"Zoë 12", "น้ำ นี้", "משה 12", "مريم", ""}) {
    size_t before = 0;
    for (const std::string_view letter : Fonts::Letters(line)) {
      // There and back: a position in bytes becomes a place on the line and must come out as the
      // same position. Steps go by whole letters with their marks, so no position lies inside one.
      EXPECT_EQ(Fonts::CursorAt(line, Fonts::CursorPlace(line, before, plain, 20), plain, 20), before) << line;
      before += letter.size();
    }
    EXPECT_EQ(Fonts::CursorAt(line, Fonts::CursorPlace(line, before, plain, 20), plain, 20), before) << line;
  }
  EXPECT_EQ(Fonts::CursorPlace("משה", 0, plain, 20), Fonts::WidthOf("השמ", plain, 20)) << "it begins on the right";
  // Far beyond the right end, the cursor stops behind the last of three letters.
  EXPECT_EQ(Fonts::CursorAt("WWW", 1000, plain, 20), 3u);
}

TEST(Fonts, StandOnOneLine) {
  // Equal heights keep a word from moving up or down when the language changes.
  for (const char* word : {"ค้นหา", "खोजें"})
    EXPECT_EQ(Fonts::LineHeight(word, plain, 28), Fonts::LineHeight("Find", plain, 28)) << word;
}

TEST(Fonts, GiveArabicNoMoreRoomThanItNeeds) {
  const std::string arabic = "ﻲﺃ ﺔﻐﻠﻟﺍ";
  EXPECT_LT(Fonts::LineHeight(arabic, plain, 28), 1.2f * Fonts::LineHeight("Language", plain, 28));
  SDL_Surface* one = Fonts::Draw({arabic}, plain, 28, 0);
  // The empty second line adds room under the first. If the single line lost its lower parts at
  // the edge, more pixels would be inked here than there.
  SDL_Surface* two = Fonts::Draw({arabic, ""}, plain, 28, 0);  // with room below
  // Counts pixels that aren't fully transparent: the top 8 bits of each are its opacity. The pitch
  // is in bytes and is divided by 4 to step through 32-bit pixels.
  const auto inked = [](SDL_Surface* drawn) {
    int count = 0;
    for (int y = 0; y < drawn->h; ++y)
      for (int x = 0; x < drawn->w; ++x)
        count += static_cast<Uint32*>(drawn->pixels)[y * drawn->pitch / 4 + x] >> 24 != 0;
    return count;
  };
  EXPECT_EQ(inked(one), inked(two)) << "letters are cut off below";
  // What Draw returns belongs to the caller.
  SDL_FreeSurface(one);
  SDL_FreeSurface(two);
}

TEST(Text, TurnsRoundOnlyWhatIsMarkedAsTyped) {
  engine::Text& text = MakeText({300, 40});
  text.Write("משה");
  EXPECT_EQ(text.Layout().lines[0], "משה") << "texts of the game are stored as they are drawn";
  text.SetTyped(true);
  EXPECT_EQ(text.Layout().lines[0], "השמ");
  // Layout holds the turned line, while Shown still gives the text as it was written.
  EXPECT_EQ(text.Shown(), "משה");
  text.SetShrinksToFit(true);
  text.Write("Wolfeschlegelsteinhausenbergerdorff the Elder, of Philadelphia");
  EXPECT_LE(text.OwnSize().x, 300);
  EXPECT_LE(text.OwnSize().y, 40);
}

TEST(Fonts, CutTextsBetweenTheirLetters) {
  using engine::Fonts::FirstLetters;
  EXPECT_EQ(FirstLetters("Ada", 2), "Ad");
  EXPECT_EQ(FirstLetters("Ada", 3), "Ada");
  // The first letter is three code points, a consonant with two marks, and counts as one.
  EXPECT_EQ(FirstLetters("ที่นี่", 1), "ที่") << "a letter keeps its marks";
}

TEST(Text, KeepsLongNamesReadable) {
  engine::Text& text = MakeText({200, 30});
  text.SetFontSize(24);
  text.SetTyped(true);
  text.SetWraps(false);
  text.SetShrinksToFit(true);
  // Without wrapping a name can only shrink, and not below 16. What is still too wide then is cut
  // and ends with three dots.
  const auto shown = [&](const char* name) {
    text.Write(name);
    EXPECT_LE(text.OwnSize().x, 200);
    EXPECT_GE(text.Layout().size, 16);
    return text.Layout().lines.at(0);
  };
  EXPECT_EQ(shown("Bartholomew of Rye"), "Bartholomew of Rye");
  const std::string cut = shown("WWWWWWWWWWWWWWWWWWWW");
  EXPECT_TRUE(cut.starts_with("WWWWWW") && cut.ends_with("W…")) << cut;
  // Drawn from right to left, the end of the name is on the left, so the dots come first in the
  // drawn line.
  EXPECT_TRUE(shown("عبد الرحمن المصري عبد الرحمن المصري").starts_with("…")) << "it ends at the left";
  EXPECT_EQ(text.Shown(), "عبد الرحمن المصري عبد الرحمن المصري");
}

TEST(Text, BecomesSmallerToFit) {
  engine::Text& text = MakeText({300, 40});
  text.SetFontSize(30);
  text.Write("Short");
  EXPECT_EQ(text.Layout().size, 30);
  text.Write("Four drawers, and a key in one of them. Which one?");
  EXPECT_EQ(text.Layout().size, 30) << "not marked: it sticks out";
  text.SetShrinksToFit(true);
  EXPECT_LT(text.Layout().size, 30);
  EXPECT_LE(text.OwnSize().x, 300);
  EXPECT_LE(text.OwnSize().y, 40);
  // With more room the full size returns: it is worked out from the box, not from the last size.
  text.Owner().SetSize({300, 200});
  EXPECT_EQ(text.Layout().size, 30);
}
