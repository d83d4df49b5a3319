#pragma once
#include <utility>

#include "Layout.h"

// What the hint button points at, and how it leads on from there: one record for each hint of the table.
class Hints {
 public:
  Hints(const Table& table, const Layout& layout);

  Json Write() const;       // HintClueObjects
  Json WriteRooms() const;  // HintBGStartIndex
  Json WriteAnyOrder() const;
  // The hint that a step completes: an automatic one without its own that of the board before it.
  static int OfStep(const Table& table, const Row& row, size_t place, const Thing& thing);

 private:
  struct Hint {
    int id;
    const char* type = "Nothing";
    std::string button;
    int item = -1, help = -1, next = -1, back = -1;
    std::vector<int> completes;
    std::vector<std::pair<int, bool>> first;  // hints that come before it; true: they may lie elsewhere
    bool isLast = false, isClose = false, isOpener = false;
  };

  struct AnyOrder {
    int opener;
    std::vector<int> hints;
    bool endsView;  // nothing is left to do there after the last of them
  };

  void Add(const Row& row);
  void AddOpeners(const Row& row);
  Hint& Add(const Row& row, const Thing& thing);
  void Complete(const Row& row);
  void AddAnyOrder(const Row& row);
  void Chain(const Row& row);
  void AddLinks(const Row& row, std::vector<int>& chain) const;
  void Order();

  Hint* Find(int id);
  // Where the hints of an inner view lead back to.
  int BackOf(const Row& row) const;

  const Table& table;
  const Layout& layout;
  std::vector<Hint> hints;
  std::vector<AnyOrder> anyOrder;
  std::vector<size_t> rooms;  // where those of each room begin, and their end
};
