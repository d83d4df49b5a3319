#include "level/hud/QMMainMenu.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Scenes.h"

COMPONENT(QM_Common::QMMainMenu)

namespace QM_Common {

void QMMainMenu::OnFirstFrame() { LoadButton->click.Add(this, &QMMainMenu::LoadCustomLevel); }
void QMMainMenu::LoadCustomLevel() { engine::Scenes::Load(1); }

}  // namespace QM_Common
