#pragma once
#include "engine/Object.h"
#include "level/Names.h"

namespace QM_Common::QM_Level_911 {

class SwapObject;

// A parcel of the locker. It belongs into the compartment whose name begins like its own.
class SelectableObject : public engine::Component {
 public:
  bool wantsToRight = false;          // the right arm fetches it, else the left one
  Ref<engine::Collider> winCollider;  // its compartment
  Ref<SwapObject> swapObject;
  bool isPlaced = false;  // for good

  bool CheckPlacement();
  void LayDown();  // where it is
  void ResetSelf();

  void OnCreated() override;
  void OnPressed(const engine::PointerEvent& event) override;

  FIELDS(wantsToRight, winCollider, swapObject)

 private:
  bool defaultWantsToRight = false;
  engine::Vector3 start;
};

}  // namespace QM_Common::QM_Level_911
