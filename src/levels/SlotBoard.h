#pragma once
#include "levels/Board.h"
#include "levels/PickTwo.h"

namespace QM_Common {

class BoardSlot;

// A picture in pieces, one in each slot. Pieces in linked slots are exchanged, until each lies upright where it
// belongs. Levels derive their own from it.
class SlotBoard : public Board {
 public:
  List<Ref<Object>> Start_point;             // the slots
  List<Ref<Object>> Start_child, End_child;  // the piece that lies in each at first, and the one that belongs there
  List<int> angle;                           // how each of Start_child is turned at first, in degrees
  float duration = 0.5f;                     // of an exchange, in seconds
  Ref<PuzzleManager> puzzleManager;
  std::string Savestring;    // its story marker
  Ref<AudioManager> audios;  // 0 picked, 1 exchanged

  void ONclick(BoardSlot& slot);
  void Puzzle_reset();
  void Puzzle_Skip();
  virtual void canplay_check(bool can) = 0;  // the levels mean different things by it

  void OnEnabled() override { Puzzle_reset(); }

  FIELDS(Start_point, Start_child, End_child, angle, duration, puzzleManager, Savestring, audios)
  OPTIONAL(angle, audios)
  OPERATIONS(Puzzle_reset, Puzzle_Skip, canplay_check)

 protected:
  struct Manner {
    float turn;         // of both pieces at each exchange, in degrees
    float reportAfter;  // the win, in seconds
  };
  explicit SlotBoard(const Manner& manner) : manner(manner) {}
  bool takesClicks = true;

 private:
  void Exchange();
  bool IsSolved() const;
  void Solve();
  void Lay(const List<Ref<Object>>& pieces, const List<int>& angles);
  const Manner& manner;
  PickTwo picked;
};

}  // namespace QM_Common
