/*
 * Flies views between the middle of the screen and a place in the world, and keeps requests to
 * open or close in order. A derived manager first calls MakeWay, which completes the running
 * flight or puts the request off, then starts new flights and gives their end to WhenThere. That
 * end runs inside InOneGo, so what its listeners ask for waits in a queue until it is done. Clues
 * and finished views are handled here too, as both kinds of view share them.
 */
#include "level/views/ViewManager.h"

#include <algorithm>

#include "engine/Class.h"
#include "engine/Scenes.h"
#include "level/BaseLevelManager.h"
#include "level/story/BaseCutsceneManager.h"
#include "level/views/InnerPanelManager.h"
#include "level/views/ZoomShotManager.h"

COMPONENT(QM_Common::ViewManager)

namespace QM_Common {

bool ViewManager::IsMoving() const { return std::ranges::any_of(moves, &engine::Tween::IsRunning); }

// A close-up closes when the panel that replaces it is on its way already: its end doesn't unblock that.
void ViewManager::Block(bool value) {
  for (const ViewManager* other : std::initializer_list<const ViewManager*>{BaseLevelManager->ZoomShotManager.Get(),
                                                                            BaseLevelManager->InnerPanelManager.Get()})
    if (!value && other && other != this && other->IsMoving()) return;
  BaseLevelManager->SetFullScreenCanvasState(value);
  BaseLevelManager->SetCanShowHint(!value);
}

// One movement at a time

bool ViewManager::MakeWay(std::function<void()> again) {
  if (inOneGo) {
    // The animation flag is kept with the request, since WithAnimation will have reset it by the
    // time the queue runs.
    waiting.push_back([this, animated = CanPlayOpenCloseAnimation, again] { WithAnimation(animated, again); });
    return false;
  }
  while (!moves.empty())  // a listener may have begun the next one
    for (engine::Tween& move : std::exchange(moves, {})) move.Complete();
  return true;
}

void ViewManager::InOneGo(const std::function<void()>& steps) {
  // Steps within steps run at once; the outermost call empties the queue.
  if (inOneGo) return steps();
  inOneGo = true;
  engine::Guarded(this, "opening or closing", steps);
  inOneGo = false;
  // The flag is down again by now, so a queued request gets through MakeWay. The loop goes one by
  // one, as a request may add others.
  while (!inOneGo && !waiting.empty()) {
    const auto next = std::move(waiting.front());
    waiting.pop_front();
    engine::Guarded(this, "opening or closing", next);
  }
}

void ViewManager::WithAnimation(bool value, const std::function<void()>& call) {
  CanPlayOpenCloseAnimation = value;
  engine::Guarded(this, "opening or closing", call);
  // Goes back to true, not to the earlier value: animation is the normal state.
  CanPlayOpenCloseAnimation = true;
}

void ViewManager::OpenLater(float delay, bool animated, std::function<void()> open) {
  Block(true);
  CallLater(
      [this, animated, open] {
        Block(false);  // first: it may not open any more
        WithAnimation(animated, open);
      },
      delay);
}

// Flights

constexpr float small = 0.1f;

void ViewManager::Centre(Object& object) {
  object.SetLocalScale(1);
  object.SetLocalPosition({});
}

void ViewManager::FlyIn(Object& object, engine::Vector3 from, float seconds, engine::Ease ease) {
  object.SetLocalScale(small);
  object.SetPosition(from);
  Move(object, 1, {}, seconds, ease);
}
void ViewManager::FlyOut(Object& object, engine::Vector3 to, float seconds, engine::Ease ease) {
  // The flight starts from full size in the middle, wherever the view was before.
  Centre(object);
  Move(object, small, to, seconds, ease);
}
void ViewManager::Move(Object& object, float scale, engine::Vector3 to, float seconds, engine::Ease ease) {
  // Scale and movement take equally long, so the end of the movement, added last, can stand for
  // both.
  moves.push_back(engine::Tweens::Scale(object, scale, seconds).With(ease));
  moves.push_back(engine::Tweens::Move(object, to, seconds).With(ease));
}
void ViewManager::WhenThere(std::function<void()> end) {
  // Listens to the flight added last, so a FlyIn or FlyOut has to come before it: with an empty
  // list there is no last one.
  moves.back().Then(this, [this, end] { InOneGo(end); });
}

void ViewManager::EndTalkIn(const Object& view) {
  if (auto* story = engine::Scenes::Find<BaseCutsceneManager>()) story->EndWith(view);
}

// Clues and pieces

void ViewManager::TakeClue(View& view, Saved saved) {
  if (!view.IsHaveClue) return;
  for (int id : view.TurnOnNewZooms) {
    const auto zoomShot = BaseLevelManager->ZoomShotManager->FindZoomShot(id);
    // A close-up that can already be clicked isn't recorded under this clue.
    if (!zoomShot || zoomShot->CanClick) continue;
    zoomShot->CanClick = true;
    // Saves only if the id is new in the entry of this view.
    if (EntryOf(SaveManager::LevelData.*saved, view.UniqueID).values.AddOnce(id)) BaseLevelManager->Save();
  }
  // The clue counts as seen also when it had nothing to turn on.
  auto& seen = SaveManager::LevelData.*saved;
  // The entry with an empty list is enough for loading: RestoreClue then turns nothing on but
  // still marks the clue as seen.
  if (seen.IndexWhere([&](const auto& entry) { return entry.key == view.UniqueID; }) < 0) {
    seen.Add({view.UniqueID, {}});
    BaseLevelManager->Save();
  }
  view.IsHaveClue = false;
  view.ClueViewedZS.SetInteractionState();
}

// Leads to the same state as TakeClue, but from the saved ids and without saving again.
void ViewManager::RestoreClue(View& view, const List<int>& turnedOn) {
  for (int id : turnedOn)
    if (const auto zoomShot = BaseLevelManager->ZoomShotManager->FindZoomShot(id)) zoomShot->CanClick = true;
  view.IsHaveClue = false;
  view.ClueViewedZS.SetInteractionState();
}

void ViewManager::Complete(const View& view, bool callOnNext) {
  view.InteractionState.SetInteractionState();
  if (callOnNext) BaseLevelManager->DoNextOnComplete(view.DoNextOnComplete, view.NextID, view.DelayTime);
}

}  // namespace QM_Common
