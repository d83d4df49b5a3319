/*
 * Plays a lid with two rings of gems. Rotate turns a ring, Swap exchanges two colours on a ray,
 * and both end in WinCheck. Which gems share a ray is found by casting it from the middle each
 * time, so the answer holds only while the rings stand still; IsMoveing guards this.
 */
#include "levels/917/Mp17PuzzleManager.h"

#include <cmath>
#include <numbers>

#include "engine/Class.h"
#include "engine/Sprite.h"
#include "level/AudioManager.h"
#include "levels/SpriteButton.h"

COMPONENT(QM_Common::QM_Level_917::Mp17PuzzleManager)

namespace QM_Common::QM_Level_917 {

namespace {
constexpr int rayCount = 4;
constexpr float rayLength = 3;
}  // namespace

void Mp17PuzzleManager::OnCreated() {
  aCricleStartPos = aCricle->LocalAngles();
  bCricleStartPos = bCricle->LocalAngles();
  for (const Ref<engine::Sprite>& gem : gems) gemsStartSprite.Add(gem->Shown());
}

std::optional<Mp17PuzzleManager::Pair> Mp17PuzzleManager::On(int ray) const {
  // Rays lie between the axes: ray 0 at 45 degrees, ray 2 at 2 * 90 + 45 = 225.
  const float angle = (static_cast<float>(ray) * 90 + 45) * std::numbers::pi_v<float> / 180;
  const auto hits =
      engine::Collider::Along(Owner().Position().Flat(), {std::cos(angle), std::sin(angle)}, rayLength, gemMask.Bits());
  if (hits.size() < 2) return {};
  // The first hit is taken as the inner gem and the second as the outer, which relies on hits
  // sorted from the middle outwards.
  return Pair{*hits[0].collider->Owner().Get<engine::Sprite>(), *hits[1].collider->Owner().Get<engine::Sprite>()};
}

void Mp17PuzzleManager::Swap(int ray) {
  if (!CanPlay || MustWait(IsMoveing, [this, ray] { Swap(ray); })) return;
  PlaySound(audioManager, 0);
  if (const auto pair = On(ray)) {
    // An index means the same colour in both lists. If the inner gem shows 2 and the outer 0, they
    // end as 0 and 2. Both are read before either picture changes.
    const int inner = aCricleSprite.IndexOf(pair->inner.Shown()), outer = bCricleSprite.IndexOf(pair->outer.Shown());
    pair->inner.Show(aCricleSprite[outer]);
    pair->outer.Show(bCricleSprite[inner]);
  }
  WinCheck();
}

void Mp17PuzzleManager::Rotate(const Ref<Object>& circle) {
  if (!CanPlay || MustWait(IsMoveing, [this, circle] { Rotate(circle); })) return;
  PlaySound(audioManager, 1);
  IsMoveing = true;
  rotate = engine::Tweens::Turn(*circle, circle->LocalAngles() + engine::Vector3{0, 0, 90}, 1).Then(this, [this] {
    IsMoveing = false;
    WinCheck();
  });
}

void Mp17PuzzleManager::WinCheck() {
  for (int ray = 0; ray < rayCount; ++ray) {
    const auto pair = On(ray);
    if (!pair || pair->inner.Shown() != aCricleSprite[ray] || pair->outer.Shown() != bCricleSprite[ray]) return;
  }
  Win(0.1f);
}
void Mp17PuzzleManager::Win(float reportAfter) { End(puzzleManager, {"PuzzleCompleted_1", reportAfter}); }

void Mp17PuzzleManager::StopTurning() {
  // The tween is stopped before the angles are set, or it would go on turning the ring. Its ending
  // is not awaited, so the flag is cleared here.
  rotate.Kill();
  IsMoveing = false;
  aCricle->SetLocalAngles(aCricleStartPos);
  bCricle->SetLocalAngles(bCricleStartPos);
}

void Mp17PuzzleManager::Restart() {
  SpriteButton::ReleaseAll(Owner());
  StopTurning();
  // Gems and start pictures share their index, as OnCreated filled the list in the order of gems.
  for (int i = 0; i < gems.Count(); ++i) gems[i]->Show(gemsStartSprite[i]);
  BeginAgain();
}

// In the middle of a turn no gem lies on a ray.
void Mp17PuzzleManager::Skip() {
  StopTurning();
  for (int ray = 0; ray < rayCount; ++ray)
    if (const auto pair = On(ray)) {
      pair->inner.Show(aCricleSprite[ray]);
      pair->outer.Show(bCricleSprite[ray]);
    }
  Win(0.8f);
}

}  // namespace QM_Common::QM_Level_917
