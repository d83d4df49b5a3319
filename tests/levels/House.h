/*
 * Presses the arrows of the lift and puts the drone together piece by piece, waiting for each
 * object before touching it, so that callers need not time the stages themselves.
 */
#pragma once
#include <string>

#include "tests/Player.h"

// How the boards of level 901 are moved by hand.
class House {
 public:
  explicit House(Player& game) : game(game) {}

  void PressArrows(std::initializer_list<const char*> arrows) {
    for (const std::string arrow : arrows) {
      game.WaitFor("arrowPanel/arrows/" + arrow);
      game.Click("arrowPanel/arrows/" + arrow);
      game.Wait(0.3f);
    }
  }
  void BuildDrone() {
    PlacePieces();
    // The canvas closes by itself some time after the last piece. Whoever wants to act before that
    // calls PlacePieces instead.
    game.WaitUntil([this] { return !game.IsActive("drone/canvas"); });
  }
  void PlacePieces() {
    for (const char* number : {"1", "2", "3", "4"}) Put("stage1/parts/wing", "stage1/parts/place", number);
    // The plug is a single piece, so its path ends without a number.
    Put("stage2/parts/plug", "stage2/parts/place", "");
    for (const char* number : {"1", "2"}) Put("stage3/drive", "stage3/place", number);
  }
  void Put(const std::string& piece, const std::string& place, const std::string& number) {
    const std::string table = "drone/game/table/";
    game.WaitFor(table + piece + number);
    game.Drag(table + piece + number, table + place + number);
  }

 private:
  Player& game;
};
