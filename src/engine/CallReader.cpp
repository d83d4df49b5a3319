/*
 * Turns the text of a call into a SceneCall with target, operation and arguments, so that mistakes
 * are found while the scene is read. Read splits the text, FindComponent picks the target, and
 * then ReadOperation must come before ReadArguments, because the operation's forms decide how many
 * arguments there may be and of which types. Whatever doesn't fit is thrown as a
 * std::runtime_error. The lists of components are built at the first call that names no object and
 * are used again for later ones.
 */
#include "engine/CallReader.h"

#include <algorithm>
#include <set>

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/SceneFile.h"
#include "engine/ScenePaths.h"
#include "engine/Scenes.h"

namespace engine {

namespace {

// A kept class has one instance: what a scene brings with it later is thrown away when the scene begins.
Component& Lasting(Component& found) {
  // The call has to aim at the instance that stays, or its target would be gone once the scene has
  // begun.
  Component* lasting = found.GetClass().Lasting();
  return lasting ? *lasting : found;
}

// Walks each root and everything below it. Components are listed under their own class, not its
// bases, so whoever looks for a base class has to go through all entries.
std::unordered_map<const Class*, std::vector<Component*>> ComponentsOf(const Scene& scene) {
  std::unordered_map<const Class*, std::vector<Component*>> components;
  const auto add = [&](auto& self, const Object& object) -> void {
    for (const auto& component : object.Components()) components[&component->GetClass()].push_back(component.get());
    for (int i = 0; i < object.ChildCount(); ++i) self(self, object.Child(i));
  };
  for (const auto& root : scene.roots) add(add, *root);
  return components;
}

std::vector<std::string_view> SplitArguments(std::string_view text) {
  std::vector<std::string_view> parts;
  size_t begin = 0;
  bool quoted = false;
  // Goes one place past the end, so that the last part is closed like the others. Commas within
  // quotes don't split: "'a,b', 3" gives "'a,b'" and "3".
  for (size_t i = 0; i <= text.size(); ++i) {
    if (i < text.size() && text[i] == '\'') quoted = !quoted;
    if (i < text.size() && (quoted || text[i] != ',')) continue;
    parts.push_back(Trimmed(text.substr(begin, i - begin)));
    begin = i + 1;
  }
  // Empty brackets mean no argument, not one empty argument.
  if (parts.size() == 1 && parts[0].empty()) parts.clear();
  return parts;
}

// The order decides: quotes make a text of anything, even of 'true' or '5', and numbers come
// before paths. Where the type is open, a word that leads to no object stays a word; where a
// reference is wanted, that is an error.
Value ReadArgument(ScenePaths& paths, Object& at, std::string_view text, const Type* type) {
  if (text.size() >= 2 && text.starts_with('\'') && text.ends_with('\''))
    return std::string(text.substr(1, text.size() - 2));
  if (text == "true") return true;
  if (text == "false") return false;
  if (text == "none") return {};
  float number;
  if (ReadNumber(text, number)) return number;
  if (!type || type->kind == Kind::Reference) {
    if (Object* object = paths.Find(at, text)) return Ref<Entity>(object);
    if (type) throw std::runtime_error(paths.WhyMissing(at, text));
  }
  return Value::Word(std::string(text));
}

// Raises an event of a component. Its name comes before what the scene file writes: the value that it carries.
const Operation raise{
    "raise", {{}, {nullptr}}, [](Entity& self, std::span<const Value> arguments) {
      auto& component = static_cast<Component&>(self);
      const Member& event = *component.GetClass().FindMember(arguments[0].text);
      static_cast<SceneEvent*>(event.In(&component))->Raise(arguments.size() > 1 ? arguments[1] : Value());
      return Value();
    }};

bool IsEvent(const Entity& target, std::string_view name) {
  const auto* component = dynamic_cast<const Component*>(&target);
  const Member* member = component ? component->GetClass().FindMember(name) : nullptr;
  return member && member->type->kind == Kind::SceneEvent;
}

std::vector<std::string_view> OperationsOf(const Entity& target) {
  std::vector<std::string_view> names;
  if (const auto* component = dynamic_cast<const Component*>(&target))
    for (const Operation* operation : component->GetClass().Operations()) names.push_back(operation->name);
  else
    for (const Operation& operation : ObjectOperations()) names.push_back(operation.name);
  return names;
}

void ReadOperation(SceneCall& call, std::string_view name) {
  call.operation = FindOperation(*call.target, name);
  // An operation wins over an event of the same name.
  if (!call.operation && IsEvent(*call.target, name)) {
    call.operation = &raise;
    call.arguments.emplace_back(std::string(name));
  }
  if (!call.operation)
    throw std::runtime_error("there is no operation " + std::string(name) +
                             SceneFile::Suggestion(name, OperationsOf(*call.target)));
}

void ReadArguments(ScenePaths& paths, SceneCall& call, Object& at, std::string_view text) {
  const std::vector<std::string_view> arguments = SplitArguments(text);
  const auto& forms = call.operation->forms;
  // Forms differ in their number of arguments, and that number alone picks one. The error below
  // names the first and the last form as the limits, so forms must be listed from the shortest to
  // the longest.
  const auto form =
      std::find_if(forms.begin(), forms.end(), [&](const auto& f) { return f.size() == arguments.size(); });
  if (form == forms.end())
    throw std::runtime_error("it takes " + ToText(forms.front().size()) + " to " + ToText(forms.back().size()) +
                             " arguments");
  for (size_t i = 0; i < arguments.size(); ++i) {
    const Type* type = (*form)[i];
    if (arguments[i] == "$") {
      // The place is counted in the call's own list, not in the text: when an event is raised, its
      // name lies at 0, so "$" as the only argument gives 1. The empty value holds that place
      // until the call is made.
      call.carried = static_cast<int>(call.arguments.size());
      call.arguments.emplace_back();
      continue;
    }
    const Value& value = call.arguments.emplace_back(ReadArgument(paths, at, arguments[i], type));
    if (type && !value.Fits(*type))
      throw std::runtime_error(value.Describe() + " does not fit as argument " + ToText(i + 1));
  }
}

}  // namespace

SceneCall CallReader::Read(Object& at, std::string_view text) {
  // The first bracket counts, so quoted arguments may contain brackets of their own.
  const size_t open = text.find('(');
  if (open == text.npos || !text.ends_with(')'))
    throw std::runtime_error("a call is written Class.Operation(arguments)");
  std::string_view what = text.substr(0, open);
  Object* object = nullptr;
  // The blank after the colon is part of the mark, which keeps the "::" of a class name from being
  // taken for the end of a path.
  if (const size_t colon = what.find(": "); colon != what.npos) {
    const std::string_view path = Trimmed(what.substr(0, colon));
    object = paths.Find(at, path);
    if (!object) throw std::runtime_error(paths.WhyMissing(at, path));
    what = Trimmed(what.substr(colon + 2));
  }
  // Without a dot, the operation is one of an object: the named one, or else the one that the call
  // is read for.
  const size_t dot = what.rfind('.');
  const bool isOfObject = dot == what.npos;
  SceneCall call;
  call.text = text;
  if (isOfObject)
    call.target = object ? object : &at;
  else
    call.target = &FindComponent(at, object, what.substr(0, dot));
  ReadOperation(call, isOfObject ? what : what.substr(dot + 1));
  // Leaves out both brackets: "Play('a')" has 9 characters and its bracket at 4, so 3 are taken
  // from 5 on.
  ReadArguments(paths, call, at, text.substr(open + 1, text.size() - open - 2));
  return call;
}

Component& CallReader::FindComponent(const Object& at, const Object* object, std::string_view className) {
  const Class* type = Class::Named(className);
  if (!type) type = SceneFile::EngineClass(className);
  if (!type)
    throw std::runtime_error("there is no class " + std::string(className) + SceneFile::ClassSuggestion(className));
  if (!object) {
    const auto known = onlyOnes.find(type);
    // The right side is worked out first, so when OnlyOne throws, no empty entry stays behind.
    return known != onlyOnes.end() ? *known->second : *(onlyOnes[type] = &OnlyOne(at.GetScene(), *type));
  }
  // The first component of the class, or of one derived from it, is taken, even if there are more.
  for (const auto& component : object->Components())
    if (component->GetClass().Is(*type)) return Lasting(*component);
  throw std::runtime_error(object->Path() + " has no " + std::string(type->name));
}

// Throws an error that says how many there are, unless it is one.
Component& CallReader::OnlyOne(const Scene& scene, const Class& type) {
  if (present.empty()) present = {ComponentsOf(scene), ComponentsOf(Scenes::Kept())};
  // A set, because several components of a kept class lead to the same lasting one and then count
  // once.
  std::set<Component*> found;
  // The scene comes first; kept objects are looked at only when it has none.
  for (const auto& components : present)
    if (found.empty())
      for (const auto& [own, all] : components)
        if (own->Is(type))
          for (Component* const component : all) found.insert(&Lasting(*component));
  if (found.size() != 1)
    throw std::runtime_error("the scene has " + std::string(found.empty() ? "no" : "several") + " " +
                             std::string(type.name) + (found.empty() ? "" : ": name the object"));
  return **found.begin();
}

}  // namespace engine
