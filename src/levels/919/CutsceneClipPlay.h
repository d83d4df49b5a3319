/*
 * Gives the cutscene clips a set of operations to call, and forwards them to the managers it
 * refers to. The start and end of a scene share Switch.
 */
#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {
class BaseCutsceneManager;
}

namespace QM_Common::QM_Level_919 {

// Stands beside the cutscenes' animators, whose clips call it.
class CutsceneClipPlay : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  Ref<BaseCutsceneManager> baseCutsceneManager;
  Ref<BaseLevelManager> baseLevelManager;
  Ref<Object> End;  // what the last scene ends with

  void PlayDialoug(int ID);
  // LevelManager_919_ asks for these markers in Replay with the same spelling, so change both
  // together.
  void FirstCutscenePlay() { Switch("FirstCutscenePlay", 0, true); }
  void FirstCutsceneEnd() { Switch("FirstCutsceneEnded", 0, false); }
  void EndCutsceneStart() { Switch("EndcutsneStart", 1, true); }
  void EndCutscene();
  void GameEndFun();

  FIELDS(baseCutsceneManager, baseLevelManager, End)
  OPERATIONS(PlayDialoug, FirstCutscenePlay, FirstCutsceneEnd, EndCutsceneStart, EndCutscene, GameEndFun)

 private:
  // The cutscene is an index into CutsceneBlockCanvas: 0 the first scene, 1 the last.
  void Switch(const char* marker, int cutscene, bool on);
};

}  // namespace QM_Common::QM_Level_919
