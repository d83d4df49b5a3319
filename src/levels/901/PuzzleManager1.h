#pragma once
#include "engine/Collider.h"
#include "levels/Board.h"

namespace QM_Common::QM_Level_901 {

class Dragable;

// The drone kit: wings, then the plug, then the drives are dragged to their places. Between them the drone folds.
class PuzzleManager1 : public Board {
 public:
  bool CanPlay = true;
  bool IsMoving = false;  // the drone folds
  engine::LayerMask DropMask;
  int processCount = 0;  // pieces placed in this stage
  Ref<engine::Camera> _camera;
  Ref<engine::Animator> animator;  // "Folde", "plug insert", "rst"
  Ref<PuzzleManager> puzzleManager;
  Ref<AudioManager> audioManager;  // 0 picked up, 1 placed
  Ref<Object> stage1, stage2, stage3;
  Ref<Object> animationWings, animationDrive;
  Ref<Object> animation1Draagbles, animation2Draables;  // the pieces that the animations replace
  List<Ref<Dragable>> stage1Dragables, stage2Dragables, stage3Dragables;
  int stage = 1;

  void Restart();
  void SetCanPlay(bool state);
  void Skip();
  void WinCheck();
  void FoldEnd();
  void PlugInsertEnd();
  engine::Vector3 GetMouseWorldPosition() const;
  bool TakesTouches() const { return CanPlay && !IsMoving; }

  void OnEnabled() override;

  FIELDS(CanPlay, DropMask, _camera, animator, puzzleManager, audioManager, stage1, stage2, stage3, animationWings,
         animationDrive, animation1Draagbles, animation2Draables, stage1Dragables, stage2Dragables, stage3Dragables)
  OPTIONAL(audioManager)
  OPERATIONS(Restart, SetCanPlay, Skip, FoldEnd, PlugInsertEnd)

 private:
  void Begin(int nextStage, const Ref<Object>& moving, const Ref<Object>& replaced, const char* clip);
};

}  // namespace QM_Common::QM_Level_901
