/*
 * Declares a component that holds a drop-down and the text keys of its options, and refreshes the
 * options from those keys at the start, on a change of language and on a click.
 */
#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "pages/Names.h"

namespace ZARN_QOX {

// Names the orders of the chapters in the player's language.
class DropdownClickListener : public engine::Component {
 public:
  Ref<engine::DropDown> sortDropdown;
  Ref<QM_Common::AudioManager> audioManager;
  // Matched to the options by position, so both must be reordered together: the first key names
  // option 0.
  List<std::string> localizeTextSort{"QM_C_B349", "QM_C_B348", "QM_C_B347", "QM_C_B350"};

  void UIChangesDropDownSort();
  void UpdateDropdownOption(int index);
  void OnDropdownClicked();

  void OnFirstFrame() override;
  void OnDestroyed() override;
  void OnClick(const engine::PointerEvent&) override;

  FIELDS(sortDropdown, audioManager, localizeTextSort)
  OPTIONAL(audioManager)
  OPERATIONS(OnDropdownClicked)
};

}  // namespace ZARN_QOX
