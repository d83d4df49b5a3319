#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// The badge of an entrance with a tray: all that waits behind the entrances on it.
class TrayCount : public engine::Component {
 public:
  Ref<Object> badge;
  List<Ref<Object>> badges;

  void OnLateFrame() override;
  void Check(engine::Report& report) const;

  FIELDS(badge, badges)
  REQUIRED()

 private:
  int shown = 0;
};

}  // namespace ZARN_QOX
