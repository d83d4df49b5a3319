/*
 * Shows a long list with a small pool of reused objects. Show adds up the row heights in ends and
 * sizes the content to match. In each late frame RowAt finds the first and last row in the window,
 * and ShowRow places and fills those that are not there yet.
 */
#include "engine/LongList.h"

#include <algorithm>

#include "engine/Class.h"
#include "engine/ScrollView.h"

COMPONENT(engine::LongList)

namespace engine {

void LongList::Show(Component* newOwner, int count, std::function<float(int row)> heightOf,
                    std::function<void(int row, Object& item)> newFill) {
  owner = newOwner;
  fill = std::move(newFill);
  ends.Clear();
  float end = 0;
  for (int row = 0; row < count; ++row) ends.Add(end += heightOf(row));
  for (Item& item : items) {
    item.row = -1;
    item.object->Activate(false);
  }
  Object& content = Owner().Get<ScrollView>()->Content();
  content.SetSize({content.Size().x, end});
}

void LongList::OnLateFrame() {
  if (!owner || ends.IsEmpty()) return;
  const ScrollView& view = *Owner().Get<ScrollView>();
  const Box content = view.ContentBox(), window = view.WindowBox();
  const int first = RowAt(content.End().y - window.End().y), last = RowAt(content.End().y - window.at.y);
  const int seen = last - first + 1;
  if (seen > items.Count()) {
    // A new pool size changes the remainders: row 5 moves from item 1 of 4 to item 5 of 6, so the
    // seen rows are all filled again.
    for (Item& item : items) item.row = -1;
    while (items.Count() < seen) items.Add({&Object::Copy(*pattern, &view.Content())});
  }
  for (int row = first; row <= last; ++row) ShowRow(row);
}

// Finds the first row that ends below the depth, by halving: with ends 30, 80 and 100, a depth of
// 30 gives row 1, and 100 or more gives the last row. Needs at least one row.
int LongList::RowAt(float depth) const {
  int row = 0;
  for (int last = ends.Count() - 1; row < last;) {
    const int middle = (row + last) / 2;
    if (ends[middle] <= depth)
      row = middle + 1;
    else
      last = middle;
  }
  return row;
}

void LongList::ShowRow(int row) {
  Item& item = items[row % items.Count()];
  if (item.row == row) return;
  item.row = row;
  Object& object = *item.object;
  const float top = object.Parent()->LocalBox().End().y - (row == 0 ? 0 : ends[row - 1]);
  // The position is that of the pivot, so the object's own top edge is subtracted.
  object.SetLocalPosition({object.LocalPosition().x, top - object.LocalBox().End().y});
  object.Activate(true);
  Guarded(owner.Get(), "filling a row", [&] { fill(row, object); });
}

}  // namespace engine
