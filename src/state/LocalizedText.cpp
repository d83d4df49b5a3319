/*
 * Writes the text of its key on the first frame and again whenever the language event is raised.
 */
#include "state/LocalizedText.h"

#include "engine/Class.h"
#include "engine/Text.h"
#include "state/LocalizationManager.h"

COMPONENT(ZARN_QOX::LocalizedText)

namespace ZARN_QOX {

void LocalizedText::OnFirstFrame() {
  Localize();
  LocalizationManager::OnLocalizationChanged.Add(this, &LocalizedText::Localize);
}

// Undoes the Add of OnFirstFrame, so that the event no longer calls this object.
void LocalizedText::OnDestroyed() { LocalizationManager::OnLocalizationChanged.Remove(this); }

void LocalizedText::Localize() {
  if (auto* text = Owner().Get<engine::Text>()) text->Write(LocalizationManager::Localize(LocalizationKey));
}

}  // namespace ZARN_QOX
