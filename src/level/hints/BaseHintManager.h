#pragma once
#include <array>
#include <vector>

#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// What a hint points at.
ENUM(HintType, Nothing, BG, ZoomShot, Inventory, InnerPanel, DirectCollect, Solving, Custom)

struct HintRedirectID {
  int HintID = -1;
  bool IsRedirect = false;  // the shown hint may lie in another room or behind the open view
  std::string Info;
  FIELDS(HintID, IsRedirect, Info)
};
struct CustomHintRedirectID {
  int CheckHintID = -1, RedirectHintID = -1;
  bool IsRedirect = false;
  std::string Info;
  FIELDS(CheckHintID, RedirectHintID, IsRedirect, Info)
};
// One entry of the alternate order: a guide message that sends the player somewhere else first.
struct HintOrderConfiguration {
  int HintInterchangeId = -1;
  int CheckHintID = -1;         // applies while this hint is open
  std::string ShowHintMessage;  // key
  std::string HintGuideImage;
  int RedirectID = -1;
  FIELDS(HintInterchangeId, CheckHintID, ShowHintMessage, HintGuideImage, RedirectID)
};

// One step of help: what to point at, and which hint comes behind it. Every lookup means the record in the list.
struct HintClueObjects {
  std::string Name;
  int UniqueID = 0;
  Ref<engine::Button> Button;
  QM_Common::HintType HintType = QM_Common::HintType::Nothing;
  int InventoryObjectUniqueID = -1, DirectCollectID = -1, RedirectHintID = -1, SolvingHintID = -1;
  int CustomSolvingHintInterChnageId = -1;  // how much staged help was given
  bool CanClick = true, IsClose = false, IsCompleted = false, IsShown = false, IsFreeHint = false;
  bool IsOpenedZS = false, HasNewSolvingHint = false, IsLast = false;
  bool UseRedirectHints = false;
  List<HintRedirectID> RedirectHints;
  bool UseCustomRedirectHints = false;
  List<CustomHintRedirectID> CustomRedirectHints;
  bool HasNewHint = false;
  List<int> HintOrderConfigShowingID;
  List<int> OrderIDs;  // completed together
  int NextHintID = 0, BackHintID = -1;

  FIELDS(Name, UniqueID, Button, HintType, InventoryObjectUniqueID, DirectCollectID, RedirectHintID, SolvingHintID,
         CustomSolvingHintInterChnageId, CanClick, IsClose, IsCompleted, IsShown, IsFreeHint, IsOpenedZS,
         HasNewSolvingHint, IsLast, UseRedirectHints, RedirectHints, UseCustomRedirectHints, CustomRedirectHints,
         HasNewHint, HintOrderConfigShowingID, OrderIDs, NextHintID, BackHintID)
  OPTIONAL(Button)
};

// The hint button of a level: one press points at the next useful thing, wherever the player is.
class BaseHintManager : public engine::Component {
 public:
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  Ref<engine::Button> HintButton;
  Ref<Object> HintGameObject, HandGameObject;  // the pointer; the hand that glides from an item
  bool IsAlternateHint = false;
  Ref<Object> InterChangePopUpCanvas, ShowPopUpHintGameObject, ShowImageHintGameObject, ShowTextHintGameObject;
  Ref<ZARN_QOX::LocalizeText> ShowPopUpHintText;
  Ref<engine::Picture> ShowPopUpImageSprite;
  Ref<engine::Button> BtnClosePopup;
  bool IsTranstion = true;
  float MovingDuration = 0.5f;
  List<QM_Common::HintClueObjects> HintClueObjects;  // in play order
  List<HintOrderConfiguration> dynamicOrderList;
  List<int> HintBGStartIndex;  // where each room's hints begin, and their end
  Ref<QM_Common::AudioManager> AudioManager;
  List<Ref<engine::Button>> ExtraButtons, HideHintButtons;
  Ref<engine::Camera> MainCamera;

  Shared<QM_Common::HintClueObjects> SelectedHint, PreviousHint;
  bool IsShowingHint = false, IsRedirect = false, IsNewHint = false;
  int HintIndex = 0, NewHintIndex = 0;
  float NormalizedPosition = 0;
  engine::Vector3 InitialPosition;
  float HandGlideDuration = 1;

  using Hint = Shared<QM_Common::HintClueObjects>;

