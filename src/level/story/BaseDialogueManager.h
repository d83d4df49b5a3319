#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// One conversation; line i has place i in each list.
struct DialogueTemplate {
  std::string name;
  int CurrentCount = 0;
  List<Ref<Object>> characterImage;  // may be shorter
  List<std::string> characterNameText, DialogueText, dialogueAudios;
  bool canUseAnimator = false;  // stops this cutscene while it is open
  Ref<engine::Animator> cutsceneAnimator;
  bool canUseEvent = false;
  SceneEvent onTextStart, onTextCompleted;
  FIELDS(name, characterImage, characterNameText, DialogueText, dialogueAudios, canUseAnimator, cutsceneAnimator,
         canUseEvent, onTextStart, onTextCompleted)
  OPTIONAL(cutsceneAnimator)
};

struct SaveData {
  std::string startString, endString;  // story markers
  FIELDS(startString, endString)
};

// Conversations of people in the rooms, each with a panel of its own.
class BaseDialogueManager : public engine::Component {
 public:
  bool isAudioRequired = false;  // lines follow their voice instead of the buttons
  Ref<Object> dialoguePanel;
  Ref<engine::Button> skipBtn, closeBtn, previousDialogueBtn, nextDialogueBtn;
  Ref<ZARN_QOX::LocalizeText> charNameText, dialogueText;
  bool started = false;
  int currentCount = 0;
  Ref<AudioManager> audioManager;  // on the same object when the scene names none
  List<DialogueTemplate> dialogueList;
  List<SaveData> saveData;
  Ref<BaseLevelManager> baseLevelManager;

  void PlayDialogue(int index);
  void EnableDialogue();
  void ActivatePanel() { EnableDialogue(); }
  void PlayDialogueWithAutoAudio();
  void PlayDialogueWithNextButton();
  void Skip();
  void SkipToEnd();
  void DisableDialogue();
  void DisableAllCharacterImages();

  void OnCreated() override;
  void OnFirstFrame() override;

  void Check(engine::Report& report) const;

  FIELDS(isAudioRequired, dialoguePanel, skipBtn, closeBtn, previousDialogueBtn, nextDialogueBtn, charNameText,
         dialogueText, currentCount, audioManager, dialogueList, saveData, baseLevelManager)
  OPTIONAL(skipBtn, audioManager, baseLevelManager)
  OPERATIONS(PlayDialogue, EnableDialogue, ActivatePanel, PlayDialogueWithAutoAudio, PlayDialogueWithNextButton, Skip,
             SkipToEnd, DisableDialogue, DisableAllCharacterImages)

 private:
  engine::Routine Speak();
  void Begin();
  void End(bool raisesEvent);
  void ShowLine();
  void ShowButtons();
  void ShowNextLine();
  void ShowPreviousLine();
  void AddMarker(std::string SaveData::*marker);
};

}  // namespace QM_Common
