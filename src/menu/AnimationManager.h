#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// The title page: the player accepts the terms and, the first time, chooses a language.
class AnimationManager : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;  // the short one is that of the levels

  Ref<Object> qoxAnimation, languagePanel, titlePageAnimation, PrivacyPolicyPanel;
  Ref<engine::Button> AcceptBtn, PolicyBtn, TermsAndConditionBtn;

  void LeadHome();     // who has answered here before doesn't wait for the splash
  void SplashEnded();  // asks only who hasn't accepted yet
  void AcceptFunc();
  void CheckForLanguageOrMain();
  void OpenUrl();
  void TermsAndConditions();
  void ChangeLang();

  void OnFirstFrame() override;

  FIELDS(qoxAnimation, languagePanel, titlePageAnimation, PrivacyPolicyPanel, AcceptBtn, PolicyBtn,
         TermsAndConditionBtn)
  OPTIONAL(qoxAnimation, titlePageAnimation, PrivacyPolicyPanel)
  OPERATIONS(LeadHome, SplashEnded, AcceptFunc, CheckForLanguageOrMain, OpenUrl, TermsAndConditions)
};

}  // namespace ZARN_QOX
