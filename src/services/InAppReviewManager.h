#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Lets the player rate the game without leaving it.
class InAppReviewManager : public engine::Component {
 public:
  static inline Ref<InAppReviewManager> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  void RequestReview();  // each call asks anew

  OPERATIONS(RequestReview)

 private:
  engine::Routine AskAndShow();
};

}  // namespace ZARN_QOX
