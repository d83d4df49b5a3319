#pragma once
#include "engine/Button.h"

namespace QM_Common {

// Shows or hides what a scene may also lack.
inline void SetShown(const Ref<Object>& object, bool shown) {
  if (object) object->Activate(shown);
}
inline void SetShown(const Ref<engine::Button>& button, bool shown) {
  if (button) button->Owner().Activate(shown);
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
    SetShown(skip, canSkip && !isLast);
  }
};

}  // namespace QM_Common
