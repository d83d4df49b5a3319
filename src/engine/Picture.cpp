/*
 * Derives a picture's size from its asset and its touch area from its owner's box; the margin
 * comes off both sides, hence its doubling.
 */
#include "engine/Picture.h"

#include "engine/Class.h"
#include "engine/Pictures.h"

COMPONENT(engine::Picture)

namespace engine {

Vector2 Picture::OwnSize() const { return picture.empty() ? Vector2() : Pictures::SizeOf(picture, this); }
void Picture::TakeOwnSize() { Owner().SetSize(OwnSize()); }

Box Picture::TouchArea() const {
  const Box box = Owner().LocalBox();
  return {box.at + margin, box.size - margin * 2};
}

}  // namespace engine
