#pragma once
#include "engine/Names.h"
#include "engine/Object.h"

namespace engine {

// Shows the chosen one of several texts; a click opens the list of all.
class DropDown : public Component {
 public:
  static constexpr int Order = -910;  // an open list takes the back key before the game asks whether to leave

  List<std::string> options;
  SceneEvent change;  // carries the place of the chosen option, also when code chooses another one

  int Value() const { return value; }  // the place of the chosen option; -1: none
  void Choose(int place);
  bool IsClickable() const { return clickable; }
  void SetClickable(bool value);
  bool IsOpen() const { return bool(shade); }
  void Close();

  void OnClick(const PointerEvent&) override;
  void OnFrame() override;
  void OnLateFrame() override;
  void OnDisabled() override;

  FIELDS(options, value, change, caption, row, clickable)
  OPERATIONS(Switch, Choose, SetClickable, Close)

 private:
  void Open();

  int value = 0;
  Ref<Text> caption;  // shows the chosen option
  Ref<Button> row;    // the pattern of each row, with a text; the hidden widget around it is the pattern of the list
  bool clickable = true;
  bool clicked = false;  // the player has clicked it in this frame
  Ref<Object> shade;     // holds the open list, and takes the clicks beside it
};

}  // namespace engine
