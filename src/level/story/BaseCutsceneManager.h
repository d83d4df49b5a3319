#pragma once
#include <map>

#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// One stretch of a conversation: who says its lines, and what its end starts.
struct OrderToPlay {
  std::string Name;
  List<int> OrderOfValueToPlay;          // the speaker of each line
  std::string StartingSave, EndingSave;  // story markers; empty: none
  SceneEvent OnComplete;
  FIELDS(Name, OrderOfValueToPlay, StartingSave, EndingSave, OnComplete)
};

// The level's cutscenes, which stop for their dialogues, and the dialogue strip: all lines of the level in one list,
// played stretch by stretch, by voice or by its buttons.
class BaseCutsceneManager : public engine::Component {
 public:
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  List<Ref<Object>> CutsceneBlockCanvas;  // the cutscenes; on plays one
  List<Ref<engine::Animator>> CutsceneAnimator;
  List<std::string> Texts, CharacterTexts;
  List<Ref<Object>> CharactersImage;
  Ref<ZARN_QOX::LocalizeText> CharName, Dialog;
  Ref<QM_Common::AudioManager> AudioManager;  // clip k speaks line k
  bool IsNoVoiceover = false;                 // lines wait for the buttons
  Ref<engine::Button> NextButton, PreviousButton, CloseButton, SkipButton;
  Ref<Object> DialoguePanel;
  List<OrderToPlay> OrderID;
  int CurrentCount = 0;         // the line on the screen
  int UpdatedCurrentValue = 0;  // its stretch
  bool IsPlayingCutscene = false;
  int LocalAllocate = 0;  // the line's place in its stretch

  virtual void SkipDialogIntheConversation();
  virtual void PlayDialog(int ID);
  virtual void PlayDialogInTheCutscene(int ID);
  virtual void PlayDialogueNew(int ID);
  virtual void PlayDialogInTheCutsceneNew(int ID);
  virtual void PlayDialog(int ID, int Changingcurrentcount);
  virtual void PlayDialogInTheCutscene(int ID, int ChangeCurrentCount);
  // As soon as the player is in that close-up
  void PlayDialogueIn(int closeUp, int ID);
  virtual void GameEndFunc();
  void TurnonCutsceneBlockCanvas(int ID);
  bool IsTelling() const;  // somebody speaks, or a cutscene is shown
  // The player leaves a close-up or panel: what was being said there has been said, unless the story waits for its end.
  // If it has more lines, it begins again when that view is opened again.
  void EndWith(const Object& view);

  void OnCreated() override;
  void OnFirstFrame() override;

  void Check(engine::Report& report) const;

  FIELDS(BaseLevelManager, CutsceneBlockCanvas, CutsceneAnimator, Texts, CharacterTexts, CharactersImage, CharName,
         Dialog, AudioManager, IsNoVoiceover, NextButton, PreviousButton, CloseButton, SkipButton, DialoguePanel,
         OrderID, CurrentCount)
  OPTIONAL(BaseLevelManager, SkipButton, AudioManager)
  OPERATIONS(SkipDialogIntheConversation, PlayDialog, PlayDialogInTheCutscene, PlayDialogueNew,
             PlayDialogInTheCutsceneNew, GameEndFunc, TurnonCutsceneBlockCanvas)

 private:
  static constexpr int goOn = -1;  // with the line after the last stretch
  void Play(int ID, int firstLine, bool inCutscene, bool voiced);
  engine::Routine Speak(bool inCutscene);
  void Close(bool continueCutscene);  // without marker or event
  void Complete();
  void PlayUnheard();
  bool IsAwaited() const;  // the end of the open stretch starts something
  void ShowLine();
  void ShowButtons();
  void ShowNextLine();
  void ShowPreviousLine();
  int CurrentIDFinder(int ID) const;  // the first line of a stretch
  int LineCount() const;              // of the open one
  void SetCutsceneSpeed(float speed);
  void AddMarker(const std::string& marker);
  bool isOpen = false;
  Ref<Object> begunIn;                 // a close-up or panel, or none
  std::map<int, Ref<Object>> unheard;  // stretches, with the one in which each begins when it is opened
  int lineAfter = 0;                   // the open stretch
  int shownLine = 0;
};

}  // namespace QM_Common
