#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

class BaseCutsceneManager;
class LevelScript;

// Stands beside a cutscene's animator, whose clips call it.
class cutscene : public engine::Component {
 public:
  Ref<LevelScript> levelManager;
  Ref<BaseCutsceneManager> cutsceneManager;
  Ref<Object> panel, firstHalf;  // the intro and its first picture

  void SetupBaseLevelManager();
  void PlayDialogue(int ID);
  void PlayDialogueAlongCutscene(int ID);
  void DontUseNextBG2() { PlayDialogue(1); }
  void DontUseNextBG3() { PlayDialogue(2); }
  void DontUseNextBG4() { PlayDialogue(3); }
  void NextBG(int /*picture*/) {}  // the clip turns them itself
  void StartPlayDialogue();
  void StartCutsceneEnd();
  void EndCutsceneEnd();

  void OnCreated() override;

  FIELDS(levelManager, cutsceneManager, panel, firstHalf)
  REQUIRED()
  OPERATIONS(PlayDialogue, PlayDialogueAlongCutscene, DontUseNextBG2, DontUseNextBG3, DontUseNextBG4, NextBG,
             StartPlayDialogue, StartCutsceneEnd, EndCutsceneEnd)

 private:
  void Mark(const std::string& marker);
};

}  // namespace QM_Common
