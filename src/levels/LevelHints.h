#pragma once
#include <initializer_list>
#include <vector>

#include "level/hints/NewBaseHintManager.h"

namespace QM_Common {

class BaseNumberSolving;
class SolvingManager;

// Hints of a view that can be done in any order. Behind each of them its opener leads on.
struct HintsInAnyOrder {
  int Opener = -1;
  List<int> Hints;
  bool EndsView = false;  // nothing is left to do there after the last of them
  FIELDS(Opener, Hints, EndsView)
};

// The hints of a level with riddles of its own, in a few words. The level's table gives them names: levels/905/Hints.h.
class LevelHints : public NewBaseHintManager {
 public:
  List<HintsInAnyOrder> AnyOrder;

  // The solution of the open riddle. Levels whose riddles want more add it.
  void OnShowHintTypeSolving(Hint current) override;
  void OnObjectHintCompleted(Hint hint) override;

  FIELDS(AnyOrder)

 protected:
  bool Done(std::initializer_list<int> hints) const;  // all of them
  bool Done(int hint) const { return Done({hint}); }

  void Show(int hint);      // as the last request was
  void Redirect(int hint);  // it may lie in another room or behind the open view
  void Stay(int hint);      // it lies here
  // The first that is open; false when there is none.
  bool ShowFirst(std::initializer_list<int> hints);
  bool RedirectFirst(std::initializer_list<int> hints);

  // A way on, while a hint is open, and once others are done: shows it, or what it lies behind.
  struct Way {
    int open, hint;
    bool isElsewhere;
    std::vector<int> after = {};
    Way After(std::vector<int> hints) const { return {open, hint, isElsewhere, std::move(hints)}; }
  };
  static Way Here(int open, int behind = -1) { return {open, behind < 0 ? open : behind, false}; }
  static Way Go(int open, int behind = -1) { return {open, behind < 0 ? open : behind, true}; }  // to any room
  bool TakeFirst(std::initializer_list<Way> ways);  // false: none of them is open

  int Selected() const;  // or -1
  void Select(int hint);
  void Next(int hint, int next);
  int Room() const;
  Hint Current();  // the next one in order, remembered as the hint to show

  // False while clues are missing. Else it points at the lock's button when the wheels are right, and shows the code
  // when they are not.
  bool LockHint(const Ref<BaseNumberSolving>& lock, Hint next, bool onlyWhileLocked = false);
  // False while the riddle still lacks something.
  bool RiddleHint(const Ref<SolvingManager>& riddle, Hint next);
  // Opens the solution of a riddle. The marker keeps it beside the riddle from then on.
  void Solution(const Ref<SolvingManager>& riddle, const std::string& marker);
  // Shows how a riddle is solved, and what helps with it from then on: of a host or of a lock.
  template <class Riddle>
  void SideHint(Riddle& riddle, int panel, const std::string& marker) {
    SideHint(panel, marker);
    if constexpr (requires { riddle->ShowSideHintClue(); })
      riddle->ShowSideHintClue();
    else
      riddle->ShowSolvingSideHint();
  }
  void SideHint(int panel, const std::string& marker);
  bool HasAll(int item) const;  // all of its pieces were taken
};

}  // namespace QM_Common
