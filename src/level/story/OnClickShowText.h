/*
 * Declares a component with one caption and a switch, both of which scene data or calls can change
 * between presses.
 */
#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// Shows a caption while it is pressed.
class OnClickShowText : public engine::Component {
 public:
  Ref<BaseLevelManager> levelManager;

  bool CanShowText() const { return canShowText; }
  void CanShowText(bool value) { canShowText = value; }
  const std::string& HintText() const { return hintText; }
  void HintText(std::string key) { hintText = std::move(key); }

  void OnPressed(const engine::PointerEvent& event) override;
  void OnReleased(const engine::PointerEvent& event) override;

  FIELDS(hintText, canShowText, levelManager)
  OPTIONAL(levelManager)
  OPERATIONS(CanShowText, HintText)

 private:
  // Off by default, so a new component stays silent until it is switched on.
  bool canShowText = false;
  // Handed to the level as it stands at the moment of the press.
  std::string hintText;
};

}  // namespace QM_Common
