#pragma once
#include "engine/Object.h"

namespace QM_Common::QM_Level_919 {

class Manager_S4;

// One of the pictures in the book.
class PC_S4 : public engine::Component {
 public:
  Ref<Manager_S4> manager;
  Ref<Object> glowImage;  // while it is picked
  Ref<Object> winPos;     // where it belongs
  engine::Vector3 startPos;

  bool WinCheck() const;
  void Restarting();
  void Skipping();

  void OnCreated() override { startPos = Owner().LocalPosition(); }
  void OnClick(const engine::PointerEvent& event) override;

  FIELDS(manager, glowImage, winPos)
};

}  // namespace QM_Common::QM_Level_919
