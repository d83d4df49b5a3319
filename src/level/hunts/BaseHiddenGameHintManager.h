#pragma once
#include "engine/Component.h"
#include "level/hints/BaseHintManager.h"

namespace QM_Common {

// The hints of one hunt: the next thing to find, or where it goes.
class BaseHiddenGameHintManager : public engine::Component {
 public:
  using Hint = Shared<QM_Common::HintClueObjects>;

  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  Ref<QM_Common::HiddenGameManager> HiddenGameManager;
  List<QM_Common::HintClueObjects> HintClueObjects;
  Ref<engine::Button> HintButton;
  Ref<Object> HintGameObject, HandGameObject;
  Ref<QM_Common::AudioManager> AudioManager;
  List<Ref<Object>> FinalPos;  // targets of the hand, by DirectCollectID
  Ref<engine::Camera> HiddenGameCamera;
  bool IsShowingHint = false;
  int HintIndex = 0;
  float NormalizedPosition = 0;
  engine::Vector3 InitialPosition;
  float HandGlideDuration = 1;

  virtual void ShowHint();
  virtual void OnShowHintTypeDirectCollect(Hint currentHint);
  virtual void OnShowHintTypeCustom(Hint currentHint);
  void OnClickHintButton();
  Hint GetCurrentHintInOrder() const;
  void ShowPopUpHint(Hint next);
  void OnHint();
  void DisplayHintAt(engine::Vector3 position);
  void DisplayHandHint(Hint currentHint);
  Hint GetHintClueObject(int id) const;
  void OnHintObjectClicked(Hint hint);
  void AddShownHints(int hintID);
  void ShowHintGameObject();
  void HideHintGameObject();
  void ShowHandGameObject();
  void HideHandGameObject();

  void OnCreated() override;
  void OnFirstFrame() override;

  FIELDS(BaseLevelManager, HiddenGameManager, HintClueObjects, HintButton, HintGameObject, HandGameObject, AudioManager,
         FinalPos, HiddenGameCamera)
  OPTIONAL(BaseLevelManager, AudioManager)
  OPERATIONS(OnClickHintButton, OnHint, AddShownHints, HideHintGameObject)

 private:
  engine::Routine GlideToPlace(Hint current);
  engine::RoutineHandle glide;
  int pointed = 0;  // how often: a glide that ends leaves the pointer to a later hint
};

}  // namespace QM_Common
