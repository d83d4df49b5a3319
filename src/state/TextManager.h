#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// Gives a text the font of the player's language.
class TextManager : public engine::Component {
 public:
  Ref<engine::Text> TextUI;  // on the same object when the scene names none
  std::string CommonFont, NewFont;

  void SetTextValue(std::string value);
  void SetTextComponent();
  void ChangeFont();
  void LoadTextUIFont();

  void OnCreated() override;
  void OnEnabled() override;
  void OnFirstFrame() override;
  void OnDisabled() override;

  FIELDS(TextUI, CommonFont, NewFont)
  OPTIONAL(TextUI)
  OPERATIONS(SetTextValue, ChangeFont)
};

}  // namespace ZARN_QOX
