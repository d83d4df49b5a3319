#pragma once
#include <gtest/gtest.h>
#include <sys/types.h>

#include <filesystem>
#include <functional>
#include <map>
#include <set>
#include <source_location>
#include <string>
#include <vector>

#include "engine/DateTime.h"
#include "engine/Json.h"
#include "engine/Pointer.h"
#include "engine/Vector.h"

// Plays the game like a person, in a process of its own: whatever it does goes through the pointer, and what a person
// could not do fails the test and ends it. The game's time passes in steps of 1/60 s, as fast as the machine allows.
//
//   Player game("playroom");
//   game.Click("drawer");
//   game.Drag("drawer/key", "box");
//   EXPECT_EQ(game.Read("box: Chest.open"), "true");
//   game.Reopen();
//
// Objects are named by their path in the scene, or by as much of its end as makes clear which one is meant.
class Player {
 public:
  using Here = std::source_location;

  // A place to touch: the middle of what is seen of an object, or a place on the screen, from the lower left.
  struct Spot {
    Spot(const char* object) : object(object) {}
    Spot(std::string object) : object(std::move(object)) {}
    Spot(engine::Vector2 at) : at(at) {}
    std::string object;
    engine::Vector2 at;
  };

  // The game starts with the first step, on an empty data folder; without a scene, in the one that players see first.
  explicit Player(std::string scene = "", Here here = Here::current());
  ~Player();
  Player(const Player&) = delete;
  // Where the test finds its own scenes, the inner folder last: "tests/level", "tests/level/bag".
  static std::vector<std::string> FoldersOf(const testing::TestInfo& test);

  void Click(const Spot& spot, Here here = Here::current());
  void Press(const Spot& spot, int finger = 0, Here here = Here::current());
  void Move(engine::Vector2 to, int finger = 0, Here here = Here::current());
  void Release(int finger = 0, Here here = Here::current());
  // What is let go does not fail when something lies on the target: then the drop belongs to that.
  void Drag(const Spot& from, const Spot& to, float seconds = 0.25f, Here here = Here::current());
  // Two fingers on both sides of the spot; their distance changes from one value to the other.
  void Pinch(const Spot& middle, float from, float to, Here here = Here::current());
  void TurnWheel(const Spot& spot, float steps, Here here = Here::current());  // up is positive
  void PressBack(Here here = Here::current());
  void Type(const std::string& text, Here here = Here::current());  // into the field that was clicked
  void PressKey(engine::Key key, Here here = Here::current());
  // Many moves in one go, each as soon as nothing below the board moves any more: clicks, and drags from one spot to
  // another: Play("board", {{"tile[2]"}, {"tile", "slot[3]"}})
  void Play(const std::string& board, const std::vector<std::vector<Spot>>& moves, Here here = Here::current());

  void Wait(float seconds, Here here = Here::current());
  void WithoutLastWait(const std::function<void()>& steps);
  // The game runs on by itself until something changes that the condition looks at: an answer to one of its questions,
  // a file, a line of the log.
  void WaitUntil(const std::function<bool()>& holds, float atMost = 20, Here here = Here::current());
  void WaitFor(const std::string& object, float atMost = 20, Here here = Here::current());  // until a click reaches it

  engine::Vector2 Where(const std::string& object, Here here = Here::current());  // the middle of what is seen of it
  std::vector<engine::Vector2> Touchable(Here here = Here::current());    // places where something answers a touch
  bool IsActive(const std::string& object, Here here = Here::current());  // there, with all its parents
  // A field by its name: "path: Class.field", "Class.field" for the only one of its class, "Class.list[2].field".
  // Enumerations by name, references as the path of their object, lists and records as JSON.
  std::string Read(const std::string& field, Here here = Here::current());
  std::string Log();                                       // lines of the game's log since the last look
  std::string OpenedAddress(Here here = Here::current());  // the last page that the game opened in the browser
  std::string Copied(Here here = Here::current());         // what the player or the game has copied last
  // Saves what is on the screen in the build folder: played/Suite.Test/NAME.png. A step that fails saves "failed".
  void Picture(const std::string& name, Here here = Here::current());

  // What surrounds the game. It may change at any time and stays through Reopen(); clocks run on.
  void SetClock(engine::DateTime device) { Set("clock", static_cast<long>(device.ToUnix())); }
  void SetServerClock(engine::DateTime server) { Set("server clock", static_cast<long>(server.ToUnix())); }
  void SetOnline(bool is) { Set("online", is); }
  void SetChance(int seed) { Set("chance", seed); }
  void SetMouse(bool has) { Set("mouse", has); }  // without one there is a touch screen
  void Set(const std::string& surrounding, engine::Json value, Here here = Here::current());
  std::string link;                            // the address that opens the game
  std::map<std::string, std::string> options;  // of its command line: {{"account", "Ada"}}

  // Leaves the game properly. The next step starts it again: in a new process, on the same data folder, in the scene
  // that it was started with.
  void Quit(Here here = Here::current());
  void Reopen(Here here = Here::current());
  void Kill();
  // Kills the game during these steps, at its n-th change of a file since their beginning: half of the bytes are
  // written, or the file doesn't have its new name yet. False when they change fewer. What tries all moments begins
  // with 1:
  //   for (int change = 1; game.KillDuring(change, steps); ++change)
  bool KillDuring(int change, const std::function<void()>& steps, Here here = Here::current());
  bool HasEnded() const { return ended; }  // by itself, since the player chose to leave
  const std::filesystem::path& DataFolder() const { return dataFolder; }

 private:
  struct Killed {};

  void Begin(const std::string& what, const Here& here);  // of a step, for what is said when it fails
  [[noreturn]] void Fail(const std::string& why);
  void Start();
  bool WaitForEnd();  // true when it was killed on purpose
  // Each request costs two changes of process, as much as ten frames. So steps are made in one, and what was asked
  // since the last one is asked again with it: tests look at the same things again and again.
  using Steps = std::vector<std::vector<engine::Json>>;
  engine::Json Do(const Steps& steps);  // the answer of the last one
  engine::Json Look(const std::string& question);
  engine::Json Send(const Steps& steps, const std::set<std::string>& questions);

  const std::string scene;
  std::filesystem::path ownFolder, dataFolder;
  std::map<std::string, engine::Json> surroundings;

  pid_t process = 0;
  int channel = -1;
  std::string received, log;
  std::set<std::string> asked;                // since the last step
  std::map<std::string, engine::Json> known;  // what holds until the next one
  int stepsDone = 0;
  bool ended = false, dies = false, fails = false;
  bool putsOffWaits = false;  // each until the next step
  float putOff = 0;           // seconds
  std::string doing;
  Here at;
};
