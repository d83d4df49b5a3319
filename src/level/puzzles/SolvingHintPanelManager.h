#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// The phone on which a clue is scanned.
struct PhoneSolvingClue {
  Ref<Object> Canvas;
  Ref<engine::Animator> animator;  // "Phone Up", "Phone Down"
  Ref<engine::Picture> ClueImage;
  List<std::string> SolvingClues;
  FIELDS(Canvas, animator, ClueImage, SolvingClues)
  OPTIONAL(Canvas, animator, ClueImage)
};

// The pictures that help with the level's riddles.
class SolvingHintPanelManager : public engine::Component {
 public:
  Ref<Object> SolvingHintCanvas;
  Ref<engine::Button> CloseButton;
  List<Ref<Object>> SolvingHints;
  Event<> OnCloseSolving;
  QM_Common::PhoneSolvingClue PhoneSolvingClue;
  Ref<QM_Common::AudioManager> AudioManager;  // 0 close, 1 phone

  void ShowSolvingHints(int index);
  void HideAllSolvingHints();
  void OnClickCloseSolvingButton();
  void ShowSolvingClueScanning(int SpriteIndex, bool canShow);

  void OnFirstFrame() override;

  FIELDS(SolvingHintCanvas, CloseButton, SolvingHints, PhoneSolvingClue, AudioManager)
  OPTIONAL(AudioManager)
  OPERATIONS(ShowSolvingHints, HideAllSolvingHints, OnClickCloseSolvingButton, ShowSolvingClueScanning)

 private:
  engine::Routine ScanClue();
};

}  // namespace QM_Common
