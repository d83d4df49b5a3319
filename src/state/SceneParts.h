#pragma once
#include <initializer_list>
#include <string>
#include <utility>

#include "engine/Button.h"
#include "engine/Numbers.h"
#include "engine/Text.h"

namespace QM_Common {

// A scene may leave out many parts and buttons: nothing happens then.

inline void SetShown(const Ref<Object>& object, bool shown) {
  if (object) object->Activate(shown);
}
inline void SetShown(const Ref<engine::Button>& button, bool shown) {
  if (button) button->Owner().Activate(shown);
}
inline void SetShown(std::initializer_list<Ref<Object>> objects, bool shown) {
  for (const Ref<Object>& object : objects) SetShown(object, shown);
}

inline void SetClickable(const Ref<engine::Button>& button, bool value) {
  if (button) button->SetClickable(value);
}

inline void Write(const Ref<engine::Text>& label, std::string text) {
  if (label) label->Write(std::move(text));
}
inline void Write(const Ref<engine::Text>& label, int number) { Write(label, engine::ToText(number)); }
inline void Write(std::initializer_list<Ref<engine::Text>> labels, int number) {
  for (const Ref<engine::Text>& label : labels) Write(label, number);
}

template <class Owner, class Answer>
void Bind(Owner* owner, const Ref<engine::Button>& button, Answer answer) {
  if (button) button->click.Add(owner, answer);
}

// One of several, and none for an index that they lack. The same object may stand in several places.
inline void ShowOnly(const List<Ref<Object>>& objects, int index) {
  for (const Ref<Object>& object : objects) SetShown(object, false);
  if (objects.IsIndex(index)) SetShown(objects[index], true);
}

// The buttons of a dialogue that the player reads line by line.
struct DialogueButtons {
  const Ref<engine::Button>&next, &previous, &close, &skip;

  void ShowAt(int line, int lineCount, bool canSkip) const {
    const bool isLast = line == lineCount - 1;
    SetShown(next, !isLast);
    SetShown(previous, line > 0);
    SetShown(close, isLast);
    // One that the story has shown stays until the last line.
    if (canSkip || isLast) SetShown(skip, !isLast);
  }
};

}  // namespace QM_Common
