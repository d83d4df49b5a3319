// Makes a level out of its table: level-table assets/parts/902/table.txt OUT.json writes the scene part 902/table. What
// has no picture or part of its own yet is a box with its name, so that the level can be played before anything is
// drawn. OUT.h becomes the header with the names of its hints.
#include <fstream>
#include <iostream>

#include "Names.h"
#include "Part.h"

int main(int argc, char** argv) {
  if (argc != 3) {
    std::cerr << "level-table TABLE OUT\n";
    return 2;
  }
  std::vector<Mistake> mistakes;
  const Table table = Table::Read(argv[1], mistakes);
  const Own own(argv[1]);
  Check(table, own, mistakes);
  const std::map<int, Group> groups = ReadGroups(table, mistakes);
  for (const auto& [line, text] : mistakes) std::cerr << argv[1] << ':' << line << ": " << text << '\n';
  if (!mistakes.empty()) return 1;
  const std::string made =
      "// Made of " + table.level + "/table.txt by level-table.\n" +
      (std::string_view(argv[2]).ends_with(".h") ? WriteNames(table) : WritePart(table, groups, own));
  // What stays the same keeps its time: then nothing that uses it is built anew.
  std::ifstream before(argv[2], std::ios::binary);
  if (std::string(std::istreambuf_iterator<char>(before), {}) == made) return 0;
  std::ofstream out(argv[2], std::ios::binary);
  out << made;
  return out.flush() ? 0 : 1;
}
