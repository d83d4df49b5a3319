/*
 * Lets two picked places exchange their stones, then checks the planks and looks for a win. GetObj
 * starts one routine, Exchange, which awaits CheckPlank and ends in WinFun; isMoving is set to
 * true for that time. Which stone lies where is read from the parents and children in the scene,
 * and a plank counts as solved when its pushed-aside twin is active.
 */
#include "levels/905/Level5SolvingManager.h"

#include "engine/Class.h"
#include "level/AudioManager.h"
#include "level/puzzles/SolvingManager.h"

COMPONENT(QM_Common::Qm_Level905::SwapSolving::Level5SolvingManager)

namespace QM_Common::Qm_Level905::SwapSolving {

namespace Tweens = engine::Tweens;

namespace {

constexpr float tilt = 3;        // degrees
constexpr float slideSpeed = 1;  // world units a second

engine::Tween Carry(Object& object, engine::Vector3 to, float speed) {
  return Tweens::Move(object, to, (to - object.Position()).Length() / speed).With(engine::Ease::Linear);
}
void Put(const Ref<Object>& stone, const Ref<Object>& place) {
  Tweens::KillAll(*stone);
  stone->SetParent(place.Get());
  stone->SetLocalPosition({});
}

}  // namespace

void Level5SolvingManager::GetObj(Object& place) {
  if (MustWait(isMoving, [this, &place] { GetObj(place); })) return;
  if (HasWaited() && picked.First() == &place) return;  // pressed again only because nothing had happened yet
  if (picked.Take(place) != PickTwo::Pick::Second) return;
  isMoving = true;
  turn = Start(Exchange(picked.First(), picked.Second()));
}

engine::Routine Level5SolvingManager::Exchange(Ref<Object> one, Ref<Object> other) {
  PlaySound(solvingManager->AudioManager, 1);
  // Both stones are looked up before either moves, as a place holds two children between the two
  // Put calls and FirstChild could then give the wrong one.
  const Ref<Object> first = one->FirstChild(), second = other->FirstChild();
  // Not awaited: both ways are equally long and equally fast, so the second tween ends with this
  // one, and Put then sets both stones exactly.
  Carry(*first, other->Position(), MoveSpeed);
  co_await Carry(*second, one->Position(), MoveSpeed);
  Put(first, other);
  Put(second, one);
  picked.Clear();
  co_await CheckPlank();
  WinFun();
}

// One plank after the other.
engine::Routine Level5SolvingManager::CheckPlank() {
  for (const GemObj& gems : GemObjects) {
    const bool isFirstRight = gems.Parent1->FirstChild() == gems.Child1.Get();
    const bool isSecondRight = gems.Parent2->FirstChild() == gems.Child2.Get();
    if (isFirstRight && isSecondRight) {
      gems.plank->SetLocalAngles({});
      PlaySound(solvingManager->AudioManager, 2);
      co_await MovePlank(gems.plank, gems.plank2);
    } else if (isFirstRight || isSecondRight) {
      const float wanted = isFirstRight ? tilt : -tilt;
      // An angle of -3 may be read back as 357: 357 + 3 is 360, whose remainder is 0, so the plank
      // counts as tilted already and is not turned again.
      if (std::abs(std::remainder(gems.plank->LocalAngles().z - wanted, 360.0f)) < 0.1f) continue;
      PlaySound(solvingManager->AudioManager, 2);
      co_await RotatePlank(gems.plank, wanted);
    } else {
      gems.plank->SetLocalAngles({});
    }
  }
}
engine::Routine Level5SolvingManager::RotatePlank(Ref<Object> plank, float degrees) {
  plank->SetLocalAngles({});
  // With a MoveSpeed of 5, the tilt of 3 degrees takes 0.6 seconds.
  co_await Tweens::Turn(*plank, {0, 0, degrees}, std::abs(degrees) / MoveSpeed).With(engine::Ease::Linear);
}
engine::Routine Level5SolvingManager::MovePlank(Ref<Object> from, Ref<Object> to) {
  co_await Carry(*from, to->Position(), slideSpeed);
  from->Activate(false);
  to->Activate(true);
}

bool Level5SolvingManager::IsSolved() const {
  return SkipPanel.IndexWhere([](const Ref<Object>& plank) { return !plank->IsSetActive(); }) < 0;
}
void Level5SolvingManager::WinFun() {
  isMoving = false;
  if (IsSolved()) Win();
}
void Level5SolvingManager::Win() {
  // Keeps later picks waiting, since WinFun has just set it to false.
  isMoving = true;
  End(solvingManager, {"Sol2_Comnplete", 1});
}

void Level5SolvingManager::ResetFun() {
  if (!IsSolved()) Begin();
}
void Level5SolvingManager::Begin() {
  // Stopped first, or a running exchange would go on to put its stones into places that have been
  // reset.
  turn.Stop();
  isMoving = false;
  picked.Clear();
  for (int i = 0; i < SkipPanel.Count(); ++i) {
    Object& plank = *ResetPanel[i];
    Tweens::KillAll(plank);
    SkipPanel[i]->Activate(false);
    plank.Activate(true);
    plank.SetPosition(ResetPanelStrtPoints[i]->Position());
    plank.SetLocalAngles({});
  }
  for (int i = 0; i < strtPoints.Count(); ++i) Put(strtObjects[i], strtPoints[i]);
  BeginAgain();
}

void Level5SolvingManager::SkipFun() {
  StopRoutines();
  for (const Ref<Object>& plank : SkipPanel) plank->Activate(true);
  for (const Ref<Object>& plank : ResetPanel) plank->Activate(false);
  Win();
}

}  // namespace QM_Common::Qm_Level905::SwapSolving
