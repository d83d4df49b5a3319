// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/ObjectEffects.h"

#include "engine/Class.h"

COMPONENT(QM_Common::ObjectClickEffects)
COMPONENT(QM_Common::ObjectVisualEffects)
COMPONENT(QM_Common::OnClickShowText)
COMPONENT(QM_Common::OnClickShowMultipleTexts)
COMPONENT(QM_Common::DisplayFPS)
COMPONENT(QM_Common::EventOnSettingsPage)
COMPONENT(QM_Common::EventOnStorePage)

namespace QM_Common {

void ObjectClickEffects::AddInteractionEffect() {}
void ObjectClickEffects::Animate(InteractionType /*interactionType*/) {}
void ObjectClickEffects::OnFirstFrame() {}
void ObjectVisualEffects::Animate(InteractionType /*interactionType*/) {}
void ObjectVisualEffects::OnFirstFrame() {}
void OnClickShowText::OnPressed(const engine::PointerEvent& /*event*/) {}
void OnClickShowText::OnReleased(const engine::PointerEvent& /*event*/) {}
void OnClickShowMultipleTexts::OnPressed(const engine::PointerEvent& /*event*/) {}
void OnClickShowMultipleTexts::OnReleased(const engine::PointerEvent& /*event*/) {}
void DisplayFPS::OnFirstFrame() {}
void DisplayFPS::OnFrame() {}
void EventOnSettingsPage::OnCreated() {}
void EventOnSettingsPage::OnEnabled() {}
void EventOnSettingsPage::OnDisabled() {}
void EventOnStorePage::OnCreated() {}
void EventOnStorePage::OnEnabled() {}
void EventOnStorePage::OnDisabled() {}

}  // namespace QM_Common
