#pragma once
#include <string>

#include "engine/Json.h"

// The game's end of the line to a Player: the test program, started once more as the game, does what it is asked.
class PlayedGame {
 public:
  static bool IsWanted(int argc, char** argv);  // the arguments begin with "--player=FD"
  static int Run(int argc, char** argv);        // the program's exit code

 private:
  explicit PlayedGame(int channel) : channel(channel) {}
  bool Serve();  // one request; false when there are no more

  int channel;
  std::string received;
  size_t linesTold = 0;
};

// Something around the game that tests can set by its name, before it starts and while it runs: see Player::Set. A test
// adds what it needs beside itself: `static const Surrounding slow("seconds to an answer", [](const engine::Json& …`
class Surrounding {
 public:
  Surrounding(std::string name, void (*set)(const engine::Json& value));
};

// Looks at the game after each frame, in its own process.
class Watcher {
 public:
  explicit Watcher(void (*look)());
};
