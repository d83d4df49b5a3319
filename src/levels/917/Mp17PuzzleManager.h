#pragma once
#include <optional>

#include "engine/Collider.h"
#include "engine/Tween.h"
#include "levels/Board.h"

namespace QM_Common::QM_Level_917 {

// The lid of the ring chest: gems in two rings. Each ring turns by a quarter, and the two gems on a ray exchange their
// colours, until each ray has its own colour twice.
class Mp17PuzzleManager : public Board {
 public:
  bool CanPlay = true, IsMoveing = false;
  engine::LayerMask gemMask;
  Ref<Object> aCricle, bCricle;  // the inner ring and the outer one, with their gems
  List<Ref<engine::Sprite>> gems;
  List<std::string> aCricleSprite,
      bCricleSprite;  // pictures of their gems: each colour belongs on the ray of its number
  Ref<PuzzleManager> puzzleManager;
  Ref<AudioManager> audioManager;  // 0 two colours are exchanged, 1 a ring turns

  void Swap(int ray);
  void Rotate(const Ref<Object>& circle);
  void WinCheck();
  void Restart();
  void Skip();
  void SetCanPlay(bool state) { CanPlay = state; }

  void OnCreated() override;

  FIELDS(CanPlay, IsMoveing, gemMask, aCricle, bCricle, gems, aCricleSprite, bCricleSprite, puzzleManager, audioManager)
  OPTIONAL(audioManager)
  OPERATIONS(Swap, Rotate, Restart, Skip, SetCanPlay)

 private:
  struct Pair {
    engine::Sprite &inner, &outer;
  };
  std::optional<Pair> On(int ray) const;  // none when one of them is missing
  void StopTurning();                     // both rings stand as in the beginning
  void Win(float reportAfter);
  engine::Vector3 aCricleStartPos, bCricleStartPos;
  List<std::string> gemsStartSprite;
  engine::Tween rotate;
};

}  // namespace QM_Common::QM_Level_917
