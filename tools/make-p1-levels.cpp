// Lays out the boards of "Pairs" and "Sharp eyes": a part for each number of pairs. Which pictures lie where is decided
// in the game.
#include <algorithm>

#include "MakeLevels.h"

namespace {

std::vector<int> RowsOf(int cards) {
  if (cards <= 14) return {cards / 2, cards / 2};
  const int outer = (cards + 1) / 3;
  return {outer, cards - 2 * outer, outer};
}

std::string Text(const char* format, auto... values) {
  char text[200];
  std::snprintf(text, sizeof text, format, values...);
  return text;
}

std::string Board(int pairs) {
  constexpr double width = 2.86, height = 3.9, across = 3.3, down = 4.35;  // of a card, and from one to the next
  const std::vector<int> rows = RowsOf(2 * pairs);
  const int rowCount = static_cast<int>(rows.size());
  const double scale =
      std::min({1., 17.3 / ((std::ranges::max(rows) - 1) * across + width), 8.4 / ((rowCount - 1) * down + height)});
  std::string cards;
  int card = 0;
  for (int row = 0; row < rowCount; ++row)
    for (int column = 0; column < rows[static_cast<size_t>(row)]; ++column, ++card) {
      const double x = (column - (rows[static_cast<size_t>(row)] - 1) / 2.) * across,
                   y = ((rowCount - 1) / 2. - row) * down;
      cards += Text(R"(%s
  { "part": "minigames/pairs/card", "name": "card%d%c", "at": [%.4g, %.4g], )",
                    card == 0 ? "" : ",", card / 2 + 1, "ab"[card % 2], x, y) +
               Text(R"("with": { "QM_Common::Earn_Coins_P1::Point": { "id": %d } } })", card / 2 + 1);
    }
  return "// Written by tools/make-p1-levels.cpp\n" +
         Text(R"({ "name": "pairs%d", "active": false, "at": [0, -0.35], "scale": %.3g, "children": [)", pairs, scale) +
         cards + " ] }\n";
}

}  // namespace

int main() {
  for (int pairs = 2; pairs <= 12; ++pairs)
    levels::Write("assets/parts/minigames/pairs/" + std::to_string(pairs) + ".json", Board(pairs));
}
