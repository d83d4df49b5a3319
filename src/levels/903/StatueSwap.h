#pragma once
#include "levels/Board.h"
#include "levels/PickTwo.h"

namespace QM_Common {

// A figure and the number that it carries: of its place, which it hands over when it moves.
struct EmptyPlaceObject {
  Ref<engine::Button> buttonA;
  Ref<Object> Skiposition;  // where a skip puts it
  int CurrentID = 0, FinalID = 0;
  int startID = 0;
  engine::Vector3 startPlace;
  FIELDS(buttonA, Skiposition, CurrentID, FinalID)
  OPTIONAL(Skiposition)
};

// Wooden figures in disorder: two that are picked exchange their places, until each stands where it belongs. Levels
// derive their own from it.
class StatueSwap : public Board {
 public:
  List<EmptyPlaceObject> emptyPlaceObjects;
  bool Isswap = false;  // picks wait
  Ref<SolvingManager> BG2SolvingMnager;
  Ref<AudioManager> audioManager;

  void OnSelectClickedObject(EmptyPlaceObject& figure);
  void ResetA();
  void SkipTheGame();
  void stop() { Isswap = true; }
  void Continue() { Isswap = picked.IsGliding(); }

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

  FIELDS(emptyPlaceObjects, BG2SolvingMnager, audioManager)
  OPTIONAL(audioManager)
  OPERATIONS(ResetA, SkipTheGame, stop, Continue)

 protected:
  struct Manner {
    const char* marker;
    int picked, exchanged;  // sounds
  };
  explicit StatueSwap(const Manner& manner) : manner(manner) {}
  // The same figures as they are seen in the room
  virtual std::vector<Ref<Object>> Others() const = 0;

 private:
  void SwapObjects();
  void WinAreaCheck();
  EmptyPlaceObject& Of(const Ref<Object>& piece);
  const Manner& manner;
  PickTwo picked{PickTwo::Mark::Ring};
};

}  // namespace QM_Common
