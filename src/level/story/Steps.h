#pragma once
#include <functional>
#include <vector>

#include "engine/Component.h"
#include "level/story/Animations.h"

namespace QM_Common {

class Dragged;

// The one cycle that every step of every thing goes through, whoever runs it.
namespace Steps {

// What a gesture means: the step at CurrentIndex where the order counts, else the first for which the test holds. None
// for a thing that is done.
Shared<AnimationType> Choose(const Shared<Animations>& thing, const std::function<bool(const AnimationType&)>& test);
Shared<AnimationType> WithText(const Shared<Animations>& thing);
// Said to an item that comes too early when nobody knows what it waits for.
inline constexpr const char* somethingElse = "QM_Drop_Early";
// For what was dropped; a thing that has no use for it refuses it.
Shared<AnimationType> ForItem(const Shared<Animations>& thing, int inventoryUniqueID, Dragged& dropped);
// If its steps have an answer; to an item that comes too early also those that nothing can be dropped on yet.
bool AnswerWrongItem(const Shared<Animations>& thing, bool isEarly);
// The caption while the thing is held: one of several, or the only one.
std::string CaptionOf(const AnimationType& step);

struct Run {
  Ref<BaseLevelManager> level;
  Shared<Animations> thing;
  Shared<AnimationType> step;
  bool isAside = false;  // the level around it goes on as if nothing happened
  // What differs between those who run steps; each may be missing.
  std::function<void()> counts;                          // before the index grows
  std::function<void()> saves;                           // after it has
  std::function<void()> usesItem, hasUsedItem;           // at the start and at the end
  std::function<void()> savesEnd;                        // when its last step has begun
  std::function<void(Shared<AnimationType>)> playsNext;  // an automatic step that the end has armed
};
// With an item out of the bar: it is used when the step begins, and free for its next use at the end.
Run Using(Ref<InventorySlot> slot);
// Blocks touches, moves the thing, waits for its clip, then shows what has changed and lets follow what must.
void Start(const Run& run);

// Arms the step behind this one; answers it when it now plays by itself.
Shared<AnimationType> ArmNext(const Shared<Animations>& thing, const AnimationType& step);
// The look at the end of a step that was taken before.
void ShowEnd(const Animations& thing, const AnimationType& step);
// What the step has hidden and nothing has shown since. A clip may end with it in view: it must stay hidden.
std::vector<Ref<Object>> Gone(const AnimationType& step);

}  // namespace Steps

}  // namespace QM_Common
