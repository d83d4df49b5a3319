// make-p4-levels: the ten skies of the game "Lanterns", with as many balls as most players need.
#include "Lanterns.h"
#include "MakeLevels.h"
#include "minigames/shooters/Flight.h"

using lanterns::Shot;
using lanterns::Sky;

namespace {

using lanterns::room;
constexpr int width = 13;  // the odd rows are one shorter

struct Plan {
  int rows;
  std::string colors;
  int least, most;  // shots
};
// Two colours at first: whatever is shot aside soon meets its like.
const Plan plans[] = {{3, "16", 5, 9},      {4, "257", 13, 16},  {4, "063", 15, 18},  {5, "175", 17, 20},
                      {5, "3652", 19, 23},  {6, "7154", 21, 26}, {6, "0576", 24, 29}, {7, "2635", 27, 32},
                      {7, "15732", 30, 36}, {8, "65071", 33, 40}};

// Clumps of one colour, and some holes; the left half mirrors the right one.
std::vector<std::string> Draw(const Plan& plan, levels::Chance& chance) {
  struct Clump {
    float x, y;
    char color;
  };
  std::vector<Clump> clumps;
  for (int i = 0; i < plan.rows + 1; ++i)
    clumps.push_back({static_cast<float>(chance.Below(70)) / 10, static_cast<float>(chance.Below(plan.rows * 10)) / 10,
                      plan.colors[static_cast<size_t>(i) % plan.colors.size()]});
  std::vector<std::string> rows;
  for (int row = 0; row < plan.rows; ++row) {
    const int length = width - row % 2;
    std::string line(static_cast<size_t>(length), ' ');
    for (int column = 0; column <= (length - 1) / 2; ++column) {
      const float x = static_cast<float>(length - 1) / 2 - static_cast<float>(column);
      const auto distance = [&](const Clump& clump) {
        return std::hypot(clump.x - x, clump.y - static_cast<float>(row));
      };
      const Clump& nearest = *std::min_element(
          clumps.begin(), clumps.end(), [&](const Clump& a, const Clump& b) { return distance(a) < distance(b); });
      const bool isHole = row > 0 && chance.Below(100) < 4 + 5 * row;
      line[static_cast<size_t>(column)] = line[static_cast<size_t>(length - 1 - column)] = isHole ? ' ' : nearest.color;
    }
    rows.push_back(line);
  }
  return rows;
}

struct Play {
  int shots = 0;  // until the sky was clear; 0: it never was
  std::string solution;
};

// Makes the best shot each time. Another player than the one who knows each angle misses by up to so many degrees.
Play Clear(Sky sky, const std::string& balls, int most, float misses, levels::Chance& chance) {
  Play play;
  int loaded = balls[0] - '0', spare = balls[1] - '0';
  for (size_t next = 2; !sky.places.empty(); ++next) {
    if (play.shots == most) return {};
    Shot shot =
        misses > 0 ? lanterns::Best(sky, room, loaded, spare, 3) : lanterns::Best(sky, room, loaded, spare, 1, 0.4f);
    if (shot.isSpare) std::swap(loaded, spare);
    if (misses > 0)
      shot = lanterns::Try(sky, room, shot.angle + misses * static_cast<float>(chance.Between(-10, 10)) / 10, loaded);
    play.solution +=
        (play.shots++ ? " " : "") + std::string(shot.isSpare ? "x" : "") + std::to_string(static_cast<int>(shot.angle));
    loaded = balls[next % balls.size()] - '0';
    sky = std::move(shot.after);
  }
  return play;
}

// So many shots are enough for a part of all players; 0 when they need too many.
int EnoughFor(float part, const Sky& sky, const std::string& balls, int most, levels::Chance& chance) {
  constexpr int players = 10;
  std::vector<int> shots;
  for (int i = 0; i < players; ++i)
    if (const Play play = Clear(sky, balls, most, 1.5f, chance); play.shots) shots.push_back(play.shots);
  std::sort(shots.begin(), shots.end());
  const size_t last = static_cast<size_t>(part * players) - 1;
  return last < shots.size() ? shots[last] : 0;
}

}  // namespace

int main() {
  levels::Chance chance(4);
  std::string json;
  std::vector<std::string> solutions;
  for (const Plan& plan : plans)
    for (const size_t level = solutions.size(); solutions.size() == level;) {
      const std::vector<std::string> rows = Draw(plan, chance);
      const Sky sky = lanterns::Hang(rows);
      std::string balls;  // each colour comes equally often
      for (int i = 0; i < 8; ++i) {
        std::string some = plan.colors;
        chance.Shuffle(some);
        balls += some;
      }
      if (!sky.Loose().empty()) continue;
      const Play play = Clear(sky, balls, plan.most, 0, chance);
      if (play.shots < plan.least) continue;
      const int enough = EnoughFor(0.9f - 0.04f * static_cast<float>(level), sky, balls, 2 * play.shots, chance);
      if (enough == 0) continue;
      // Newcomers learn to aim on the first skies.
      const int patience = std::max(13, 26 - 4 * static_cast<int>(level));
      json += std::string(level ? ",\n" : "") +
              "  { \"maxBall\": " + std::to_string(std::max(enough, play.shots * patience / 10)) + ", \"balls\": \"" +
              balls + "\", \"rows\": [";
      for (const std::string& row : rows) json += (&row == &rows[0] ? "\n    \"" : ",\n    \"") + row + "\"";
      json += "] }";
      solutions.push_back(play.solution);
    }
  levels::WritePart(4, "levels",
                    "// Made by tools/make-p4-levels.cpp\n{ \"name\": \"levels\", \"components\": { "
                    "\"QM_Common::QM_Extra_4::LevelManager\": { \"levels\": [\n" +
                        json + " ] } } }\n");
  levels::WriteSolutions(4, solutions);
}
