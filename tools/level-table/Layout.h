#pragma once
#include "Own.h"
#include "SceneObject.h"
#include "Story.h"

// Where the things of the table lie in the scene, and what each step and each taken piece hides and shows.
class Layout {
 public:
  Layout(const Table& table, const std::map<int, Group>& groups, const Own& own);

  struct Look {
    std::vector<std::string> hide, show;
  };

  // The layers of the level that it fills
  SceneObject rooms{"rooms"}, closeUps{"closeUps"}, panels{"panels"}, parking{"parking"};

  std::map<const Row*, SceneObject*> views, openers;
  std::map<const Thing*, SceneObject*> objects;  // buttons, pieces, boards in views, openers of the others
  std::map<const Thing*, std::string> aims;      // the button at which a hint points
  std::map<int, SceneObject*> animated;          // what a group of steps moves
  std::map<const Thing*, Look> looks;            // afterwards

 private:
  void AddRooms();
  void AddView(const Row& row);
  void AddOpener(const Row& row);
  void AddAnimators(const Row& row);
  void AddThings(const Row& row);
  void AddThing(const Row& row, const std::vector<const Thing*>& before, const Thing& thing);
  void AddParked();
  void ApplyEffects(const Thing& thing);
  void AddAfterwards(const Row& row);

  SceneObject& RoomOf(const Row& row) const { return *rooms.children[static_cast<size_t>(row.room)]; }
  Json NextPlace(const SceneObject& object);
  void Draw(SceneObject& object, const std::string& picture, const std::string& label, const char* color);
  SceneObject& Put(SceneObject& in, const std::vector<const Thing*>& before, const std::string& name, Json keys);
  SceneObject& Waiting(SceneObject& in, const std::vector<const Thing*>& before);
  SceneObject& OfScript(SceneObject& in, const std::string& name);
  void Cover(SceneObject& in, const std::string& name, const SceneObject& below);

  const Table& table;
  const std::map<int, Group>& groups;
  const Own& own;
  std::map<std::string, SceneObject*> named;   // for + and −
  std::map<const SceneObject*, size_t> taken;  // places in a room or view
};
