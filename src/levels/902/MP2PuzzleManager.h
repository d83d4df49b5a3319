#pragma once
#include "engine/Collider.h"
#include "levels/Board.h"

namespace QM_Common::QM_Level_902 {

class Reflector;

// The sealed picture: a beam leaves the emitter to the right and bounces off mirrors, which the player turns. Every
// seal that it touches goes out. It sits on the emitter.
class MP2PuzzleManager : public Board {
 public:
  bool CanPlay = true;
  float RotateAmount = 10;  // degrees a tap; all reflected directions are multiples of it
  int maxRayBounce = 10;
  float maxRayDistance = 5;  // of a beam that meets nothing
  engine::LayerMask rayMask;
  List<Ref<Object>> balls;  // the seals
  List<Ref<Reflector>> reflectors;
  Ref<engine::Line> line;
  Ref<PuzzleManager> puzzleManager;
  Ref<AudioManager> audioManager;  // 0 a mirror turns, 1 a seal goes out

  void RayShoot();
  static engine::Vector2 SnapDirection(engine::Vector2 dir, float snapStep);
  void WinCheck();
  void Restart();
  void Skip();
  void SetCanPlay(bool state) { CanPlay = state; }

  void OnCreated() override;
  void OnFrame() override;

  FIELDS(CanPlay, RotateAmount, maxRayBounce, maxRayDistance, rayMask, balls, reflectors, line, puzzleManager,
         audioManager)
  OPTIONAL(line, audioManager)
  OPERATIONS(Restart, Skip, SetCanPlay)

 private:
  void TestForWin();
  void Win();
  void ShowBalls();
};

}  // namespace QM_Common::QM_Level_902
