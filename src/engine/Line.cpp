#include "engine/Line.h"

#include <map>

#include "engine/Class.h"
#include "engine/Pictures.h"

COMPONENT(engine::Line)

namespace engine {

namespace {

// How much farther than the point a piece reaches at its upper and its lower edge, in halves of the width.
struct Bend {
  float upper = 0, lower = 0;
};

// Two pieces meet on the line that halves the angle between them. A bend that is too sharp for them is covered by both.
Bend BendBetween(Vector2 before, Vector2 after, float half) {
  const float lengths = before.Length() * after.Length();
  const float turned = (before.x * after.y - before.y * after.x) / lengths;
  const float ahead = (before.x * after.x + before.y * after.y) / lengths;
  constexpr float sharpest = 2;
  const float reach = turned / std::max(1 + ahead, 0.01f);
  const float room = std::min(before.Length(), after.Length()) / half;
  if (std::abs(reach) > std::min(sharpest, room)) return {1, 1};
  return {-reach, reach};
}

}  // namespace

void Line::SetPoints(const std::vector<Vector2>& world) {
  const Transform way = Owner().ToWorld().Inverse();
  points.Clear();
  for (const Vector2 point : world) points.Add(way(point).Flat());
}

std::vector<Line::Piece> Line::Pieces() const {
  std::vector<Vector2> starts, ways;
  for (int i = 0; i + 1 < points.Count(); ++i) {
    if (points[i] == points[i + 1]) continue;
    starts.push_back(points[i]);
    ways.push_back(points[i + 1] - points[i]);
  }
  const float half = width / 2;
  std::vector<Piece> pieces;
  Bend start;
  for (size_t i = 0; i < ways.size() && half > 0; ++i) {
    const Bend end = i + 1 < ways.size() ? BendBetween(ways[i], ways[i + 1], half) : Bend();
    const float length = ways[i].Length();
    const Vector2 ahead = ways[i] * (1 / length);
    const float low = -half * std::max(start.upper, start.lower);
    const float high = length + half * std::max(end.upper, end.lower);
    const auto part = [&](float x) { return (x - low) / (high - low); };
    pieces.push_back({{ahead, Vector2{-ahead.y, ahead.x}, {0, 0, 1}, starts[i]},
                      {{low, -half}, {high - low, width}},
                      {{part(-half * start.upper), 0},
                       {part(length + half * end.upper), 0},
                       {part(length + half * end.lower), 1},
                       {part(-half * start.lower), 1}}});
    // The same bend, seen from the piece behind it.
    start = end;
  }
  return pieces;
}

// The renderer draws corners without smoothing them.
std::string Line::Look(int pixels) {
  static std::map<int, std::string> looks;
  std::string& look = looks[pixels];
  if (!look.empty()) return look;
  constexpr int rows = 4;  // for each pixel
  std::vector<Color> colors;
  for (int i = 0; i < pixels * rows; ++i) {
    const float inside = static_cast<float>(std::min(i, pixels * rows - 1 - i)) + 0.5f;
    colors.push_back(Color().WithAlpha(std::min(1.0f, inside / rows)));
  }
  return look = Pictures::Make(1, pixels * rows, colors);
}

}  // namespace engine
