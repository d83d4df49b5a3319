#pragma once
#include <string>

#include "engine/List.h"
#include "engine/Type.h"

namespace QM_Common::Earn_Coins_P10 {

namespace Const {
constexpr const char* WORLD_NAME[] = {"Beginner", "Advanced", "Master", "Expert"};
constexpr int MAX_LEVEL = 60;  // the number that no world reaches: each has 59 levels
constexpr int MAX_WORLD = 4;
constexpr float SCALED_TILE = 0.5f;  // how large a piece lies in the tray
}  // namespace Const

// A window. Tiles are written as "x,y", from its middle; their rows run upwards, each half a tile further right.
struct GameLevel {
  std::string positions;  // all tiles, with spaces between them
  std::string pieces;     // the same, in their solved places, with "|" between the pieces
  FIELDS(positions, pieces)
};

struct PiecePrefs {
  int id = 0;
  std::string boardPosition;  // "x,y" of its first tile
  FIELDS(id, boardPosition)
};

// Where the pieces of a level lie.
struct LevelPrefs {
  List<PiecePrefs> piecesPrefs;
  FIELDS(piecesPrefs)
};

}  // namespace QM_Common::Earn_Coins_P10
