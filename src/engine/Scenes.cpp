/*
 * Holds the loaded scenes and carries out requests to change them. Load and Add only queue a
 * shared state; ReadRequested builds the scene into it, and ChangeAtEndOfFrame first unloads, then
 * starts what is built and reports what failed or was cancelled. The kept scene stands outside the
 * list, so replacing the others does not touch it, and searches come to it last.
 */
#include "engine/Scenes.h"

#include <malloc.h>

#include <algorithm>

#include "engine/Class.h"
#include "engine/Life.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Renderer.h"
#include "engine/Resources.h"
#include "engine/SceneBuilder.h"

namespace engine {

namespace {

using Loading = std::shared_ptr<SceneLoad::State>;

Scene& KeptScene() {
  static Scene kept{.name = "kept"};
  return kept;
}
std::vector<std::unique_ptr<Scene>>& All() {
  static std::vector<std::unique_ptr<Scene>> scenes;
  return scenes;
}
std::vector<Loading> loadings;
std::vector<std::string> unloads;
std::vector<std::string> builtIn;
// Points at a scene owned by All(), so it must be set anew whenever that one goes. Null makes
// Active() fall back on the kept scene.
Scene* active = nullptr;

// The caller's SceneLoad and the queue share the state. A cancelled request stays queued until
// ChangeAtEndOfFrame takes it out and tells its listeners false.
Loading Request(std::string name, bool adds) {
  auto loading = std::make_shared<SceneLoad::State>();
  loading->name = std::move(name);
  loading->adds = adds;
  if (!adds)  // a later request to replace the scenes cancels an earlier one
    for (const Loading& earlier : loadings)
      if (!earlier->adds) earlier->cancelled = true;
  loadings.push_back(loading);
  return loading;
}

void ReportEnd(SceneLoad::State& loading, bool isThere) {
  loading.done = true;
  loading.onDone.Raise(isThere);
}

// Relies on Destroy taking the root out of the list; otherwise the loop would not end.
void End(Scene& scene) {
  while (!scene.roots.empty()) scene.roots.front()->Destroy();
  Life::Bury();
}

// To replace, the old scenes are ended before the new one enters the list. OnLoaded is raised
// before the request's own listeners are called, both after the objects have begun.
void Start(const Loading& loading) {
  if (!loading->adds) {
    for (auto& scene : All()) End(*scene);
    All().clear();
    Renderer::ForgetUnseen();
  }
  // Refers to the scene itself, not to its place in the list, so it stays valid when the list
  // grows.
  Scene& scene = *All().emplace_back(std::move(loading->built));
  if (!loading->adds || !active) active = &scene;
  scene.building = false;
  std::vector<Object*> roots;
  for (const auto& root : scene.roots) {
    Life::SetActiveBelow(*root, true);
    roots.push_back(root.get());
  }
  Life::Begin(roots);
  loading->progress = 1;
  if (!loading->adds) malloc_trim(0);  // what the last scene has used goes back to the system
  Scenes::OnLoaded.Raise(scene.name);
  ReportEnd(*loading, true);
}

}  // namespace

Object* Scene::Find(std::string_view path) const { return Object::FindIn(roots, path); }

SceneLoad Scenes::Load(std::string name) { return SceneLoad(Request(std::move(name), false)); }
SceneLoad Scenes::Load(int number) {
  if (number < 0 || number >= static_cast<int>(builtIn.size()))
    throw std::out_of_range("there is no built-in scene " + ToText(number));
  return Load(builtIn[number]);
}
SceneLoad Scenes::Add(std::string name) { return SceneLoad(Request(std::move(name), true)); }
SceneLoad Scenes::Reload() { return Load(Active().name); }
// A loaded scene is only noted here and goes at the end of the frame. Requests of that name are
// cancelled only when no such scene is loaded.
void Scenes::Unload(std::string_view name) {
  if (IsLoaded(name))
    unloads.emplace_back(name);
  else
    for (const Loading& loading : loadings)
      if (loading->name == name) loading->cancelled = true;
}

Scene& Scenes::Active() { return active ? *active : KeptScene(); }
Scene& Scenes::Kept() { return KeptScene(); }
const std::vector<std::unique_ptr<Scene>>& Scenes::Loaded() { return All(); }
bool Scenes::IsLoaded(std::string_view name) {
  return std::any_of(All().begin(), All().end(), [&](const auto& scene) { return scene->name == name; });
}
void Scenes::SetBuiltIn(std::vector<std::string> names) { builtIn = std::move(names); }

Scene& Scenes::OfCaller() {
  const auto* component = dynamic_cast<const Component*>(Caller::Current());
  return component && component->owner ? component->owner->GetScene() : Active();
}

// Calls use for one root after another until it returns true. Roots are counted anew at each step,
// so the loop stays within the list if use changes it.
void Scenes::Visit(const std::function<bool(Object& root)>& use) {
  const auto visit = [&](Scene& scene) {
    for (size_t i = 0; i < scene.roots.size(); ++i)
      if (use(*scene.roots[i])) return true;
    return false;
  };
  for (size_t i = All().size(); i-- > 0;)
    if (visit(*All()[i])) return;
  visit(KeptScene());
}

Component* Scenes::Find(const Class& type, bool inactiveToo) {
  Component* found = nullptr;
  // The comma expression stores the hit and yields true, which ends the walk. Dying components are
  // still listed and must be passed over.
  Visit([&](Object& root) {
    return root.Visit(inactiveToo, [&](Object& object) {
      for (const auto& component : object.Components())
        if (!component->dying && component->GetClass().Is(type)) return found = component.get(), true;
      return false;
    });
  });
  return found;
}

Object* Scenes::FindNamed(std::string_view name, bool inactiveToo) {
  Object* found = nullptr;
  Visit([&](Object& root) {
    return root.Visit(inactiveToo, [&](Object& object) { return object.Name() == name && (found = &object); });
  });
  return found;
}

Object* Scenes::FindTagged(std::string_view tag) {
  const List<Ref<Object>> all = FindAllTagged(tag);
  return all.IsEmpty() ? nullptr : all[0].Get();
}

List<Ref<Object>> Scenes::FindAllTagged(std::string_view tag) {
  List<Ref<Object>> found;
  Visit([&](Object& root) {
    return root.Visit(false, [&](Object& object) {
      if (object.Tag() == tag) found.Add(object);
      return false;
    });
  });
  return found;
}

Object* Scenes::FindPath(std::string_view path) {
  for (size_t i = All().size(); i-- > 0;)
    if (Object* found = All()[i]->Find(path)) return found;
  return KeptScene().Find(path);
}

void Scenes::ReadRequested() {
  // Goes through a copy, so a request queued during reading cannot upset the loop; it waits for
  // the next call.
  for (const Loading& loading : std::vector<Loading>(loadings)) {
    if (loading->cancelled || loading->built) continue;
    try {
      loading->built = SceneBuilder::ReadScene(loading->name);
      loading->built->bundle = Resources::Find("scenes/" + loading->name + ".json").bundle;
      loading->progress = 0.9f;
    } catch (const std::exception& error) {
      loading->error = error.what();
      Log::Error("scene " + loading->name + ": " + loading->error);
    }
  }
}

void Scenes::ChangeAtEndOfFrame() {
  // The names are taken out first, so an unload asked for while a scene ends waits for the next
  // frame. Of two scenes with one name, the older goes.
  for (const std::string& name : std::exchange(unloads, {})) {
    const auto place = std::find_if(All().begin(), All().end(), [&](const auto& scene) { return scene->name == name; });
    if (place == All().end()) continue;
    // The scene leaves the list and stops being the active one before its objects are destroyed,
    // so code that runs meanwhile no longer finds it there.
    const std::unique_ptr<Scene> scene = std::move(*place);
    All().erase(place);
    if (active == scene.get()) active = All().empty() ? nullptr : All().back().get();
    End(*scene);
  }
  const std::vector<Loading> ready(loadings);
  for (const Loading& loading : ready) {
    // The error is asked first, since a failure after the scene was built leaves both set. A
    // request that is neither built nor failed nor cancelled stays queued.
    if (loading->cancelled || !loading->error.empty()) {
      std::erase(loadings, loading);
      ReportEnd(*loading, false);
    } else if (loading->built) {
      // Taken out before it starts, so that a Load called by its listeners cancels only requests
      // that still wait.
      std::erase(loadings, loading);
      Start(loading);
    }
  }
}

// Queued requests are dropped without telling their listeners. The kept objects go last.
void Scenes::Close() {
  loadings.clear();
  for (auto& scene : All()) End(*scene);
  End(KeptScene());
  All().clear();
  active = nullptr;
}

}  // namespace engine
