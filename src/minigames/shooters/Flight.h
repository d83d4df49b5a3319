#pragma once
#include <vector>

#include "engine/Type.h"

// How balls fly and hang: the rules that the game shares with the maker of its levels.
namespace QM_Common::Shooters {

constexpr float ballRadius = 0.28f;

// Cells with a point up, side by side in rows; every other row is shifted by half a cell. One cell lies around the
// middle of the world.
struct HexGrid {
  engine::Vector2 cellSize{0.65f, 2 / 3.0f};
  float RowHeight() const { return cellSize.y * 0.75f; }
  engine::Vector2 CentreAt(engine::Vector2 place) const;  // of the cell in which it lies
  FIELDS(cellSize)
};

// The way of a ball that was shot: straight on, thrown back by the side walls, until it touches another ball or the
// top.
struct Flight {
  engine::Vector2 at;
  float turn = 0;  // degrees from straight up, to the left

  struct Room {
    float left, right, top;
    float bounce = 30;  // however it came, it leaves a side wall at so many degrees from straight up
  };
  bool Go(float way, const Room& room, const std::vector<engine::Vector2>& hanging);  // true: it was stopped
};

// The balls that hang, by what the rules want to know of them.
struct Sky {
  std::vector<engine::Vector2> places;
  std::vector<int> colors;
  std::vector<bool> isTop;  // it needs nobody to hang on

  std::vector<int> GroupOf(int ball) const;  // it, and what it is joined with by its own colour
  std::vector<int> Loose() const;            // joined with nothing in the top row

 private:
  bool IsBeside(int ball, int other) const;
};

}  // namespace QM_Common::Shooters
