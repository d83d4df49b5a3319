/*
 * Passes clicks to the manager and keeps a piece's position, place number and glow in step by
 * setting them together in Put. Restart relies on the number that OnCreated saved before any
 * exchange could change it.
 */
#include "levels/905/Sol4Point905.h"

#include "engine/Class.h"
#include "levels/905/Sol4Manager_905.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::QM_Level_905::Sol4Point905)

namespace QM_Common::QM_Level_905 {

void Sol4Point905::OnClick(const engine::PointerEvent&) { c_Swap->m_OnClicked(*this); }

void Sol4Point905::Put(const Ref<Object>& place, int number) {
  Owner().SetPosition(place->Position());
  g_changed_location = number;
  SetGlow(false);
}
void Sol4Point905::Restart() { Put(g_Rest_position, g_reset_location); }
void Sol4Point905::GoHome() { Put(g_correct_position, g_orginal_location); }
void Sol4Point905::SetGlow(bool on) { SetShown(g_glow, on); }

}  // namespace QM_Common::QM_Level_905
