#pragma once
#include "engine/Picture.h"

namespace QM_Common::Earned_Coins::P11 {

// Shows the stars of a level one after the other.
class LevelCompletedDialog : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  std::string fullStar;  // picture

  void ShowStars(int stars);

  FIELDS(fullStar)

 private:
  engine::Routine Light(int stars);
};

}  // namespace QM_Common::Earned_Coins::P11
