#pragma once
#include <set>
#include <string>
#include <vector>

#include "engine/Component.h"
#include "engine/Object.h"
#include "engine/SceneEvent.h"
#include "level/Names.h"
#include "level/story/InteractionState.h"

namespace QM_Common {

struct Animations;

// What a scene's file says, while nothing of it runs: the rules that level classes state in Check look things up here.
class SceneFacts {
 public:
  SceneFacts(const engine::Component& asks, engine::Report& report);  // about the scene in which it lies

  template <class T>
  T* Find() const {
    for (engine::Component* component : components)
      if (T* found = dynamic_cast<T*>(component)) return found;
    return nullptr;
  }

  template <class T>
  std::vector<T*> FindAll() const {
    std::vector<T*> found;
    for (engine::Component* component : components)
      if (T* some = dynamic_cast<T*>(component)) found.push_back(some);
    return found;
  }

  struct Call {
    const engine::Entity* target;
    std::string_view operation;
    std::vector<int> numbers;  // of its arguments
    std::string text;
  };
  std::vector<Call> CallsOf(const engine::Component& target) const;
  bool IsCalled(std::string_view operation, int number) const;
  bool HasText(const std::string& text) const { return texts.contains(text); }  // in any field or call

  // Rules that several classes share
  template <class Records>
  void MustBeUnique(std::string_view list, const Records& records) const {
    std::set<int> ids;
    for (int i = 0; i < records.Count(); ++i)
      if (const int id = records[i].UniqueID; id < 0 || !ids.insert(id).second)
        Problem(Item(list, i), "its UniqueID is missing or taken: " + std::to_string(id));
  }
  void MustBeAsLong(std::string_view field, int count, std::string_view other, int otherCount) const;
  void MustCount(std::string_view field, int said, int found) const;
  void MustNotMark(const std::string& field, const SceneEvent& event) const;  // one that a quit may swallow
  void MustFollow(const std::string& field, QM_Common::DoNextOnComplete next, int id) const;
  void MustOpenCloseUp(const std::string& field, int id) const;
  void MustOpenPanel(const std::string& field, int id) const;
  void MustBeRemovable(const std::string& field, int item) const;
  void MustBeOpened(const engine::Component& host, std::string_view operation) const;
  void MustBeBound(std::string_view field, const SceneEvent& event, std::string_view why) const;
  void MustBeHint(const std::string& field, int id) const;  // -1: none
  // What blocks the pointer after a skip must go with the host.
  void MustGoWith(const engine::Component& host, std::string_view field, const Ref<Object>& blocker) const;
  // An automatic step that a script makes playable begins when its close-up or panel opens, or its room.
  void MustBegin(const std::string& step, const Animations& thing) const;

  void Problem(std::string_view field, const std::string& text) const;
  static std::string Item(std::string_view list, int index);

 private:
  void Read(const Object& object);
  void Read(void* value, const engine::Type& type);
  bool IsTurnedOn(int closeUp) const;

  engine::Report& report;
  std::vector<engine::Component*> components;
  std::vector<Call> calls;
  std::set<std::string> texts;
};

}  // namespace QM_Common
