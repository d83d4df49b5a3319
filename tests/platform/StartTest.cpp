#include <gtest/gtest.h>

#include "engine/Class.h"
#include "engine/Scenes.h"
#include "platform/Links.h"
#include "tests/Player.h"

namespace {

class Doorbell : public engine::Component {
 public:
  List<std::string> heard;
  bool foundCaretaker = false;
  void OnCreated() override { foundCaretaker = engine::Scenes::FindNamed("caretaker") != nullptr; }
  void OnFirstFrame() override { platform::Links::OnOpened.Add(this, &Doorbell::Hear); }
  void Hear(std::string address) { heard.Add(address); }
  FIELDS(heard, foundCaretaker)
};

class Caretaker : public engine::Component {
 public:
  void OnCreated() override { Owner().KeepForever(); }
};

}  // namespace

COMPONENT(Doorbell)
COMPONENT(Caretaker)

TEST(Start, TheAddressThatOpensTheGameArrivesOnce) {
  Player game("door");
  game.link = "https://app.example.org?addfriends=MFRGG&from=mail";
  game.Wait(1);
  EXPECT_EQ(game.Read("Doorbell.heard"), "[\"https://app.example.org?addfriends=MFRGG&from=mail\"]");
  game.link = "";
  game.Reopen();
  game.Wait(1);
  EXPECT_EQ(game.Read("Doorbell.heard"), "[]");
}

TEST(Start, KeptObjectsComeBeforeASceneUnlessItStartsAlone) {
  EXPECT_EQ(Player("door").Read("Doorbell.foundCaretaker"), "true");
  EXPECT_EQ(Player("cellar").Read("Doorbell.foundCaretaker"), "false");
}
