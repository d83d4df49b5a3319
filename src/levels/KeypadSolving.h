#pragma once
#include "levels/Board.h"

namespace QM_Common {

// Keys for a code of four digits. Levels derive their own from it.
class KeypadSolving : public Board {
 public:
  struct Manner {
    const char* code;
    const char* marker;
    const char* wrongCode;  // the caption
    bool isLoud;            // it also sounds when it is emptied
  };

  Ref<AudioManager> audioManager;  // 0 a key
  Ref<engine::Text> userText;
  Ref<SolvingManager> solvingManager;
  std::string inputBuffer;
  bool canPlay = true;

  void Submit();
  void BackSpace();
  void Reset();
  void Skip();

  void OnEnabled() override;

  FIELDS(audioManager, userText, solvingManager)
  OPTIONAL(audioManager)
  OPERATIONS(Submit, BackSpace, Reset, Skip)

 protected:
  void Type(const std::string& digit);

 private:
  virtual Manner Kind() const = 0;
  void Show(std::string digits);
  void Open();
};

}  // namespace QM_Common
