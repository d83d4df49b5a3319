#pragma once
#include <concepts>
#include <limits>
#include <set>
#include <string>
#include <vector>

#include "engine/Component.h"
#include "engine/Numbers.h"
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
    engine::Component* at;    // where it stands
    const SceneEvent* event;  // of that component
    const engine::Entity* target;
    std::string_view operation;
    std::vector<int> numbers;  // its arguments; noNumber for each that is none
    std::string text;
    int Number(size_t argument) const { return argument < numbers.size() ? numbers[argument] : noNumber; }
  };
  static constexpr int noNumber = std::numeric_limits<int>::min();  // nothing has this id

  // What a mistake lies in: a field of the component that asks or of another one, or a call anywhere in the scene.
  struct Spot {
    template <class Text>
      requires std::convertible_to<Text, std::string_view>
    Spot(const Text& field) : field(std::string_view(field)) {}
    Spot(const engine::Component& at, std::string field) : at(&at), field(std::move(field)) {}
    Spot(const Call& call);
    const engine::Component* at = nullptr;  // none: the one that asks
    std::string field;
    const Call* call = nullptr;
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
        Problem(Item(list, i) + ".UniqueID", "is missing or taken: " + engine::ToText(id));
  }
  void MustBeAsLong(std::string_view field, int count, std::string_view other, int otherCount) const;
  void MustCount(std::string_view field, int said, int found) const;
  // For an event that a quit may swallow; `better` is where a marker belongs.
  void MustNotMark(const std::string& field, const SceneEvent& event, std::string_view better) const;
  void MustFollow(const std::string& field, QM_Common::DoNextOnComplete next, int id) const;
  void MustOpenCloseUp(const Spot& spot, int id) const;
  void MustOpenPanel(const Spot& spot, int id) const;
  void MustBeRemovable(const Spot& spot, int item) const;
  void MustBeOpened(const engine::Component& host, std::string_view operation) const;
  void MustBeBound(std::string_view field, const SceneEvent& event, std::string_view why) const;
  void MustBeHint(const std::string& field, int id) const;  // -1: none
  // What blocks the pointer after a skip must go with the host.
  void MustGoWith(const engine::Component& host, std::string_view field, const Ref<Object>& blocker) const;
  // An automatic step that a script makes playable begins when its close-up or panel opens, or its room.
  void MustBegin(const std::string& step, const Animations& thing) const;

  void Problem(const Spot& spot, const std::string& text) const;
  static std::string Item(std::string_view list, int index);

 private:
  void Read(const Object& object);
  void Read(engine::Component& component, void* value, const engine::Type& type);
  bool IsTurnedOn(int closeUp) const;
  static std::string Named(std::string_view kind, int id);

  engine::Report& report;
  std::vector<engine::Component*> components;
  std::vector<Call> calls;
  std::set<std::string> texts;
};

}  // namespace QM_Common
