#pragma once
#include "engine/Names.h"
#include "engine/Pointer.h"

namespace engine {

// A line that the player types. A click into it begins the typing; a click elsewhere, the back key and hiding it end
// it. The part `text-field` has all that it needs.
class TextField : public Component {
 public:
  SceneEvent change;  // carries the text, also when code changes it
  SceneEvent submit;  // carries the text when return is pressed; the player types on

  const std::string& Typed() const { return typed; }
  void Write(std::string value);
  void Focus();  // the same as a click: the player types here, at the end of what is there
  void EndTyping();
  bool IsClickable() const { return clickable; }
  void SetClickable(bool value);

  static Ref<TextField> Current();  // the one in which the player types
  void Insert(const std::string& letters);
  void Press(Key key);

  void OnCreated() override;
  void OnClick(const PointerEvent&) override;
  void OnLateFrame() override;
  void OnDisabled() override;

  FIELDS(typed, most, capitals, clickable, change, submit, text, word, cursor)
  OPERATIONS(Switch, Write, Focus, EndTyping, SetClickable)

 private:
  std::string Fitting(const std::string& letters, int taken) const;
  void Become(std::string value, size_t newPlace);
  float LineStart() const;  // in the text's coordinates
  void PlaceCursor();

  std::string typed;
  int most = 0;           // letters that it takes; 0: any number
  bool capitals = false;  // small letters become large ones
  bool clickable = true;
  Ref<Text> text;      // shows what is typed; as large as its parent, which clips it
  Ref<Object> word;    // seen while nothing is typed
  Ref<Object> cursor;  // lies in the text
  size_t place = 0;    // of the cursor: the bytes before it
  bool hasMoved = false;
  double lastMove = 0;  // the cursor blinks while it rests
};

}  // namespace engine
