#pragma once
#include "engine/Component.h"
#include "engine/Tween.h"
#include "level/Names.h"

namespace QM_Common {

// Lies behind the things: clicks that hit none of them are counted, and too many stop the hunt for a while.
class HiddenGameClickBlocker : public engine::Component {
 public:
  bool CanTouch = true;
  bool ShowParticleEffect = false;
  int TouchCount = 0;
  Ref<Object> TooManyClickPanel;
  Ref<engine::Text> Text;
  float WaitTime = 5;
  Ref<engine::Sparkle> ClickEffect;
  Ref<engine::Picture> Stars;
  Ref<engine::Text> CountText;
  engine::Tween StarShowHide;
  Ref<QM_Common::AudioManager> AudioManager;  // 2 miss
  engine::Vector2 m_firstTouchPosition;

  void CanTryAgain();

  void OnEnabled() override;
  void OnPressed(const engine::PointerEvent& event) override;
  void OnClick(const engine::PointerEvent& event) override;

  FIELDS(CanTouch, ShowParticleEffect, TooManyClickPanel, Text, WaitTime, ClickEffect, Stars, CountText, AudioManager)
  OPTIONAL(ClickEffect, Stars, CountText, AudioManager)

 private:
  void ShowMiss(engine::Vector2 screenPlace);
  void ShowMissesLeft();
  engine::Routine Penalty();
  bool isWaiting = false;
  bool isPinching = false;  // the last finger came down beside another
};

}  // namespace QM_Common
