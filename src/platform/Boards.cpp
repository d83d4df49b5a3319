/*
 * Keeps one row for each board and player in a table of the shared file and lets SQL decide what
 * counts as better. Add and Ranked both ask IsHighestFirst, so changing that setting changes both
 * the comparison and the order.
 */
#include "platform/Boards.h"

#include <algorithm>

#include "platform/Settings.h"
#include "platform/SharedFile.h"

namespace platform {

Boards::Boards(const char* table) : table(table) {
  SharedFile::Table(table,
                    "turn INTEGER PRIMARY KEY, board TEXT, player TEXT, score, metadata, UNIQUE (board, player)");
}

bool Boards::IsHighestFirst(const std::string& board) {
  const auto names = Settings::Texts("highestFirstBoards");
  return std::find(names.begin(), names.end(), board) != names.end();
}

void Boards::Add(const Entry& entry) const {
  // The comparison is strict: an equal score leaves the old row and its turn alone.
  const std::string isBetter = IsHighestFirst(entry.board) ? "> score" : "< score";
  // A better score takes a new turn and so ranks behind equals that were there before. On a
  // lowest-first board, A has 10 at turn 1 and B 8 at turn 2; A improves to 8, gets turn 3 and
  // stands after B.
  SharedFile::Do("INSERT INTO " + table +
                     " (board, player, score, metadata) VALUES (?, ?, ?, ?) ON CONFLICT (board, player) DO UPDATE SET"
                     " turn = (SELECT MAX(turn) + 1 FROM " +
                     table + "), score = excluded.score, metadata = excluded.metadata WHERE excluded.score " + isBetter,
                 {entry.board, entry.player, entry.score, entry.metadata});
}

std::vector<Boards::Entry> Boards::Ranked(const std::string& board) const {
  const std::string order = IsHighestFirst(board) ? "score DESC" : "score";
  std::vector<Entry> entries;
  for (const auto& row : SharedFile::Do(
           "SELECT player, score, metadata FROM " + table + " WHERE board = ? ORDER BY " + order + ", turn", {board}))
    entries.push_back({board, row[0].Text(), row[1].Number(), row[2].Text()});
  return entries;
}

std::vector<std::string> Boards::Names() const {
  std::vector<std::string> names;
  // Boards come in the order of their oldest remaining turn.
  for (const auto& row : SharedFile::Do("SELECT board FROM " + table + " GROUP BY board ORDER BY MIN(turn)"))
    names.push_back(row[0].Text());
  return names;
}

}  // namespace platform
