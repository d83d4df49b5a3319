#pragma once
#include "engine/Component.h"
#include "engine/Type.h"

namespace QM_Common::Earn_Coins_P10 {

ENUM(DialogType, Pause = 1, LevelGift = 10)

// The small pages of the game, one at a time.
class DialogController : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  Ref<Object> pause, levelGift;

  void ShowDialog(DialogType type);  // in place of the open one
  void CloseCurrentDialog();

  FIELDS(pause, levelGift)
  OPTIONAL(levelGift)
  OPERATIONS(CloseCurrentDialog)
};

}  // namespace QM_Common::Earn_Coins_P10
