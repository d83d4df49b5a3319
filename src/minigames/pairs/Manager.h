#pragma once
#include "engine/Type.h"
#include "level/puzzles/KeepsPresses.h"

namespace engine {
class Text;
}
namespace QM_Common {
class AudioManager;
class EarnedCoinsPuzzleManager;
}  // namespace QM_Common

namespace QM_Common::Earn_Coins_P1 {

class Point;

ENUM(RandomCatagory, NumberOnly, ColorOnly, NumberColorOnly, SymbolOnly, SymbolColorOnly)

// The table of "Pairs" and "Sharp eyes": ten boards of growing size, and then the same with other pictures.
class Manager : public KeepsPresses {
 public:
  static constexpr bool onlyFullName = true;

  List<Ref<Object>> ChangeObjs;  // the boards; only that of the stage is shown
  int stage = 0;
  int LevelId = 1;
  List<Ref<Point>> points;             // the cards of this board
  Ref<Point> firstPoint, secondPoint;  // the two that are being tried
  bool isRotating = false;             // a card turns, and the next one waits
  bool isReseting = false;             // the same while a wrong pair is turned back
  bool isHard = false;                 // it turns back all cards
  float lookTime = 0;                  // for which a wrong pair stays open, in seconds
  RandomCatagory randomCatagory = {};
  List<std::string> NumberOnlySprites, ColorOnlySprites, NumberColorOnlySprites, SymbolOnlySprites,
      SymbolColorOnlySprites;
  std::string defaut;  // the back of the cards
  Ref<QM_Common::EarnedCoinsPuzzleManager> earnedCoinsPuzzleManager;
  Ref<engine::Text> text;                     // shows the level
  Ref<QM_Common::AudioManager> audioManager;  // 0 a card is touched, 1 it turns, 2 a pair is found

  void ChangeState();  // on to the next level
  void Open(Point& card);
  void WinCheck();   // a card has been opened
  void SetUpdate();  // is the board complete?

  void OnFirstFrame() override;

  FIELDS(ChangeObjs, stage, LevelId, isRotating, isReseting, isHard, lookTime, randomCatagory, NumberOnlySprites,
         ColorOnlySprites, NumberColorOnlySprites, SymbolOnlySprites, SymbolColorOnlySprites, defaut,
         earnedCoinsPuzzleManager, text, audioManager)
  OPERATIONS(ChangeState)

 private:
  // Without one of them, each later card would be tried with a wrong one.
  int MostWaiting() const override { return points.Count(); }
  void SetGame();
  void ShuffleUpdate();
  void SetCatagory();
  void SetDynamic(List<std::string> pictures);
  engine::Routine ResetState(List<Ref<Point>> cards);
};

}  // namespace QM_Common::Earn_Coins_P1
