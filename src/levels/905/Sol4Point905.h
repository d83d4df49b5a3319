#pragma once
#include "engine/Object.h"

namespace QM_Common::QM_Level_905 {

class Sol4Manager_905;

// A piece of the torn photograph. The tag "Player" says that it can be picked.
class Sol4Point905 : public engine::Component {
 public:
  int g_orginal_location = 0, g_changed_location = 0;  // the number of its own place, and of that on which it lies
  Ref<Object> g_correct_position, g_Rest_position;     // its own place, and that on which it begins
  Ref<Object> g_glow;                                  // shows that it is picked
  Ref<Sol4Manager_905> c_Swap;

  bool IsAtHome() const { return g_changed_location == g_orginal_location; }
  void Restart();
  void GoHome();
  void SetGlow(bool on);

  void OnCreated() override { g_reset_location = g_changed_location; }
  void OnClick(const engine::PointerEvent& event) override;

  FIELDS(g_orginal_location, g_changed_location, g_correct_position, g_Rest_position, g_glow, c_Swap)
  OPTIONAL(g_glow)

 private:
  void Put(const Ref<Object>& place, int number);
  int g_reset_location = 0;
};

}  // namespace QM_Common::QM_Level_905
