/*
 * Breaks a text into lines and finds the letter size that fits its widget. Layout and OwnSize
 * share the result in `written`, which LayOut renews only when something in `source` has changed.
 * LayOut tries the full size, then smaller ones, and at last shortens a typed single line.
 */
#include "engine/Text.h"

#include <algorithm>
#include <limits>

#include "engine/Class.h"
#include "engine/Fonts.h"
#include "engine/Numbers.h"

COMPONENT(engine::Text)

namespace engine {

namespace {

constexpr int smallest = 8;  // what still does not fit then sticks out

// A name on a line of its own stays readable: it loses its end before its letters become tiny.
int SmallestOf(int size, bool isName) { return std::min(size, isName ? std::max(smallest, size * 2 / 3) : smallest); }

Vector2 SizeOf(const Text::Written& written, const std::string& font) {
  Vector2 size;
  for (const std::string& line : written.lines) {
    size.x = std::max(size.x, Fonts::WidthOf(line, font, written.size));
    size.y = std::max(size.y, Fonts::LineHeight(line, font, written.size));
  }
  return {size.x, size.y * static_cast<float>(written.lines.size())};
}

}  // namespace

const Text::Written& Text::Layout() const {
  // Evening out the lines comes after the size is settled, and only once for each new layout.
  const bool isNew = LayOut();
  if (isNew && wraps && !typed && align == Align::Middle && written.lines.size() > 1)
    written.lines = Fonts::WrapEvenly(text, font, written.size, source.room.x);
  return written;
}

// False when it stands already.
bool Text::LayOut() const {
  // Whatever the layout depends on must be compared here; otherwise a change would leave the old
  // lines standing.
  Source now{text, font, size, wraps, fits, typed, align, Owner().Size()};
  if (now == source) return false;
  source = std::move(now);
  const Vector2 room = source.room;
  const auto breakLines = [&](std::string_view words) {
    const float width = wraps && room.x > 0 ? room.x : std::numeric_limits<float>::infinity();
    written.lines = (typed ? Fonts::WrapTyped : Fonts::Wrap)(words, font, written.size, width);
  };
  const auto write = [&](int letters) {
    written.size = letters;
    breakLines(text);
  };
  const auto isFitting = [&] {
    const Vector2 taken = SizeOf(written, font);
    return taken.x <= room.x && taken.y <= room.y;
  };
  const bool isName = typed && !wraps;
  int most = std::max(1, RoundToInt(size)), least = SmallestOf(most, isName);
  write(most);
  if (!fits || isFitting()) return true;
  // Halves the range between a size that is too big and the smallest allowed: 28 and 8 try 18,
  // then 23 or 13.
  while (least < most - 1) {
    const int middle = (least + most) / 2;
    write(middle);
    (isFitting() ? least : most) = middle;
  }
  // The last size tried may have been too big, so the lines are written again.
  write(least);
  if (!isName || isFitting()) return true;
  const auto keep = [&](size_t letters) { breakLines(std::string(Fonts::FirstLetters(text, letters)) + "…"); };
  size_t kept = 0;
  // The same search by letters: of 10, it tries 5, then 7 or 2. If none fit, only the ellipsis
  // remains.
  for (size_t tooMany = Fonts::Letters(text).size(); kept + 1 < tooMany;) {
    const size_t middle = (kept + tooMany) / 2;
    keep(middle);
    (isFitting() ? kept : tooMany) = middle;
  }
  keep(kept);
  return true;
}

Vector2 Text::OwnSize() const { return SizeOf(Layout(), font); }

}  // namespace engine
