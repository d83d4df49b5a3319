#pragma once
#include "engine/Object.h"

namespace QM_Common::Earned_Coins::P11 {

// Holds the game's small dialogs, each tagged "dialog", and shows one at a time.
class GenericDialog : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  void SetActiveDialog(std::string dialogName, std::string optionaltext);

  void OnFirstFrame() override;

  OPERATIONS(SetActiveDialog)

 private:
  List<Ref<Object>> dialogs;
};

}  // namespace QM_Common::Earned_Coins::P11
