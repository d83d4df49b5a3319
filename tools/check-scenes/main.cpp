// Loads scenes without starting them and names what would go wrong in them while they are played:
//   check-scenes [--assets=FOLDER] [--all | SCENE …]
// It ends with exit code 1 when it has found something. A folder with more assets is searched before those of the game.

#include <algorithm>
#include <cctype>
#include <filesystem>
#include <iostream>
#include <set>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "Pages.h"
#include "engine/Camera.h"
#include "engine/Class.h"
#include "engine/Json.h"
#include "engine/Log.h"
#include "engine/Report.h"
#include "engine/Resources.h"
#include "engine/SceneBuilder.h"
#include "platform/Settings.h"
#include "state/BaseGameManager.h"
#include "state/LocalizationManager.h"

namespace {

using namespace engine;

namespace Texts = ZARN_QOX::LocalizationManager;

// All sheets, as a build takes them.
void ReadTexts() {
  const std::filesystem::path common = Resources::Find("texts/QM_Common.csv").path;
  Texts::SetSheetFolder(common.parent_path());
  Texts::GetAllLanguageKeyAndValues("Localization/");
}
bool IsKey(const std::string& text) { return Texts::Dictionary[Texts::ENGLISH].Find(text); }

bool LooksLikeKey(std::string_view text) {
  return text.starts_with("QM_") &&
         std::all_of(text.begin(), text.end(), [](unsigned char c) { return std::isalnum(c) || c == '_'; });
}

// The level that a folder belongs to: "904" of "art/904/moon.png". Empty for what levels share.
std::string_view LevelOf(std::string_view path) {
  path.remove_prefix(path.find('/') + 1);
  const std::string_view folder = path.substr(0, path.find('/'));
  const bool isNumber = std::all_of(folder.begin(), folder.end(), [](unsigned char c) { return std::isdigit(c); });
  return isNumber ? folder : "";
}

class Checker : public Report {
 public:
  int problems = 0;

  void Add(const std::string& problem) override {
    ++problems;
    std::cerr << problem << '\n';
  }
  void FieldIsSet(const Object& object, std::string_view className, std::string_view field,
                  const std::string& inFile) override {
    files[PlaceOf(object, className) + "." + std::string(field)] = &*known.insert(inFile).first;
    if (IsForeign(inFile) && foreign.insert(inFile).second)
      Add(scene + ": " + object.Path() + ": " + inFile + " belongs to another level");
  }

  void Check(const std::string& name) {
    scene = "scenes/" + name + ".json";
    level = name.starts_with("QM_") ? LevelOf("scenes/" + name.substr(3) + "/") : "";
    files.clear();
    foreign.clear();
    std::unique_ptr<Scene> read;
    try {
      read = SceneBuilder::ReadScene(name, this);
    } catch (const std::exception& error) {
      return Add(error.what());
    }
    file.clear();
    for (const auto& root : read->roots) Check(*root);
    pages.Check(*read);
    CheckGameAroundLevel(*read);
    CheckCamera(*read);
  }

 private:
  // That of the field, or of the record or list in which it is missing. A field that nobody sets can be set in the
  // scene.
  std::string FileOf(std::string_view field) const override {
    for (std::string path = place + "." + std::string(field); path.size() > place.size();
         path.resize(path.find_last_of(".[")))
      if (const auto found = files.find(path); found != files.end()) return *found->second;
    return scene;
  }

  // Other scenes may lie over one that has a camera.
  void CheckCamera(const Scene& read) {
    const bool isAlone = Json::Parse(*Resources::Read(scene))["alone"].Flag();
    const auto has = [](const auto& root) { return root->template GetInChildren<Camera>(true); };
    if (isAlone && std::none_of(read.roots.begin(), read.roots.end(), has))
      Add(scene + ": nothing is seen: it has no camera");
  }

