#pragma once
#include "levels/OrderSolving.h"

namespace QM_Common::QM_Level_917 {

// The four flags of the hoist. Whoever has bought their order sees it beside them from then on.
class OrderSolvingManager : public OrderSolving {
 public:
  static constexpr bool onlyFullName = true;
  Ref<Object> sideHint;
  bool IsSideHintViewed = false;
  SceneEvent OnSideClueViewed;

  void ShowSideHintClue();

  void OnEnabled() override;
  void OnDisabled() override;

  FIELDS(sideHint, OnSideClueViewed)
  OPTIONAL(sideHint)
  OPERATIONS(ShowSideHintClue)

 private:
  std::string Marker() const override { return "Solving_1Completed"; }
};

}  // namespace QM_Common::QM_Level_917
