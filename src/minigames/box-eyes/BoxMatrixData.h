#pragma once
#include <array>

#include "engine/Type.h"

namespace QM_Common::EyesBlade {

struct GameData {
  static constexpr int rows = 12, cols = 12;  // row 0 is the upper one
  static constexpr float movingSpeed = 10;    // world units a second
  static constexpr bool IsCell(int row, int col) { return row >= 0 && row < rows && col >= 0 && col < cols; }
};

// Something for each cell of the board
template <class T>
using Layer = std::array<std::array<T, GameData::cols>, GameData::rows>;

// A level as it is stored: what lies in each cell, and how many monsters must go.
struct BoxMatrixData {
  int DestroyableObjects = 0;
  List<int> integers = List<int>::Sized(GameData::rows * GameData::cols);  // row after row

  int getMatrixAt(int row, int col) const { return integers[col + row * GameData::rows]; }
  void setMatrix(const Layer<int>& matrix) {
    for (int row = 0; row < GameData::rows; ++row)
      for (int col = 0; col < GameData::cols; ++col) integers[col + row * GameData::rows] = matrix[row][col];
  }
  int getDestroyableObject() const { return DestroyableObjects; }
  void setDestroyableObjects(int count) { DestroyableObjects = count; }

  FIELDS(DestroyableObjects, integers)
};

}  // namespace QM_Common::EyesBlade
