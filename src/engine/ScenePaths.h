#pragma once
#include <string>
#include <string_view>
#include <unordered_map>

namespace engine {

class Object;
class Scene;

// How the files of one scene name other objects. It remembers where each name is: that holds as long as nothing comes
// or goes.
class ScenePaths {
 public:
  // Looks first below the object itself, then below its parents, then in its scene, at last anywhere in it when only
  // one object's path ends like this; "/…" starts at the scene.
  Object* Find(const Object& from, std::string_view path);
  std::string WhyMissing(const Object& from, std::string_view path);

 private:
  // "drawer/key" finds room/chest/drawer/key.
  struct Found {
    Object* first = nullptr;
    bool areSeveral = false;
  };
  Found FindEnd(const Scene& scene, std::string_view path);
  // By their children's names, once they are asked for.
  std::unordered_multimap<std::string_view, const Object*> parents;
};

}  // namespace engine
