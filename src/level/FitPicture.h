#pragma once
#include "engine/Picture.h"

namespace QM_Common {

// Makes a picture as large as fits into a box without changing its shape.
void FitPicture(engine::Picture& picture, engine::Vector2 box);
inline void FitPicture(engine::Picture& picture, float side) { FitPicture(picture, {side, side}); }

}  // namespace QM_Common
