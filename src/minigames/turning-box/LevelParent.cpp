/*
 * Builds a box from its drawing once, when it is created, and switches all its children on at each
 * later opening.
 */
#include "minigames/turning-box/LevelParent.h"

#include "engine/Class.h"

COMPONENT(QM::ExtraPuzzle_2::LevelParent)

namespace QM::ExtraPuzzle_2 {

void LevelParent::OnCreated() {
  for (int row = 0; row < rows.Count(); ++row)
    for (int column = 0; column < static_cast<int>(rows[row].size()); ++column) {
      Put(*place, row, column);
      // Each character gets a place, even a point; '#' then adds pieces[0] and '3' adds pieces[3].
      if (const char piece = rows[row][static_cast<size_t>(column)]; piece != '.')
        Put(*pieces[piece == '#' ? 0 : piece - '0'], row, column);
    }
}

// Places lie one unit apart, around the middle of the box.
void LevelParent::Put(const Object& piece, int row, int column) {
  // Used for both axes, so drawings are square. With five rows it is 2, and row 0, column 0 lies
  // at (-2, 2).
  const float middle = static_cast<float>(rows.Count() - 1) / 2;
  Object::Copy(piece, &Owner())
      .SetLocalPosition({static_cast<float>(column) - middle, middle - static_cast<float>(row)});
}

void LevelParent::OnEnabled() {
  for (const Ref<Object>& child : Owner().Children()) child->Activate(true);
}

}  // namespace QM::ExtraPuzzle_2
