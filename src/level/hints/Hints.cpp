/*
 * Looks up hint records by id, completes the ones a hint names, finds a button's visible middle
 * and moves a hand object between two points.
 */
#include "level/hints/Hints.h"

#include <algorithm>

#include "engine/Button.h"
#include "engine/Object.h"
#include "engine/Time.h"

namespace QM_Common::Hints {

Record Find(const List<HintClueObjects>& hints, int id) {
  return hints.Find([id](const HintClueObjects& hint) { return hint.UniqueID == id; });
}

void CompleteGroup(const List<HintClueObjects>& hints, const HintClueObjects& hint) {
  // An id without a record is skipped.
  for (const int id : hint.OrderIDs)
    if (const Record named = Find(hints, id)) named->IsCompleted = true;
}

engine::Vector3 MiddleOf(const Ref<engine::Button>& button) {
  const Object& object = button->Owner();
  return object.IsWidget() ? object.ToWorld()(object.LocalBox().Middle()) : object.Position();
}

engine::Routine Glide(const engine::Component&, Ref<Object> hand, engine::Vector3 from, engine::Vector3 to,
                      float seconds) {
  for (int time = 0; time < 2; ++time) {
    hand->Activate(true);
    hand->SetPosition(from);
    for (float elapsed = 0; elapsed < seconds; elapsed += engine::Time::Delta()) {
      // The last step stays short of the end: with 1 second and frames of 0.25 the factors are 0,
      // 0.25, 0.5 and 0.75.
      hand->SetPosition(from + (to - from) * std::clamp(elapsed / seconds, 0.0f, 1.0f));
      co_await engine::NextFrame();
    }
    co_await (time == 0 ? engine::Seconds(0.01f) : engine::NextFrame());
  }
  hand->Activate(false);
}

}  // namespace QM_Common::Hints
