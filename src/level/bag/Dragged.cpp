/*
 * Decides what happens when a dragged item is let go, and which words the player reads if nobody
 * takes it. While things are asked, their refusals pile up through Refuse. LetGo asks a second
 * time at the middle of the picture, empties the pile, and stops if the item was taken. Otherwise
 * it weighs the refusals against what the place itself says, which AnswerAt finds by climbing from
 * the topmost object to its parents. At most one text is shown, with one sound.
 */
#include "level/bag/Dragged.h"

#include <algorithm>
#include <utility>

#include "engine/Button.h"
#include "engine/Camera.h"
#include "engine/Class.h"
#include "engine/Pointer.h"
#include "engine/Scenes.h"
#include "level/BaseLevelManager.h"
#include "level/QMAudioManager.h"
#include "level/bag/InventoryObjectManager.h"
#include "level/story/AnimationManager.h"
#include "level/story/OnClickShowText.h"
#include "level/story/Steps.h"
#include "level/views/InnerPanelManager.h"
#include "level/views/ZoomShotManager.h"

COMPONENT(QM_Common::Dragged)

namespace QM_Common {

using engine::Vector2;

// The finger's point is set in world space with z at 0; the lift is added in local space, so it
// follows the scale of the parent. A local position of (20, 30) becomes (20, 130).
void Dragged::HangAbove(Object& picture, const engine::Camera& camera, Vector2 finger) {
  constexpr float distance = 100;  // canvas units
  const engine::Vector3 at = camera.ScreenToWorld(finger);
  picture.SetPosition({at.x, at.y, 0});
  picture.SetLocalPosition(picture.LocalPosition() + engine::Vector3(0, distance));
}

// Nothing is shown yet: LetGo judges the refusals together, as a later place may still take the
// item.
void Dragged::Refuse(const Shared<Animations>& thing, std::string lack) {
  refusals.push_back({thing, std::move(lack)});
}

namespace {

constexpr const char* needsNothing = "QM_Drop_Hands";

// True for words that give a real reason. The two general answers, and no answer at all, may be
// replaced by something more exact.
bool SaysWhy(const std::string& answer) {
  return !answer.empty() && answer != Dragged::fitsNot && answer != Dragged::needsLook;
}

// Whether a click on the object opens a close-up or panel.
template <class Views>
bool OpensOneOf(const Views& views, const Object* object) {
  return views.IndexWhere([object](const View& view) {
    return view.CanClick && view.TriggerButton && view.TriggerButton->IsOn() && &view.TriggerButton->Owner() == object;
  }) >= 0;
}

// The wanted calls form a bit mask; one component whose class has one of these bits is enough.
bool HearsPointer(const Object& object) {
  constexpr unsigned calls = engine::LifeCall::Press | engine::LifeCall::Click | engine::LifeCall::Drop;
  return std::ranges::any_of(object.Components(),
                             [](const auto& component) { return component->GetClass().calls & calls; });
}

// Whether a click on the object is the next thing to do with it, if only to take it.
bool WantsClick(const BaseLevelManager& level, const Object& object) {
  const auto isIt = [&object](const auto& thing) {
    return thing.CanClick && thing.TriggerButton && &thing.TriggerButton->Owner() == &object;
  };
  // Steps of the story are asked first, then the pieces that can still be collected. Either
  // manager may be missing.
  if (const auto& story = level.AnimationManager)
    for (int i = 0; i < story->Animations.Count(); ++i)
      if (Steps::Choose(story->Animations.Share(i), isIt)) return true;
  const auto& bag = level.InventoryObjectManager;
  return bag && bag->InventoryObject.IndexWhere(
                    [&](const InventoryObjects& kind) { return kind.Collectables.IndexWhere(isIt) >= 0; }) >= 0;
}

// A thing with words of its own says them to items, too.
std::string WordsOf(const Object& object, const BaseLevelManager& level) {
  // Comes before the object's own remark: something waiting for a click says that no item is
  // needed.
  if (WantsClick(level, object)) return needsNothing;
  const auto* remark = object.Get<OnClickShowText>();
  return remark && remark->CanShowText() ? remark->HintText() : Dragged::fitsNot;
}

// What a place says to something for which it has no use; nothing on a bare wall.
std::string AnswerAt(Vector2 place, const BaseLevelManager& level, const Object* ground) {
  const ZoomShotManager& closeUps = *level.ZoomShotManager;
  const InnerPanelManager& panels = *level.InnerPanelManager;
  // Null when nothing is open, which matches no object, since the loop below ends before a null
  // one.
  const Object* closeUp = closeUps.OpenedZoomShot ? closeUps.OpenedZoomShot->ZoomShotObject.Get() : nullptr;
  const Object* panel = panels.OpenedInnerPanel ? panels.OpenedInnerPanel->InnerPanel.Get() : nullptr;
  std::string answer;
  // The way up decides. An object that opens a view wins at once, even over words found further
  // down. The root of an open view turns silence into a refusal. The ground or a background gives
  // back what was found, perhaps nothing.
  for (Object* object = engine::Pointer::TopmostAt(place); object; object = object->Parent()) {
    if (OpensOneOf(closeUps.ZoomShots, object) || OpensOneOf(panels.InnerPanels, object)) return Dragged::needsLook;
    if (object == closeUp || object == panel) return answer.empty() ? Dragged::fitsNot : answer;
    if (object == ground || level.BGs.Has(object)) return answer;
    // Once words are found they stay, so the object nearest to the pointer speaks and not its
    // parents.
    if (answer.empty() && HearsPointer(*object)) answer = WordsOf(*object, level);
  }
  // The climb met neither an open view nor a background, so words found on the way are dropped.
  return "";
}

}  // namespace

bool Dragged::HasAnswer(Vector2 place) {
  const auto* level = engine::Scenes::Find<BaseLevelManager>();
  // AnswerAt dereferences both managers, so they are checked here and again in LetGo.
  if (!level || !level->ZoomShotManager || !level->InnerPanelManager) return false;
  const std::string answer = AnswerAt(place, *level, nullptr);
  return !answer.empty() && answer != fitsNot;
}

void Dragged::LetGo(const engine::PointerEvent& event, const Object& picture, const Object* ground) {
  const engine::Camera* camera = engine::Camera::Of(picture);
  // Without a camera the middle falls back to the finger's own point.
  const Vector2 middle = camera ? camera->WorldToScreen(picture.Position()) : event.at;
  if (!IsTaken()) engine::Pointer::DropAlsoAt(middle, event);
  // Emptied before the first return, so that refusals of this drag do not turn up in the next one.
  const std::vector<Refusal> refused = std::exchange(refusals, {});
  if (IsTaken()) return;
  bool hasAnswered = false;
  // The |= does not cut short: every refusing thing gets to answer, even after one has done so.
  // One answer is enough to keep the general text away.
  for (const Refusal& refusal : refused) hasAnswered |= Steps::AnswerWrongItem(refusal.thing, !refusal.lack.empty());
  auto* level = engine::Scenes::Find<BaseLevelManager>();
  if (hasAnswered || !level || !level->ZoomShotManager || !level->InnerPanelManager) return;
  // The finger's place speaks first. The picture's middle replaces it if the finger found nothing
  // or just a plain refusal, and the middle has any words.
  std::string answer = AnswerAt(event.at, *level, ground);
  if (answer.empty() || answer == fitsNot)
    if (const std::string other = AnswerAt(middle, *level, ground); !other.empty()) answer = other;
  // What leads nearer may want the item there, whatever lacks around it.
  if (answer != needsLook)
    for (const Refusal& refusal : refused)
      if (const auto step = Steps::WithText(refusal.thing); step && !Steps::CaptionOf(*step).empty())
        answer = Steps::CaptionOf(*step);
  // A named lack outweighs the place's words, and the last one wins. The exception is
  // somethingElse, which is too vague to replace a real reason: it yields to "QM_Drop_Hands" but
  // replaces fitsNot.
  for (const Refusal& refusal : refused)
    if (!refusal.lack.empty() && !(refusal.lack == Steps::somethingElse && SaysWhy(answer))) answer = refusal.lack;
  // Dropped on bare ground: neither sound nor text.
  if (answer.empty()) return;
  QMAudioManager::Play(&QMAudioManager::WrongItemSound);
  level->ShowAlphaText(answer);
}

}  // namespace QM_Common
