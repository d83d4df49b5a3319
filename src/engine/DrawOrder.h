#pragma once
#include <vector>

#include "engine/Camera.h"

namespace engine {

// An object as it lies in the picture.
struct Drawn {
  // What its components draw or hit: one bit for each, of those that are switched on.
  enum Look : unsigned { Picture = 1, Text = 2, Sprite = 4, Sparkle = 8, Collider = 16, Line = 32 };

  Object* object;
  engine::Camera* camera;  // null when none shows it: then only queries of the world find it
  Box window;              // a part of the world: what lies outside is neither seen nor touched
  float alpha;             // opacity of all groups around the object
  unsigned looks;
};

// What the component makes of its object: one of Drawn::Look, or a higher bit.
unsigned LookOf(const Component& component);

// The scenes that are seen and touched, from below: no newer one covers them. Kept objects come last.
std::vector<Scene*> ScenesInReach();

// Every active object that has components, in the order of drawing. What comes last lies on top; the pointer and
// queries look at it from the end. A newer scene lies above older ones, kept objects above all; then count the number
// of the camera, that of the canvas or sprite, the depth (what has the smaller z is nearer) and the place in the tree.
std::vector<Drawn> DrawnObjects();

}  // namespace engine
