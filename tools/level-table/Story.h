#pragma once
#include <map>
#include <vector>

#include "Own.h"
#include "Table.h"

// What the order of a row means: what must be done before a thing is there, and who arms its step.

// The steps behind which a thing of row.things[place] comes, or the pieces where no step stands before it.
std::vector<const Thing*> Before(const Row& row, size_t place);

struct Step {
  const Row* row = nullptr;
  const Thing* thing = nullptr;
  bool isArmed = false;   // from the start
  bool armsNext = false;  // at its end
};

// Steps that share an animator.
struct Group {
  std::vector<Step> steps;      // by number
  const Thing* last = nullptr;  // as the table goes
  bool followsOrder = true;
};
std::map<int, Group> ReadGroups(const Table& table, std::vector<Mistake>& mistakes);

// What no reading of single cells finds.
void Check(const Table& table, const Own& own, std::vector<Mistake>& mistakes);
