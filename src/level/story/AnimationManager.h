/*
 * Declares the component that holds a level's animated things and offers scripts the calls to play
 * their steps and switch their flags. SetUpAnimationManager has to run before
 * LoadAnimationSaveData, which relies on the controllers it fills in. Things and steps are found
 * by id or by name, and a step is looked up within its thing.
 */
#pragma once
#include "engine/Component.h"
#include "level/story/Animations.h"

namespace QM_Common {

// All things of a level that do something: it starts their steps, counts them, saves them and brings them back.
class AnimationManager : public engine::Component {
 public:
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  List<QM_Common::Animations> Animations;

  void SetUpAnimationManager();
  void LoadAnimationSaveData();

  // Step -1 is the next one. PlayNow false only lets it be played.
  void PlayAnimation(int animationUniqueID, int animationTypeUniqueID, bool PlayNow);
  // The order rule belongs to the whole thing, the flags below to a single step. Unknown ids are
  // ignored.
  void SetFollowOrder(int animationUniqueID, bool newValue);
  void SetCanPlay(int animationUniqueID, int animationTypeUniqueID, bool newValue);
  void SetCanDragDrop(int animationUniqueID, int animationTypeUniqueID, bool newValue);
  void SetCanClick(int animationUniqueID, int animationTypeUniqueID, bool newValue);
  void SetCanShowText(int animationUniqueID, int animationTypeUniqueID, bool newValue);
  void SetCanShowMultipleText(int animationUniqueID, int animationTypeUniqueID, bool newValue);

  // An empty result means that nothing fits; among equal ids or names the first one counts.
  Shared<QM_Common::Animations> FindAnimations(int uniqueID) const;
  Shared<QM_Common::Animations> FindAnimations(std::string_view AnimName) const;
  Shared<AnimationType> FindAnimationTypes(int animationUniqueID, int animationTypeUniqueID) const;
  Shared<AnimationType> FindAnimationTypes(std::string_view animationName, std::string_view animationTypeName) const;
  Shared<AnimationType> FindAnimationTypes(int animationUniqueID, std::string_view animationTypeName) const;
  Shared<AnimationType> FindAnimationTypes(std::string_view animationName, int animationTypeUniqueID) const;
  // The place in the list, or -1 if the thing or the step is unknown.
  int FindAnimationTypeIndex(int animationUniqueID, int animationTypeUniqueID) const;

  // Listens to the steps' event of the same name and is called by PlayAnimation too; inventorySlot
  // is empty unless an item was dropped.
  void OnAnimationPlayed(Shared<QM_Common::Animations> animation, Shared<AnimationType> animationType,
                         Ref<InventorySlot> inventorySlot);
  void OnShowAlphaText(std::string localizationText);
  void OnShowAlphaTextOnce(std::string localizationText);
  void OnShowAlphaTextHeld(std::string localizationText);
  void OnShowTextRelased();

  void Check(engine::Report& report) const;

  FIELDS(BaseLevelManager, Animations)
  OPTIONAL(BaseLevelManager)
  OPERATIONS(PlayAnimation, SetFollowOrder, SetCanPlay, SetCanDragDrop, SetCanClick, SetCanShowText,
             SetCanShowMultipleText)

 private:
  // The common way in for clicks, drops, scripts and follow-ups. Does nothing if the thing or the
  // step is done.
  void StartStep(const Shared<QM_Common::Animations>& thing, const Shared<AnimationType>& step,
                 const Ref<InventorySlot>& slot);
  void Set(int thingID, int stepID, bool AnimationType::*flag, bool value);
};

}  // namespace QM_Common
