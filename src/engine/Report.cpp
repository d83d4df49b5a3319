#include "engine/Report.h"

#include <algorithm>
#include <utility>

namespace engine {

void Report::Problem(std::string_view field, std::string_view text) {
  std::string line = file;
  if (!place.empty()) line += ": " + place;
  if (!field.empty()) line += "." + std::string(field);
  Add(line + ": " + std::string(text));
}

std::string Nearest(std::string_view name, const std::vector<std::string_view>& known) {
  const auto distance = [&](std::string_view other) {
    std::vector<size_t> row(other.size() + 1);
    for (size_t j = 0; j <= other.size(); ++j) row[j] = j;
    for (size_t i = 1; i <= name.size(); ++i) {
      size_t corner = std::exchange(row[0], i);
      for (size_t j = 1; j <= other.size(); ++j) {
        const size_t change = corner + (std::tolower(name[i - 1]) != std::tolower(other[j - 1]));
        corner = row[j];
        row[j] = std::min({row[j] + 1, row[j - 1] + 1, change});
      }
    }
    return row.back();
  };
  size_t least = std::max<size_t>(2, name.size() / 3) + 1;
  std::string nearest;
  for (std::string_view other : known)
    if (const size_t d = distance(other); d < least) {
      least = d;
      nearest = other;
    }
  return nearest;
}

}  // namespace engine
