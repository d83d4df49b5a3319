/*
 * Switches between two sets of objects at each enabling, by the currentLang of the game data
 * rather than by LocalizationManager::Language().
 */
#include "state/TextImageChanger.h"

#include "engine/Class.h"
#include "engine/Object.h"
#include "state/DataManager.h"
#include "state/LocalizationManager.h"

COMPONENT(ZARN_QOX::TextImageChanger)

namespace ZARN_QOX {

void TextImageChanger::OnEnabled() { SetImageText(); }

void TextImageChanger::SetImageText() {
  if (!DataManager::Instance) return;
  const bool isEnglish = DataManager::Instance->gameData.currentLang == LocalizationManager::ENGLISH;
  // Images go first, so an object in both lists ends up as Texts sets it.
  for (const Ref<Object>& image : Images)
    if (image) image->Activate(isEnglish);
  for (const Ref<Object>& text : Texts)
    if (text) text->Activate(!isEnglish);
}

}  // namespace ZARN_QOX
