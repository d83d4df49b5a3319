/*
 * Multiplies the alphas of switched-on groups from an object up through its parents: 0.5 within
 * 0.5 gives 0.25.
 */
#include "engine/Group.h"

#include "engine/Class.h"

COMPONENT(engine::Group)

namespace engine {

float Group::AlphaOf(const Object& object) {
  float alpha = 1;
  for (const Object* above = &object; above; above = above->Parent())
    if (const auto* group = above->Get<Group>(); group && group->IsOn()) alpha *= group->alpha;
  return alpha;
}

}  // namespace engine
