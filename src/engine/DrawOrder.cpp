/*
 * Puts the active objects of the scenes in reach into one list, from the bottom of the picture to
 * the top. A Collection walks each scene's tree from its roots and hands down a copy of the
 * Surroundings, which components on the way change. What it finds is sorted by scene, camera,
 * order and depth. Equal ones keep the order of the walk, so that a child lies above its parent.
 */
#include "engine/DrawOrder.h"

#include <algorithm>
#include <tuple>
#include <unordered_map>

#include "engine/Canvas.h"
#include "engine/Class.h"
#include "engine/Group.h"
#include "engine/Line.h"
#include "engine/Scenes.h"
#include "engine/ScrollView.h"
#include "engine/Sparkle.h"
#include "engine/Sprite.h"

namespace engine {

namespace {

// Components that change the picture of all that lies below them.
enum Frame : unsigned {
  // The frames start above the bits of Drawn::Look, the highest of which is 32, so the mask
  // CanvasFrame - 1 = 255 keeps looks and drops frames.
  CanvasFrame = 256,
  BoardFrame = 512,
  GroupFrame = 1024,
  ScrollFrame = 2048,
  ClippingFrame = 4096
};

// What an object takes over from those above it.
struct Surroundings {
  int scene = 0;
  Camera* camera = nullptr;
  Box window;
  float alpha = 1;
  const Canvas* canvas = nullptr;
  float canvasDepth = 0;
  int spriteOrder = 0;
  const Object* scrollWindow = nullptr;  // of a scroll view above
};

struct Placed {
  Drawn drawn;
  int scene, camera, order;
  float depth;
  friend bool operator<(const Placed& a, const Placed& b) {
    // The greater depth comes first: z 5 and z 2 become -5 and -2, so the object at 2 is drawn
    // later and covers the other.
    return std::tuple(a.scene, a.camera, a.order, -a.depth) < std::tuple(b.scene, b.camera, b.order, -b.depth);
  }
};

class Collection {
 public:
  std::vector<Placed> found;

  void Add(const Scene& scene, int rank) {
    Surroundings around;
    around.scene = rank;
    See(around, Camera::MainOf(scene));
    for (const auto& root : scene.roots) Add(*root, around);
  }

 private:
  // Takes the surroundings by value: what an object changes reaches those below it, but not its
  // siblings. An inactive object leaves out its whole branch.
  void Add(Object& object, Surroundings around) {
    if (!object.IsActive()) return;
    unsigned looks = 0;
    bool isWindow = false;  // nothing below it is seen outside of it
    int order = around.spriteOrder;
    for (const auto& component : object.Components()) {
      const unsigned look = LookOf(*component);
      // Read before the check for IsOn, so a switched-off sprite still sets the order for itself
      // and those below it. Sparkles and lines set only that of their own object.
      if (look == Drawn::Sprite) order = around.spriteOrder = static_cast<const Sprite&>(*component).DrawOrder();
      if (look == Drawn::Sparkle) order = static_cast<const Sparkle&>(*component).DrawOrder();
      if (look == Drawn::Line) order = static_cast<const Line&>(*component).DrawOrder();
      if (look == CanvasFrame) Enter(static_cast<const Canvas&>(*component), around);
      if (look == BoardFrame) See(around, Camera::Of(object));
      if (look == ScrollFrame) around.scrollWindow = &static_cast<const ScrollView&>(*component).Window();
      if (!component->IsOn()) continue;
      if (look == ClippingFrame) isWindow = true;
      if (look == GroupFrame) around.alpha *= static_cast<const Group&>(*component).Alpha();
      looks |= look & (CanvasFrame - 1);
    }
    // Has to follow the loop, since a canvas or board replaces the window. The window of a scroll
    // view is an object of its own, recognised here by its address.
    if (isWindow || around.scrollWindow == &object) around.window = around.window.Common(Box::Around(object.Corners()));
    // A collider alone goes with the picture that it is for: below it, or else above it.
    if (looks == Drawn::Collider)
      if (const auto* sprite = object.GetInChildren<Sprite>()) order = sprite->DrawOrder();
    if (!object.Components().empty()) {
      // Widgets on the same canvas share its order and depth, so only the tree decides among them.
      // On a canvas of order 10, a sprite of order 3 that is no widget gets 13.
      const bool flat = around.canvas && object.IsWidget();
      const int canvasOrder = around.canvas ? around.canvas->DrawOrder() : 0;
      found.push_back({{&object, around.camera, around.window, around.alpha, looks},
                       around.scene,
                       RankOf(around.camera),
                       canvasOrder + (flat ? 0 : order),
                       flat ? around.canvasDepth : object.Position().z});
    }
    for (int i = 0; i < object.ChildCount(); ++i) Add(object.Child(i), around);
  }

