#pragma once
#include "engine/Event.h"
#include "engine/Routine.h"

// Everything that waits: routines and delayed calls run from one list, by due time, then by what began to wait first.
namespace engine::Schedule {

struct Entry {
  Wait wait;
  Ref<Entity> owner;  // the entry ends with it
  std::function<void()> run;
  ListenerKey key = {};  // a delayed call's method
  float every = 0;
  double due = 0;  // filled in when added
  int frame = 0;
};

void Add(Entry entry);
void Cancel(const ListenerKey& key);  // delayed calls of that method
void CancelAll(const Entity* owner);  // delayed calls of that component
bool IsWaiting(const ListenerKey& key);
void RunDue();  // routines and calls whose time has come
void RunEndOfFrame();

}  // namespace engine::Schedule
