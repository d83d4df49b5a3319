#pragma once
#include "Own.h"
#include "SceneObject.h"
#include "Table.h"

// Riddles, locks, puzzles and hunts with their hosts. One that has no part of its own yet is a box with a button.
class Boards {
 public:
  Boards(const Table& table, const Own& own);

  // The scene part of a board, told its ids, its help, its marker and what the story does with the result.
  Json Write(const Thing& thing) const;

  std::vector<const Thing*> riddles, puzzles, hunts;  // in the order of the table
  std::vector<const Thing*> pages;                    // riddles, as the pictures of their solutions are listed

 private:
  std::string Solved(const Thing& thing) const;
  void AddHelp(const Thing& thing, Json& host, Json& changes) const;
  Json Lock(const Thing& thing) const;

  const Table& table;
  const Own& own;
};
