#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// Captions: a line that fades in over the room, stays for a moment or while something is held, and fades out.
class AlphaTextManager : public engine::Component {
 public:
  Ref<Object> AlphaTextObject;
  Ref<engine::Group> TextCanvasGroup;
  Ref<ZARN_QOX::LocalizeText> AlphaText;
  bool IsShowingText = false;
  float ShowHideTime = 1, Duration = 1;  // seconds at full opacity, and of each fade

  // The texts are keys.
  void ShowAlphaText(std::string Text);      // replaces a caption that is shown
  void ShowAlphaTextOnce(std::string Text);  // nothing while one is shown
  void ShowAlphaTextHeld(std::string Text);  // stays until it is hidden, or let go
  void HideAlphaText();
  void Drop();  // at once: what it says is no longer true
  void SetTextState(bool value);

  FIELDS(AlphaTextObject, TextCanvasGroup, AlphaText, ShowHideTime)
  OPERATIONS(ShowAlphaText, ShowAlphaTextOnce, ShowAlphaTextHeld, HideAlphaText)

 private:
  engine::Routine FadeIn();
  engine::Routine FadeOut();
  engine::Routine ShowHideText();
  engine::Routine HideText();  // shown at once, then fades out
  engine::Routine HideWhenLetGo();
};

}  // namespace QM_Common
