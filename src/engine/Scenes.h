#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/Object.h"

namespace engine {

class World;
class Zip;

// One loaded scene: its objects, and the marks that its file may set.
class Scene {
 public:
  std::string name;
  bool covering = false;  // the scenes below run on, but are not drawn, and neither pointer nor queries find them
  bool raysSeeTheirStart = true;  // whether a ray counts the collider that it starts in
  Vector2 gravity;
  std::shared_ptr<const Zip> bundle;  // that it came out of, open as long as the scene is there
  std::shared_ptr<World> world;       // of physics, while something in the scene has a body
  std::vector<std::unique_ptr<Object>> roots;
  bool building = false;  // no component is called yet

  Object* Find(std::string_view path) const;  // "level/rooms"
};

// A request for a scene. Listeners of its end are called before any routine that waits for it goes on.
class SceneLoad {
 public:
  struct State {
    std::string name;
    bool adds = false, done = false, cancelled = false;
    float progress = 0;  // up to 0.9 while the scene is read, 1 when it runs
    std::string error;
    Event<bool> onDone;
    std::unique_ptr<Scene> built;
  };
  SceneLoad() = default;
  explicit SceneLoad(std::shared_ptr<State> state) : state(std::move(state)) {}
  bool IsDone() const { return state && state->done; }
  bool HasFailed() const { return state && !state->error.empty(); }
  std::string Error() const { return state ? state->error : std::string(); }
  float Progress() const { return state ? state->progress : 0; }
  // Listeners hear of the end, and whether the scene is there: its file may be missing, or another request has taken
  // its place.
  Event<bool>& OnDone() { return state->onDone; }
  // The listeners are not called any more.
  void Cancel() {
    if (!state || state->done) return;
    state->cancelled = true;
    state->onDone.RemoveAll();
  }

 private:
  std::shared_ptr<State> state;
};

// The scenes that are loaded. Requests return at once; changes come at the end of a frame.
class Scenes {
 public:
  static SceneLoad Load(std::string name);                     // replaces all loaded scenes
  static SceneLoad Load(int number);                           // by its place among the built-in scenes
  static SceneLoad Add(std::string name);                      // adds the scene above the loaded ones
  static SceneLoad Reload();                                   // replaces all by a new copy of the active scene
  static void Unload(std::string_view name);                   // also a scene that is requested and not loaded yet
  static Scene& Active();                                      // the last scene that replaced the others
  static Scene& Kept();                                        // objects that survive changes of scene
  static const std::vector<std::unique_ptr<Scene>>& Loaded();  // oldest first, without the kept objects
  static bool IsLoaded(std::string_view name);
  static void SetBuiltIn(std::vector<std::string> names);
  static inline Event<std::string> OnLoaded;  // carries the scene's name

  // Searches see active objects only, the newest scene first, kept objects last.
  template <class T>
  static T* Find(bool inactiveToo = false) {
    T* found = nullptr;
    Visit([&](Object& root) { return (found = root.GetInChildren<T>(inactiveToo)) != nullptr; });
    return found;
  }
  template <class T>
  static List<Ref<T>> FindAll(bool inactiveToo = false) {
    List<Ref<T>> found;
    Visit([&](Object& root) {
      found.AddAll(root.GetAllInChildren<T>(inactiveToo));
      return false;
    });
    return found;
  }
  static Component* Find(const Class& type, bool inactiveToo = false);
  static Object* FindNamed(std::string_view name, bool inactiveToo = false);
  static Object* FindTagged(std::string_view tag);
  static List<Ref<Object>> FindAllTagged(std::string_view tag);
  static Object* FindPath(std::string_view path);  // "level/rooms", inactive ones too

  static Scene& OfCaller();  // the scene of the component whose code is running, else the active one
  // The frame loop only.
  static void ReadRequested();
  static void ChangeAtEndOfFrame();
  static void Close();

 private:
  static void Visit(const std::function<bool(Object& root)>& use);
};

}  // namespace engine
