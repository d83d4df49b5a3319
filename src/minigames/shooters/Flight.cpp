/*
 * Works out flights, cells and groups from plain numbers, without any scene objects. A flight goes
 * in short steps and ends at the top or at another ball; groups and loose balls are both found by
 * spreading from neighbour to neighbour.
 */
#include "minigames/shooters/Flight.h"

#include <numbers>

#include "minigames/Reached.h"

namespace QM_Common::Shooters {

using engine::Vector2;

Vector2 HexGrid::CentreAt(Vector2 place) const {
  // Seen as regular cells, the nearest middle is that of the cell around the place.
  const float upright = cellSize.x * std::numbers::sqrt3_v<float> / 2 / RowHeight();
  const int below = static_cast<int>(std::floor(place.y / RowHeight()));
  Vector2 nearest;
  float least = 0;
  for (const int row : {below, below + 1}) {
    // Odd rows below zero are shifted too: -1 % 2 is -1, not 0.
    const float shift = row % 2 == 0 ? 0 : 0.5f;
    const Vector2 centre{(std::round(place.x / cellSize.x - shift) + shift) * cellSize.x,
                         static_cast<float>(row) * RowHeight()};
    const float distance = ((place - centre) * Vector2{1, upright}).Length();
    // The lower row is taken unseen, as there is nothing yet to compare with. With the default
    // grid, (0.4, 0.1) is nearer to (0.65, 0) than to (0.325, 0.5).
    if (row == below || distance < least) nearest = centre, least = distance;
  }
  return nearest;
}

bool Flight::Go(float way, const Room& room, const std::vector<Vector2>& hanging) {
  // So short that a ball neither reaches a taken cell nor slips through a row, however long a frame takes.
  constexpr float longest = 0.05f;
  // At 14 units a second, a frame of 1/60 second covers about 0.233: four steps of 0.05 and one of
  // 0.033.
  for (; way > 0; way -= longest) {
    const float step = std::min(way, longest), angle = turn * std::numbers::pi_v<float> / 180;
    at = at + Vector2{-std::sin(angle), std::cos(angle)} * step;
    // Set rather than reversed, so a ball still outside the wall after the next step keeps heading
    // inwards.
    if (at.x > room.right) turn = room.bounce;
    if (at.x < room.left) turn = -room.bounce;
    if (at.y >= room.top) return true;
    for (const Vector2& other : hanging)
      if ((other - at).Length() < 2 * ballRadius) return true;
  }
  return false;
}

namespace {

std::vector<int> Numbers(const std::vector<bool>& flags, bool wanted) {
  std::vector<int> numbers;
  for (size_t i = 0; i < flags.size(); ++i)
    if (flags[i] == wanted) numbers.push_back(static_cast<int>(i));
  return numbers;
}

}  // namespace

bool Sky::IsBeside(int ball, int other) const {
  constexpr float reach = 0.7f;  // between the middles of neighbours
  // On the default grid, neighbours are 0.65 apart in a row and about 0.6 across rows; the next
  // cells are 1 or more away.
  return (places[ball] - places[other]).Length() < reach;
}

std::vector<int> Sky::GroupOf(int ball) const {
  const auto joins = [&](int from, int to) { return colors[to] == colors[ball] && IsBeside(from, to); };
  return Numbers(Reached(static_cast<int>(places.size()), {ball}, joins), true);
}

std::vector<int> Sky::Loose() const {
  const auto joins = [&](int from, int to) { return IsBeside(from, to); };
  // Starts from all top balls at once and keeps those that were not reached.
  return Numbers(Reached(static_cast<int>(places.size()), Numbers(isTop, true), joins), false);
}

}  // namespace QM_Common::Shooters
