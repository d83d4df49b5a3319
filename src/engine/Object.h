#pragma once
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/Component.h"

namespace engine {

class Scene;

// The way from one coordinate system to another: turning, scaling and moving in space.
struct Transform {
  Vector3 x{1, 0, 0}, y{0, 1, 0}, z{0, 0, 1}, at;
  Vector3 operator()(Vector3 p) const { return x * p.x + y * p.y + z * p.z + at; }
  Vector3 Turn(Vector3 v) const { return x * v.x + y * v.y + z * v.z; }  // without the move
  Transform operator*(const Transform& inner) const {
    return {Turn(inner.x), Turn(inner.y), Turn(inner.z), (*this)(inner.at)};
  }
  Transform Inverse() const;
  std::vector<Vector3> Corners(const Box& box) const;  // lower left, upper left, upper right, lower right
};

// What makes an object a widget: a rectangle whose place is that of its pivot, counted from its anchors in the parent.
struct Rect {
  Vector2 size;  // added to the stretch between the anchors
  Vector2 pivot{0.5f, 0.5f};
  Vector2 anchorLow{0.5f, 0.5f}, anchorHigh{0.5f, 0.5f};
};

// The first step of a path and what is left of it: "tile[2]/key" begins with the third of those named tile.
struct PathStep {
  explicit PathStep(std::string_view path);
  std::string_view name, rest;
  int skipped = 0;  // how many siblings of that name come before
};

// A thing in a scene: a name, a place in the tree and in the world, and the components that make it behave.
class Object final : public Entity {
 public:
  // An empty object, last child of its parent; without one it belongs to the scene of the code that makes it.
  static Object& Make(std::string name, Object* parent = nullptr);
  // A copy of an object, or of a scene part named by path ("inventory-slot"). Its components are created and enabled
  // before the call returns. References inside the original point into the copy.
  static Object& Copy(const Object& original, Object* parent = nullptr);
  static Object& Copy(std::string_view part, Object* parent = nullptr);

  const std::string& Name() const { return name; }
  void SetName(std::string value) { name = std::move(value); }
  const std::string& Tag() const { return tag; }
  void SetTag(std::string value) { tag = std::move(value); }
  int Layer() const { return layer; }  // 0 to 31
  void SetLayer(int value) { layer = value; }
  std::string Path() const;  // "level/rooms/hall/drawer", for the log

  // IsSetActive is the object's own flag; IsActive also needs the flags of all its parents.
  bool IsSetActive() const { return active; }
  bool IsActive() const { return activeInScene && !dying; }
  void Activate(bool active);
  // Searches and counts leave the object out at once; it is destroyed at the end of the frame.
  void Destroy();
  bool IsDestroyed() const { return dying; }
  // From now on the object and its children survive changes of scene.
  void KeepForever();

  // Tree
  Object* Parent() const { return parent; }
  int ChildCount() const { return static_cast<int>(children.size()); }
  Object& Child(int index) const;
  Object* FirstChild() const { return children.empty() ? nullptr : children.front().get(); }
  std::vector<Ref<Object>> Children() const;       // a copy of the list, so that a loop may change the tree
  Object* FindChild(std::string_view path) const;  // by names below this object: "panel/close"
  int Index() const;
  void MoveTo(int index);
  void MoveFirst() { MoveTo(0); }
  void MoveLast();
  // Makes it the last child of the new parent. It keeps its place in the world, or its place in the parent.
  void SetParent(Object* parent, bool keepWorldPlace = true);
  bool IsBelow(const Object& ancestor) const;  // or the ancestor itself
  Scene& GetScene() const;

