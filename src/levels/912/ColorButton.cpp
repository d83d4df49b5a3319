/*
 * Binds a button's click to the manager's Paint, handing over its own panes and colour.
 */
#include "levels/912/ColorButton.h"

#include "engine/Button.h"
#include "engine/Class.h"

COMPONENT(QM_Common::QM_Level_912::ColorButton)

namespace QM_Common::QM_Level_912 {

void ColorButton::OnFirstFrame() {
  button->click.Add(this, [this] { manager->Paint(colorPieces, isBlueButton); });
}

}  // namespace QM_Common::QM_Level_912
