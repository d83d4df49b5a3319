// Loads scenes without starting them and names what would go wrong in them while they are played:
//   check-scenes [--assets=FOLDER] [--all | SCENE …]
// It ends with exit code 1 when it has found something. A folder with more assets is searched before those of the game.

#include <algorithm>
#include <cctype>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <iterator>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Report.h"
#include "engine/Resources.h"
#include "engine/SceneBuilder.h"
#include "state/LocalizationManager.h"

namespace {

using namespace engine;

// Of all text sheets.
std::set<std::string> ReadKeys() {
  std::set<std::string> keys;
  const std::filesystem::path common = Resources::Find("texts/QM_Common.csv");
  // Without this sheet the set stays empty, and a text that looks like a key passes only as a
  // scene's name.
  if (common.empty()) return keys;
  // The common sheet shows the way to its folder: each file beside it is read as a sheet, whatever
  // its ending.
  for (const auto& sheet : std::filesystem::directory_iterator(common.parent_path())) {
    std::ifstream file(sheet.path(), std::ios::binary);
    for (const std::string& key :
         ZARN_QOX::LocalizationManager::AddKeySingleLanguage({std::istreambuf_iterator<char>(file), {}}))
      keys.insert(key);
  }
  return keys;
}

// One blank is enough to make it no key: "QM_Door_2" is one, "QM_Door 2" isn't. The letters go in
// unsigned, since isalnum isn't defined for negative ones.
bool LooksLikeKey(std::string_view text) {
  return text.starts_with("QM_") &&
         std::all_of(text.begin(), text.end(), [](unsigned char c) { return std::isalnum(c) || c == '_'; });
}

// Goes down from a scene through objects and components to single values. It hands itself as the
// Report to the loader and to the classes' own checks, so that what they add is counted here too.
class Checker : public Report {
 public:
  int problems = 0;

  void Add(const std::string& problem) override {
    ++problems;
    std::cerr << problem << '\n';
  }

  void Check(const std::string& name) {
    std::unique_ptr<Scene> scene;
    // A scene that can't be read counts as one problem, and the next ones are still checked.
    try {
      scene = SceneBuilder::ReadScene(name, this);
    } catch (const std::exception& error) {
      return Add(error.what());
    }
    for (const auto& root : scene->roots) Check(*root, "scenes/" + name + ".json");
  }

 private:
  void Check(const Object& object, const std::string& inFile) {
    for (const auto& component : object.Components()) {
      const Class& type = component->GetClass();
      file = inFile;
      place = object.Path() + ": " + std::string(type.name);
      for (const Member& member : type.Members())
        Check(member.name, member.In(component.get()), *member.type, type.MayBeEmpty(member.name));
      // `place` names the component by now, so a class needn't say whom it complains about.
      if (type.check) type.check(*component, *this);
    }
    for (int i = 0; i < object.ChildCount(); ++i) Check(object.Child(i), inFile);
  }

  // `type.kind` decides what the bare pointer is cast to, so the two must belong together. The
  // name grows on the way down: "doors", "doors[2]", "doors[2].label".
  void Check(const std::string& name, void* value, const Type& type, bool mayBeEmpty) {
    switch (type.kind) {
      case Kind::Text:
        return Check(name, *static_cast<std::string*>(value));
      case Kind::Reference:
        if (!mayBeEmpty && !type.target(value)) Problem(name, "is empty (" + std::string(type.name) + ")");
        return;
      case Kind::SceneEvent:
        for (const SceneCall& call : static_cast<SceneEvent*>(value)->calls)
          for (const Value& argument : call.arguments)
            if (argument.kind == Value::Kind::Text) Check(name + ": " + call.text, argument.text);
        return;
      case Kind::List:
        // Elements inherit mayBeEmpty from their list; members of a record are looked up among its
        // own optional ones.
        for (int i = 0; i < type.count(value); ++i)
          Check(name + "[" + std::to_string(i) + "]", type.at(value, i), type.element(), mayBeEmpty);
        return;
      case Kind::Record:
        for (const Member& member : type.members())
          Check(name + "." + member.name, member.In(value), *member.type, IsListed(type.optional, member.name));
        return;
      default:  // a Shared points into a list, or is filled while the game runs
        return;
    }
  }

  void Check(const std::string& name, const std::string& text) {
    const bool isFile = text.starts_with("art/") || text.starts_with("sounds/");
    if (isFile && Resources::Find(text).empty()) Problem(name, "there is no file " + text);
    // A scene's name may look like a key: "QM_Start" passes when there is scenes/QM_Start.json.
    if (LooksLikeKey(text) && !keys.contains(text) && Resources::Find("scenes/" + text + ".json").empty())
      Problem(name, "there is no text " + text);
  }

  const std::set<std::string> keys = ReadKeys();
};

}  // namespace

int main(int argc, char** argv) {
  constexpr std::string_view assets = "--assets=", folder = "scenes/";
  std::vector<std::string> names;
  for (const std::string_view argument : std::vector<std::string_view>(argv + 1, argv + argc)) {
    if (argument.starts_with(assets))
      Resources::AddFolder(std::string(argument.substr(assets.size())));
    else if (argument != "--all")
      names.emplace_back(argument);
  }
  // So it is with --all alone, which adds no name. The folder is cut off because Check puts it in
  // front again.
  if (names.empty())
    for (const std::string& path : Resources::TextsIn("scenes")) names.push_back(path.substr(folder.size()));

  // Its keys are read through Resources as it is made, so the folders of --assets must be added
  // before.
  Checker checker;
  // Every scene may call on what the first one has made to stay.
  std::unique_ptr<Scene> kept;
  if (!Resources::Find("scenes/kept-objects.json").empty()) {
    // The loop below ends because KeepForever takes the object out of `roots`.
    kept = SceneBuilder::ReadScene("kept-objects", &checker);
    while (!kept->roots.empty()) kept->roots.front()->KeepForever();
  }
  for (const std::string& name : names) checker.Check(name);
  const auto& lines = Log::Lines();
  // Errors that were only logged count as well, though `problems` doesn't include them.
  const bool hasErrors =
      std::any_of(lines.begin(), lines.end(), [](const Log::Line& line) { return line.level == Log::Level::Error; });
  if (checker.problems == 0 && !hasErrors) std::cout << "no mistakes; scenes: " << names.size() << '\n';
  return checker.problems || hasErrors ? 1 : 0;
}
