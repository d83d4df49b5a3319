/*
 * Declares a component that shows one of its AlphaTexts while it is held, as long as its switch is
 * on.
 */
#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// The same with one of several captions.
class OnClickShowMultipleTexts : public engine::Component {
 public:
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  List<std::string> AlphaTexts;

  bool CanShowText() const { return canShowText; }
  void CanShowText(bool value) { canShowText = value; }

  void OnPressed(const engine::PointerEvent& event) override;
  void OnReleased(const engine::PointerEvent& event) override;

  FIELDS(BaseLevelManager, canShowText, AlphaTexts)
  OPTIONAL(BaseLevelManager)
  OPERATIONS(CanShowText)

 private:
  // Off until the scene's data or a CanShowText call turns it on; press and release both test it.
  bool canShowText = false;
};

}  // namespace QM_Common
