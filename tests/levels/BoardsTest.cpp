#include "tests/Player.h"

// The boards of the levels, each in a room of its own: solved, skipped, begun again, closed half-done and opened again.

namespace {

class Board : public Player {
 public:
  explicit Board(std::string scene, Here here = Here::current()) : Player(std::move(scene), here) { Open(); }
  void Open() {
    WaitFor("room/open");
    Click("room/open");
    Wait(0.5f);
  }
  void Click(const std::string& thing, int times = 1) {
    for (int i = 0; i < times; ++i) Player::Click(thing);
  }
  // Markers, then what the host has told.
  std::string Story() { return Read("Diary.markers") + Read("Diary.text"); }
};

}  // namespace

TEST(Lasers, LeadTheBeamOverAllSeals) {
  Board game("lasers");
  game.Picture("begin");
  game.Click("mirror", 6);
  game.Click("mirror[1]", 3);
  EXPECT_FALSE(game.IsActive("seal"));
  game.Picture("half");
  game.Click("lasers/canvas/close");
  game.Open();
  EXPECT_TRUE(game.IsActive("seal"));
  game.Click("mirror", 6);
  for (const char* mirror : {"mirror[1]", "mirror[2]", "mirror[3]"}) game.Click(mirror, 3);
  game.Wait(0.2f);
  game.Picture("solved");
  EXPECT_EQ(game.Story(), "");
  game.Wait(5);
  EXPECT_EQ(game.Story(), "AfterPuzzle; solved; ");
  EXPECT_FALSE(game.IsActive("lasers/game"));
}
