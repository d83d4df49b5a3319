#include "bench/Level.h"

#include <unistd.h>

#include <algorithm>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <vector>

#include "engine/App.h"
#include "engine/Class.h"
#include "engine/Json.h"
#include "engine/Loop.h"
#include "engine/Numbers.h"
#include "engine/Renderer.h"
#include "engine/Resources.h"
#include "engine/Scenes.h"
#include "platform/Start.h"

namespace fs = std::filesystem;
using engine::Json;

namespace {

// One line of a level's tables: hints, items, close-ups.
struct Row {
  int id = 0, next = 0, price = 0, count = 0, group = 0, step = 0, sound = 0, page = 0;
  bool open = false, clicked = false, collected = false, hasClue = false, last = false, skips = false;
  float delay = 0, duration = 0, x = 0, y = 0;
  std::string name, text, picture, clip;
  Ref<Object> object, place, panel, origin;
  SceneEvent opened, closed;
  List<int> needs, gives;
  FIELDS(id, next, price, count, group, step, sound, page, open, clicked, collected, hasClue, last, skips, delay,
         duration, x, y, name, text, picture, clip, object, place, panel, origin, opened, closed, needs, gives)
};

class Tables : public engine::Component {
 public:
  List<Row> rows;
  int steps = 0;
  void Step(int by) { steps += by; }
  FIELDS(rows)
  OPERATIONS(Step)
};

Json Members(std::vector<std::pair<std::string, Json>> members) {
  Json json = Json::MakeMembers();
  json.members = std::move(members);
  return json;
}
Json ListOf(std::vector<Json> items) {
  Json json = Json::MakeList();
  json.items = std::move(items);
  return json;
}

constexpr int rooms = 10, thingsInRoom = 9, rows = 90;

// Pictures of the game, so that their sizes are those of a real level.
std::vector<std::string> Pictures() {
  const fs::path assets = fs::read_symlink("/proc/self/exe").parent_path() / "assets";
  std::vector<std::string> found;
  for (const auto& entry : fs::recursive_directory_iterator(assets / "art"))
    if (entry.path().extension() == ".png") found.push_back(fs::relative(entry.path(), assets));
  std::sort(found.begin(), found.end());
  return found;
}

Json MakeRow(int i) {
  const std::string thing = "/level/room" + std::to_string(i % rooms) + "/thing" + std::to_string(i % thingsInRoom);
  Json row = Members(
      {{"name", "row " + std::to_string(i)}, {"text", "QM_Start_Title"}, {"picture", "none"}, {"clip", "turn"}});
  for (const char* number : {"id", "next", "price", "count", "group", "step", "sound", "page"}) row.Set(number, i);
  for (const char* flag : {"open", "clicked", "collected", "hasClue", "last", "skips"}) row.Set(flag, i % 2 == 0);
  for (const char* number : {"delay", "duration", "x", "y"}) row.Set(number, 0.25 * i);
  for (const char* object : {"object", "place", "panel", "origin"}) row.Set(object, thing);
  for (const char* event : {"opened", "closed"})
    row.Set(event, ListOf({"Tables.Step(" + std::to_string(i) + ")", thing + ": Activate(true)"}));
  for (const char* list : {"needs", "gives"}) row.Set(list, ListOf({i, i + 1}));
  return row;
}

Json MakeThing(int room, int i, const std::string& picture) {
  Json thing = Members({{"name", "thing" + std::to_string(i)},
                        {"at", ListOf({-500 + 120 * i, 40 * (i % 5)})},
                        {"picture", picture},
                        {"button", Members({{"click", "Tables.Step(1)"}})}});
  if (i < 4) {
    const Json track = Members({{"what", "Position"},
                                {"child", "mark0"},
                                {"keys", ListOf({ListOf({0, 0, 0}), ListOf({1, 10, 10}), ListOf({2, 0, 0})})}});
    const Json clip = Members({{"name", "turn"}, {"length", 2}, {"loops", true}, {"tracks", ListOf({track})}});
    thing.Set("animator", Members({{"first", "turn"}, {"clips", ListOf({clip})}}));
  }
  // Most objects are but places.
  Json marks = Json::MakeList();
  for (int k = 0; k < 10; ++k)
    marks.items.push_back(
        Members({{"name", "mark" + std::to_string(k)}, {"at", ListOf({room, k})}, {"size", ListOf({4, 4})}}));
  marks.items[8].Set("text", "Look here");
  marks.items[9].Set("group", true);
  thing.Set("children", marks);
  return thing;
}

}  // namespace

COMPONENT(Tables)

std::string Level::Write() {
  const std::vector<std::string> pictures = Pictures();
  size_t next = 0;
  Json table = Json::MakeList(), shown = Json::MakeList();
  for (int i = 0; i < rows; ++i) table.items.push_back(MakeRow(i));
  for (int room = 0; room < rooms; ++room) {
    Json things = Json::MakeList();
    for (int i = 0; i < thingsInRoom; ++i)
      things.items.push_back(MakeThing(room, i, pictures.at(next++ % pictures.size())));
    shown.items.push_back(Members({{"name", "room" + std::to_string(room)},
                                   {"size", ListOf({1280, 720})},
                                   {"picture", "art/901/hall.png"},
                                   {"children", things}}));
  }
  const Json scene = Members(
      {{"objects",
        ListOf({Members({{"name", "camera"}, {"camera", true}}),
                Members({{"name", "tables"}, {"components", Members({{"Tables", Members({{"rows", table}})}})}}),
                Members({{"name", "level"}, {"canvas", true}, {"children", shown}})})}});
  std::string folder = (fs::temp_directory_path() / "game-bench-XXXXXX").string();
  if (!mkdtemp(folder.data())) throw std::runtime_error("no folder can be made for the level");
  fs::create_directory(folder + "/scenes");
  std::ofstream(folder + "/scenes/bench.json") << scene.Write();
  return folder;
}

int Level::Play(int argc, char** argv) {
  if (argc < 4) return 1;
  const std::string folder = argv[2], data = "--data=" + folder + "/data";
  int left = 0, room = 0;
  engine::ReadWhole(argv[3], left);
  engine::Resources::AddFolder(folder);
  engine::App::Steer([&] {
    if (engine::Scenes::Active().name != "bench") {
      engine::Loop::Frame(0.01);
      return true;
    }
    if (!engine::Renderer::IsOpen()) engine::Renderer::OpenPicture();
    for (int i = 0; i < rooms; ++i) engine::Scenes::FindPath("level/room" + std::to_string(i))->Activate(i == room);
    ++room;
    engine::Loop::Frame(0.01);
    if (--left == 0) std::_Exit(0);  // the way out is not measured
    return true;
  });
  std::string scene = "bench", option = data;
  char* arguments[] = {argv[0], option.data(), scene.data(), nullptr};
  return platform::Start(3, arguments);
}
