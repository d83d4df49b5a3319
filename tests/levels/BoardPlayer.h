#pragma once
#include "tests/Player.h"

// Plays one board, alone in a room with nothing but its opener: tests/levels/parts/board-room.json.
class BoardPlayer : public Player {
 public:
  explicit BoardPlayer(std::string scene, Here here = Here::current()) : Player(std::move(scene), here) { Open(); }
  void Open() {
    WaitFor("room/open");
    Click("room/open");
    Wait(0.6f);
  }
  void Click(const std::string& thing, int times = 1) {
    for (int i = 0; i < times; ++i) Player::Click(thing);
  }
  // The markers, then what the host has told.
  std::string Story() { return Read("Diary.markers") + Read("Diary.text"); }
  void LookAt(const std::string& help, const std::string& close) {
    Click(help);
    Picture(help.substr(help.rfind('/') + 1));
    Click(close);
  }
};

// Whoever skips loses nothing: the story goes on as after a win.
inline std::string StoryOfSkipping(const std::string& scene, const std::string& skip) {
  BoardPlayer game(scene);
  game.Click(skip);
  game.Wait(2);
  return game.Story();
}
