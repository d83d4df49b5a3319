#pragma once
#include <memory>
#include <vector>

#include "engine/Object.h"

namespace engine {

// Makes the life-cycle calls of components, in the order that the whole game relies on.
class Life {
 public:
  // Creates, then enables, the active components of these trees that were not created or enabled yet: by Order, then in
  // the order of the trees.
  static void Begin(const std::vector<Object*>& roots);
  static void Begin(const std::vector<Component*>& components);  // only these components
  static void BeginOne(Component& component);
  static void End(Component& component);  // calls OnDisabled
  static void Hide(Object& root);         // ends all components of a tree that has just become inactive
  // Destroys at the end of the frame. Until then the memory is kept here.
  static void Doom(Object& root, std::unique_ptr<Object> owned);
  static void Doom(Component& component, std::unique_ptr<Component> owned);
  static void Bury();  // of all that is doomed: disabled, destroyed, out of every Ref, freed

  static void FirstFrames();
  static void Frames();
  static void LateFrames();
  static void PhysicsSteps();
  static const std::vector<Component*>& TouchHearers();  // live ones that answer OnTouched
  static void Tell(void (*call)(Component&));            // calls all live components: focus, pause, quit

  static void SetActiveBelow(Object& root, bool parentActive);

 private:
  static void Call(const std::vector<Component*>& components, std::string_view name, void (Component::*call)());
};

}  // namespace engine
