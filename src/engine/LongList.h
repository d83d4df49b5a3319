#pragma once
#include <functional>

#include "engine/Names.h"
#include "engine/Object.h"

namespace engine {

// A list of any length on the object of a scroll view. Only the rows that are seen exist: copies of one pattern, which
// are filled anew as the player scrolls.
class LongList : public Component {
 public:
  static constexpr int Order = 100;  // after the view has moved its content

  // Shows so many rows from now on, as long as the owner lives.
  void Show(Component* owner, int count, std::function<float(int row)> heightOf,
            std::function<void(int row, Object& item)> fill);
  void OnLateFrame() override;

  FIELDS(pattern)
  OPERATIONS(Switch)

 private:
  struct Item {
    Ref<Object> object;
    int row = -1;
  };

  int RowAt(float depth) const;
  void ShowRow(int row);

  Ref<Object> pattern;  // hidden
  Ref<Component> owner;
  std::function<void(int, Object&)> fill;
  List<float> ends;  // how far below the upper edge of the content each row ends
  List<Item> items;  // a row is shown by the one at the remainder of its number
};

}  // namespace engine