  void OnHint();
  virtual void LoadFromSaveData();
  virtual void OnCloseButtonClicked();
  virtual void ShowHint();
  virtual void ShowZoomShotHint();
  virtual void ZoomShotHintTypeBG(Hint next);
  virtual void ZoomShotHintTypeZoomShot(Hint next);
  virtual void ZoomShotHintTypeInventory(Hint next);
  virtual void ZoomShotHintTypeInnerPanel(Hint next);
  virtual void ZoomShotHintTypeDirectCollect(Hint next);
  virtual void ZoomShotHintTypeSolving(Hint next);
  virtual void ZoomShotHintTypeCustom(Hint next);
  virtual void ShowInnerPanelHint();
  virtual void InnerPanelHintTypeBG(Hint next);
  virtual void InnerPanelHintTypeZoomShot(Hint next);
  virtual void InnerPanelHintTypeInventory(Hint next);
  virtual void InnerPanelHintTypeInnerPanel(Hint next);
  virtual void InnerPanelHintTypeDirectCollect(Hint next);
  virtual void InnerPanelHintTypeSolving(Hint next);
  virtual void InnerPanelHintTypeCustom(Hint next);
  virtual void ShowBGHint();
  virtual void OnShowHintTypeBG(Hint current);
  virtual void OnShowHintTypeZoomShot(Hint current);
  virtual void OnShowHintTypeInventory(Hint current);
  virtual void OnShowHintTypeInnerPanel(Hint current);
  virtual void OnShowHintTypeDirectCollect(Hint current);
  virtual void OnShowHintTypeSolving(Hint current);
  virtual void OnShowHintTypeCustom(Hint current);
  virtual void OnObjectHintCompleted(Hint hintClueObject);
  virtual void OnHintObjectAnimation(int hintUniqueID);
  virtual void OnHintObjectInnerPanel(int hintUniqueID);
  virtual void OnHintObjectSolved(int hintUniqueID);
  virtual void ShowAutoRedirectHint(Hint next);
  virtual void ShowAutoCustomRedirectHint(Hint next);
  virtual void ShowNewHint(Hint next);

  void OnClickHintButton();
  // Without the flag, with true and with false mean three different things to the levels.
  void ShowPopUpHint(Hint next);
  void ShowPopUpHint(Hint next, bool value);
  Hint GetCurrentHintInOrder();
  Hint GetCurrentHintInOrder(int BGIndex);
  bool ChangeBGIfNeeded(Hint currentHintClue);
  void OnHintObjectClicked(Hint hintClueObject);
  void ShowZoomShotCloseButton();
  void ShowInnerPanelCloseButton();

  Hint GetHintClueObject(int id) const;
  void CompleteGivenHints(int hintID);
  void AddCompletedHints(int hintID);
  void AddShownHints(int hintID);
  void AddHintInterCustomHintHints(int orderIndex, int stage);
  void AddSolvinCustomHintHints(int hintID, int stage);
  void LoadSolvingCustomHintHints();

  void DisplayHintAt(engine::Vector3 position, Object* thing = nullptr);
  void DisplayHandHint(Hint current);
  void ShowHintGameObject();
  void HideHintGameObject();
  void ShowHandGameObject();
  void HideHandGameObject();
  void Check(engine::Report& report) const;
  bool MayStayOpen(int index) const;  // the last of a room shows the way into the next; spare ones lie behind all rooms

  void OnCreated() override;
  void OnFirstFrame() override;
  void OnLateFrame() override;

  FIELDS(BaseLevelManager, HintButton, HintGameObject, HandGameObject, IsAlternateHint, InterChangePopUpCanvas,
         ShowPopUpHintGameObject, ShowImageHintGameObject, ShowTextHintGameObject, ShowPopUpHintText,
         ShowPopUpImageSprite, BtnClosePopup, IsTranstion, MovingDuration, HintClueObjects, dynamicOrderList,
         HintBGStartIndex, AudioManager, ExtraButtons, HideHintButtons, MainCamera)
  OPTIONAL(BaseLevelManager, InterChangePopUpCanvas, ShowPopUpHintGameObject, ShowImageHintGameObject,
           ShowTextHintGameObject, ShowPopUpHintText, ShowPopUpImageSprite, BtnClosePopup, AudioManager, MainCamera)
  OPERATIONS(OnHint, OnClickHintButton, CompleteGivenHints, AddCompletedHints, AddShownHints, HideHintGameObject,
             OnHintObjectAnimation, OnHintObjectInnerPanel, OnHintObjectSolved)

 private:
  using TypeCalls = std::array<void (BaseHintManager::*)(Hint), 8>;  // by HintType
  void Ask();
  bool FollowsRedirect(const Hint& next);
  void ShowHintInView(void (BaseHintManager::*pointAtClose)(), const TypeCalls& calls);
  void ShowItemHintInView(Hint next);
  void PointAtButton(const Hint& current);
  void PointAtWayOut();  // of the open view, in which all is done
  bool CheckIfInsideViewport(engine::Vector3 place) const;
  Ref<InventorySlot> SlotOf(const QM_Common::HintClueObjects& hint) const;
  bool IsHeld(const QM_Common::HintClueObjects& hint) const;
  engine::Routine GlideToButton(Hint current);
  void OpenGuide(const HintOrderConfiguration& order);
  void CloseGuide();
  std::vector<Hint> passed;  // completed hints that this press has led through
  engine::RoutineHandle glide;
  Ref<Object> pointedAt;  // while it can be seen
  int pointed = 0;        // how often: a glide that ends leaves the pointer to a later hint
};

}  // namespace QM_Common
