// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/AnimationManager.h"

#include "engine/Class.h"

// Registers the manager of a level's animations as a component and defines its interface with
// bodies that do nothing. Setters and event handlers return without touching a step, and lookups
// return an empty handle or zero. Callers address a thing and one of its steps by a pair of keys,
// so the thing's key comes first throughout.
COMPONENT(QM_Common::AnimationManager)

namespace QM_Common {

void AnimationManager::SetUpAnimationManager() {}
void AnimationManager::LoadAnimationSaveData() {}
// Two IDs name the target: first the thing, then the step within it. SetFollowOrder takes only the
// first, as it concerns the thing as a whole.
void AnimationManager::PlayAnimation(int /*animationUniqueID*/, int /*animationTypeUniqueID*/, bool /*PlayNow*/) {}
void AnimationManager::SetFollowOrder(int /*animationUniqueID*/, bool /*newValue*/) {}
void AnimationManager::SetCanPlay(int /*animationUniqueID*/, int /*animationTypeUniqueID*/, bool /*newValue*/) {}
void AnimationManager::SetCanDragDrop(int /*animationUniqueID*/, int /*animationTypeUniqueID*/, bool /*newValue*/) {}
void AnimationManager::SetCanClick(int /*animationUniqueID*/, int /*animationTypeUniqueID*/, bool /*newValue*/) {}
void AnimationManager::SetCanShowText(int /*animationUniqueID*/, int /*animationTypeUniqueID*/, bool /*newValue*/) {}
void AnimationManager::SetCanShowMultipleText(int /*animationUniqueID*/, int /*animationTypeUniqueID*/,
                                              bool /*newValue*/) {}
// The braces build an empty Shared, so a caller must test the result before using it.
Shared<QM_Common::Animations> AnimationManager::FindAnimations(int /*uniqueID*/) const { return {}; }
Shared<QM_Common::Animations> AnimationManager::FindAnimations(std::string_view /*AnimName*/) const { return {}; }
// Four overloads cover each mix of number and name for the thing and its step. The argument types
// choose among them, so swapping a number and a name still compiles but asks for something else.
Shared<AnimationType> AnimationManager::FindAnimationTypes(int /*animationUniqueID*/,
                                                           int /*animationTypeUniqueID*/) const {
  return {};
}
Shared<AnimationType> AnimationManager::FindAnimationTypes(std::string_view /*animationName*/,
                                                           std::string_view /*animationTypeName*/) const {
  return {};
}
Shared<AnimationType> AnimationManager::FindAnimationTypes(int /*animationUniqueID*/,
                                                           std::string_view /*animationTypeName*/) const {
  return {};
}
Shared<AnimationType> AnimationManager::FindAnimationTypes(std::string_view /*animationName*/,
                                                           int /*animationTypeUniqueID*/) const {
  return {};
}
// The braces give 0 here, which is also the position of a first step.
int AnimationManager::FindAnimationTypeIndex(int /*animationUniqueID*/, int /*animationTypeUniqueID*/) const {
  return {};
}
// Takes the thing, the step and the slot in the order in which AnimationController raises the
// step's event of the same name; the slot is empty when no item was dropped.
void AnimationManager::OnAnimationPlayed(Shared<QM_Common::Animations> /*animation*/,
                                         Shared<AnimationType> /*animationType*/,
                                         Ref<InventorySlot> /*inventorySlot*/) {}
void AnimationManager::OnAnimationCompleted(Shared<QM_Common::Animations> /*animation*/,
                                            Shared<AnimationType> /*animationType*/,
                                            Ref<InventorySlot> /*inventorySlot*/) {}
void AnimationManager::OnShowAlphaText(std::string /*localizationText*/) {}
void AnimationManager::OnShowAlphaTextOnce(std::string /*localizationText*/) {}
void AnimationManager::OnShowAlphaTextHeld(std::string /*localizationText*/) {}
// Takes no text, matching the event that AnimationController raises without arguments on release.
void AnimationManager::OnShowTextRelased() {}

}  // namespace QM_Common
