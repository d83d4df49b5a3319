#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace QM_Common {
class QMMainMenu;
}

namespace ZARN_QOX {

// Stands in for the page that will close a level of the whole game: the next level is open, what was downloaded of this
// one goes, and the button leads home. A level that runs alone has no use for it.
class LevelEnd : public engine::Component {
 public:
  Ref<QM_Common::QMMainMenu> menu;  // of a level that runs alone

  void OnCreated() override;
  void OnFirstFrame() override;

  FIELDS(menu)
};

}  // namespace ZARN_QOX
