#pragma once
#include "engine/Event.h"
#include "engine/Routine.h"

namespace engine {
class Object;
}

// The list of all waiting routines and delayed calls. They run by due time; at equal times, the one that began to wait
// first runs first.
namespace engine::Schedule {

struct Entry {
  Wait wait;
  Ref<Entity> owner;  // the entry ends with it
  std::function<void()> run;
  ListenerKey key = {};  // of a delayed call: its method
  float every = 0;
  double due = 0;  // in seconds of game or real time; Add works it out
  int frame = 0;
};

void Add(Entry entry);
void Cancel(const ListenerKey& key);  // delayed calls of that method
void CancelAll(const Entity* owner);  // delayed calls of that component
bool IsWaiting(const ListenerKey& key);
void RunDue();  // routines and calls whose time has come
// All that is under way below the object comes to its end at once: movements, routines and delayed calls, with whatever
// they begin. Only what never ends goes on.
void Settle(const Object& root);
double SecondsToNext();  // in real time, until one that waits for a time is due
void RunEndOfFrame();
void Clear();  // at the end of the program, while all that the waiting ones hold is still there

}  // namespace engine::Schedule
