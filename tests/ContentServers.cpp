/*
 * Gives a played game tiny levels from a local folder and spoils chosen answers on the way. The
 * upper half acts in the played game, the lower half in the test, and they meet through two named
 * settings, "content folder" and "trouble with servers". The constructor writes the sources, packs
 * them and only then tells the game the folder. Trouble sends a table, in which SendBadly looks up
 * the address of an answer.
 */
#include "tests/ContentServers.h"

#include <filesystem>
#include <fstream>
#include <iterator>
#include <regex>

#include "engine/Numbers.h"
#include "engine/Web.h"
#include "platform/Services.h"
#include "tests/OwnFolder.h"
#include "tests/PlayedGame.h"
#include "tests/Tool.h"

using engine::Json;
using engine::WebAnswer;

// In the played game

namespace {

Json troubles;  // by server and beginning of a file's name: "content/qm1level903"

// The slash stays with both parts: "content2/qm1level903" becomes "local:content2/" and
// "/qm1level903". So an entry for "content" doesn't fit content2, and the beginning is compared
// with the last part of the address only. The first entry that fits decides, even if its text is
// empty.
std::string FindTrouble(const std::string& address) {
  for (const auto& [where, what] : troubles.members) {
    const size_t slash = where.find('/');
    const std::string server = "local:" + where.substr(0, slash + 1), file = where.substr(slash);
    if (address.starts_with(server) && address.substr(address.rfind('/')).starts_with(file)) return what.Text();
  }
  return "";
}

void SendBadly(const std::string& address, WebAnswer& answer) {
  const std::string what = FindTrouble(address);
  if (what.empty() || !std::filesystem::is_regular_file(answer.file)) return;
  std::ifstream file(answer.file, std::ios::binary);
  std::string bytes{std::istreambuf_iterator<char>(file), {}};
  if (what == "slow") {
    // A file of 12000 bytes gets 101 bytes a frame and is through after 119 frames. The added 1
    // keeps files of under 120 bytes from getting none at all.
    answer.bytesAFrame = static_cast<long>(bytes.size() / 120 + 1);
    return;
  }
  if (what == "cut")
    bytes.resize(bytes.size() / 2);
  else if (what == "altered")
    bytes[bytes.size() / 2] ^= 1;
  else if (what == "page")
    bytes = "<html>Welcome to this hotel's network</html>";
  else
    answer = {engine::WebResult::HttpError, std::stoi(what), "", "HTTP/1.1 " + what};
  // Without a file, the answer carries the spoiled bytes as its body; a bad status goes out with
  // neither.
  answer.file.clear();
  if (answer.IsGood()) answer.body = std::move(bytes);
}

const Surrounding folder("content folder", [](const Json& path) { platform::Services::SetContentFolder(path.Text()); });
const Surrounding trouble("trouble with servers", [](const Json& all) {
  troubles = all;
  platform::Services::SetMishap(SendBadly);
});

}  // namespace

// In the test

// "#" is its number.
static const std::string tinyLevel = R"json({ "alone": true, "objects": [
  { "name": "camera", "camera": true },
  { "name": "page", "canvas": true, "components": { "LevelPages": {} }, "children": [
    { "name": "number", "at": [0, 200], "text": "Level #" },
    { "name": "greeting", "text": "", "components": { "LocalizeText": { "localizationKey": "QM_L#_Start" } } },
    { "name": "end", "at": [-100, -200], "picture": "art/ui/button-next.png",
      "button": { "click": "LevelPages.Finish()" } },
    { "name": "repair", "at": [100, -200], "picture": "art/ui/button-retry.png",
      "button": { "click": "LevelPages.Repair()" } } ] } ] })json";

ContentServers::ContentServers(Player& game) : game(game) {
  for (int level = 901; level <= 920; ++level) {
    const std::string number = engine::ToText(level);
    // For level 903 this gives the text "Level 903" and the key "QM_L903_Start", which must match
    // the key in the localization file below.
    Write("scenes/QM_" + number + ".json", std::regex_replace(tinyLevel, std::regex("#"), number));
    Write("Localization_Level_" + number + ".json", R"({"languages":[{"languageCode":"1","keyValues":[{"key":"QM_L)" +
                                                        number + R"(_Start","value":"Hello"}]}]})");
  }
  Write("art/ui/bag.webp", "a bag");
  Pack();
  game.Set("content folder", (OwnFolder() / "content").string());
}

void ContentServers::Trouble(const std::string& server, const std::string& file, const std::string& what) {
  troubles.Set(server + "/" + file, what);
  // The game replaces its whole table, so all troubles are sent again, not just the new one.
  game.Set("trouble with servers", troubles);
}

void ContentServers::Write(const std::string& source, const std::string& text) { WriteFile("sources/" + source, text); }

void ContentServers::Pack() {
  const std::string own = OwnFolder();
  const Told told = RunTool("pack-content", "'" + own + "/content' '" + own + "/sources' 2>&1");
  // A failed ASSERT leaves only this function; the caller goes on.
  ASSERT_EQ(told.exitCode, 0) << told.text;
}
