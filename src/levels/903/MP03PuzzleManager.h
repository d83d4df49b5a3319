#pragma once
#include "engine/Collider.h"
#include "levels/Board.h"

namespace Canvora::Level3 {

class PinHandler;

// The clockwork: wheels with three arms each, which lie on each other in the middle of the dial. Together they must
// touch all twelve numbers.
class MP03PuzzleManager : public QM_Common::Board {
 public:
  bool CanPlay = true;
  engine::LayerMask DropMask, NumberMask;
  Ref<Object> DropPoint;
  List<Ref<PinHandler>> pinHandlers;
  Ref<QM_Common::PuzzleManager> puzz;
  Ref<QM_Common::AudioManager> audio;  // 0 a wheel is taken or put down, 1 it flies back

  void WinCheck();
  void Restart();
  void Skip();
  void SetCanPlay(bool state) { CanPlay = state; }
  void stop() { CanPlay = false; }
  void Continue() { CanPlay = true; }

  FIELDS(CanPlay, DropMask, NumberMask, DropPoint, pinHandlers, puzz, audio)
  OPTIONAL(audio)
  OPERATIONS(Restart, Skip, SetCanPlay, stop, Continue)
};

}  // namespace Canvora::Level3
