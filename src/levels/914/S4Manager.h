/*
 * Sets up a KeypadSolving for the level's fourth lock.
 */
#pragma once
#include "levels/KeypadSolving.h"

namespace QM_Common::QM_Level_914 {

// Grandfather's calculating machine.
class S4Manager : public KeypadSolving {
 public:
  // Opens the base's Type to the keys, which call it by name.
  void PrintNumber(std::string digit) { Type(digit); }

  OPERATIONS(PrintNumber)

 private:
  // "afterS4" is the operation of LevelManager_914 that follows the solution.
  Manner Kind() const override { return {"5675", "afterS4", "QM_L914_A_16", false}; }
};

}  // namespace QM_Common::QM_Level_914
