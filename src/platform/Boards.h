#pragma once
#include <string>
#include <vector>

namespace platform {

// The boards of one service. Each player's best entry counts: the lowest, or the highest on the boards that the
// settings name in highestFirstBoards. Of equal ones the earlier stands first.
class Boards {
 public:
  struct Entry {
    std::string board, player;
    double score = 0;
    std::string metadata{};
  };

  explicit Boards(const char* table);  // of the shared file

  static bool IsHighestFirst(const std::string& board);
  void Add(const Entry& entry) const;
  std::vector<Entry> Ranked(const std::string& board) const;
  std::vector<std::string> Names() const;  // of those that somebody stands on

 private:
  const std::string table;
};

}  // namespace platform
