// make-p11-levels: the two hundred boards of "Rolling home", from one slide to nine.
#include <algorithm>
#include <array>
#include <map>
#include <set>

#include "MakeLevels.h"

namespace {

constexpr int rows = 5;
constexpr float tileSize = 1.3f;

// Directions count clockwise from the top; a tile's ends are a bit for each.
enum Way { Up, Right, Down, Left };
constexpr char wayLetters[] = "URDL";
constexpr int Ends(Way a, Way b) { return 1 << a | 1 << b; }
Way Opposite(Way way) { return static_cast<Way>((way + 2) % 4); }

// A board is a text, row by row from the top:
//   .  free      #  block      =  nailed block
//   path tiles are a letter plus their ends
//   0 … 3        where the ball starts, by its only end       5 … 8  the same for its home
constexpr char loose = 'A', turning = 'Q', nailed = 'a';
bool IsPath(char tile, char kind) { return tile > kind && tile < kind + 16; }
bool IsStart(char tile) { return tile >= '0' && tile <= '3'; }
bool IsHome(char tile) { return tile >= '5' && tile <= '8'; }
bool IsTurning(char tile) { return IsPath(tile, turning); }
bool Slides(char tile) { return tile == '#' || IsPath(tile, loose) || IsTurning(tile); }
int EndsOf(char tile) {
  if (IsStart(tile)) return 1 << (tile - '0');
  if (IsHome(tile)) return 1 << (tile - '5');
  for (const char kind : {loose, nailed, turning})
    if (IsPath(tile, kind)) return tile - kind;
  return 0;
}
char Turned(char tile) {
  const int ends = EndsOf(tile);
  return static_cast<char>(turning + ((ends << 1 & 15) | ends >> 3));
}

struct Move {
  int cell = 0;
  char what = 'T';  // T turns the tile, URDL slides it by a cell
};

class Grid {
 public:
  explicit Grid(int columns) : columns(columns) {}
  const int columns;
  int Count() const { return columns * rows; }
  // The neighbouring cell, or -1 outside the board
  int Beside(int cell, Way way) const {
    const int column = cell % columns + (way == Right) - (way == Left),
              row = cell / columns + (way == Down) - (way == Up);
    return column < 0 || column >= columns || row < 0 || row >= rows ? -1 : row * columns + column;
  }

  std::vector<std::pair<Move, std::string>> After(const std::string& board) const {
    std::vector<std::pair<Move, std::string>> boards;
    for (int cell = 0; cell < Count(); ++cell) {
      const char tile = At(board, cell);
      if (IsTurning(tile)) {
        std::string next = board;
        next[static_cast<size_t>(cell)] = Turned(tile);
        boards.emplace_back(Move{cell, 'T'}, std::move(next));
      }
      if (tile != '.') continue;
      for (const Way way : {Up, Right, Down, Left}) {
        const int from = Beside(cell, Opposite(way));
        if (from < 0 || !Slides(At(board, from))) continue;
        std::string next = board;
        std::swap(next[static_cast<size_t>(cell)], next[static_cast<size_t>(from)]);
        boards.emplace_back(Move{from, wayLetters[way]}, std::move(next));
      }
    }
    return boards;
  }

  // The ball's way from start to home; empty while it is broken.
  std::vector<int> Walk(const std::string& board) const {
    int cell = static_cast<int>(std::ranges::find_if(board, IsStart) - board.begin());
    std::vector<int> walked{cell};
    int ends = EndsOf(At(board, cell));
    while (ends) {
      const Way way = static_cast<Way>(__builtin_ctz(static_cast<unsigned>(ends)));
      cell = Beside(cell, way);
      if (cell < 0 || !(EndsOf(At(board, cell)) & 1 << Opposite(way))) return {};
      walked.push_back(cell);
      ends = EndsOf(At(board, cell)) & ~(1 << Opposite(way));
    }
    return walked;
  }

