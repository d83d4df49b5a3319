/*
 * Declares four level components, for glittering particles, a question pop-up, collectable
 * graffiti and costly effects, with the small record that one of their lists holds. Each class
 * lists its scene-facing members in FIELDS and the methods that can be named as operations in
 * OPERATIONS. State outside FIELDS, such as timers, counters and the tween, starts from its
 * initialiser here with each new object.
 */
#pragma once
#include "engine/Component.h"
#include "engine/Tween.h"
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
  // Neither these timers nor the lists and the flag below stand in FIELDS, so they hold running
  // state only.
  float waitTimer = 0, delayTimer = 0, delayThreshold = 1;
  static constexpr float allAnimationDelay = 0.5f;
  List<Ref<engine::Sparkle>> particlesToWait, AllStarParticle;
  bool isPlayingParticles = false;
};

// A question with two answers.
class DynamicGameplayManager : public engine::Component {
 public:
  Ref<Object> DynamicGameplayPopUp;
  Ref<engine::Button> OptionAButton, OptionBButton;
  // The member has the same name as its type, so the type is written with its namespace; the bare
  // name would change its meaning inside the class.
  Ref<QM_Common::AudioManager> AudioManager;
  SceneEvent OnOptionA, OnOptionB;

  void ShowDynamicGameplayPopUp();
  void HideDynamicGameplayPopUp();

  void OnCreated() override;
  void OnFirstFrame() override;

  FIELDS(DynamicGameplayPopUp, OptionAButton, OptionBButton, AudioManager, OnOptionA, OnOptionB)
  OPTIONAL(AudioManager)
  OPERATIONS(ShowDynamicGameplayPopUp, HideDynamicGameplayPopUp)

 private:
  void OnOptionSelected();
};

// Graffiti that are hidden in the rooms, and their counter.
class GraffitiManager : public engine::Component {
 public:
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  List<Ref<engine::Button>> Graffiti;
  Ref<Object> GraffitiCollectCanvas, GraffitiPanel;
  Ref<engine::Text> CollectText;

  void OnClickGraffiti(int index);

  void OnFirstFrame() override;

  FIELDS(BaseLevelManager, Graffiti, GraffitiCollectCanvas, GraffitiPanel, CollectText)
  OPTIONAL(BaseLevelManager)
  OPERATIONS(OnClickGraffiti)

 private:
  void SaveGraffitiData(int index);
  void OnGraffitiCollected();
  int collectCount = 0;
  engine::Tween counter;  // slides in and out
};

// Decoration that costs time to draw, switched as a whole.
class GraphicsManager : public engine::Component {
 public:
  List<Ref<engine::Animator>> AnimatorComponents;
  List<Ref<Object>> ParticleSystemGameObjects;

  // The argument picks the overload: without one this reads the flag, with a bool the method below
  // is called.
  bool ShowGraphicalEffects() const { return showAllGraphicalEffects; }
  void ShowGraphicalEffects(bool value);
  void SetGraphicalEffectsState();

  void OnEnabled() override;

  FIELDS(showAllGraphicalEffects, AnimatorComponents, ParticleSystemGameObjects)
  OPERATIONS(ShowGraphicalEffects, SetGraphicalEffectsState)

 private:
  // Private and yet listed in FIELDS, unlike the private state of Partical and GraffitiManager.
  bool showAllGraphicalEffects = false;
};

}  // namespace QM_Common
