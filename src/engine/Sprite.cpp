/*
 * Measures a sprite in world units: OwnSize scales the picture's pixels, LocalBox shifts that by
 * the pivot, and WorldBox transforms the corners.
 */
#include "engine/Sprite.h"

#include "engine/Class.h"
#include "engine/Pictures.h"

COMPONENT(engine::Sprite)

namespace engine {

Vector2 Sprite::OwnSize() const {
  return picture.empty() ? Vector2() : Pictures::SizeOf(picture, this) * (1 / pixelsPerUnit);
}

Box Sprite::LocalBox() const { return {OwnSize() * pivot * -1, OwnSize()}; }

Box Sprite::WorldBox() const { return Box::Around(Owner().ToWorld().Corners(LocalBox())); }

}  // namespace engine