  // A nested canvas keeps the camera, window and depth of the outer one and brings only its own
  // order. Below a switched-off canvas there is no camera, and an inner canvas does not bring it
  // back.
  void Enter(const Canvas& canvas, Surroundings& around) {
    const bool nested = around.canvas != nullptr;
    around.canvas = &canvas;
    around.spriteOrder = 0;
    if (!canvas.IsOn()) return See(around, nullptr);
    if (nested) return;
    around.canvasDepth = canvas.Owner().Position().z;
    See(around, canvas.GetCamera());
  }

  static void See(Surroundings& around, Camera* camera) {
    constexpr float far = 1e9f;
    around.camera = camera && camera->IsLive() ? camera : nullptr;
    around.window = around.camera ? around.camera->View() : Box{{-far, -far}, {2 * far, 2 * far}};
  }

  int RankOf(const Camera* camera) const {
    if (!camera) return -1;
    return static_cast<int>(std::find(cameras.begin(), cameras.end(), camera) - cameras.begin());
  }

  const std::vector<Camera*> cameras = Camera::InDrawingOrder();
};

}  // namespace

// By class, since a cast for each component and each of these costs more than all the rest here.
unsigned LookOf(const Component& component) {
  static constexpr std::pair<std::string_view, unsigned> classes[] = {
      {"engine::Picture", Drawn::Picture}, {"engine::Text", Drawn::Text},         {"engine::Sprite", Drawn::Sprite},
      {"engine::Sparkle", Drawn::Sparkle}, {"engine::Collider", Drawn::Collider}, {"engine::Canvas", CanvasFrame},
      {"engine::Line", Drawn::Line},       {"engine::Board", BoardFrame},         {"engine::Group", GroupFrame},
      {"engine::ScrollView", ScrollFrame}, {"engine::Clipping", ClippingFrame}};
  // Each class is compared by name only once; later components of it find their bits here. A class
  // that matches none keeps 0.
  static std::unordered_map<const std::type_info*, unsigned> parts;
  const auto [place, isNew] = parts.try_emplace(&typeid(component), 0);
  if (isNew)
    for (const auto& [name, part] : classes)
      if (const Class* known = Class::Named(name); known && component.GetClass().Is(*known)) place->second = part;
  return place->second;
}

std::vector<Scene*> ScenesInReach() {
  std::vector<Scene*> scenes;
  for (const auto& scene : Scenes::Loaded()) {
    // Drops what lies below, but not the covering scene itself: of A, B and C with B covering, B
    // and C remain.
    if (scene->covering) scenes.clear();
    scenes.push_back(scene.get());
  }
  scenes.push_back(&Scenes::Kept());
  return scenes;
}

std::vector<Drawn> DrawnObjects() {
  Canvas::FitAll();
  Collection collection;
  int rank = 0;
  for (const Scene* scene : ScenesInReach()) collection.Add(*scene, rank++);
  std::stable_sort(collection.found.begin(), collection.found.end());
  std::vector<Drawn> drawn;
  drawn.reserve(collection.found.size());
  for (const Placed& placed : collection.found) drawn.push_back(placed.drawn);
  return drawn;
}

}  // namespace engine
