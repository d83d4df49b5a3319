#pragma once
#include <string>
#include <vector>

#include "engine/Json.h"
#include "tests/Player.h"

// The two content servers of a played game, "content" and "content2", with tiny levels 901 to 920 in place of the
// game's own. It never sees their sources.
class ContentServers {
 public:
  explicit ContentServers(Player& game);

  // From now on a server has trouble with files whose name has this beginning: it sends a status ("404"), half of the
  // file ("cut"), one other byte ("altered"), a page of a hotel's network ("page"), or so little in a frame that it
  // takes two seconds ("slow"). "" is none.
  void Trouble(const std::string& server, const std::string& file, const std::string& what);

  static void Write(const std::string& source, const std::string& text);  // "scenes/QM_903.json"
  static void Pack();

 private:
  Player& game;
  engine::Json troubles = engine::Json::MakeMembers();
};
