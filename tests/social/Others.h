#pragma once
#include <string>

#include "engine/Json.h"
#include "engine/Web.h"
#include "tests/Player.h"

// Other players of this machine, as a test needs them: they use the same scripts and documents as the game.
//
//   Player game;
//   Others others(game);
//   const std::string ada = others.Add({.name = "Ada", .stars = 41, .country = "Italy"});
//   others.Befriend(ada, others.Of(game));
//   others.Give(ada, others.Of(game), 50);
class Others {
 public:
  Others() = default;  // for tests of a single class, in whose own shared file they live
  explicit Others(const Player& game);

  struct Person {
    std::string name;
    int stars = 0, levels = 0, face = 0;
    std::string country = "Germany", state = "Bavaria", city = "Munich";
    bool showsCountry = true;
  };
  std::string Add(const Person& person);  // answers their id; each name once
  std::string Of(const Player& game);     // the id of who plays there; empty before the game has asked for one

  void Befriend(const std::string& one, const std::string& other);
  std::string AskForFriendship(const std::string& from, const std::string& to);  // answers the id, as the next ones do
  std::string Give(const std::string& from, const std::string& to, int amount, const std::string& what = "Gold Coin");
  std::string AskFor(const std::string& from, const std::string& to, int amount, const std::string& what = "Gold Coin");
  void ComeByLinkOf(const Player& game,
                    const std::string& device);  // somebody new, who brings coins to who plays there
  std::string Write(const std::string& from, const std::string& to, const std::string& message);
  std::string Challenge(const std::string& from, const std::string& to, int level, float seconds);

  // Posts in their name, with their key; answers the reply.
  engine::WebAnswer Post(const std::string& player, const std::string& script, engine::Web::Form fields);
  // Documents that lie there now: {"id": {fields}}
  engine::Json Documents(const std::string& collection);
};
