/*
 * Shows or hides the sparkling objects by the player's glitter setting and, when random twinkling
 * is on, plays a few stars at a time. The first frame gathers the sparkles and sets the timers;
 * from then on each frame either counts down, waits for playing sparkles to die out, or picks the
 * next group.
 */
#include "level/views/Partical.h"

#include <algorithm>

#include "engine/Chance.h"
#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Sparkle.h"
#include "engine/Time.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::Partical)

namespace QM_Common {

void Partical::OnFirstFrame() {
  const auto prepare = [this](const Ref<Object>& object) {
    if (!object)
      engine::Log::Warning("List contains null GameObject reference.");
    else if (active)
      object->Activate(false);
  };
  for (const Ref<Object>& star : starEffects) prepare(star);
  for (const GameObjectEntry& entry : gameObjectList) prepare(entry.obj);
  delayTimer = delayThreshold;
  if (hasRandromParticle) GetAllParticlesFromChild();
  // Comes last, so that the player's setting decides over what prepare has just hidden.
  ChangeGlitter(ZARN_QOX::DataManager::PlayerRecord().glitterConfirmation);
}

void Partical::GetAllParticlesFromChild() {
  for (const Ref<Object>& star : starEffects) {
    const Ref<engine::Sparkle> sparkle = star ? star->GetInChildren<engine::Sparkle>(true) : nullptr;
    if (sparkle) sparkle->SetStartSize(engine::Chance::Between(0.7f, 1.2f));
    // A star without a sparkle adds a null too: ParticleGlitter uses one index for both
    // starEffects and AllStarParticle.
    AllStarParticle.Add(sparkle);
  }
}

void Partical::ChangeGlitter(bool value) {
  for (const GameObjectEntry& entry : gameObjectList) SetShown(entry.obj, value);
  for (const Ref<Object>& star : starEffects) SetShown(star, value);
}

void Partical::OnFrame() { ParticleGlitter(); }

// A few stars at a time, then a pause. Hidden ones do not twinkle: a star is hidden by its first child.
void Partical::ParticleGlitter() {
  if (active || !hasRandromParticle) return;
  if (delayTimer > 0) {
    delayTimer -= engine::Time::Delta();
    return;
  }
  if (waitTimer > 0) {
    waitTimer -= engine::Time::Delta();
    return;
  }
  if (isPlayingParticles) {
    const auto twinkles = [](const Ref<engine::Sparkle>& sparkle) { return sparkle && sparkle->IsAlive(); };
    if (particlesToWait.IndexWhere(twinkles) >= 0) return;
    isPlayingParticles = false;
    // The two timers run one after the other: 0.5 and then the default 1.5 make two seconds
    // between groups.
    delayTimer = allAnimationDelay;
    waitTimer = WaitAfterComplete;
    return;
  }
  List<int> visible;
  for (int i = 0; i < starEffects.Count(); ++i)
    if (const auto& star = starEffects[i]; star && star->FirstChild() && star->FirstChild()->IsActive()) visible.Add(i);
  // With no star to be seen, it looks again in a second instead of searching in every frame.
  if (visible.IsEmpty()) {
    delayTimer = 1;
    return;
  }
  int count = CountofGlowAtTheSametime;
  // Fewer than three visible stars twinkle singly: with the default count of 2 and two stars
  // visible, one plays.
  if (count > 1 && visible.Count() < 3)
    count = 1;
  else if (count > 1 && EnableRndmGlowCount)
    count = engine::Chance::Below(1, count + 1);
  // Taking the first few of a shuffled list gives random stars without picking one twice.
  engine::Chance::Shuffle(visible);
  particlesToWait.Clear();
  for (int i = 0; i < std::min(count, visible.Count()); ++i)
    if (const auto& sparkle = AllStarParticle[visible[i]]) {
      sparkle->Play();
      particlesToWait.Add(sparkle);
    }
  // Set even if no star had a sparkle to play: the next frame then finds none alive and goes on to
  // the pause.
  isPlayingParticles = true;
}

}  // namespace QM_Common
