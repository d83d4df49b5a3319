#pragma once
#include "engine/Object.h"
#include "engine/Picture.h"

namespace QM_Common::QM_Level_904 {

class CS1Manager;

// One of the wet leaves in the rail.
class LeafClick : public engine::Component {
 public:
  int id = 0;  // its kind: two of each make a pair
  Ref<CS1Manager> manager;
  Ref<engine::Picture> image;

  void ComeBack();  // at once

  void OnCreated() override;
  void OnPressed(const engine::PointerEvent& event) override;

  FIELDS(id, manager)
};

}  // namespace QM_Common::QM_Level_904
