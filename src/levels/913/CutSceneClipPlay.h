/*
 * Declares the receiver for the ending's clip, which holds no state of its own beyond references
 * and hands the work to BaseCutsceneManager.
 */
#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {
// Named only, since a Ref is all this header needs; the source includes the full class.
class BaseCutsceneManager;
}

namespace QM_Common::QM_Level_913 {

// Stands beside the ending, whose clip calls it.
class CutSceneClipPlay : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  Ref<BaseCutsceneManager> baseCutsceneManager;
  Ref<BaseLevelManager> baseLevelManager;
  Ref<Object> Skip;

  void PlayDialougeID(int ID);
  void EndCutSceneStart();
  // Both names lead to the same ending, so a change to GameEndFun reaches either call.
  void CutSceneEnd() { GameEndFun(); }
  void GameEndFun();

  FIELDS(baseCutsceneManager, baseLevelManager, Skip)
  OPTIONAL(baseLevelManager)
  OPERATIONS(PlayDialougeID, EndCutSceneStart, CutSceneEnd, GameEndFun)
};

}  // namespace QM_Common::QM_Level_913
