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
  Source now{text, font, size, wraps, fits, typed, Owner().Size()};
  if (now == source) return written;
  source = std::move(now);
  const Vector2 room = source.room;
  const auto write = [&](int letters) {
    written.size = letters;
    const float width = wraps && room.x > 0 ? room.x : std::numeric_limits<float>::infinity();
    written.lines = (typed ? Fonts::WrapTyped : Fonts::Wrap)(text, font, letters, width);
  };
  const auto isFitting = [&] {
    const Vector2 taken = SizeOf(written, font);
    return taken.x <= room.x && taken.y <= room.y;
  };
  int most = std::max(1, RoundToInt(size)), least = std::min(most, smallest);
  write(most);
  if (!fits || isFitting()) return written;
  while (least < most - 1) {
    const int middle = (least + most) / 2;
    write(middle);
    (isFitting() ? least : most) = middle;
  }
  write(least);
  return written;
}

Vector2 Text::OwnSize() const { return SizeOf(Layout(), font); }

}  // namespace engine
