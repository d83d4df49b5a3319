/*
 * Starts the game with a link, with options, in different scenes, as a second copy and under
 * different environments, and checks what arrives inside. Two small components serve as probes:
 * one records what it hears and finds, the other makes its owner outlive its scene. Player runs
 * the game and reads those records by component and field name.
 */
#include <gtest/gtest.h>
#include <pwd.h>
#include <unistd.h>

#include <csignal>

#include "engine/App.h"
#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Scenes.h"
#include "platform/Device.h"
#include "platform/Links.h"
#include "platform/Option.h"
#include "platform/Start.h"
#include "tests/Player.h"

namespace {

// This declaration is what makes --sign a known option. An undeclared one such as --knocker ends
// the start with 1.
const platform::Option sign("sign");

class Doorbell : public engine::Component {
 public:
  List<std::string> heard;
  bool foundCaretaker = false;
  std::string sign = ::sign;
  // Looks while the scene is being made, so a caretaker is found only if the kept objects were
  // there before.
  void OnCreated() override { foundCaretaker = engine::Scenes::FindNamed("caretaker") != nullptr; }
  // Subscribes only at the first frame, so an address given at the start must still be deliverable
  // then.
  void OnFirstFrame() override { platform::Links::OnOpened.Add(this, &Doorbell::Hear); }
  void Hear(std::string address) { heard.Add(address); }
  FIELDS(heard, foundCaretaker, sign)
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
  // The second start gets no link, so anything heard there would be the first address delivered
  // again.
  game.link = "";
  game.Reopen();
  game.Wait(1);
  EXPECT_EQ(game.Read("Doorbell.heard"), "[]");
}

TEST(Start, OptionsReachWhoeverDeclaresThem) {
  Player game("door");
  // Spaces, dashes and a second equals sign must all arrive as part of the value.
  game.options["sign"] = "No --hawkers = please";
  EXPECT_EQ(game.Read("Doorbell.sign"), "No --hawkers = please");
  game.Reopen();
  EXPECT_EQ(game.Read("Doorbell.sign"), "No --hawkers = please");
}

TEST(Start, RefusesOptionsThatNobodyDeclares) {
  std::string program = "game", option = "--knocker=brass";
  char* arguments[] = {program.data(), option.data()};
  testing::internal::CaptureStderr();
  EXPECT_EQ(platform::Start(2, arguments), 1);
  EXPECT_EQ(testing::internal::GetCapturedStderr(), "the game has no option --knocker\n");
}

TEST(Start, KeptObjectsComeBeforeASceneUnlessItStartsAlone) {
  EXPECT_EQ(Player("door").Read("Doorbell.foundCaretaker"), "true");
  EXPECT_EQ(Player("cellar").Read("Doorbell.foundCaretaker"), "false");
}

TEST(Start, ASecondCopyOnTheSameFolderSaysSoAndEnds) {
  Player first("door");
  first.Wait(0.1f);
  platform::Device::SetOpensNothing(true);
  EXPECT_EQ(engine::App::Run({.dataFolder = first.DataFolder(), .link = {}, .scene = "cellar"}), 1);
  EXPECT_EQ(engine::Log::Lines().back().text, "the player is told: The game is already open.");
  raise(SIGPIPE);  // the console has gone, which ends no game either
  // SIGPIPE ends a process by default, so getting here already shows that it was handled.
  first.Reopen();
}

TEST(Start, RecordsLieInTheUsersHome) {
  const auto folder = [](const char* data, const char* home) {
    // Null removes the variable while "" sets it to empty, and the cases below need both.
    for (const auto& [name, value] : {std::pair("XDG_DATA_HOME", data), {"HOME", home}})
      value ? setenv(name, value, 1) : unsetenv(name);
    char name[] = "game", *arguments[] = {name};
    return engine::App::Read(1, arguments).dataFolder;
  };
  const std::string known = std::string(getpwuid(getuid())->pw_dir) + "/.local/share/canvora-vanished";
  EXPECT_EQ(folder("/data", "/home/zoe"), "/data/canvora-vanished");
  // A relative XDG_DATA_HOME is ignored, and the folder under HOME is used.
  EXPECT_EQ(folder("data", "/home/zoe"), "/home/zoe/.local/share/canvora-vanished");
  EXPECT_EQ(folder("", nullptr), known);
  EXPECT_EQ(folder(nullptr, ""), known);
}
