/*
 * Steers one mini-game as its player would, and changes its files between two runs. The
 * constructor closes the rules; WinAll hands each line of a solutions file to Win, which plays it,
 * collects, and waits until the level in the frame changes. GoTo and GiveFilms quit the game,
 * since what they write counts from its next start.
 */
#include "tests/minigames/MiniGame.h"

#include <fstream>
#include <stdexcept>

#include "engine/Numbers.h"
#include "engine/Resources.h"
#include "level/SaveManager.h"
#include "tests/OwnFolder.h"
#include "tests/PlayedGame.h"
#include "tests/state/Saved.h"

static const Surrounding ownSettings("folder with settings",
                                     [](const engine::Json& folder) { engine::Resources::AddFolder(folder.Text()); });

void GiveFilms(Player& game) {
  std::string settings = *engine::Resources::Read("settings.json");
  constexpr std::string_view entry = R"("gameWalkthroughLink": ")";
  // Lands right behind the opening quote of the value; the entry must be spelled like this, down
  // to the blank after the colon.
  settings.insert(settings.find(entry) + entry.size(), "https://example.org/films/{game}/{level}");
  WriteFile("settings.json", settings);
  game.Quit();
  game.Set("folder with settings", OwnFolder().string());
}

MiniGame::MiniGame(int number, const std::string& ok, Here here)
    : Player("QM_EarnedCoins_P" + engine::ToText(number), here), number(number) {
  WaitFor(ok, 20, here);
  Click(ok, here);
}

int MiniGame::Level(Here here) {
  const std::string shown = Read("frame/level/number: Text.text", here);
  const size_t number = shown.find_first_of("0123456789");
  if (number == shown.npos) throw std::runtime_error("the game writes no level into frame/level/number");
  return std::stoi(shown.substr(number));
}

void MiniGame::GoTo(int state, Here here) {
  // The running game knows the name of its file, so this is read before it quits.
  const std::string file = "Earned Coins/" + Read("EarnedCoinsPuzzleManager.CurrentPuzzleName", here) + "_Data.json";
  Quit(here);
  auto record = Saved<QM_Common::EarnedCoinsPuzzleManagerData>(*this, file);
  record.currentPuzzleState = state;
  Save(*this, file, record);
}

void MiniGame::Win(const std::string& board, const Moves& moves, Here here) {
  const int level = Level(here);
  Play(board, moves, here);
  WaitFor("won/paper/collect", 20, here);
  Click("won/paper/collect", here);
  // Any other number will do, for the last level can lead back to the first.
  WaitUntil([&] { return Level(here) != level; }, 20, here);
}

void MiniGame::WinAll(const std::string& board, const std::function<Moves(const std::string& solution)>& read,
                      Here here) {
  const std::string path = "tests/minigames/solutions/p" + engine::ToText(number) + ".txt";
  std::ifstream file(path);
  int line = 0;
  for (std::string solution; std::getline(file, solution);) {
    SCOPED_TRACE(path + ":" + engine::ToText(++line) + ": " + solution);
    Win(board, read(solution), here);
  }
  // Without the file the loop never runs, and the test would pass with nothing played.
  EXPECT_GT(line, 0) << "there is no " << path;
}
