#pragma once
#include <set>
#include <string>
#include <utility>
#include <vector>

#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

class BaseNumberSolving;
class SceneFacts;
struct AnimationType;
struct InteractionState;
struct InventoryObjectCollectable;

// The story of a level: steps that the scene calls, and their replay when the level is opened again. The verbs below
// are all that scripts need; one that names something which the scene lacks is skipped and logged.
class LevelScript : public engine::Component {
 public:
  static constexpr int Order = 1000;  // after everything else in the scene

  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  Ref<QM_Common::BaseHintManager> BaseHintManager;

  void LevelCompleted();
  void CompleteHint(int hint);  // with its group

  // What the rules for scenes must be told of a script, since they cannot run it.
  struct Needs {
    std::vector<std::string> writes;         // markers that neither the scene writes nor a step of their name
    std::vector<std::pair<int, int>> steps;  // by thing and number
    std::vector<int> closeUps, panels;
    std::vector<int> removes;    // items
    std::vector<int> completes;  // hints
    int progress = 0;            // steps that it counts itself
  };
  virtual Needs WhatItNeeds() const { return {}; }
  void Check(engine::Report& report);

  void OnEnabled() override;
  void OnFirstFrame() override;

  FIELDS(BaseLevelManager, BaseHintManager)
  REQUIRED()
  OPERATIONS(LevelCompleted, CompleteHint)

 protected:
  virtual void Replay() {}      // brings back what the markers tell
  virtual void FirstVisit() {}  // always, after it

  // Calls those of the steps, operations named like their markers, whose markers the level has. They bring back what
  // lasts: meanwhile no view opens or closes, no hint is chosen, no progress is counted, an item comes without its
  // flight and only once, and a clip that was never seen waits until its place is.
  void Again(std::initializer_list<std::string_view> steps);
  void Again(std::string_view marker, std::string_view step);  // where the names differ

  // Markers
  bool Has(std::string_view marker) const;                    // as the level was opened
  bool Marked(std::initializer_list<std::string> all) const;  // by now
  void Mark(const std::string& marker);

  // Steps, by thing and number
  void Play(int thing, int step);
  void CanPlay(int thing, int step);
  void CanClick(int thing, int step);
  void CanDrag(int thing, int step);
  void CanText(int thing, int step);
  bool Done(int thing, int step) const;

  // Close-ups and panels. Animated ones open on a later frame.
  void OpenZS(int id);
  void OpenZS(int id, bool animated);
  void CloseZS();
  void CloseAllZS();
  void OpenIP(int id);
  void OpenIP(int id, bool animated);

  // Items
  void Fly(int item, int piece = 0);
  void Put(int item, int piece = 0);
  bool Held(int item, int piece = 0) const;
  bool Usable(int item, int piece = 0) const;
  void UseUp(int item);
  void UseUp(int item, int piece);

  // Objects and lists of them
  template <class... T>
  static void Show(const T&... objects) {
    (Switch(objects, true), ...);
  }
  template <class... T>
  static void Hide(const T&... objects) {
    (Switch(objects, false), ...);
  }
  static void Apply(const InteractionState& state);

  // Hints
  void MarkHint(int hint);  // itself only
  bool HintDone(int hint) const;
  void SelectHint(int hint);
  void NextHint(int hint, int next);

  // Tasks and progress
  void TaskDone(int task, int next = -1);
  void TaskIndex(int index);
  void NextTask(int done);  // ticks it, and the one behind it is the current one
  void ShowTask();
  // On the first visit only, and not while somebody still speaks about the level: whatever ends that calls it again.
  void ShowTaskOnce(const std::string& marker);
  void Progress(int steps);

  // Locks, riddles and hunts
  void CluesSeen(const Ref<BaseNumberSolving>& lock);
  void OpenSolving(const Ref<SolvingManager>& host);
  void Found(const Ref<HiddenGameManager>& hunt, int object, int hint);
  void Found(const Ref<HiddenGameManager>& hunt, int object, int batch, int hint);
  void HuntHintDone(const Ref<HiddenGameManager>& hunt, int hint);

 private:
  void CheckHints(const SceneFacts& facts, const std::vector<LevelScript*>& scripts) const;
  static void Switch(const Ref<Object>& object, bool on);
  static void Switch(const List<Ref<Object>>& objects, bool on);
  Shared<AnimationType> StepAt(int thing, int step) const;
  Shared<InventoryObjectCollectable> Piece(int item, int piece) const;
  template <class Record>
  const Record& Known(const Record& record, const std::string& what) const;
  std::vector<std::string> markers;
  bool again = false;
  mutable std::set<std::string, std::less<>> asked;  // those that the replay knows
};

}  // namespace QM_Common
