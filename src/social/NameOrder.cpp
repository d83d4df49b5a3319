#include "social/NameOrder.h"

#include <algorithm>

#include "engine/Numbers.h"

namespace ZARN_QOX {

void OrderByName(Object& list, const std::string& typed, const std::function<std::string(const Object& row)>& nameOf,
                 Top top) {
  struct Match {
    std::string name;
    Object* row;
    bool isLater;  // it has what is typed further inside
  };
  std::vector<Match> matches;
  for (int i = 0; i < list.ChildCount(); ++i) {
    Object& row = list.Child(i);
    if (std::string name = nameOf(row); engine::ContainsFolded(name, typed))
      matches.push_back({name, &row, !engine::StartsFolded(name, typed)});
  }
  std::ranges::stable_sort(matches, [](const Match& a, const Match& b) {
    return a.isLater != b.isLater ? b.isLater : engine::CompareTexts(a.name, b.name) < 0;
  });
  // The best is moved last, so that it comes to lie at the very top.
  std::ranges::reverse(matches);
  for (const Match& match : matches) top == Top::Last ? match.row->MoveLast() : match.row->MoveFirst();
}

}  // namespace ZARN_QOX