  // Coins, pause page and the page at the end come from a part that each level of a chapter lists after "level".
  void CheckGameAroundLevel(const Scene& read) {
    const auto has = [](const std::unique_ptr<Object>& root) {
      return root->IsSetActive() && root->GetInChildren<ZARN_QOX::BaseGameManager>(true);
    };
    if (!level.empty() && std::none_of(read.roots.begin(), read.roots.end(), has))
      Add(scene + ": the level runs alone: it lacks the part \"completion/meta\"");
  }

  // A level is downloaded with its own folder. That of the first level comes with the program.
  bool IsForeign(std::string_view path) const {
    const std::string_view owner = LevelOf(path);
    return !level.empty() && !owner.empty() && owner != level && owner != "901";
  }

  void Check(const Object& object) {
    for (const auto& component : object.Components()) {
      const Class& type = component->GetClass();
      place = PlaceOf(*component);
      for (const Member& member : type.Members())
        Check(member.name, member.In(component.get()), *member.type, member.mayBeEmpty);
      if (type.check) type.check(*component, *this);
    }
    for (int i = 0; i < object.ChildCount(); ++i) Check(object.Child(i));
  }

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
        for (int i = 0; i < type.count(value); ++i)
          Check(name + "[" + std::to_string(i) + "]", type.at(value, i), type.element(), mayBeEmpty);
        return;
      case Kind::Record:
        for (const Member& member : type.members())
          Check(name + "." + member.name, member.In(value), *member.type, member.mayBeEmpty);
        return;
      default:  // a Shared points into a list, or is filled while the game runs
        return;
    }
  }

  void Check(const std::string& name, const std::string& text) {
    const bool isFile = text.starts_with("art/") || text.starts_with("sounds/");
    if (isFile && !Resources::Exists(text)) Problem(name, "there is no file " + text);
    if (isFile && IsForeign(text)) Problem(name, text + " belongs to another level");
    if (LooksLikeKey(text) && !IsKey(text) && !Resources::Exists("scenes/" + text + ".json"))
      Problem(name, "there is no text " + text);
  }

  Pages pages{*this};
  std::string scene;                                          // its file
  std::string level;                                          // its number, if it is a level
  std::unordered_map<std::string, const std::string*> files;  // in which each field is set, by its place
  std::set<std::string> known;                                // all of these files
  std::set<std::string> foreign;                              // parts of other levels that were told
};

}  // namespace

// What the library of fonts keeps until the program ends.
extern "C" const char* __lsan_default_suppressions() { return "leak:libfontconfig\n"; }
extern "C" const char* __lsan_default_options() { return "print_suppressions=0"; }

int main(int argc, char** argv) {
  constexpr std::string_view assets = "--assets=", folder = "scenes/";
  std::vector<std::string> names;
  for (const std::string_view argument : std::vector<std::string_view>(argv + 1, argv + argc)) {
    if (argument.starts_with(assets))
      Resources::AddFolder(std::string(argument.substr(assets.size())));
    else if (argument != "--all")
      names.emplace_back(argument);
  }
  if (names.empty())
    for (const std::string& path : Resources::TextsIn("scenes")) names.push_back(path.substr(folder.size()));

  Log::Quiet();
  platform::Settings::Load();
  ReadTexts();
  Checker checker;
  // Every scene may call on what the first one has made to stay.
  std::unique_ptr<Scene> kept;
  if (Resources::Exists("scenes/kept-objects.json")) {
    kept = SceneBuilder::ReadScene("kept-objects", &checker);
    while (!kept->roots.empty()) kept->roots.front()->KeepForever();
  }
  for (const std::string& name : names) checker.Check(name);
  const auto& lines = Log::Lines();
  const bool hasErrors =
      std::any_of(lines.begin(), lines.end(), [](const Log::Line& line) { return line.level == Log::Level::Error; });
  if (checker.problems == 0 && !hasErrors) std::cout << "no mistakes; scenes: " << names.size() << '\n';
  return checker.problems || hasErrors ? 1 : 0;
}
