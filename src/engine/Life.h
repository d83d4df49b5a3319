#pragma once
#include <memory>
#include <vector>

#include "engine/Object.h"

namespace engine {

// Makes the life-cycle calls of components, in the order that the whole game relies on.
class Life {
 public:
  // Creates, then enables, what is active in these trees and was not served yet: by Order, then as the trees stand.
  static void Begin(const std::vector<Object*>& roots);
  static void Begin(const std::vector<Component*>& components);  // only these
  static void BeginOne(Component& component);
  static void End(Component& component);  // disabled
  static void Hide(Object& root);         // it has just become inactive
  static void Doom(Object& root, std::unique_ptr<Object> owned);
  static void Doom(Component& component, std::unique_ptr<Component> owned);
  static void Bury();  // disabled, destroyed, references none, memory

  static void FirstFrames();
  static void Frames();
  static void LateFrames();
  static void PhysicsSteps();
  static void Tell(void (*call)(Component&));  // every live component: focus, pause, quit

  static void SetActiveBelow(Object& root, bool parentActive);

 private:
  static void Call(const std::vector<Component*>& components, std::string_view name, void (Component::*call)());
};

}  // namespace engine
