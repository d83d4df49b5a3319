#include "menu/BlackButton.h"

#include "engine/Button.h"
#include "engine/Class.h"

COMPONENT(ZARN_QOX::BlackButton)

namespace ZARN_QOX {

void BlackButton::OnFirstFrame() {
  blackBtn = Owner().Get<engine::Button>();
  blackBtn->click.Add(this, &BlackButton::diableBlackBtn);
}

void BlackButton::diableBlackBtn() { Overlay->Activate(false); }

}  // namespace ZARN_QOX
