/*
 * Rewrites the options of the sort drop-down with localized texts. This happens on the first
 * frame, whenever the language changes and at each click, so the list is up to date when it opens.
 */
#include "menu/DropdownClickListener.h"

#include "engine/Class.h"
#include "engine/DropDown.h"
#include "engine/Log.h"
#include "level/AudioManager.h"
#include "state/LocalizationManager.h"

COMPONENT(ZARN_QOX::DropdownClickListener)

namespace ZARN_QOX {

void DropdownClickListener::OnFirstFrame() {
  UIChangesDropDownSort();
  LocalizationManager::OnLocalizationChanged.Add(this, &DropdownClickListener::UIChangesDropDownSort);
}
// The language event is static and outlives this object, so the handler has to be taken off.
void DropdownClickListener::OnDestroyed() { LocalizationManager::OnLocalizationChanged.Remove(this); }

void DropdownClickListener::UIChangesDropDownSort() {
  if (!sortDropdown) return;
  for (int i = 0; i < sortDropdown->options.Count(); ++i) UpdateDropdownOption(i);
}

void DropdownClickListener::UpdateDropdownOption(int index) {
  if (index < 0 || index >= sortDropdown->options.Count()) return engine::Log::Warning("Invalid index!");
  // Options without a key keep the text they have: with four keys, a fifth option at index 4 isn't
  // touched.
  if (index < localizeTextSort.Count())
    sortDropdown->options[index] = LocalizationManager::Localize(localizeTextSort[index]);
}

void DropdownClickListener::OnDropdownClicked() {
  engine::Log::Info("Dropdown has been opened!");
  UIChangesDropDownSort();
}

void DropdownClickListener::OnClick(const engine::PointerEvent&) {
  engine::Log::Info("Dropdown Clicked!");
  OnDropdownClicked();
  if (audioManager) audioManager->StartPlayingAudio(0);
}

}  // namespace ZARN_QOX
