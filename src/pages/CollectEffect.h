#pragma once
#include <functional>

#include "engine/Component.h"
#include "engine/Names.h"
#include "engine/Vector.h"

namespace ZARN_QOX {

// Shows what the player has won: a panel with the amount, then pictures that fly to the counter. The goods were given
// before; the callback, as a rule a refresh of all counters, comes when the pictures have arrived.
//
// Its object is off until it is asked for. Hiding it ends the run, and the callbacks follow; a second request starts
// the flight anew, and all callbacks come at its end.
class CollectEffect : public engine::Component {
 public:
  using Arrived = std::function<void()>;

  List<Ref<Object>> Icons;  // they grow from nothing to 0.15 of their size
  Ref<Object> targetPosition, CollectFrame;
  Ref<engine::Text> CollectText, OldCollectText, NewCollectText;
  // Of the word after the amount, which must read well after any number in all languages. Without it the amount stands
  // alone, "+30", beside a picture.
  std::string LocalizationKey;
  List<engine::Vector3> startPosition;
  int animationsCompleted = 0;
  bool IsProcessing = false;

  // Without an amount only the flight is shown. A newAmount of -1 leaves its text alone. A callback ends with the
  // effect.
  void ScaleAndMove(Arrived callback);
  void ScaleAndMove(Arrived callback, int amount);
  void ScaleAndMove(Arrived callback, int amount, int newAmount);
  // The same while game time stands still.
  void ScaleAndMoveNew(Arrived callback);
  void ScaleAndMoveNew(Arrived callback, int amount);
  void ShowAmounts(int amount, int newAmount);  // without a flight
  void StartFrom(engine::Vector3 place);        // the next flights; while nothing flies
  // Where the scene has no effect, what follows comes at once.
  static void Play(const Ref<CollectEffect>& effect, const Arrived& next) {
    effect ? effect->ScaleAndMove(next) : next();
  }
  static void Play(const Ref<CollectEffect>& effect, int amount, const Arrived& next) {
    effect ? effect->ScaleAndMove(next, amount) : next();
  }
  void PlayShowCollectPanelEffectSound();
  void PlayCollectEffectSound();

  void OnCreated() override;
  void OnDisabled() override;
  void Check(engine::Report& report) const;

  FIELDS(Icons, targetPosition, CollectFrame, CollectText, OldCollectText, NewCollectText, LocalizationKey)
  OPTIONAL(targetPosition, CollectFrame, CollectText, OldCollectText, NewCollectText, LocalizationKey)

 private:
  enum class Clock { Game, Real };
  void WriteAmount(int amount);
  void Begin(Arrived callback, Clock clock, bool withPanel);
  engine::Routine ShowPanelAndFly(Clock clock);
  void Fly(Clock clock);
  void Count();
  void Finish();
  void PutBack();
  void TellAll();

  Event<> arrived;
};

}  // namespace ZARN_QOX