  static char At(const std::string& board, int cell) { return board[static_cast<size_t>(cell)]; }
};

struct Plan {
  int columns;
  size_t moves;             // of the shortest solution
  int pathLeast, pathMost;  // tiles between start and home
  int free, turning;
  int nailedPath, nailedBlocks;  // of a hundred
};

// Three levels for who learns to slide, six of two moves; from the tenth on it is a riddle.
Plan PlanOf(int level, levels::Chance& chance) {
  constexpr struct {
    int end, columns;
    size_t least, most;
    int pathLeast, pathMost, turning, nailedPath;
  } stages[] = {{3, 4, 1, 1, 4, 6, 0, 60},    {9, 4, 2, 2, 4, 6, 0, 60},   {40, 4, 3, 4, 4, 6, 0, 60},
                {80, 5, 4, 5, 5, 8, 1, 45},   {120, 5, 5, 6, 5, 9, 1, 35}, {160, 6, 6, 7, 6, 10, 2, 30},
                {180, 6, 7, 7, 6, 11, 2, 25}, {200, 6, 7, 9, 7, 11, 3, 20}};
  int begin = 0;
  for (const auto& stage : stages) {
    if (level < stage.end) {
      const size_t steps = stage.most - stage.least + 1;
      const size_t step = steps * static_cast<size_t>(level - begin) / static_cast<size_t>(stage.end - begin);
      // Who has just learned to slide meets the first tile that turns in the middle of the first stage.
      const int turns = level == 15 ? 1 : level < 15 ? 0 : chance.Between(0, std::max(1, stage.turning));
      return {stage.columns,        stage.least + step,
              stage.pathLeast,      stage.pathMost,
              chance.Between(3, 5), turns,
              stage.nailedPath,     25};
    }
    begin = stage.end;
  }
  return {};
}

// Any way through the board that doesn't meet itself; neighbouring cells only.
std::vector<int> WalkAnywhere(const Grid& grid, const Plan& plan, levels::Chance& chance) {
  const int length = chance.Between(plan.pathLeast, plan.pathMost) + 2;
  std::vector<int> way{chance.Below(grid.Count())};
  while (static_cast<int>(way.size()) < length) {
    std::vector<int> next;
    for (const Way to : {Up, Right, Down, Left})
      if (const int cell = grid.Beside(way.back(), to); cell >= 0 && std::ranges::find(way, cell) == way.end())
        next.push_back(cell);
    if (next.empty()) return {};
    way.push_back(chance.OneOf(next));
  }
  return way;
}

Way WayBetween(const Grid& grid, int from, int to) {
  for (const Way way : {Up, Right, Down, Left})
    if (grid.Beside(from, way) == to) return way;
  throw std::logic_error("these cells don't touch");
}

// A solved board
std::string Lay(const Grid& grid, const Plan& plan, levels::Chance& chance) {
  std::vector<int> way;
  while (way.empty()) way = WalkAnywhere(grid, plan, chance);
  std::string others(static_cast<size_t>(grid.Count()) - way.size(), '#');
  for (char& tile : others)
    if (chance.Below(100) < plan.nailedBlocks) tile = '=';
  std::fill_n(others.begin(), std::min<size_t>(others.size(), static_cast<size_t>(plan.free)), '.');
  chance.Shuffle(others);

  std::string board(static_cast<size_t>(grid.Count()), ' ');
  const auto put = [&](int cell, int tile) { board[static_cast<size_t>(cell)] = static_cast<char>(tile); };
  put(way.front(), '0' + WayBetween(grid, way[0], way[1]));
  put(way.back(), '5' + WayBetween(grid, way.back(), way[way.size() - 2]));
  std::vector<char> kinds(way.size() - 2, loose);
  for (char& kind : kinds)
    if (chance.Below(100) < plan.nailedPath) kind = nailed;
  std::fill_n(kinds.begin(), plan.turning, turning);
  chance.Shuffle(kinds);
  for (size_t i = 1; i + 1 < way.size(); ++i)
    put(way[i], kinds[i - 1] + Ends(WayBetween(grid, way[i], way[i - 1]), WayBetween(grid, way[i], way[i + 1])));
  size_t next = 0;
  for (char& tile : board)
    if (tile == ' ') tile = others[next++];
  return board;
}

struct Level {
  int columns = 0;
  std::string board;
  std::vector<Move> moves;
  std::vector<int> way;    // of the ball, when it is solved
  std::vector<int> stars;  // cells where they lie at the start
};

// The three tiles whose stars the ball meets: where they lie before the first move. They are spread over the way, and
// on tiles that don't turn, so that stars stand upright. Empty when there are fewer.
std::vector<int> ChooseStars(const Grid& grid, const Level& level) {
  std::vector<int> cameFrom(static_cast<size_t>(grid.Count()));
  for (size_t i = 0; i < cameFrom.size(); ++i) cameFrom[i] = static_cast<int>(i);
  for (const Move& move : level.moves) {
    const size_t way = std::string(wayLetters).find(move.what);
    if (way == std::string::npos) continue;
    const int to = grid.Beside(move.cell, static_cast<Way>(way));
    std::swap(cameFrom[static_cast<size_t>(move.cell)], cameFrom[static_cast<size_t>(to)]);
  }
  std::vector<int> fit;
  for (size_t i = 1; i + 1 < level.way.size(); ++i) {
    const int before = cameFrom[static_cast<size_t>(level.way[i])];
    if (!IsTurning(Grid::At(level.board, before))) fit.push_back(before);
  }
  if (fit.size() < 3) return {};
  return {fit.front(), fit[fit.size() / 2], fit.back()};
}

// Nothing, when what chance has made isn't what the plan asks for.
std::optional<Level> Make(const Plan& plan, levels::Chance& chance) {
  const Grid grid(plan.columns);
  const auto isWon = [&](const std::string& board) { return !grid.Walk(board).empty(); };
  Level level{plan.columns, Lay(grid, plan, chance), {}, {}, {}};
  const std::string solved = level.board;
  for (size_t i = 0; i < plan.moves * 4; ++i) {
    const auto next = grid.After(level.board);
    if (next.empty()) return {};
    level.board = chance.OneOf(next).second;
  }
  constexpr size_t patience = 150'000;
  auto moves = levels::Solve(
      level.board, [&](const std::string& board) { return grid.After(board); }, isWon, patience);
  if (!moves || moves->size() != plan.moves) return {};
  level.moves = *moves;
  std::set<char> kinds;
  std::string board = level.board;
  for (const Move& move : level.moves) {
    kinds.insert(Grid::At(board, move.cell));
    for (auto& [other, next] : grid.After(board))
      if (other.cell == move.cell && other.what == move.what) {
        board = next;
        break;
      }
  }
  if (plan.moves > 2 && kinds.size() < 2) return {};  // to push one tile along is no riddle
  const auto turns = std::ranges::count(level.moves, 'T', &Move::what);
  if (turns > static_cast<long>(1 + plan.moves / 4)) return {};  // neither is to turn and turn
  level.way = grid.Walk(board);
  level.stars = ChooseStars(grid, level);
  if (level.stars.empty()) return {};
  return level;
}

// As scene parts

std::string Number(float value) {
  char text[16];
  std::snprintf(text, sizeof text, "%.2f", static_cast<double>(value));
  return text;
}
std::string Place(const Grid& grid, int cell) {
  return "[" + Number(tileSize * (static_cast<float>(cell % grid.columns) + 0.5f)) + ", " +
         Number(-tileSize * (static_cast<float>(cell / grid.columns) + 0.5f)) + "]";
}

// The name of a tile's part, and how far it is turned to the left. Straight ones lie upright, curves lead from the top
// to the right, start and home open to the top.
std::pair<std::string, int> Look(char tile) {
  if (tile == '#') return {"block", 0};
  if (tile == '=') return {"block-nailed", 0};
  const std::map<int, int> turns{{1 << Up, 0},
                                 {1 << Left, 90},
                                 {1 << Down, 180},
                                 {1 << Right, 270},
                                 {Ends(Up, Down), 0},
                                 {Ends(Left, Right), 90},
                                 {Ends(Up, Right), 0},
                                 {Ends(Left, Up), 90},
                                 {Ends(Down, Left), 180},
                                 {Ends(Right, Down), 270}};
  const int ends = EndsOf(tile), turn = turns.at(ends);
  if (IsStart(tile)) return {"start", turn};
  if (IsHome(tile)) return {"home", turn};
  const std::string shape = ends == Ends(Up, Down) || ends == Ends(Left, Right) ? "straight" : "curve";
  return {shape + (IsPath(tile, nailed) ? "-nailed" : IsTurning(tile) ? "-turning" : ""), turn};
}

std::string WriteTile(const Grid& grid, const Level& level, int cell) {
  const auto [look, turn] = Look(Grid::At(level.board, cell));
  std::string text = R"({ "part": "minigames/p11/)" + look + R"(", "at": )" + Place(grid, cell);
  if (turn) text += ", \"turn\": " + std::to_string(turn);
  if (std::ranges::find(level.stars, cell) != level.stars.end())
    text += R"(, "children": [ { "part": "minigames/p11/star")" + (turn ? ", \"turn\": " + std::to_string(-turn) : "") +
            " } ]";
  return text + " }";
}

std::string WriteLevel(const Level& level) {
  const Grid grid(level.columns);
  std::string tiles, hint;
  for (int cell = 0; cell < grid.Count(); ++cell)
    if (Grid::At(level.board, cell) != '.')
      tiles += (tiles.empty() ? "\n    " : ",\n    ") + WriteTile(grid, level, cell);
  Way way = Up;
  for (size_t i = 0; i < level.way.size(); ++i) {
    if (i + 1 < level.way.size()) way = WayBetween(grid, level.way[i], level.way[i + 1]);
    constexpr int turns[] = {180, 90, 0, -90};  // it points down by itself
    hint += (i ? ",\n      " : "\n      ") + std::string(R"({ "part": "minigames/p11/step", "at": )") +
            Place(grid, level.way[i]) + (turns[way] ? ", \"turn\": " + std::to_string(turns[way]) : "") + " }";
  }
  return R"({ "part": "minigames/p11/level", "with": { "QM_Common::Earned_Coins::P11::Board": { "mapSize": [)" +
         std::to_string(grid.columns) + ", " + std::to_string(rows) + R"(] }, "Tiles:": { "children": [)" + tiles +
         ",\n    { \"name\": \"hint\", \"components\": { \"QM_Common::Earned_Coins::P11::Hint\": {} }, \"children\": "
         "[" +
         hint + " ] } ] } } }\n";
}

// The columns, then each move: column and row of the tile, from 0 at the upper left, and what it does.
std::string WriteSolution(const Level& level) {
  std::string text = std::to_string(level.columns);
  for (const Move& move : level.moves)
    text += " " + std::to_string(move.cell % level.columns) + std::to_string(move.cell / level.columns) + move.what;
  return text;
}

}  // namespace

int main() {
  levels::Chance chance(11);
  std::vector<std::string> solutions;
  std::set<std::string> known;
  std::string names, counts;
  for (int number = 0; number < 200; ++number) {
    const Plan plan = PlanOf(number, chance);
    std::optional<Level> level;
    while (!level || !known.insert(level->board).second) level = Make(plan, chance);
    const std::string name = "level" + std::to_string(number + 1);
    levels::WritePart(11, name, WriteLevel(*level));
    solutions.push_back(WriteSolution(*level));
    const std::string comma = number == 0 ? "" : number % 10 ? ", " : ",\n    ";
    names += comma + "\"minigames/p11/" + name + '"';
    counts += comma + std::to_string(plan.moves);
  }
  levels::WritePart(11, "levels",
                    "// Made by tools/make-p11-levels.cpp, with the boards that it names\n"
                    "{ \"name\": \"boards\", \"tag\": \"Finish\", \"components\": { "
                    "\"QM_Common::Earned_Coins::P11::MainManager\": {\n  \"allLevels\": [\n    " +
                        names + "],\n  \"moveCountsByLevel\": [\n    " + counts + "] } } }\n");
  levels::WriteSolutions(11, solutions);
}
