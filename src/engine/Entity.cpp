/*
 * Lets Refs outlive the entity they point at: the first one makes a counted anchor, the entity's
 * destructor clears its target, and whoever lets go last deletes it.
 */
#include "engine/Entity.h"

namespace engine {

Entity::~Entity() {
  if (!anchor) return;
  anchor->target = nullptr;
  ReleaseAnchor(anchor);
}

Anchor* Entity::TakeAnchor() {
  if (!anchor) anchor = new Anchor{this, 1};  // the entity itself holds it too
  ++anchor->holders;
  return anchor;
}

void ReleaseAnchor(Anchor* anchor) {
  if (anchor && --anchor->holders == 0) delete anchor;
}

EmptyReference::EmptyReference(const void* field, std::string_view type)
    : std::runtime_error("empty reference to " + std::string(type)), field(field), type(type) {}

}  // namespace engine
