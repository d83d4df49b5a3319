/*
 * Turns the pointer's place along the widget into a value. Presses and drags go through Follow to
 * Set, which limits and rounds the value and, only if it has changed, moves knob and filling
 * before it tells listeners. Enabling shows the stored value without telling anyone.
 */
#include "engine/Slider.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Picture.h"
#include "engine/Pointer.h"

COMPONENT(engine::Slider)

namespace engine {

void Slider::Set(float wanted) {
  wanted = Clamp(wanted, low, high);
  if (whole) wanted = static_cast<float>(RoundToInt(wanted));
  if (wanted == value) return;
  value = wanted;
  ShowValue();
  change.Raise(value);
}

void Slider::OnEnabled() { ShowValue(); }
void Slider::OnPressed(const PointerEvent& event) { Follow(event); }
void Slider::OnDragBegin(const PointerEvent& event) { Follow(event); }
void Slider::OnDragged(const PointerEvent& event) { Follow(event); }

void Slider::Follow(const PointerEvent& event) {
  const Box track = Owner().LocalBox();
  Set(MapRange(Pointer::ToLocal(Owner(), event.at).x, track.at.x, track.End().x, low, high));
}

void Slider::ShowValue() {
  // An empty range counts as 0 instead of dividing by zero. From 2 to 10, a value of 4 gives 0.25.
  const float part = high > low ? (value - low) / (high - low) : 0;
  if (knob) {
    const Box track = Owner().LocalBox();
    const Vector3 place = knob->LocalPosition();
    knob->SetLocalPosition({track.at.x + track.size.x * part, place.y, place.z});
  }
  if (auto* picture = filling ? filling->Get<Picture>() : nullptr) {
    picture->SetFillWay(Fill::Sideways);
    picture->SetFilled(part);
  }
}

}  // namespace engine
