#include "minigames/shooters/Flight.h"

#include <numbers>

namespace QM_Common::Shooters {

using engine::Vector2;

Vector2 HexGrid::CentreAt(Vector2 place) const {
  // Seen as regular cells, the nearest middle is that of the cell around the place.
  const float upright = cellSize.x * std::numbers::sqrt3_v<float> / 2 / RowHeight();
  const int below = static_cast<int>(std::floor(place.y / RowHeight()));
  Vector2 nearest;
  float least = 0;
  for (const int row : {below, below + 1}) {
    const float shift = row % 2 == 0 ? 0 : 0.5f;
    const Vector2 centre{(std::round(place.x / cellSize.x - shift) + shift) * cellSize.x,
                         static_cast<float>(row) * RowHeight()};
    const float distance = ((place - centre) * Vector2{1, upright}).Length();
    if (row == below || distance < least) nearest = centre, least = distance;
  }
  return nearest;
}

bool Flight::Go(float way, const Room& room, const std::vector<Vector2>& hanging) {
  // So short that a ball neither reaches a taken cell nor slips through a row, however long a frame takes.
  constexpr float longest = 0.05f;
  for (; way > 0; way -= longest) {
    const float step = std::min(way, longest), angle = turn * std::numbers::pi_v<float> / 180;
    at = at + Vector2{-std::sin(angle), std::cos(angle)} * step;
    if (at.x > room.right) turn = room.bounce;
    if (at.x < room.left) turn = -room.bounce;
    if (at.y >= room.top) return true;
    for (const Vector2& other : hanging)
      if ((other - at).Length() < 2 * ballRadius) return true;
  }
  return false;
}

// Whatever can be reached from the first ones, from neighbour to neighbour.
template <class Joins>
std::vector<bool> Sky::Joined(std::vector<int> first, Joins joins) const {
  constexpr float reach = 0.7f;  // between the middles of neighbours
  std::vector<bool> isFound(places.size());
  for (const int ball : first) isFound[ball] = true;
  for (size_t next = 0; next < first.size(); ++next)
    for (size_t ball = 0; ball < places.size(); ++ball)
      if (!isFound[ball] && joins(ball) && (places[ball] - places[first[next]]).Length() < reach) {
        isFound[ball] = true;
        first.push_back(static_cast<int>(ball));
      }
  return isFound;
}

namespace {

std::vector<int> Numbers(const std::vector<bool>& flags, bool wanted) {
  std::vector<int> numbers;
  for (size_t i = 0; i < flags.size(); ++i)
    if (flags[i] == wanted) numbers.push_back(static_cast<int>(i));
  return numbers;
}

}  // namespace

std::vector<int> Sky::GroupOf(int ball) const {
  return Numbers(Joined({ball}, [&](size_t other) { return colors[other] == colors[ball]; }), true);
}

std::vector<int> Sky::Loose() const {
  return Numbers(Joined(Numbers(isTop, true), [](size_t) { return true; }), false);
}

}  // namespace QM_Common::Shooters
