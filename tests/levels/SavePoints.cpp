/*
 * Gathers copies of a game's data folder while it is played and puts them into other games. The
 * constructor hands a folder to the game's process, where a watcher compares the text of the level
 * records with that of its last call and copies the data folder under the next number when it
 * differs.
 */
#include "tests/levels/SavePoints.h"

#include <algorithm>

#include "engine/Files.h"
#include "engine/Numbers.h"
#include "engine/Record.h"
#include "level/SaveManager.h"
#include "tests/PlayedGame.h"
#include "tests/state/Saved.h"

namespace fs = std::filesystem;
namespace Files = engine::Files;

namespace {

const std::string chapter = "QM46";

// In the game's process
std::string target, lastRecords;
int count = 0;

const Surrounding keep("save points", [](const engine::Json& folder) { target = folder.Text(); });
const Watcher watcher([] {
  if (target.empty()) return;
  std::string records;
  for (const std::string& file : Files::List(chapter))
    if (file.ends_with("_Data.json")) records += Files::Read(chapter + "/" + file).value_or("");
  // lastRecords takes the new text in the same step, so a state is copied once and not again until
  // the next change.
  if (std::exchange(lastRecords, records) != records)
    fs::copy(Files::Folder(), target + "/" + engine::ToText(count++), fs::copy_options::recursive);
});

// Items are sorted by their written text, so what lies inside them has to be in order first.
engine::Json Sorted(engine::Json value) {
  for (engine::Json& item : value.items) item = Sorted(std::move(item));
  for (auto& [name, member] : value.members) member = Sorted(std::move(member));
  std::ranges::sort(value.items, {}, &engine::Json::Write);
  return value;
}

}  // namespace

SavePoints::SavePoints(Player& game) : folder(game.DataFolder().parent_path() / "saves") {
  fs::create_directories(folder);
  game.Set("save points", folder.string());
}

int SavePoints::Count() const {
  return static_cast<int>(std::distance(fs::directory_iterator(folder), fs::directory_iterator()));
}

void SavePoints::PutInto(const Player& other, int number) const {
  fs::copy(folder / engine::ToText(number), other.DataFolder(),
           fs::copy_options::recursive | fs::copy_options::overwrite_existing);
}

std::string SavePoints::RecordOf(const Player& game, const std::string& level) {
  auto record = Saved<QM_Common::LevelData>(game, chapter + "/" + chapter + "_" + level + "_Data.json");
  // Saves that differ in these two fields alone count as the same.
  record.currentBGIndex = 0;
  record.JSONNewHintShown = {};
  return Sorted(engine::Json::Parse(engine::ToText(record))).Write();
}
