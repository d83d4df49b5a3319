/*
 * Scales by the smaller ratio of box to picture: 200 by 100 in a box of 100 by 100 becomes 100 by
 * 50.
 */
#include "level/FitPicture.h"

#include <algorithm>

namespace QM_Common {

void FitPicture(engine::Picture& picture, engine::Vector2 box) {
  const engine::Vector2 own = picture.OwnSize();
  // Keeps the divisions below from dividing by zero; such a picture keeps its size.
  if (own.x <= 0 || own.y <= 0) return;
  picture.Owner().SetSize(own * std::min(box.x / own.x, box.y / own.y));
}

}  // namespace QM_Common