  // Components
  template <class T>
  T& Add() {
    return static_cast<T&>(AddComponent(typeid(T)));
  }
  Component& AddComponent(const std::type_info& type);
  void Remove(Component& component);  // takes effect at the end of the frame, as Destroy does
  template <class T>
  T* Get() const {
    for (const auto& component : components)
      if (T* found = dynamic_cast<T*>(component.get()); found && !component->dying) return found;
    return nullptr;
  }
  template <class T>
  T* GetInChildren(bool inactiveToo = false) const {  // itself first
    T* found = nullptr;
    Visit(inactiveToo, [&](Object& object) { return (found = object.Get<T>()) != nullptr; });
    return found;
  }
  template <class T>
  List<Ref<T>> GetAllInChildren(bool inactiveToo = false) const {
    List<Ref<T>> found;
    Visit(inactiveToo, [&](Object& object) {
      for (const auto& component : object.components)
        if (T* match = dynamic_cast<T*>(component.get()); match && !component->dying) found.Add(match);
      return false;
    });
    return found;
  }
  template <class T>
  T* GetInParents() const {  // itself first
    for (const Object* object = this; object; object = object->parent)
      if (T* found = object->Get<T>()) return found;
    return nullptr;
  }
  const std::vector<std::unique_ptr<Component>>& Components() const { return components; }

  // Place. The local place of any object, also of a widget, is the way from the parent's pivot to its own.
  Vector3 Position() const { return ToWorld().at; }
  void SetPosition(Vector3 world);
  Vector3 LocalPosition() const;
  void SetLocalPosition(Vector3 place);
  Vector3 LocalAngles() const { return angles; }  // degrees in [0, 360), turned about z first, then x, then y
  void SetLocalAngles(Vector3 degrees);
  Vector3 Angles() const;  // in the world: the sum along the parents
  void SetAngles(Vector3 degrees);
  Vector3 LocalScale() const { return scale; }
  void SetLocalScale(Vector3 value);
  void SetLocalScale(float value) { SetLocalScale({value, value, value}); }
  Vector3 WorldScale() const;
  const Transform& ToWorld() const;
  Transform LocalTransform() const;

  // Widget
  bool IsWidget() const { return rect.has_value(); }
  const Rect& GetRect() const;  // throws when it is no widget
  void SetRect(const Rect& value);
  Vector2 Size() const;        // of the rectangle, with the stretch between its anchors; 0 when it is no widget
  void SetSize(Vector2 size);  // Size() answers the same afterwards
  Vector2 AnchoredPosition() const { return place.Flat(); }
  void SetAnchoredPosition(Vector2 value);
  Box LocalBox() const;  // its rectangle in its own coordinates
  std::vector<Vector3> Corners() const { return ToWorld().Corners(LocalBox()); }

  OPERATIONS(Activate, Destroy, SetName, SetTag, MoveFirst, MoveLast, SetLocalScale, SetAnchoredPosition, KeepForever)

 private:
  friend class Camera;
  friend class Component;
  friend class Life;
  friend class Scene;
  friend class SceneBuilder;
  friend class Scenes;

  explicit Object(std::string name) : name(std::move(name)) {}
  static Object& Make(std::string name, Object* parent, Scene& scene);
  void SetScene(Scene& value);  // of the object and all below it
  template <class Use>
  bool Visit(bool inactiveToo, const Use& use) const {
    if (!inactiveToo && !activeInScene) return false;
    if (use(const_cast<Object&>(*this))) return true;
    for (size_t i = 0; i < children.size(); ++i)
      if (children[i]->Visit(inactiveToo, use)) return true;
    return false;
  }
  static Object* FindIn(const std::vector<std::unique_ptr<Object>>& siblings, std::string_view path);
  void Moved();
  void ForgetPlace();  // the places of this object and those below are worked out anew when they are asked for
  Vector2 AnchorPoint() const;
  std::unique_ptr<Object> TakeOut();
  std::vector<std::unique_ptr<Object>>& Siblings() const;

  std::string name, tag;
  int layer = 0;
  bool active = true, activeInScene = false, dying = false;
  Object* parent = nullptr;
  Scene* scene = nullptr;
  std::vector<std::unique_ptr<Object>> children;
  std::vector<std::unique_ptr<Component>> components;

  Vector3 place;  // of a widget: its pivot, counted from its anchors
  Vector3 angles, scale{1, 1, 1};
  std::optional<Rect> rect;
  mutable Transform world;
  mutable bool worldKnown = false;
};

}  // namespace engine
