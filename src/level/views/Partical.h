#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

struct GameObjectEntry {
  Ref<Object> obj;
  FIELDS(obj)
};

// Sparkles in the rooms, and stars that twinkle a few at a time. The player can turn them off.
class Partical : public engine::Component {
 public:
  Ref<BaseLevelManager> baseLevelManager;
  List<GameObjectEntry> gameObjectList;
  List<Ref<Object>> starEffects;
  bool active = false;  // no random twinkle
  bool hasRandromParticle = false;
  int CountofGlowAtTheSametime = 2;
  bool EnableRndmGlowCount = true;
  float WaitAfterComplete = 1.5f;

  void ChangeGlitter(bool value);

  void OnFirstFrame() override;
  void OnFrame() override;

  FIELDS(baseLevelManager, gameObjectList, starEffects, active, hasRandromParticle, CountofGlowAtTheSametime,
         EnableRndmGlowCount, WaitAfterComplete)
  OPTIONAL(baseLevelManager)
  OPERATIONS(ChangeGlitter)

 private:
  void ParticleGlitter();
  void GetAllParticlesFromChild();
  float waitTimer = 0, delayTimer = 0, delayThreshold = 1;
  static constexpr float allAnimationDelay = 0.5f;
  List<Ref<engine::Sparkle>> particlesToWait, AllStarParticle;
  bool isPlayingParticles = false;
};

}  // namespace QM_Common
